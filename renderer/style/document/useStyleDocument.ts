import { useStableCallback } from 'basics/react'
import { messageOf } from 'basics/words'
import { useCallback, useEffect, useRef, useState } from 'react'
import { invoke, keepUnchanged, type StyleDocument, type StyleSummary } from 'renderer/bridge'

/** A style's document, loaded again whenever the host says that the style has changed. */
export function useStyleDocument(
  { id, snapshot, updatedAt }: StyleSummary,
  onError: (message: string) => void,
): { readonly canvas: StyleDocument | null; readonly reload: () => Promise<void> } {
  const [canvas, setCanvas] = useState<StyleDocument | null>(null)
  const asked = useRef(0)
  const shown = useRef(0)
  const reload = useCallback(async () => {
    const number = ++asked.current
    const answer = await invoke('brandOpen', { id })
    // Answers may come in another order than they were asked for.
    if (number < shown.current) return
    shown.current = number
    setCanvas((old) => keepUnchanged(old, answer?.canvas ?? null))
  }, [id])
  const report = useStableCallback(onError)
  useEffect(() => {
    const load = () => void reload().catch((error) => report(messageOf(error)))
    load()
    // A host that was away may have stored the last edits before it went.
    window.addEventListener('online', load)
    return () => window.removeEventListener('online', load)
  }, [reload, snapshot, updatedAt])
  return { canvas, reload }
}
