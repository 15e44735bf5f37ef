import type { BlockId } from 'editor-kit/module'
import { makeAutoObservable } from 'mobx'

/** Stands among the blocks' ids for the document itself. */
export const documentFocusId = -1

/** Moves the focus to a block's element in one region of the interface, and says whether it could. */
type FocusResolver = (id: BlockId) => boolean

const canvas = 'canvas'

/** What ties the interface to the design's elements: who has the focus, who shall get it, and which group is open. */
export class EngineStore {
  /** The group that the person has entered. */
  activeGroup: BlockId | undefined
  /** Kept until somebody has taken it, since the region that can may come later. */
  requestFocusForDesignElementId: BlockId | undefined
  showRulers = false
  activeFocusRegion = canvas
  private readonly resolvers = new Map<string, FocusResolver>()
  private readonly listeners = new Set<(id: BlockId) => void>()

  constructor() {
    makeAutoObservable<this, 'resolvers' | 'listeners'>(
      this,
      { activeFocusRegion: false, resolvers: false, listeners: false, dispatch: false } as never,
      { autoBind: true },
    )
  }

  setActiveGroup(group: BlockId | undefined): void {
    this.activeGroup = group
  }

  setShowRulers(show: boolean): void {
    this.showRulers = show
  }

  onFocusRequest(listener: (id: BlockId) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  registerFocusResolver(region: string, resolver: FocusResolver): () => void {
    this.resolvers.set(region, resolver)
    return () => {
      if (this.resolvers.get(region) === resolver) this.resolvers.delete(region)
    }
  }

  setActiveFocusRegion(region: string): void {
    this.activeFocusRegion = region
  }

  clearActiveFocusRegion(): void {
    this.activeFocusRegion = canvas
  }

  requestFocus(id: BlockId | undefined): void {
    // Whoever is back at the document, as after deleting a member, has left the group.
    if (id === documentFocusId) this.activeGroup = undefined
    this.requestFocusForDesignElementId = id
    this.retryPendingFocus()
  }

  retryPendingFocus(): void {
    const id = this.requestFocusForDesignElementId
    if (id === undefined) return
    const regions = new Set([this.activeFocusRegion, canvas])
    if ([...regions].some((region) => this.resolvers.get(region)?.(id))) return
    for (const listener of this.listeners) listener(id)
  }

  clearFocusRequest(): void {
    this.requestFocusForDesignElementId = undefined
  }
}
