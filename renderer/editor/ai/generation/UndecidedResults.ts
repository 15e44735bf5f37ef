import { isClosed, quickActionIn, showUndecided } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { readStored, writeStored } from 'renderer/interface'
import { whenDecided } from './whenSettled'

interface Undecided {
  /** The lasting names of the blocks that it is for. */
  readonly blocks: readonly string[]
  readonly result: Parameters<typeof showUndecided>[2]
}

/** Those whose blocks have gone for good would add up. */
const most = 20

/** What AI has made for a design and nobody has decided about. It has been paid for, so it outlives the window and is shown again. */
export class UndecidedResults {
  private readonly key: string

  constructor(
    private readonly trelvo: TrelvoEditorSDK,
    designId: string,
  ) {
    this.key = `brisel.undecidedResults.${designId}`
  }

  /** Resolves when the person has decided about the result in these blocks. Gives nothing where there is none. */
  decisionAbout(ids: readonly BlockId[]): Promise<void> | undefined {
    const { engine } = this.trelvo
    const present = ids.filter((id) => engine.block.isValid(id))
    const decided = whenDecided(engine, present)
    const action = present[0] === undefined ? undefined : quickActionIn(engine, present[0])
    if (!decided || action?.status !== 'confirmation') return decided
    const blocks = present.map((id) => engine.block.getUUID(id))
    const others = () => this.read().filter((known) => known.blocks.join() !== blocks.join())
    this.write([...others(), { blocks, result: { quickActionId: action.quickActionId, output: action.output } }])
    return decided.then(() => {
      // Where another revision has come, its blocks have the result again.
      if (present.some((id) => engine.block.isValid(id))) this.write(others())
    })
  }

  /** Gives the blocks that have theirs again. To be called whenever a scene has come. */
  async showAgain(): Promise<readonly (readonly BlockId[])[]> {
    const { trelvo } = this
    const { block } = trelvo.engine
    const undecided = this.read()
    if (undecided.length === 0) return []
    const all = ['text', 'graphic', 'page'].flatMap((type) => block.findByType(type))
    const named = new Map(all.map((id) => [block.getUUID(id), id]))
    const shown: (readonly BlockId[])[] = []
    for (const { blocks, result } of undecided) {
      if (isClosed(trelvo.engine)) return []
      const ids = blocks.flatMap((name) => named.get(name) ?? [])
      if (ids.length === 0 || ids.some((id) => block.getStandIn(id) !== null)) continue
      await showUndecided(trelvo, ids, result).then(
        () => shown.push(ids),
        (error) => console.warn('[brisel] a result of AI can’t be shown again', error),
      )
    }
    return shown
  }

  private read(): readonly Undecided[] {
    try {
      return JSON.parse(readStored(this.key) ?? '[]')
    } catch {
      return []
    }
  }

  private write(undecided: readonly Undecided[]): void {
    writeStored(this.key, undecided.length > 0 ? JSON.stringify(undecided.slice(-most)) : null)
  }
}
