/*
 * Keeps one answer per editor to whether videos can be encoded, and hands it to components through
 * a hook. The first one to mount starts the check; later ones find it begun and just subscribe.
 * When the answer comes, the store replaces its value and calls its listeners.
 */
import { type EditorObject, useEditorSDK } from 'editor-kit/ui/editor-context'
import { useEditorConfig } from 'editor-kit/ui/frame'
import { useEffect, useSyncExternalStore } from 'react'

interface VideoEncodeSupport {
  readonly status: 'idle' | 'checking' | 'supported' | 'unsupported'
  readonly error?: unknown
}

const unasked: VideoEncodeSupport = { status: 'idle' }
const unchecked: VideoEncodeSupport = { status: 'supported' }

/** Whether this browser can write videos. It is asked once for an editor, however many buttons want to know. */
class VideoEncodeSupportStore {
  private support = unasked
  private readonly listeners = new Set<() => void>()

  constructor(private readonly trelvo: EditorObject) {}

  /**
   * Must return the same object until `set` replaces it: `useSyncExternalStore` takes a new object
   * for a change and would render again and again.
   */
  readonly get = (): VideoEncodeSupport => this.support

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  async check(): Promise<void> {
    if (this.support.status !== 'idle') return
    // Set before the first `await`, so a second call finds `checking` and turns back.
    this.set({ status: 'checking' })
    try {
      const canEncode = await this.trelvo.actions.run('video.encode.checkSupport', { dialog: false })
      this.set({ status: canEncode ? 'supported' : 'unsupported' })
    } catch (error) {
      // A failed check counts as a no and isn't repeated, since the status never returns to
      // `idle`.
      this.set({ status: 'unsupported', error })
    }
  }

  private set(support: VideoEncodeSupport): void {
    this.support = support
    for (const listener of this.listeners) listener()
  }
}

/**
 * Weak, so an entry doesn't keep its editor alive.
 */
const stores = new WeakMap<EditorObject, VideoEncodeSupportStore>()

function videoEncodeSupportStore(trelvo: EditorObject): VideoEncodeSupportStore {
  const store = stores.get(trelvo) ?? new VideoEncodeSupportStore(trelvo)
  stores.set(trelvo, store)
  return store
}

export function useVideoEncodeSupport(): VideoEncodeSupport {
  const store = videoEncodeSupportStore(useEditorSDK())
  const isUnchecked = useEditorConfig().featureFlags?.dangerouslyDisableVideoSupportCheck === true
  const support = useSyncExternalStore(store.subscribe, store.get)
  useEffect(() => {
    if (!isUnchecked) void store.check()
  }, [store, isUnchecked])
  return isUnchecked ? unchecked : support
}
