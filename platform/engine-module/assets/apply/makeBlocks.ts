import { contentTypeOf } from 'editor-kit/incoming'
import type { ResultAsset } from 'editor-kit/module'
import { newBlock } from '../../blocks'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { readSource } from '../../files/readSource'
import { type Size, unitFactor } from '../../geometry'
import { sizeOfMedium } from '../../media/medium/Medium'
import { inTime } from '../../native/inTime'
import { resizeTo, scaleContent } from '../../placement'
import { changedAddresses } from '../../resources'
import { makeCopies } from '../../scene-form'
import { baseOfFile, placing } from '../sources/contentFile'
import { fontOf, type Medium, mediumOf, number, shortType, sizeOf } from './facts'
import { fillWith, replacePart, setFont, shapeInto, writeProperties } from './writeContent'

/** Part of the page that a new block takes at most, by its kind. */
const partsOfPage: Readonly<Record<string, number>> = { sticker: 0.35, shape: 0.35 }
const usualPart = 0.8

/** Milliseconds that a new text waits for its font. */
const fontPatience = 1500

/** The shorter side of the page that sizes of texts are meant for, in pixels. */
const pageOfTexts = 1080

/** The blocks that an asset stands for, in the size in which they suit a page. None for assets that change others only. */
export async function makeBlocks(engine: Engine, asset: ResultAsset, page: Size): Promise<readonly Block[]> {
  const { meta = {}, payload = {} } = asset
  const medium = mediumOf(asset)
  if (medium?.kind === 'audio') return [await makeAudio(engine, asset, medium)]
  if (medium) return [await makePicture(engine, asset, medium, page)]
  if (meta.shapeType) return [makeShape(engine, asset, page)]
  if (meta.blockType && meta.uri) return savedBlocks(engine, meta.uri, page)
  if (payload.typeface || payload.stylePreset || shortType(meta.blockType) === 'text')
    return [await makeText(engine, asset, page)]
  const known = await withMimeType(engine, asset)
  return known ? makeBlocks(engine, known, page) : []
}

/** Assets of hosts often name a file and say nothing about it. */
async function withMimeType({ resources }: Engine, asset: ResultAsset): Promise<ResultAsset | undefined> {
  const { meta = {} } = asset
  // Colour tables of filters are pictures, too, but no content.
  if (!meta.uri || meta.mimeType || meta.horizontalTileCount) return undefined
  const mimeType = contentTypeOf(await resources.read(meta.uri), meta.uri)
  return /^(image|video|audio)\//.test(mimeType) ? { ...asset, meta: { ...meta, mimeType } } : undefined
}

async function makeAudio(engine: Engine, asset: ResultAsset, medium: Medium): Promise<Block> {
  const { blocks } = engine
  const length = await lengthOf(engine, asset, medium)
  const audio = newBlock(engine, 'audio')
  blocks.write(audio, 'audio/fileURI', medium.uri)
  if (length) blocks.write(audio, 'playback/duration', length)
  return audio
}

/** Seconds, as the asset or its file says. */
async function lengthOf({ media }: Engine, { meta }: ResultAsset, { kind, uri }: Medium): Promise<number | undefined> {
  const told = number(meta?.duration)
  if (told || kind === 'image' || !uri) return told
  // What cannot be played gets a block all the same, which shows what is wrong.
  return media.need(uri).then(
    ({ duration }) => duration,
    () => undefined,
  )
}

async function makePicture(engine: Engine, asset: ResultAsset, medium: Medium, page: Size): Promise<Block> {
  const { blocks } = engine
  const { meta = {} } = asset
  const size = sizeOf(asset) ?? (await measured(engine, medium))
  const length = await lengthOf(engine, asset, medium)
  const graphic = newBlock(engine, 'graphic')
  shapeInto(engine, graphic, asset)
  fillWith(engine, graphic, medium, String(meta.looping) === 'true')
  blocks.write(graphic, 'kind', meta.kind ?? medium.kind)
  if (length) blocks.write(graphic, 'playback/duration', length)
  writeProperties(engine, graphic, asset)
  resizeTo(engine, graphic, fitted(size, page, partsOfPage[graphic.values.kind]))
  return graphic
}

async function measured({ media, pictures }: Engine, { kind, uri, previewUri }: Medium): Promise<Size> {
  if (!uri && !previewUri) return square
  const size = kind === 'video' && uri ? media.need(uri).then(sizeOfMedium) : pictures.measure(uri || previewUri)
  // What cannot be measured gets a frame all the same, which shows what is wrong.
  return (await size.catch(() => undefined)) ?? square
}

const square: Size = { width: 1, height: 1 }

function makeShape(engine: Engine, asset: ResultAsset, page: Size): Block {
  const { blocks } = engine
  const graphic = newBlock(engine, 'graphic')
  replacePart(engine, graphic, 'fill', shortFill(asset))
  shapeInto(engine, graphic, asset)
  blocks.write(graphic, 'kind', asset.meta?.kind ?? 'shape')
  writeProperties(engine, graphic, asset)
  resizeTo(engine, graphic, fitted(sizeOf(asset) ?? square, page, partsOfPage.shape))
  return graphic
}

/** Gradients have two parts in their names. */
const shortFill = ({ meta }: ResultAsset): string =>
  typeof meta?.fillType === 'string' ? meta.fillType.replace(/^.*fill\//, '') : 'color'

async function makeText(engine: Engine, asset: ResultAsset, page: Size): Promise<Block> {
  const { blocks, geometry, properties, scene } = engine
  const text = newBlock(engine, 'text')
  properties.write(text, 'text/text', wordsOf(asset))
  properties.write(text, 'text/fontSize', 48)
  blocks.write(text, 'kind', asset.meta?.kind ?? '')
  const font = fontOf(asset, (family) => engine.assets.typeface(family))
  if (font) setFont(engine, text, font)
  writeProperties(engine, text, asset)
  const { textPath } = asset.payload ?? {}
  if (typeof textPath === 'string') blocks.write(text, 'textOnPath', textPath)
  // With another font it would have another size, and stand beside its place.
  await inTime(engine.resourcesReady(text), fontPatience)
  const pixels = Math.min(page.width, page.height) * (scene ? unitFactor(scene, 'Pixel') : 1)
  scaleContent(blocks, text, pixels / pageOfTexts)
  const { width } = geometry.size(text)
  if (width > page.width * usualPart) scaleContent(blocks, text, (page.width * usualPart) / width)
  return text
}

/** What the text begins with, in the language in which it was looked for. */
function wordsOf({ label = 'Text', locale = 'en', payload = {} }: ResultAsset): string {
  const words = (payload.words ?? {}) as Readonly<Record<string, unknown>>
  return String(words[locale] ?? words.en ?? label)
}

/** Blocks that somebody has arranged, such as a headline over its line. They name their fonts like a content file does. */
async function savedBlocks(engine: Engine, uri: string, page: Size): Promise<readonly Block[]> {
  const { blocks, geometry, resources } = engine
  const read = await readSource(engine, uri)
  const place = placing(baseOfFile(await resources.resolver.resolve(uri)))
  for (const { values, ...block } of read.elements.blocks)
    Object.assign(values, Object.fromEntries(changedAddresses({ ...block, values }, place)))
  const made = makeCopies(blocks, read).map(({ block }) => block)
  for (const block of made) {
    const size = geometry.size(block)
    scaleContent(blocks, block, fitted(size, page, 0.6).width / size.width)
  }
  return made
}

/** The largest frame of this ratio in a part of the page. */
function fitted(size: Size, page: Size, part = usualPart): Size {
  const scale = part * Math.min(page.width / size.width, page.height / size.height)
  return { width: size.width * scale, height: size.height * scale }
}
