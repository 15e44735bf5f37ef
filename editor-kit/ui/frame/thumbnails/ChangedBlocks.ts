import { type BlockAPI, tryOrUndefined } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Parts that cannot be seen in a picture that stands still. */
const unseen = /\/(animation|transition)\//
const isPart = (type: string) => /\/(fill|shape|effect|blur)\//.test(type)

/** Gathers what the engine tells of its blocks, until somebody wants to know whose looks it has changed. */
export class ChangedBlocks {
  private readonly changed = new Set<BlockId>()
  readonly dispose: () => void

  constructor(private readonly engine: Pick<TrelvoEngine, 'block' | 'event'>) {
    this.dispose = engine.event.subscribe([], (events) => {
      for (const { block } of events) this.changed.add(block)
    })
  }

  /**
   * Which blocks look different since the last call, with all that they stand in; undefined where any may, as after a change to
   * a colour or a variable of the whole design.
   * @param shown Blocks whose parts are known as theirs.
   */
  take(shown: Iterable<BlockId>): ReadonlySet<BlockId> | undefined {
    const { block: api } = this.engine
    // What a removed block stood in has changed, too.
    const changed = [...this.changed].filter((id) => api.isValid(id) && !/\/camera$|\/scene$/.test(api.getType(id)))
    this.changed.clear()
    if (changed.length === 0) return undefined
    const looks = new Set<BlockId>()
    let hosts: ReadonlyMap<BlockId, BlockId> | undefined
    for (const id of changed) {
      const type = api.getType(id)
      if (unseen.test(type)) continue
      if (isPart(type)) hosts ??= hostsOfParts(api, shown)
      const block = isPart(type) ? hosts?.get(id) : id
      if (block === undefined) return undefined
      for (let at: BlockId | null = block; at !== null && !looks.has(at); at = api.getParent(at)) looks.add(at)
    }
    return looks
  }
}

function hostsOfParts(api: BlockAPI, blocks: Iterable<BlockId>): ReadonlyMap<BlockId, BlockId> {
  const hosts = new Map<BlockId, BlockId>()
  for (const block of blocks) for (const part of tryOrUndefined(() => partsOf(api, block)) ?? []) hosts.set(part, block)
  return hosts
}

const partsOf = (api: BlockAPI, block: BlockId): readonly BlockId[] => [
  ...(api.supportsFill(block) ? [api.getFill(block)] : []),
  ...(api.supportsShape(block) ? [api.getShape(block)] : []),
  ...(api.supportsBlur(block) ? [api.getBlur(block)] : []),
  ...(api.supportsEffects(block) ? api.getEffects(block) : []),
]
