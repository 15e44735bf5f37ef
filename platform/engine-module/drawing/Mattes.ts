import type { Paint } from 'canvaskit-wasm'
import type { BlockId, MatteMode } from 'editor-kit/module'
import { type Block, type ChangeObserver, parentOf } from '../document'
import type { Engine } from '../Engine'
import { flat, identity, invert, multiply } from '../geometry'
import { type FieldName, noBlock } from '../schema'
import { changed, type Painting } from './Painters'

/** Blocks that others are cut out by. They are seen in those alone, wherever they stand. */
export class Mattes implements ChangeObserver {
  /** How many blocks each of them cuts out. */
  private readonly uses = new Map<BlockId, number>()
  /** Those that are being drawn: what one cuts out may stand in it. */
  private readonly underWay = new Set<Block>()

  constructor(private readonly engine: Engine) {
    engine.blocks.observe(this)
    engine.painters.hides.push((block) => this.has(block))
  }

  has({ id }: Block): boolean {
    return this.uses.size > 0 && this.uses.has(id)
  }

  created({ values }: Block): void {
    this.count(values.matteSource, 1)
  }

  removed({ values }: Block): void {
    this.count(values.matteSource, -1)
  }

  changed({ values }: Block, field: FieldName, before: unknown): void {
    if (field !== 'matteSource') return
    this.count(before as BlockId, -1)
    this.count(values.matteSource, 1)
  }

  /** Leaves of what has been drawn in the block's coordinates only as much as its matte shows there. */
  cut(painting: Painting, block: Block, place: (painting: Painting, matte: Block) => void): void {
    const { blocks, geometry, times } = this.engine
    const matte = blocks.get(block.values.matteSource)
    if (!matte || this.underWay.has(matte)) return
    const { canvas } = painting
    const around = parentOf(blocks, matte) ?? parentOf(blocks, block)
    const toBlock = invert(geometry.toScene(block)) ?? identity
    canvas.saveLayer(maskOf(painting, block.values.matteMode))
    canvas.concat(flat(around ? multiply(toBlock, geometry.toScene(around)) : toBlock))
    this.underWay.add(matte)
    try {
      // It may stand on another page, whose pictures nobody keeps here.
      if (times.isNow(matte)) place(changed(painting, { memory: undefined }), matte)
    } finally {
      this.underWay.delete(matte)
    }
    canvas.restore()
  }

  private count(matte: BlockId, more: 1 | -1): void {
    if (matte === noBlock) return
    const uses = (this.uses.get(matte) ?? 0) + more
    if (uses > 0) this.uses.set(matte, uses)
    else this.uses.delete(matte)
    const block = this.engine.blocks.get(matte)
    if (block) this.engine.screen.redraw(block)
  }
}

function maskOf({ kit, own }: Painting, mode: MatteMode): Paint {
  const paint = own(new kit.Paint())
  paint.setBlendMode(mode.endsWith('Inverted') ? kit.BlendMode.DstOut : kit.BlendMode.DstIn)
  if (mode.startsWith('Luma')) paint.setColorFilter(own(kit.ColorFilter.MakeLuma()))
  return paint
}
