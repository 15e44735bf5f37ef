/*
 * Sends and hears interface events through the emitter of the editor's facade. Where the context
 * has no emitter, sending and listening both do nothing.
 */
import { useStableCallback } from 'basics/react'
import { EditorContext, type InterfaceEventOptions, type InterfaceEvents } from 'editor-kit/ui/editor-context'
import { useCallback, useContext, useEffect } from 'react'

const useEvents = (): InterfaceEvents | undefined => useContext(EditorContext)?.facade?.getUIEventEmitter?.()

/** Tells what the person did, which makes the undo step of it. */
export function useUIEventEmit(): (event: string, options?: InterfaceEventOptions) => void {
  const events = useEvents()
  return useCallback((event, options) => void events?.emit(event, options), [events])
}

export function useUIEventListener(
  event: string | undefined,
  listener: (options: InterfaceEventOptions | undefined) => void,
): void {
  const events = useEvents()
  const latest = useStableCallback(listener)
  // A listener is often a new function at each render. It is reached through `latest`, so only
  // another emitter or event name makes the effect subscribe anew.
  useEffect(() => (event ? events?.on(event, ({ options }) => latest(options)) : undefined), [events, event, latest])
}
