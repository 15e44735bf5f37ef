interface AssetDragState {
  readonly inFlight: boolean
  /** The last drag ended without a drop. */
  readonly cancelled: boolean
}

type Listener = (state: AssetDragState) => void

const listeners = new Set<Listener>()
let state: AssetDragState = { inFlight: false, cancelled: false }

/** Whether an asset of the library is being dragged: one at a time in the whole window. */
export const assetDragState = {
  get: (): AssetDragState => state,
  set(next: AssetDragState): void {
    state = next
    for (const listener of listeners) listener(next)
  },
  subscribe: (listener: Listener): void => void listeners.add(listener),
  unsubscribe: (listener: Listener): void => void listeners.delete(listener),
}
