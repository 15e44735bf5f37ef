/*
 * Lays out the colour families in one row per tier and changes a family's tier when it is dropped
 * on another row. The states for dragging and for shown shades are made once here and handed to
 * every block, so that the rows act together. A drop ends in an edit for the current scheme, and
 * the rows follow when new families come in.
 */
import type { ColorFamily } from 'renderer/bridge'
import { colorTiers } from '../../document'
import type { CardInputs } from '../CardInputs'
import { ColorFamilyBlock } from './ColorFamilyBlock'
import { useFamilyDrag } from './useFamilyDrag'
import { useShades } from './useShades'

interface ColorTiersProps extends CardInputs {
  readonly families: readonly ColorFamily[]
  /**
   * Has to be one of the objects in families, as blocks are compared with it by identity.
   */
  readonly selected: ColorFamily | undefined
  readonly onSelect: (familyId: string | null) => void
}

/** How much of each colour a design uses, to be dragged from row to row. */
export function ColorTiers({ families, selected, onSelect, ...inputs }: ColorTiersProps) {
  const { scheme, busy, onEdit } = inputs
  const shades = useShades()
  const drag = useFamilyDrag({
    onStart: shades.close,
    onDrop: (id, tier) => {
      // A drop on the family's own row, or of an id that is no family here, changes nothing. Busy
      // is checked at the drop, since it may have begun during the drag.
      const isMoved = families.some((family) => family.id === id && family.tier !== tier)
      if (isMoved && !busy) onEdit({ op: 'colorUse', scheme, family: id, tier })
    },
  })
  return (
    <div className={`style-tiers${drag.dragged ? ' is-dragging' : ''}`}>
      {colorTiers.map(({ id: tier, name, hint, span, limit }) => {
        // A row over its limit just gets a hint; the drop itself isn't held back.
        const own = families.filter((family) => family.tier === tier)
        return (
          <section
            key={tier}
            className={`style-tier${drag.over === tier ? ' is-over' : ''}`}
            data-tier={tier}
            aria-label={`${name} colors`}
            {...drag.ofTier(tier)}
          >
            <div className="style-tier-label">
              <h3>{name}</h3>
              <p>{hint}</p>
              {limit !== undefined && own.length > limit && <p className="style-tier-limit">Best with two at most</p>}
            </div>
            <div className="style-tier-fams">
              {own.length ? (
                own.map((family) => (
                  <ColorFamilyBlock
                    key={family.id}
                    {...inputs}
                    family={family}
                    span={span}
                    isSelected={family === selected}
                    onPress={() => onSelect(family === selected ? null : family.id)}
                    drag={drag}
                    shades={shades}
                  />
                ))
              ) : (
                <p className="style-tier-empty">Drop a color here</p>
              )}
            </div>
          </section>
        )
      })}
    </div>
  )
}
