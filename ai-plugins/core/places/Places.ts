import { need } from 'basics/records'
import { type LateChanges, lateChangesOf } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { isTextBlock, mediumFileIn } from 'editor-kit/ui/design-rules'
import { placeholderMetadataKey } from '../contract'
import { BlockMetadataStore } from '../history'
import { isClosed } from '../run'

/** Puts a result into a block. */
type Fill = (block: BlockId) => Promise<void> | void

interface Run {
  /** What its place was made with. Whatever else is there is the person's. */
  readonly madeWith: string | undefined
  readonly fill?: Fill
}

const placesOf = new WeakMap<TrelvoEngine, Places>()

/**
 * The blocks that stand in a design for what is being made. Their content becomes a part of the step that they came with, whatever
 * else is done meanwhile. A mark tells whose place a block is, and goes with copies, undo and redo: wherever one is as it was made, it
 * gets what has become of its run.
 */
export class Places {
  private readonly marks: BlockMetadataStore<string>
  private readonly changes: LateChanges
  /** Those that go on or have a result. */
  private readonly runs = new Map<string, Run>()
  private readonly places = new Map<BlockId, string>()
  private readonly filling = new Set<BlockId>()
  /** What places say of themselves while they are empty. */
  private readonly told = new Map<BlockId, 'Pending' | 'Error'>()

  private constructor(private readonly engine: TrelvoEngine) {
    this.marks = new BlockMetadataStore(engine, placeholderMetadataKey)
    this.changes = lateChangesOf(engine)
    const settleAll = () => {
      for (const [block, run] of this.places) this.settle(block, run).catch(() => this.fail(run))
    }
    engine.editor.onHistoryUpdated(settleAll)
    engine.event.subscribe([], (events) => {
      const made = events.filter(({ type, block }) => type === 'Created' && this.note(block))
      if (made.length > 0) settleAll()
    })
  }

  static of(engine: TrelvoEngine): Places {
    const places = placesOf.get(engine) ?? new Places(engine)
    placesOf.set(engine, places)
    return places
  }

  /** Makes a block the place of a run, whose name it gives. It has come with a step. */
  begin(block: BlockId): string {
    const run = newId()
    this.runs.set(run, { madeWith: contentOf(this.engine, block) })
    this.marks.set(block, run)
    this.changes.joinStepOf([block])
    this.note(block)
    this.settle(block, run)
    return run
  }

  async fill(run: string, fill: Fill): Promise<void> {
    this.runs.set(run, { ...need(this.runs, run), fill })
    await Promise.all(this.of(run).map((block) => this.settle(block, run)))
  }

  /** Nothing will come. What has something to show from the start is an ordinary block then. */
  fail(run: string): void {
    const { engine, marks, runs } = this
    const madeWith = runs.get(run)?.madeWith
    runs.delete(run)
    if (isClosed(engine)) return
    const present = this.of(run).filter((block) => engine.block.isValid(block))
    for (const block of present) {
      if (madeWith) marks.clear(block)
      this.settle(block, run)
    }
    this.changes.joinStepOf(present)
  }

  /** As if nothing had been asked for. */
  remove(run: string): void {
    const { engine } = this
    this.runs.delete(run)
    if (isClosed(engine)) return
    // Of those that are undone or deleted only their last look is known.
    const isEmpty = (block: BlockId) =>
      engine.block.isValid(block) ? mediumFileIn(engine, block) === '' : this.told.has(block)
    this.changes.forget(this.of(run).filter(isEmpty))
  }

  private of(run: string): readonly BlockId[] {
    return [...this.places].flatMap(([block, its]) => (its === run ? [block] : []))
  }

  private note(id: BlockId): boolean {
    const run = this.marks.get(id)
    if (run !== undefined) this.places.set(id, run)
    return run !== undefined
  }

  private async settle(id: BlockId, name: string): Promise<void> {
    const { engine, filling } = this
    if (isClosed(engine) || !engine.block.isValid(id) || filling.has(id)) return
    const run = this.runs.get(name)
    if (run?.fill && contentOf(engine, id) === run.madeWith) {
      filling.add(id)
      await Promise.resolve(run.fill(id)).finally(() => filling.delete(id))
      if (isClosed(engine) || !engine.block.isValid(id)) return
      this.changes.joinStepOf([id])
    }
    this.tell(id, mediumFileIn(engine, id) !== '' ? undefined : run ? 'Pending' : 'Error')
  }

  private tell(id: BlockId, state: 'Pending' | 'Error' | undefined): void {
    const { engine, told } = this
    if (told.get(id) === state) return
    if (state) told.set(id, state)
    else told.delete(id)
    if (state === 'Pending') engine.block.setState(id, { type: state, progress: 0 })
    else engine.block.setState(id, state ? { type: state, error: 'Unknown' } : { type: 'Ready' })
  }
}

/** The words of a text, or the file of a picture or film. */
const contentOf = (engine: TrelvoEngine, id: BlockId): string | undefined =>
  isTextBlock(engine, id) ? engine.block.getString(id, 'text/text') : mediumFileIn(engine, id)
