/*
 * Shows the colour families of a canvas in tiers and turns dragging, picking and adding into edits
 * sent through `onEdit`. The families are derived again on each render, so selection, drag and
 * open shades hold just ids that are looked up anew; an id whose family is gone finds nothing. A
 * drag runs from a family block to a tier section: its start records the id, the drop reads it and
 * asks for the new tier. `useShades` decides whose popover is open, and a map of block elements
 * tells where to anchor it.
 */
import { useRef, useState } from 'react'
import type { ColorFamily, ColorTier } from 'renderer/bridge'
import { IkIcon, IkTextButton } from 'renderer/inspector-kit'
import { swatchEdge } from '../../canvas/swatchEdge'
import { colorTiers, colorUseOf, surfaceGraphics, uniqueId } from '../../document'
import { GraphicsList } from '../../inspectors/graphics/GraphicsList'
import type { CardInputs } from '../CardInputs'
import { ColorDetails } from './ColorDetails'
import { ShadesPopover } from './ShadesPopover'
import { useShades } from './useShades'
import './colours-card.css'

const dragType = 'application/x-brisel-color'
const newColor = { name: 'New color', hex: '#C8B8A8' }

/** The ramp that a new colour of this name will probably get. */
function newRampId({ swatches }: CardInputs['canvas'], name = newColor.name): string {
  // Each run of other characters becomes one hyphen, so at most one is left to strip at either
  // end: "New color" gives "new-color", and "Été 2!" goes through "-t-2-" to "t-2". A name without
  // any a-z or 0-9 ends up empty and falls back to "color".
  const plain = name
    .trim()
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
  return uniqueId(
    swatches.map(({ ramp }) => ramp),
    plain || 'color',
  )
}

/** How much of each colour a design uses, to be dragged from row to row. */
export function ColorsCard(inputs: CardInputs) {
  const { canvas, scheme, busy, onEdit } = inputs
  const families = colorUseOf(canvas, scheme)
  const [selectedId, select] = useState<string | null>(null)
  // The id may be that of a family or of one colour in it, so a selection made by a colour's id
  // still finds the family that holds it.
  const selected = families.find(({ id, colors }) => id === selectedId || colors.includes(selectedId ?? ''))
  const [dragged, setDragged] = useState<string | null>(null)
  const [over, setOver] = useState<ColorTier | null>(null)
  const shades = useShades()
  // Block elements by family id, kept in a ref because filling it must not cause a render. The
  // popover is anchored to one of them.
  const blocks = useRef(new Map<string, HTMLElement>())
  const graphics = surfaceGraphics(canvas)

  const endDrag = () => {
    setDragged(null)
    setOver(null)
  }
  const drop = (tier: ColorTier) => {
    const family = families.find(({ id }) => id === dragged)
    // Clearing the state here does not affect `family`, which was looked up just before from this
    // render's `dragged`.
    endDrag()
    // A drop on the tier that the family is already in sends no edit. `busy` is asked again
    // because it may have become true after the drag began.
    if (family && family.tier !== tier && !busy) onEdit({ op: 'colorUse', scheme, family: family.id, tier })
  }
  const block = (family: ColorFamily, span: number) => {
    const { id, key, name, colors } = family
    // The block wears the hex of the family's key swatch. Without such a swatch it is transparent,
    // and the check for "#" below then leaves out the edge.
    const hex = canvas.swatches.find((swatch) => swatch.id === key)?.hex ?? 'transparent'
    const hasShades = colors.length > 1
    const note = family.note || family.roleNote
    return (
      // biome-ignore lint/a11y/noStaticElementInteractions: the shades open by keyboard, too
      <div
        key={id}
        ref={(element) => {
          // The callback is a new function on each render, so React calls the old one with null
          // and then this one with the element. The entry is back before the next render reads it.
          if (element) blocks.current.set(id, element)
          else blocks.current.delete(id)
        }}
        className={`style-fam${dragged === id ? ' is-dragged' : ''}`}
        style={{ gridColumn: `span ${span}` }}
        draggable={!busy}
        onPointerEnter={() => hasShades && !dragged && shades.enter(id)}
        onPointerLeave={shades.leave}
        onDragStart={({ dataTransfer }) => {
          dataTransfer.setData(dragType, id)
          dataTransfer.effectAllowed = 'move'
          // Closing also cancels a pending opening timer; the pointer entered this block before
          // the drag, and the popover could otherwise open in the middle of it.
          shades.close()
          setDragged(id)
        }}
        onDragEnd={endDrag}
      >
        <button
          type="button"
          className={`style-fam-swatch${family === selected ? ' is-selected' : ''}`}
          style={{ background: hex }}
          data-edge={hex.startsWith('#') ? swatchEdge(hex) : undefined}
          aria-label={`${name} ${hex.toUpperCase()}`}
          title={`${name} ${hex.toUpperCase()}`}
          aria-pressed={family === selected}
          onClick={() => select(family === selected ? null : id)}
        />
        <span className="style-fam-name">
          <span>{name}</span>
          {hasShades && (
            <button
              type="button"
              className="style-fam-steps"
              aria-label={`Shades of ${name}`}
              aria-haspopup="true"
              aria-expanded={shades.shown?.id === id}
              onFocus={() => shades.focus(id)}
              onBlur={shades.leave}
              onClick={() => shades.press(id)}
            >
              <IkIcon name="TriangleDown" size={12} />
            </button>
          )}
        </span>
        {note && <span className="style-fam-note">{note}</span>}
      </div>
    )
  }

  const shown = families.find(({ id }) => id === shades.shown?.id)
  const anchor = shown && blocks.current.get(shown.id)
  return (
    <div className="style-colors-card">
      <div className="style-card-toolbar ik">
        <span>{scheme === 'light' ? 'Light theme' : 'Dark theme'}</span>
        <IkTextButton
          icon="Plus"
          disabled={busy}
          onClick={() => {
            // The id is selected before the colour exists. Until a family has this id, or holds a
            // colour that has it, `selected` is undefined and no details are shown.
            select(newRampId(canvas))
            onEdit({ op: 'colorAdd', ...newColor })
          }}
        >
          Add color
        </IkTextButton>
      </div>
      <div className={`style-tiers${dragged ? ' is-dragging' : ''}`}>
        {colorTiers.map(({ id: tier, name, hint, span, limit }) => {
          // A tier over its limit still takes drops; the limit only adds a note under the label.
          const own = families.filter((family) => family.tier === tier)
          return (
            <section
              key={tier}
              className={`style-tier${over === tier ? ' is-over' : ''}`}
              data-tier={tier}
              aria-label={`${name} colors`}
              onDragOver={(event) => {
                // Cancelling dragover is what permits a drop. Anything that did not start from a
                // family block, such as a file, leaves `dragged` null and is not accepted here.
                if (!dragged) return
                event.preventDefault()
                setOver(tier)
              }}
              onDragLeave={({ currentTarget, relatedTarget }) => {
                if (!(relatedTarget instanceof Node && currentTarget.contains(relatedTarget)))
                  setOver((current) => (current === tier ? null : current))
              }}
              onDrop={(event) => {
                event.preventDefault()
                drop(tier)
              }}
            >
              <div className="style-tier-label">
                <h3>{name}</h3>
                <p>{hint}</p>
                {limit !== undefined && own.length > limit && <p className="style-tier-limit">Best with two at most</p>}
              </div>
              <div className="style-tier-fams">
                {own.length ? (
                  own.map((family) => block(family, span))
                ) : (
                  <p className="style-tier-empty">Drop a color here</p>
                )}
              </div>
            </section>
          )
        })}
      </div>
      {shown && anchor && (
        <ShadesPopover
          key={`shades of ${shown.id}`}
          family={shown}
          swatches={canvas.swatches}
          anchor={anchor}
          focus={!!shades.shown?.kept}
          disabled={busy}
          onPick={(key) => key !== shown.key && onEdit({ op: 'colorUse', scheme, family: shown.id, key })}
          onClose={(returnFocus) => {
            shades.close()
            // `close` only queues the new state, so the focus handler that this sets off still
            // sees the family as shown and clears the timer instead of opening the shades again.
            if (returnFocus) anchor.querySelector<HTMLElement>('.style-fam-steps')?.focus()
          }}
          onEnter={shades.stay}
          onLeave={shades.leave}
        />
      )}
      {selected && <ColorDetails key={selected.id} {...inputs} family={selected} />}
      {graphics.length > 0 && (
        <section className="style-color-graphics">
          <div className="style-card-toolbar">
            <h3>Gradients & textures</h3>
          </div>
          <GraphicsList {...inputs} graphics={graphics} />
        </section>
      )}
    </div>
  )
}
