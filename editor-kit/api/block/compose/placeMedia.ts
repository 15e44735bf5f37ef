/*
 * Builds a graphic block for a picture or video on a page and can measure a picture beforehand.
 * The block is created, laid out, given its shape and fill, and then decorated; after its
 * resources have loaded come the crop and the animation. Since the work stands in that order, the
 * returned id belongs to a block that is finished, not one still loading.
 */
import type { Size } from 'basics/geometry'
import type { BlockId, PositionMode, SizeMode } from 'editor-kit/module'
import { measurePicture } from 'editor-kit/pictures'
import { number, object, optional, type Struct, union } from 'superstruct'
import { fetchFile } from '../../asset/fetchFile'
import { positionMode, sizeMode } from '../../values/enumerations'
import type { Blocks } from '../Blocks'
import { type AnimationOptions, animationOptions, applyAnimation } from './animation'
import { applyDropShadow, type DropShadowOptions, dropShadowOptions } from './dropShadow'

export interface AddVideoOptions {
  readonly sizeMode?: SizeMode
  readonly positionMode?: PositionMode
  /** Centred on the page where it isn't given. */
  readonly x?: number
  readonly y?: number
  readonly cornerRadius?: number
  readonly timeline?: { readonly timeOffset?: number; readonly duration?: number }
  readonly shadow?: DropShadowOptions
  readonly animation?: AnimationOptions
}

export interface AddImageOptions extends AddVideoOptions {
  /** The picture's own size where it isn't given; one number is that of both sides. */
  readonly size?: number | Size
}

/**
 * Shared by both schemas, so an option added here is accepted for pictures and videos alike. The
 * interfaces above have to change with it.
 */
const placing = {
  sizeMode: optional(sizeMode),
  positionMode: optional(positionMode),
  x: optional(number()),
  y: optional(number()),
  cornerRadius: optional(number()),
  timeline: optional(object({ timeOffset: optional(number()), duration: optional(number()) })),
  shadow: dropShadowOptions,
  animation: optional(animationOptions),
}

export const addVideoOptions: Struct<AddVideoOptions, unknown> = object(placing)
export const addImageOptions: Struct<AddImageOptions, unknown> = object({
  ...placing,
  size: optional(union([number(), object({ width: number(), height: number() })])),
})

/** How the two kinds of media differ as fills. */
const media = {
  image: { property: 'fill/image/imageFileURI', minScaleRatio: 0.5 },
  video: { property: 'fill/video/fileURI', minScaleRatio: 0 },
}

/**
 * Each corner has a property of its own, such as 'shape/rect/cornerRadiusTL', so one radius is
 * written four times.
 */
const corners = ['BL', 'BR', 'TL', 'TR'].map((corner) => `shape/rect/cornerRadius${corner}`)

/** Puts a picture or video on the page. A failure leaves the block there as far as it was built. */
export async function placeMedia(
  blocks: Blocks,
  page: BlockId,
  kind: keyof typeof media,
  url: string,
  { width, height }: Size,
  { sizeMode = 'Absolute', positionMode = 'Absolute', x, y, cornerRadius, ...rest }: AddVideoOptions,
): Promise<BlockId> {
  const block = blocks.create('graphic')
  // Appended before the layout, since the centring below needs a page to centre on.
  blocks.appendChild(page, block)
  // Modes come before values, so that the numbers are read in the mode asked for.
  blocks.setPositionXMode(block, positionMode)
  blocks.setPositionYMode(block, positionMode)
  blocks.setWidthMode(block, sizeMode)
  blocks.setHeightMode(block, sizeMode)
  blocks.setWidth(block, width)
  blocks.setHeight(block, height)
  // Each axis is decided by itself: with only y given, x is centred. An x of 0 is a position, not
  // a missing value.
  if (x === undefined) blocks.alignHorizontally([block], 'Center')
  else blocks.setPositionX(block, x)
  if (y === undefined) blocks.alignVertically([block], 'Center')
  else blocks.setPositionY(block, y)

  const shape = blocks.createShape('rect')
  blocks.setShape(block, shape)
  if (cornerRadius !== undefined) for (const corner of corners) blocks.setFloat(shape, corner, cornerRadius)
  const fill = blocks.createFill(kind)
  blocks.setFill(block, fill)
  blocks.setString(fill, media[kind].property, url)

  const { shadow, timeline, animation } = rest
  if (shadow) applyDropShadow(blocks, block, shadow)
  if (timeline?.timeOffset !== undefined) blocks.setTimeOffset(block, timeline.timeOffset)
  if (timeline?.duration !== undefined) blocks.setDuration(block, timeline.duration)
  // The crop has to wait for the media to load. If loading fails, the promise rejects here, and
  // neither the crop nor the animation is applied.
  await blocks.forceLoadResources([block])
  blocks.adjustCropToFillFrame(block, media[kind].minScaleRatio)
  if (animation) applyAnimation(blocks, block, animation)
  return block
}

export async function measureImage(url: string): Promise<Size> {
  // A relative address is resolved against the location where there is one. Without a location,
  // 'a.png' is refused, while an absolute address still passes.
  if (!URL.canParse(url, globalThis.location?.href))
    throw new Error(`"${url}" is no address. One of a file on the disk begins with file://.`)
  // The new message names the picture and keeps the original failure as its cause. An error from
  // measurePicture isn't wrapped like this.
  const file = await fetchFile(url).catch((cause: unknown) => {
    throw new Error(`The picture "${url}" can't be read.`, { cause })
  })
  return measurePicture(await file.blob())
}
