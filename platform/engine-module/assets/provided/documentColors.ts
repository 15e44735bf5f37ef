/*
 * Walks the scene block by block and turns the colours in use into asset definitions. A generator
 * yields the native colours of one block, each is converted to the form that assets carry, and a
 * map keyed by that form drops repeats. Nothing is kept between calls, so the list follows the
 * document as it stands.
 */
import type { AssetColor, AssetDefinition, NativeColor } from 'editor-kit/module'
import { type Block, withEverything } from '../../document'
import type { Engine } from '../../Engine'
import { formsOf } from '../../properties'
import { type BlockValues, colorSpaces } from '../../schema'

/** Every colour that the scene shows, in the order in which it is first met. */
export function documentColors(engine: Engine): readonly AssetDefinition[] {
  const { blocks, scene } = engine
  const assets = new Map<string, AssetDefinition>()
  for (const block of scene ? withEverything(blocks, scene) : [])
    for (const color of colorsOf(engine, block)) {
      const asset = toAsset(engine, color)
      // The converted colour, written as JSON, is both key and id. Its fields are written in a
      // fixed order, so equal colours give equal texts, while two sRGB colours that differ only in
      // alpha stay two assets.
      const id = JSON.stringify(asset)
      if (!assets.has(id)) assets.set(id, { id, payload: { color: asset } })
    }
  return [...assets.values()]
}

/** What a switch turns off is no colour of the design. */
const switched: readonly (readonly [on: keyof BlockValues, color: keyof BlockValues])[] = [
  ['stroke/enabled', 'stroke/color'],
  ['dropShadow/enabled', 'dropShadow/color'],
  ['backgroundColor/enabled', 'backgroundColor/color'],
]

export function* colorsOf({ blocks, texts }: Engine, block: Block): Generator<NativeColor> {
  const { type, values } = block
  if (type.group === 'fill') {
    // A fill counts through its host: without one, or with the host's fill turned off, it yields
    // nothing.
    const host = blocks.get(values.host)
    if (!host?.values['fill/enabled']) return
    if (type.name === 'fill/color') yield values['fill/color/value']
    if (type.name.startsWith('fill/gradient')) for (const { color } of values['fill/gradient/colors']) yield color
    return
  }
  if (type.name === 'text' || type.name === 'caption') {
    // The range covers the whole text, since parts of it may differ in colour.
    const whole = { from: 0, to: values['text/text'].length }
    if (values['fill/enabled']) for (const { color } of texts.looksIn(block, whole)) yield color
  }
  for (const [on, color] of switched)
    if (type.properties.includes(color as never) && values[on] === true) yield values[color] as NativeColor
}

function toAsset(
  { blocks }: Engine,
  { colorSpace, components, spotColorName, externalReference }: NativeColor,
): AssetColor {
  const { x, y, z, w } = components
  if (colorSpace === colorSpaces.sRGB) return { colorSpace: 'sRGB', r: x, g: y, b: z, a: w }
  if (colorSpace === colorSpaces.CMYK) return { colorSpace: 'CMYK', c: x, m: y, y: z, k: w }
  // What is neither sRGB nor CMYK ends here: its RGB form is looked up by name.
  const [r, g, b] = formsOf(blocks, spotColorName).rgb
  return {
    colorSpace: 'SpotColor',
    name: spotColorName,
    externalReference,
    representation: { colorSpace: 'sRGB', r, g, b },
  }
}
