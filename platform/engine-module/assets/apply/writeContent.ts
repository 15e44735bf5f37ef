/*
 * Writes what an asset brings into a block that exists already: its medium, shape, font or single
 * properties. Fills and shapes are blocks of their own, held in a slot of their host, so much of
 * the writing goes to them rather than to the host. A fill or shape of another type is put in by
 * replacePart, after which the values are written to the new part.
 */
import type { ResultAsset } from 'editor-kit/module'
import { newBlock } from '../../blocks'
import { attach, type Block, destroy } from '../../document'
import type { Engine } from '../../Engine'
import { resetCrop } from '../../placement'
import { type Field, properties, propertyPath } from '../../schema'
import { nearestFont } from '../../text/content/typefaces'
import { keptTypeface } from '../../text/fontOperations'
import { colorFrom, type Medium, number, propertiesOf, shortType, type WantedFont } from './facts'

/** Puts another part into a slot; the former one is gone for good. */
export function replacePart(engine: Engine, host: Block, slot: 'fill' | 'shape', typeName: string): Block {
  const { blocks } = engine
  // Must be read before attach, which puts the new part into the same slot.
  const former = blocks.get(host.values[slot])
  const part = newBlock(engine, typeName, slot)
  attach(blocks, host, slot, part)
  if (former) destroy(blocks, former)
  return part
}

/** Gives a fill the files of a picture or video. */
function writeMedium({ properties }: Engine, fill: Block, { kind, uri, previewUri, sources }: Medium): void {
  const set = kind === 'video' ? 'fill/video/sourceSet' : 'fill/image/sourceSet'
  const single = kind === 'video' ? 'fill/video/fileURI' : 'fill/image/imageFileURI'
  properties.write(fill, 'fill/image/previewFileURI', previewUri)
  properties.write(fill, set, sources)
  // The single URI counts only when the list of sources is empty.
  properties.write(fill, single, sources.length > 0 ? '' : uri)
}

/** Shows another picture or video in a block, in the place of whatever filled it. */
export function fillWith(engine: Engine, block: Block, medium: Medium, looping: boolean): void {
  const { blocks } = engine
  const present = blocks.get(block.values.fill)
  // A fill of the right kind is kept along with its other properties; only a different kind, or no
  // fill at all, calls for a new one.
  const fill = present?.type.name === `fill/${medium.kind}` ? present : replacePart(engine, block, 'fill', medium.kind)
  writeMedium(engine, fill, medium)
  if (medium.kind === 'video') blocks.write(fill, 'looping', looping)
  blocks.write(block, 'fill/enabled', true)
  // The former crop was made for another picture and would cut this one in the wrong place.
  resetCrop(engine, block)
}

export function shapeInto(engine: Engine, block: Block, { meta = {} }: ResultAsset): void {
  const { blocks } = engine
  // An asset that names no shape type gives a rectangle.
  const shape = replacePart(engine, block, 'shape', shortType(meta.shapeType) || 'rect')
  blocks.write(block, 'lineOrigin', shape.type.name === 'shape/line')
  // A line shows only through its stroke, so the stroke is switched on even if the block had none.
  if (shape.type.name === 'shape/line') blocks.write(block, 'stroke/enabled', true)
  if (shape.type.name !== 'shape/vector_path' || !meta.vectorPath) return
  blocks.write(shape, 'shape/vector_path/path', meta.vectorPath)
  blocks.write(shape, 'shape/vector_path/width', number(meta.width) ?? 100)
  blocks.write(shape, 'shape/vector_path/height', number(meta.height) ?? 100)
}

export function setFont({ texts }: Engine, block: Block, { typeface, weight, style }: WantedFont): void {
  const kept = keptTypeface(typeface)
  const whole = { from: 0, to: block.values['text/text'].length }
  texts.restyle(block, whole, ({ font }) => {
    // What the asset leaves open is taken from each run's present font, so a bold word stays as
    // bold as the new typeface allows.
    const nearest = nearestFont(kept, weight ?? font.weight, style ?? font.style)
    if (!nearest) return {}
    texts.fonts.retry(nearest.uri)
    return { font: nearest }
  })
}

/** Writes the asset's properties to the block, or to the part of it that has them. Unknown ones are those of a newer editor. */
export function writeProperties(
  engine: Engine,
  block: Block,
  asset: ResultAsset,
  except: readonly string[] = [],
): void {
  const { blocks } = engine
  const { fill, shape } = block.values
  // The order decides: a property that both the block and its fill have goes to the block.
  const owners = [block, blocks.get(fill), blocks.get(shape)].filter((owner) => owner !== undefined)
  for (const [path, value] of propertiesOf(asset)) {
    const name = propertyPath(path)
    const owner = name && owners.find(({ type }) => type.properties.includes(name))
    if (!owner || except.includes(name)) continue
    const kept = fromAsset(properties[name].type, value)
    if (kept !== undefined) engine.properties.write(owner, name, kept)
  }
}

/**
 * Colours are converted, alone or within gradient stops; other values pass as they are. The caller
 * skips a result of undefined, which leaves the present value alone.
 */
function fromAsset(type: Field['type'], value: unknown): unknown {
  if (type === 'Color') return colorFrom(value)
  if (type !== 'GradientColorStops' || !Array.isArray(value)) return value
  return value.map(({ color, stop }) => ({ color: colorFrom(color), stop }))
}
