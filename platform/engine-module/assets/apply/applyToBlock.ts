/*
 * Changes an existing block to take on an asset's content, be it sound, a picture or video, a
 * shape, a preset, a colour or a font. The first branch that suits both the asset and the block's
 * type wins, so their order matters: an asset with both a picture and a shape type fills the block
 * and leaves its shape alone. What suits no branch fails.
 */
import type { ResultAsset } from 'editor-kit/module'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import { rgbToCmyk } from '../../properties'
import { colorFrom, fontOf, mediumOf } from './facts'
import { applyPreset } from './transformPreset'
import { fillWith, setFont, shapeInto, writeProperties } from './writeContent'

/** Gives a block what an asset brings; the rest of it stays. */
export function applyToBlock(engine: Engine, asset: ResultAsset, block: Block): void {
  const { blocks } = engine
  const { meta = {}, payload = {} } = asset
  const { supports, name } = block.type
  const medium = mediumOf(asset)
  const isText = name === 'text' || name === 'caption'
  if (medium?.kind === 'audio') {
    // Sound never reaches the later branches: it either replaces the address of an audio block or
    // fails.
    if (name !== 'audio') throw new Failure('Sound can only take the place of other sound.')
    blocks.write(block, 'audio/fileURI', medium.uri)
  } else if (medium && supports.has('Shape')) {
    // Going through String accepts the flag both as a boolean and as a text.
    fillWith(engine, block, medium, String(meta.looping) === 'true')
    blocks.write(block, 'kind', meta.kind ?? medium.kind)
  } else if (meta.shapeType && supports.has('Shape')) shapeInto(engine, block, asset)
  else if (payload.transformPreset) applyPreset(engine, block, payload.transformPreset)
  else if (payload.color && supports.has('Fill')) paint(engine, block, payload.color)
  else if (isText) {
    const font = fontOf(asset, (family) => engine.assets.typeface(family))
    if (font) setFont(engine, block, font)
    // The words are the person's own.
    writeProperties(engine, block, asset, ['text/text'])
  } else throw new Failure(`This cannot be put into a block of type ${name}.`)
}

/** A spot colour that the scene doesn't know yet is defined on the way. */
function paint(engine: Engine, block: Block, value: NonNullable<NonNullable<ResultAsset['payload']>['color']>): void {
  const { blocks, properties } = engine
  const color = colorFrom(value)
  // Stops before anything is written, so the block keeps its fill.
  if (!color) throw new Failure('This asset holds no colour.')
  const { spotColors } = blocks.document.values
  const form = value.colorSpace === 'SpotColor' ? colorFrom(value.representation) : undefined
  // A name that the scene knows keeps its definition, even if the asset brings other values.
  // Object.hasOwn keeps inherited names such as "constructor" from counting as known.
  if (form && !Object.hasOwn(spotColors, color.spotColorName)) {
    const { x: r, y: g, z: b } = form.components
    const { c, m, y, k } = rgbToCmyk([r, g, b])
    const forms = { rgb: [r, g, b], cmyk: [c, m, y, k] } as const
    // The definition comes before the colour that refers to it by name. The other spot colours are
    // carried over, as the whole table is written anew.
    blocks.write(blocks.document, 'spotColors', { ...spotColors, [color.spotColorName]: forms })
  }
  properties.write(block, 'fill/solid/color', color)
  // A fill that was switched off would otherwise keep the new colour hidden.
  blocks.write(block, 'fill/enabled', true)
}
