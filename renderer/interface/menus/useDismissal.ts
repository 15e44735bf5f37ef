import { type RefObject, useEffect, useEffectEvent } from 'react'

/** Ends something that floats: by a press outside of `inside`, when the window is resized or when it loses the focus. */
export function useDismissal(open: boolean, inside: readonly RefObject<Element | null>[], onDismiss: () => void): void {
  const dismiss = useEffectEvent(onDismiss)
  const dismissOutside = useEffectEvent((event: PointerEvent) => {
    const path = event.composedPath()
    if (!inside.some(({ current }) => current && path.includes(current))) onDismiss()
  })
  useEffect(() => {
    if (!open) return
    const ended = new AbortController()
    const { signal } = ended
    // In the capture phase, so that nobody can keep a press to themselves.
    window.addEventListener('pointerdown', (event) => dismissOutside(event), { capture: true, signal })
    window.addEventListener('resize', () => dismiss(), { signal })
    window.addEventListener('blur', () => dismiss(), { signal })
    return () => ended.abort()
  }, [open])
}
