import { isClosed, quickActionIn, showUndecided } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

export interface UndecidedResult {
  /** The lasting name of the block that it is for. */
  readonly block: string
  readonly result: Parameters<typeof showUndecided>[2]
}

/** Where they lie while there is no window for the design. */
export interface ResultShelf {
  all(): Promise<readonly UndecidedResult[]>
  put(result: UndecidedResult): Promise<unknown>
  remove(block: string): Promise<unknown>
}

/**
 * What AI has made for a design and nobody has decided about. It has been paid for, so it outlives the window and is shown again. On the
 * shelf lies what the blocks show: a result that is undone goes from there, and one that is done again comes back.
 */
export class UndecidedResults {
  /** Blocks that AI has changed, with what lies on the shelf for them. */
  private readonly kept = new Map<BlockId, string | undefined>()
  private isAny = false

  constructor(
    private readonly trelvo: TrelvoEditorSDK,
    private readonly shelf: ResultShelf,
    /** Told whether there is something to decide about. */
    private readonly onChange: (isAny: boolean) => void,
  ) {
    trelvo.engine.block.onStateChanged([], this.look)
    // A block that comes back may have been decided about together with others.
    trelvo.engine.editor.onHistoryUpdated(this.look)
  }

  /** A generation for these blocks has come to an end. Answers whether its result waits for a decision. */
  note(ids: readonly BlockId[]): boolean {
    if (isClosed(this.trelvo.engine)) return false
    for (const id of ids) this.kept.set(id, this.kept.get(id))
    this.look()
    return ids.some((id) => this.kept.get(id) !== undefined)
  }

  /** Gives the blocks that have theirs again, those of one result together. To be called whenever a scene has come. */
  async showAgain(): Promise<readonly (readonly BlockId[])[]> {
    const { trelvo, shelf } = this
    const { engine } = trelvo
    const undecided = await shelf.all()
    if (undecided.length === 0 || isClosed(engine)) return []
    const { block } = engine
    const all = ['text', 'graphic', 'page'].flatMap((type) => block.findByType(type))
    const named = new Map(all.map((id) => [block.getUUID(id), id]))
    const blocksOf = new Map<string, BlockId[]>()
    for (const { block: name, result } of undecided) {
      const id = named.get(name)
      if (id === undefined || block.getStandIn(id) !== null) continue
      const key = JSON.stringify(result)
      blocksOf.set(key, [...(blocksOf.get(key) ?? []), id])
    }
    const shown: (readonly BlockId[])[] = []
    for (const [result, ids] of blocksOf) {
      if (isClosed(engine)) return []
      await showUndecided(trelvo, ids, JSON.parse(result)).then(
        () => shown.push(ids),
        (error) => console.warn('[brisel] a result of AI can’t be shown again', error),
      )
    }
    this.note(shown.flat())
    return shown
  }

  private readonly look = (): void => {
    const { kept, shelf, trelvo } = this
    const { block } = trelvo.engine
    let isAny = false
    for (const [id, before] of kept) {
      // Another scene has come, or an undo may bring the block back.
      if (!block.isValid(id)) continue
      const action = quickActionIn(trelvo.engine, id)
      const result = action?.status === 'confirmation' && { quickActionId: action.quickActionId, output: action.output }
      isAny ||= !!result
      const present = result ? JSON.stringify(result) : undefined
      if (present === before) continue
      kept.set(id, present)
      const name = block.getUUID(id)
      const change = result ? shelf.put({ block: name, result }) : shelf.remove(name)
      change.catch((error) => console.warn('[brisel] a result of AI isn’t kept', error))
    }
    if (isAny === this.isAny) return
    this.isAny = isAny
    this.onChange(isAny)
  }
}
