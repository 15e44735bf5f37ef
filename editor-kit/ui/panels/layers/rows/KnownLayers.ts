import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useMemo, useSyncExternalStore } from 'react'

/** What a block's row and the rows below it depend on. */
interface LayerFacts {
  readonly type: string
  /** From the back to the front. */
  readonly children: readonly BlockId[]
  readonly isVisible: boolean
  readonly isLocked: boolean
}

/**
 * The facts behind the rows, each read once and again only when its block has changed. A design has thousands of blocks, and all of
 * them would otherwise be read for every frame in which one is moved.
 */
export class KnownLayers {
  private readonly known = new Map<BlockId, LayerFacts>()
  private changes = 0

  constructor(private readonly engine: Pick<TrelvoEngine, 'block' | 'event' | 'reactor'>) {}

  /** Undefined of a block that is gone. */
  of(id: BlockId): LayerFacts | undefined {
    const known = this.known.get(id) ?? this.engine.reactor.untracked(() => this.read(id))
    if (known) this.known.set(id, known)
    return known
  }

  readonly version = (): number => this.changes

  readonly subscribe = (tell: () => void): (() => void) => {
    // Nobody has listened until now.
    this.forget()
    const end = this.engine.event.subscribe([], (events) => {
      const changed = events.filter(({ block }) => this.update(block))
      if (changed.length === 0) return
      this.changes++
      tell()
    })
    return () => {
      end()
      this.forget()
    }
  }

  private forget(): void {
    this.known.clear()
    this.changes++
  }

  /** Whether a fact that somebody knows is true no more. */
  private update(id: BlockId): boolean {
    const before = this.known.get(id)
    if (!before) return false
    const now = this.read(id)
    if (now && isSame(before, now)) return false
    this.known.delete(id)
    return true
  }

  private read(id: BlockId): LayerFacts | undefined {
    const { block } = this.engine
    if (!block.isValid(id)) return undefined
    return {
      type: block.getType(id),
      children: block.getChildren(id),
      isVisible: block.isVisible(id),
      isLocked: block.isTransformLocked(id),
    }
  }
}

const isSame = (one: LayerFacts, other: LayerFacts) =>
  one.isVisible === other.isVisible &&
  one.isLocked === other.isLocked &&
  one.children.length === other.children.length &&
  one.children.every((id, index) => id === other.children[index])

/** Renders again when something that rows depend on has changed. */
export function useKnownLayers(engine: TrelvoEngine): KnownLayers {
  const known = useMemo(() => new KnownLayers(engine), [engine])
  useSyncExternalStore(known.subscribe, known.version)
  return known
}
