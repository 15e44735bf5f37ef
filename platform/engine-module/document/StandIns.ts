import type { FieldName } from '../schema'
import type { Block, Blocks, ChangeObserver } from './Blocks'

/**
 * What the canvas shows in place of a block until somebody has decided about it. A stand-in reads like its block in everything
 * that hasn't been written to it, and is no part of the design: no step, save, picture or copy knows it.
 */
export class StandIns implements ChangeObserver {
  readonly hearsOfHelpers = true
  private readonly byOriginal = new Map<Block, Block>()
  /** Of stand-ins and of their fills. */
  private readonly originals = new Map<Block, Block>()
  /** That after which each has come. */
  private readonly steps = new WeakMap<Block, number>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
    blocks.observe(this)
  }

  /** A block has one at a time. `step` is the number of the latest one by then. */
  create(original: Block, step: number): Block {
    const { blocks } = this
    this.end(this.byOriginal.get(original))
    const standIn = blocks.createHelper(original.type, original)
    this.enter(original, standIn)
    this.steps.set(standIn, step)
    const fill = blocks.get(original.values.fill)
    if (fill) {
      const own = blocks.createHelper(fill.type, fill)
      blocks.write(own, 'host', standIn.id)
      blocks.write(standIn, 'fill', own.id)
      this.enter(fill, own)
    }
    this.tell(original)
    return standIn
  }

  of(original: Block): Block | undefined {
    return this.byOriginal.get(original)
  }

  /** What a person sees of a block on the canvas. */
  seen(block: Block): Block {
    const standIn = this.byOriginal.get(block)
    return standIn?.values.visible ? standIn : block
  }

  /** What says where it is seen. Pages lie where their stack lays them, which knows no others. */
  framed(block: Block): Block {
    return block.type.name === 'page' ? block : this.seen(block)
  }

  originalOf(standIn: Block): Block | undefined {
    return this.originals.get(standIn)
  }

  /** Answers whether there was one to end. Nothing else of what it reads goes with it. */
  end(standIn: Block | undefined): boolean {
    const original = standIn && this.originals.get(standIn)
    if (!standIn || !original || !this.byOriginal.delete(original)) return false
    const fill = this.blocks.get(standIn.values.fill)
    const parts = fill && this.originals.has(fill) ? [standIn, fill] : [standIn]
    for (const part of parts) {
      const former = this.originals.get(part)!
      this.originals.delete(part)
      this.byOriginal.delete(former)
    }
    this.blocks.removeAll(parts)
    if (this.blocks.has(original)) this.tell(original)
    return true
  }

  /** Those of selected blocks, as far as they have come after a step. */
  endSelected(step: number): boolean {
    const latest = this.selected.filter((standIn) => this.steps.get(standIn)! >= step)
    for (const standIn of latest) this.end(standIn)
    return latest.length > 0
  }

  get selected(): readonly Block[] {
    if (this.byOriginal.size === 0) return []
    const { selection } = this.blocks.document.values
    return [...this.byOriginal].flatMap(([{ id }, standIn]) => (selection.includes(id) ? [standIn] : []))
  }

  removed(block: Block): void {
    if (block.type.group === 'design') this.end(this.byOriginal.get(block))
  }

  changed(block: Block, field: FieldName): void {
    if (this.originals.size === 0) return
    const standIn = this.byOriginal.get(block)
    if (standIn && !Object.hasOwn(standIn.values, field)) this.blocks.retell(standIn, field)
    const original = field === 'state' ? this.originals.get(block) : undefined
    if (original) this.tell(original)
  }

  private enter(original: Block, standIn: Block): void {
    this.byOriginal.set(original, standIn)
    this.originals.set(standIn, original)
  }

  /** It looks otherwise, and may wait for something now. */
  private tell(original: Block): void {
    this.blocks.retell(original, 'state')
  }
}
