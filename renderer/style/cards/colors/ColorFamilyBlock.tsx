/*
 * Draws one colour family as a swatch that can be pressed and dragged, with its name, its note and
 * a button for its shades. Hovering the block or using that button asks the shared shades state to
 * open, and the popover is drawn here once that state names this family. Picking another shade
 * there makes it the family's key in the current scheme.
 */
import { useRef } from 'react'
import type { ColorFamily } from 'renderer/bridge'
import { IkIcon } from 'renderer/inspector-kit'
import { swatchEdge } from '../../canvas/swatchEdge'
import type { CardInputs } from '../CardInputs'
import { ShadesPopover } from './ShadesPopover'
import type { useFamilyDrag } from './useFamilyDrag'
import type { useShades } from './useShades'

interface ColorFamilyBlockProps extends CardInputs {
  readonly family: ColorFamily
  /** Columns of its tier. */
  readonly span: number
  readonly isSelected: boolean
  readonly onPress: () => void
  /**
   * Drag and shades come from ColorTiers and are the same objects for all blocks, so one family at
   * a time is marked as dragged or has its shades shown.
   */
  readonly drag: ReturnType<typeof useFamilyDrag>
  readonly shades: ReturnType<typeof useShades>
}

/** A colour family in its tier, and its shades once they are asked for. */
export function ColorFamilyBlock(props: ColorFamilyBlockProps) {
  const { canvas, scheme, busy, onEdit, family, span, isSelected, onPress, drag, shades } = props
  const { id, key, name, colors } = family
  // The popover is placed against this element, so it can't be drawn before the block has been
  // mounted.
  const block = useRef<HTMLDivElement>(null)
  const steps = useRef<HTMLButtonElement>(null)
  // Without a key swatch the block is still drawn, but transparent. That is no hex colour, so
  // swatchEdge is skipped for it.
  const hex = canvas.swatches.find((swatch) => swatch.id === key)?.hex ?? 'transparent'
  const label = `${name} ${hex.toUpperCase()}`
  const hasShades = colors.length > 1
  const isShowingShades = shades.shown?.id === id
  // An empty note gives way to the role's note as well, not just a missing one.
  const note = family.note || family.roleNote
  return (
    <div
      ref={block}
      className={`style-fam${drag.dragged === id ? ' is-dragged' : ''}`}
      style={{ gridColumn: `span ${span}` }}
      draggable={!busy}
      onPointerEnter={() => hasShades && !drag.dragged && shades.enter(id)}
      onPointerLeave={shades.leave}
      {...drag.ofFamily(id)}
    >
      <button
        type="button"
        className={`style-fam-swatch${isSelected ? ' is-selected' : ''}`}
        style={{ background: hex }}
        data-edge={hex.startsWith('#') ? swatchEdge(hex) : undefined}
        aria-label={label}
        title={label}
        aria-pressed={isSelected}
        onClick={onPress}
      />
      <span className="style-fam-name">
        <span>{name}</span>
        {hasShades && (
          <button
            ref={steps}
            type="button"
            className="style-fam-steps"
            aria-label={`Shades of ${name}`}
            aria-haspopup="true"
            aria-expanded={isShowingShades}
            onFocus={() => shades.focus(id)}
            onBlur={shades.leave}
            onClick={() => shades.press(id)}
          >
            <IkIcon name="TriangleDown" size={12} />
          </button>
        )}
      </span>
      {note && <span className="style-fam-note">{note}</span>}
      {isShowingShades && block.current && (
        <ShadesPopover
          family={family}
          swatches={canvas.swatches}
          anchor={block.current}
          focus={!!shades.shown?.kept}
          disabled={busy}
          onPick={(shade) => shade !== key && onEdit({ op: 'colorUse', scheme, family: id, key: shade })}
          onClose={(returnFocus) => {
            // Escape and Tab in the popover ask for the focus back on the button. A press outside
            // doesn't, and the focus stays with what was pressed.
            shades.close()
            if (returnFocus) steps.current?.focus()
          }}
          onEnter={shades.stay}
          onLeave={shades.leave}
        />
      )}
    </div>
  )
}
