import { CallbacksRegistry, isClosed, quickActionIn, showUndecided } from 'ai-plugins/core'
import { lateChangesOf } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import { isTextBlock, mediumFileIn } from 'editor-kit/ui/design-rules'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { ShownVariant } from '../../variants'

export interface UndecidedResult {
  /** The lasting name of the block that it is for, or its place in a variant that has made room for another one. */
  readonly block: string
  readonly result: Parameters<typeof showUndecided>[2]
  /** What it was made of: the words of a text, or a picture's stored file. */
  readonly source?: string | undefined
}

/** Where they lie while there is no window for the design. */
export interface ResultShelf {
  all(): Promise<readonly UndecidedResult[]>
  put(result: UndecidedResult): Promise<unknown>
  remove(block: string): Promise<unknown>
}

/** What lies on the shelf under this name, and the block that it is for. */
interface FoundResult {
  readonly id: BlockId
  readonly name: string
  readonly result: UndecidedResult['result']
}

/** Copies of a variant's blocks come back, under names of their own and in the same order. */
interface PlaceInVariant {
  readonly variant: string | null
  readonly index: number
}

const anyPlace = 'variant '
const placesIn = (variant: string | null) => `${anyPlace}${variant ?? ''}/`
const nameOf = ({ variant, index }: PlaceInVariant) => `${placesIn(variant)}${index}`

/**
 * What AI has made for a design and nobody has decided about. It has been paid for, so it outlives the window and is shown again. On the
 * shelf lies what the blocks show: a result that is undone goes from there, and one that is done again comes back.
 */
export class UndecidedResults {
  /** Blocks that AI has changed, with what lies on the shelf for them. */
  private readonly kept = new Map<BlockId, string | undefined>()
  /** AI was at work on these when their variant made room for another one: where they stand in it, and all that have stood there. */
  private readonly awaited = new Map<BlockId, PlaceInVariant & { readonly blocks: Set<BlockId> }>()
  /** The places in variants that something on the shelf is for. */
  private readonly taken = new Set<string>()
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

  /** The variant is about to make room for another one. What waits on it does so until it comes back, whatever is undone meanwhile. */
  leave({ variant, blocks }: ShownVariant): void {
    const { awaited, shelf, taken } = this
    for (const id of blocks)
      if (this.isAtWorkOn(id) && !awaited.has(id)) awaited.set(id, { variant, index: 0, blocks: new Set([id]) })
    for (const [id, place] of awaited)
      if (place.variant === variant)
        awaited.set(id, { ...place, index: blocks.findIndex((block) => place.blocks.has(block)) })
    const places = placesIn(variant)
    for (const name of taken) if (name.startsWith(places)) taken.delete(name)
    for (const [index, id] of blocks.entries()) this.putInPlace({ variant, index }, this.undecidedIn(id))
    const removeFormer = async () => {
      for (const { block } of await shelf.all())
        if (block.startsWith(places) && !taken.has(block)) await shelf.remove(block)
    }
    removeFormer().catch(warn)
  }

  /** To be called whenever a scene has come, or a variant, which is `shown` then. Gives the blocks that have theirs again. */
  async showAgain(shown?: ShownVariant): Promise<readonly (readonly BlockId[])[]> {
    const { engine } = this.trelvo
    for (const { variant, index, blocks } of this.awaited.values()) {
      const copy = shown?.variant === variant ? shown.blocks[index] : undefined
      if (copy !== undefined) blocks.add(copy)
    }
    const undecided = await this.shelf.all()
    if (undecided.length === 0 || isClosed(engine)) return []
    const { block } = engine
    const all = ['text', 'graphic', 'page'].flatMap((type) => block.findByType(type))
    const named = new Map(all.map((id) => [block.getUUID(id), id]))
    if (shown)
      for (const [index, id] of shown.blocks.entries())
        if (block.isValid(id)) named.set(nameOf({ variant: shown.variant, index }), id)
    return this.show(
      undecided.flatMap(({ block: name, result, source }) => {
        const id = named.get(name)
        // Something else may have come there, from another window or the agent.
        const isPast = id === undefined || (source !== undefined && source !== this.sourceIn(id))
        return isPast ? [] : { id, name, result }
      }),
    )
  }

  /** Gives the blocks that have theirs now, those of one result together. */
  private async show(results: readonly FoundResult[]): Promise<readonly (readonly BlockId[])[]> {
    const { trelvo } = this
    const { engine } = trelvo
    const foundOf = new Map<string, FoundResult[]>()
    for (const found of results) {
      if (lateChangesOf(engine).proposalFor(found.id) !== null) continue
      const key = JSON.stringify(found.result)
      foundOf.set(key, [...(foundOf.get(key) ?? []), found])
    }
    const given: (readonly BlockId[])[] = []
    for (const [result, found] of foundOf) {
      if (isClosed(engine)) return []
      const ids = found.map(({ id }) => id)
      try {
        await showUndecided(trelvo, ids, JSON.parse(result))
        if (this.note(ids)) this.endElsewhere(found, result)
        given.push(ids)
      } catch (error) {
        console.warn('[brisel] a result of AI can’t be shown again', error)
      }
    }
    return given
  }

  /** What is shown again waits there only: once it is decided about, neither its variant nor an undo brings it back. */
  private endElsewhere(found: readonly FoundResult[], result: string): void {
    const { kept, shelf, taken, trelvo } = this
    for (const { name } of found) {
      if (!name.startsWith(anyPlace)) continue
      taken.delete(name)
      shelf.remove(name).catch(warn)
    }
    for (const id of kept.keys())
      if (!trelvo.engine.block.isValid(id) && JSON.stringify(this.undecidedIn(id)) === result)
        CallbacksRegistry.of(trelvo).get(id).applyCallbacks?.onCancel()
  }

  private putInPlace(place: PlaceInVariant, result: UndecidedResult['result'] | undefined): void {
    if (!result || place.index < 0) return
    const block = nameOf(place)
    this.taken.add(block)
    this.shelf.put({ block, result }).catch(warn)
  }

  private undecidedIn(id: BlockId): UndecidedResult['result'] | undefined {
    const action = quickActionIn(this.trelvo.engine, id)
    if (action?.status !== 'confirmation') return undefined
    return { quickActionId: action.quickActionId, output: action.output }
  }

  private sourceIn(id: BlockId): string | undefined {
    const { engine } = this.trelvo
    // Lines may be broken anew at any time.
    if (isTextBlock(engine, id)) return engine.block.getString(id, 'text/text').replace(/\s+/g, ' ')
    const file = mediumFileIn(engine, id)
    return file?.startsWith('workspace:') ? file : undefined
  }

  private isAtWorkOn(id: BlockId): boolean {
    return quickActionIn(this.trelvo.engine, id)?.status === 'processing'
  }

  /**
   * What comes for a variant that has made room waits in its place there, which may be on the canvas again. Where something waits already,
   * that stays, and a picture that comes later is found among the past results.
   */
  private follow(): void {
    const { awaited, taken, trelvo } = this
    const { block } = trelvo.engine
    const come: FoundResult[] = []
    for (const [id, place] of awaited) {
      if (this.isAtWorkOn(id)) continue
      awaited.delete(id)
      const result = this.undecidedIn(id)
      if (!result || block.isValid(id)) continue
      const copy = [...place.blocks].find((each) => block.isValid(each))
      if (copy === undefined ? taken.has(nameOf(place)) : lateChangesOf(trelvo.engine).proposalFor(copy) !== null)
        continue
      this.putInPlace(place, result)
      if (copy !== undefined) come.push({ id: copy, name: nameOf(place), result })
    }
    if (come.length > 0) void this.show(come)
  }

  private readonly look = (): void => {
    this.follow()
    const { kept, shelf, trelvo } = this
    const { block } = trelvo.engine
    let isAny = false
    for (const [id, before] of kept) {
      // Another scene has come, or an undo may bring the block back.
      if (!block.isValid(id)) continue
      const result = this.undecidedIn(id)
      isAny ||= !!result
      const name = block.getUUID(id)
      const left = result && { block: name, result, source: this.sourceIn(id) }
      const present = left && JSON.stringify(left)
      if (present === before) continue
      kept.set(id, present)
      const change = left ? shelf.put(left) : shelf.remove(name)
      change.catch(warn)
    }
    if (isAny === this.isAny) return
    this.isAny = isAny
    this.onChange(isAny)
  }
}

const warn = (error: unknown) => console.warn('[brisel] a result of AI isn’t kept', error)
