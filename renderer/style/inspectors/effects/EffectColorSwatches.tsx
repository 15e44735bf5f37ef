/*
 * Lets the user set one colour of an effect, either from the style's swatches or with a custom
 * picker. The pick says which colour is meant: it selects the swatch to show as pressed, the
 * picker's starting hex and the shape of the edit that is sent. The ends of a gradient take
 * swatches only.
 */
import type { EffectFields, StyleDocument, StyleEdit } from 'renderer/bridge'
import { IkSection } from 'renderer/inspector-kit'
import { activeSwatches, type EffectReference, effectOf } from '../../document'
import { effectEdit } from '../../edits'
import { ColorPicker } from '../../pickers/ColorPicker'
import { StyleSwatches } from '../../pickers/StyleSwatches'
import { type EffectPick, tonesIn, twoColorIds } from './effectColors'

interface EffectColorSwatchesProps extends EffectReference {
  readonly canvas: StyleDocument
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
  readonly pick: EffectPick
}

/** Chooses one colour of a highlight or of a text role's effect. */
export function EffectColorSwatches(props: EffectColorSwatchesProps) {
  const { canvas, scheme, busy, onEdit, index, role, pick } = props
  const effect = effectOf(canvas, { index, role })
  // The index and role may no longer lead to an effect, and then nothing is drawn.
  if (!effect) return null
  const pair = twoColorIds(canvas, effect, scheme)
  const tones = tonesIn(effect, scheme)
  // These are swatch ids to compare with, not hexes. For a gradient they come from twoColorIds, so
  // a default pair shows as pressed even before the effect has stops of its own.
  const pressed = {
    lead: tones?.leadRef,
    rest: tones?.restRef,
    color: effect.colorRef,
    from: pair?.[0],
    to: pair?.[1],
  }[pick]

  const edit = (fields: EffectFields) => onEdit(effectEdit({ index, role }, fields))
  // Takes a swatch id or the custom picker's value. Stops are sent as a whole, so the end that is
  // not being picked is sent again: with the pair a and b, picking c as "from" sends c and b.
  // Without a pair nothing is sent.
  const choose = (color: string) => {
    if (pick === 'lead' || pick === 'rest') edit({ scheme, [pick]: color })
    else if (pick === 'color') edit({ color })
    else if (pair) edit({ stops: pick === 'from' ? [color, pair[1]] : [pair[0], color] })
  }
  const followsText = effect.kind === 'underline' || effect.kind === 'outline'
  // The ends of a gradient have null here because the custom picker is not rendered for them.
  // Other colours that are unset start the picker at a mid grey.
  const own = { lead: tones?.lead, rest: tones?.rest, color: effect.color, from: null, to: null }[pick]
  return (
    <>
      <IkSection title="Style Colors">
        <StyleSwatches
          swatches={activeSwatches(canvas)}
          isPressed={({ id }) => id === pressed}
          disabled={busy}
          onPick={({ id }) => choose(id)}
        />
        {pick === 'color' && effect.colorRef && (
          <button type="button" className="style-text-button" disabled={busy} onClick={() => edit({ color: null })}>
            {followsText ? 'Use the text color' : 'No color'}
          </button>
        )}
      </IkSection>
      {pick !== 'from' && pick !== 'to' && (
        <IkSection title="Custom">
          <ColorPicker key={`${role} ${index} ${pick}`} hex={own ?? '#808080'} disabled={busy} onCommit={choose} />
        </IkSection>
      )}
    </>
  )
}
