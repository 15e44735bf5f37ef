import { need } from 'basics/records'
import type { BlockId } from 'editor-kit/module'
import type { FieldName } from '../schema'
import type { Block, Blocks, ChangeObserver } from './Blocks'
import type { Suggestion } from './History'

/** Where things are undone in their turn. */
interface Line {
  suggest(suggestion: Suggestion): void
  withdraw(suggestion: Suggestion): void
}

/**
 * What the canvas shows in place of blocks until somebody has decided about it. A stand-in reads like its block in everything that
 * hasn't been written to it, and is no part of the design: no step, save, picture or copy knows it. It stays with its block, also while
 * that is deleted. An undo ends it while it is pending; once it is there, it comes back with a redo.
 */
export class StandIns implements ChangeObserver {
  readonly hearsOfHelpers = true
  line?: Line
  /** Those that stand there now. Undone ones wait for a redo. */
  private readonly byOriginal = new Map<BlockId, Block>()
  /** Of all stand-ins and of their fills. */
  private readonly originals = new Map<Block, Block>()
  /** By stand-ins. Those that were made together go together; those of a step have no turn of their own. */
  private readonly suggestions = new Map<Block, Suggestion | undefined>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
    blocks.observe(this)
  }

  /** One for each block, which has no other then. `ofStep`: for blocks that have come with a step, and are undone with it. */
  create(originals: readonly Block[], ofStep: boolean): readonly Block[] {
    for (const [standIn, original] of this.originals) if (originals.includes(original)) this.end(standIn)
    const standIns = originals.map((original) => this.make(original))
    const each = (act: (standIn: Block) => void) => () => {
      for (const standIn of standIns) if (this.suggestions.has(standIn)) act(standIn)
    }
    const suggestion = {
      putAside: each((standIn) => (isPending(standIn) ? this.end(standIn) : this.leave(standIn))),
      bringBack: each((standIn) => this.enter(standIn)),
      end: each((standIn) => this.end(standIn)),
    }
    for (const standIn of standIns) {
      this.suggestions.set(standIn, ofStep ? undefined : suggestion)
      this.enter(standIn)
    }
    if (standIns.length > 0 && !ofStep) this.line?.suggest(suggestion)
    return standIns
  }

  of(original: BlockId): Block | undefined {
    return this.byOriginal.get(original)
  }

  /** What a person sees of a block on the canvas. */
  seen(block: Block): Block {
    const standIn = this.of(block.id)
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
  end(standIn: Block): boolean {
    if (!this.suggestions.has(standIn)) return false
    const suggestion = this.suggestions.get(standIn)
    const parts = this.partsOf(standIn)
    this.suggestions.delete(standIn)
    this.leave(standIn)
    for (const part of parts) this.originals.delete(part)
    this.blocks.removeAll(parts)
    if (suggestion && ![...this.suggestions.values()].includes(suggestion)) this.line?.withdraw(suggestion)
    return true
  }

  /** These never come back. */
  forget(gone: ReadonlySet<BlockId>): void {
    for (const [standIn, { id }] of [...this.originals]) if (gone.has(id)) this.end(standIn)
  }

  changed(block: Block, field: FieldName, before: unknown): void {
    if (this.originals.size === 0) return
    const standIn = this.of(block.id)
    if (standIn && !Object.hasOwn(standIn.values, field)) this.blocks.retell(standIn, field)
    const original = field === 'state' ? this.originals.get(block) : undefined
    if (!original) return
    this.tell(original, before)
    // It is there now, after whatever else has been done meanwhile, unless that has to be undone before anybody sees it.
    const suggestion = this.suggestions.get(block)
    if (suggestion && !isPending(block) && this.blocks.has(original)) this.line?.suggest(suggestion)
  }

  private make(original: Block): Block {
    const { blocks } = this
    const standIn = blocks.createHelper(original.type, original)
    this.originals.set(standIn, original)
    const fill = blocks.get(original.values.fill)
    if (fill) {
      const own = blocks.createHelper(fill.type, fill)
      blocks.write(own, 'host', standIn.id)
      blocks.write(standIn, 'fill', own.id)
      this.originals.set(own, fill)
    }
    return standIn
  }

  private partsOf(standIn: Block): readonly Block[] {
    const fill = this.blocks.get(standIn.values.fill)
    return fill && this.originals.has(fill) ? [standIn, fill] : [standIn]
  }

  private enter(standIn: Block): void {
    for (const part of this.partsOf(standIn)) this.byOriginal.set(need(this.originals, part).id, part)
    this.tell(need(this.originals, standIn))
  }

  private leave(standIn: Block): void {
    for (const part of this.partsOf(standIn)) this.byOriginal.delete(need(this.originals, part).id)
    this.tell(need(this.originals, standIn))
  }

  /** It looks otherwise, and may wait for something now. */
  private tell(original: Block, before?: unknown): void {
    if (this.blocks.has(original)) this.blocks.retell(original, 'state', before)
  }
}

const isPending = ({ values }: Block): boolean => values.state.type === 'Pending'
