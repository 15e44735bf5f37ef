import type { Box, Size } from 'basics/geometry'
import type { BlockId, Vec2 } from 'editor-kit/module'
import {
  type Block,
  type Blocks,
  type ChangeObserver,
  childrenOf,
  groundOf,
  holdsPages,
  isGathering,
  isTrack,
  parentOf,
} from '../document'
import type { FieldName } from '../schema'
import { about, identity, type Matrix, mapBox, multiply, rotation, scaling, translation, union } from './matrix'
import { placesInStack } from './placesInStack'

/** The size that a block's content wants; `limits` are the sides that are fixed. */
type Measure = (block: Block, limits: Partial<Size>) => Size

/** With `maintainCrop` the picture keeps its place and size, else it scales with the frame. */
type Resized = (block: Block, before: Size, maintainCrop: boolean) => void

/** Frames and maps of blocks, worked out on reading from what is written in them. */
export class Geometry implements ChangeObserver {
  /** By type: whoever lays out a kind of content measures it. */
  readonly measures = new Map<string, Measure>()
  /** By type of fill: the size of a picture or video in its own pixels, once it is known. */
  readonly pictures = new Map<string, (fill: Block) => Size | undefined>()
  /** Told of every new size, with the former one: pictures move within their frames. */
  readonly resizes: Resized[] = []
  private readonly blocks: Blocks
  private places: ReadonlyMap<BlockId, Box> | undefined

  constructor(blocks: Blocks) {
    this.blocks = blocks
    blocks.observe(this)
  }

  resized(block: Block, before: Size, maintainCrop: boolean): void {
    for (const follow of this.resizes) follow(block, before, maintainCrop)
  }

  /** In the parent's coordinates, unrotated. */
  frame(block: Block): Box {
    const { x, y } = this.place(block)
    const { width, height } = this.size(block)
    return { x, y, width, height }
  }

  /** The frame's corner, without the work of its size. */
  private place(block: Block): Vec2 {
    const { values } = block
    const stacked = this.placeInStack(block)
    if (stacked) return stacked
    if (isTrack(block)) return origin
    const outer = hasFraction(values.xMode, values.yMode) ? this.groundSize(block) : unit
    return {
      x: values.xMode === 'Percent' ? values.x * outer.width : values.x,
      y: values.yMode === 'Percent' ? values.y * outer.height : values.y,
    }
  }

  size(block: Block): Size {
    const { values, type } = block
    if (holdsPages(block)) return this.extent(block)
    if (isTrack(block)) return this.groundSize(block)
    const outer = hasFraction(values.widthMode, values.heightMode) ? this.groundSize(block) : unit
    const width = values.widthMode === 'Percent' ? values.width * outer.width : values.width
    const height = values.heightMode === 'Percent' ? values.height * outer.height : values.height
    const measure = this.measures.get(type.name)
    if (!measure || (values.widthMode !== 'Auto' && values.heightMode !== 'Auto')) return { width, height }
    const wanted = measure(block, {
      ...(values.widthMode !== 'Auto' && { width }),
      ...(values.heightMode !== 'Auto' && { height }),
    })
    return {
      width: values.widthMode === 'Auto' ? wanted.width : width,
      height: values.heightMode === 'Auto' ? wanted.height : height,
    }
  }

  /** That of which places and sizes in percent are parts. A scene and its stack are as large as what stands in them. */
  groundSize(block: Block): Size {
    const ground = groundOf(this.blocks, block)
    return !ground || holdsPages(ground) ? unit : this.size(ground)
  }

  /** From the block's own coordinates, in which its frame begins at 0, 0, to its parent's. */
  toParent(block: Block): Matrix {
    const { values } = block
    const { x, y } = this.place(block)
    const place = translation(x, y)
    if (values.rotation === 0 && !values.flipHorizontal && !values.flipVertical) return place
    const { width, height } = this.size(block)
    const turn = multiply(
      rotation(values.rotation),
      scaling(values.flipHorizontal ? -1 : 1, values.flipVertical ? -1 : 1),
    )
    return multiply(place, about({ x: width / 2, y: height / 2 }, turn))
  }

  toScene(block: Block): Matrix {
    const parent = parentOf(this.blocks, block)
    const own = this.toParent(block)
    return parent ? multiply(this.toScene(parent), own) : own
  }

  /** From the coordinates of a block's children to those of the ground on which they stand. */
  toGround(parent: Block): Matrix {
    if (!isGathering(parent)) return identity
    const above = parentOf(this.blocks, parent)
    const own = this.toParent(parent)
    return above ? multiply(this.toGround(above), own) : own
  }

  /** The upright box around the block's rotated frame, in scene coordinates. */
  globalBox(block: Block): Box {
    return mapBox(this.toScene(block), { x: 0, y: 0, ...this.size(block) })
  }

  /** The same in the parent's coordinates. */
  boxInParent(block: Block): Box {
    return mapBox(this.toParent(block), { x: 0, y: 0, ...this.size(block) })
  }

  /** True while a stack lays the block out, which then has no place of its own. */
  isStacked(block: Block): boolean {
    return this.placeInStack(block) !== undefined
  }

  removed(): void {
    this.places = undefined
  }

  changed(_block: Block, field: FieldName): void {
    if (stackedBy.has(field)) this.places = undefined
  }

  private placeInStack(block: Block): Box | undefined {
    if (block.type.name !== 'page') return undefined
    const parent = parentOf(this.blocks, block)
    if (parent?.type.name !== 'stack') return undefined
    this.places ??= placesInStack(this.blocks, parent, (page) => this.size(page))
    return this.places.get(block.id)
  }

  private extent(block: Block): Size {
    const box = union([
      { x: 0, y: 0, width: 0, height: 0 },
      ...childrenOf(this.blocks, block)
        .filter(({ type }) => type.name !== 'camera')
        .map((child) => this.boxInParent(child)),
    ])
    return { width: box.x + box.width, height: box.y + box.height }
  }
}

const origin: Vec2 = { x: 0, y: 0 }
const unit: Size = { width: 1, height: 1 }
const hasFraction = (one: string, other: string) => one === 'Percent' || other === 'Percent'

/** Changes of these may move pages in a stack. */
const stackedBy: ReadonlySet<FieldName> = new Set([
  'children',
  'width',
  'height',
  'widthMode',
  'heightMode',
  'scene/layout',
  'stack/spacing',
  'stack/spacingInScreenspace',
  'zoomLevel',
  'camera/pixelRatio',
  'designUnit',
  'scene/dpi',
  'scene/pixelScaleFactor',
])
