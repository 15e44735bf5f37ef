/*
 * Changes an effect or highlight in place where its existing drawing can simply take new values.
 * The fields of an edit are applied one after another, each on the result of the one before, and
 * one field that can't be handled refuses them all. Most cases write a value twice, as typed data
 * and as the CSS that draws it, and the two must stay in step.
 */
import type { EffectFields, StyleDocument, StyleEffect } from 'renderer/bridge'
import { styleColorLookup } from './colorValues'
import { stated } from './replaced'

/** The style properties through which a marker's measures reach its drawing. */
export const markerProperties = ({ height, width, offset }: NonNullable<StyleEffect['size']>) => ({
  '--hl-h': String(height),
  '--hl-w': String(width),
  '--hl-o': String(offset),
})

/** Applies what needs no new drawing of the effect; nothing as soon as one field does, since that is the host's work. */
export function applyEffectFields(
  document: StyleDocument,
  effect: StyleEffect,
  fields: EffectFields,
): StyleEffect | undefined {
  // `scheme` is taken out because it only says where a tone goes. Left in the loop, it would end
  // in the default case and refuse the edit.
  const { scheme, ...changes } = stated(fields)
  // Each field is only read under its own name.
  const all = changes as Required<typeof changes>
  let result: StyleEffect | undefined = effect
  for (const name of Object.keys(changes) as (keyof typeof changes)[]) {
    // An undefined result stays undefined through the remaining fields, so the order of fields
    // can't rescue a refused edit.
    result = result && withField(document, result, name, all, scheme)
  }
  return result
}

function withField(
  document: StyleDocument,
  effect: StyleEffect,
  name: Exclude<keyof EffectFields, 'scheme'>,
  fields: Required<Omit<EffectFields, 'scheme'>>,
  scheme: string | undefined,
): StyleEffect | undefined {
  // Merges into the CSS of the effect as it stands after earlier fields, so those additions
  // survive.
  const withCss = (css: Readonly<Record<string, string>>) => ({ css: { ...effect.css, ...css } })
  const isTwoTone = effect.kind === 'twoTone'
  // True only for an underline drawn as a real text decoration. Other underlines have no such
  // property to recolour or thicken.
  const hasLine = effect.kind === 'underline' && !!effect.css?.['text-decoration-line']
  switch (name) {
    case 'lead':
    case 'rest':
      return isTwoTone && effect.tones ? withTone(document, effect, name, fields[name], scheme) : undefined
    case 'split':
      return isTwoTone ? { ...effect, split: fields.split } : undefined
    case 'size': {
      // Measures can be changed but not introduced: an effect without a size is refused.
      if (!effect.size) return undefined
      // A partial size is completed from the old one, so the properties written next cover height,
      // width and offset.
      const size = { ...effect.size, ...stated(fields.size), stated: true }
      return { ...effect, size, ...withCss(markerProperties(size)) }
    }
    case 'weight':
      return { ...effect, weight: fields.weight, ...withCss({ 'font-weight': String(fields.weight) }) }
    case 'color': {
      const property = effect.kind === 'color' ? 'color' : hasLine ? 'text-decoration-color' : undefined
      const found = styleColorLookup(document, fields.color)
      // Gives undefined if the kind has no colour property or the colour isn't found.
      return property && found && { ...effect, ...found, ...withCss({ [property]: found.color }) }
    }
    case 'decoration': {
      const { style, thickness: value } = fields.decoration
      // Only thickness is handled; a change of line style refuses the edit. A value of 0.1 is
      // stored as `0.1em` in both places.
      if (!hasLine || style !== undefined || value === undefined) return undefined
      const thickness = `${value}em`
      const old = effect.decoration
      return {
        ...effect,
        decoration: { style: old?.style ?? 'solid', offset: old?.offset ?? null, thickness },
        ...withCss({ 'text-decoration-thickness': thickness }),
      }
    }
    default:
      return undefined
  }
}

function withTone(
  document: StyleDocument,
  effect: StyleEffect,
  part: 'lead' | 'rest',
  value: string,
  scheme: string | undefined,
): StyleEffect | undefined {
  const found = styleColorLookup(document, value)
  if (!found) return undefined
  // Without a scheme the colour goes into every tone; with one, the others keep their objects. A
  // dark lead leaves the light tone and the dark `rest` as they were.
  const tones = Object.fromEntries(
    Object.entries(effect.tones ?? {}).map(([id, tone]) => [
      id,
      scheme && scheme !== id ? tone : { ...tone, [part]: found.color, [`${part}Ref`]: found.colorRef },
    ]),
  )
  return { ...effect, tones }
}
