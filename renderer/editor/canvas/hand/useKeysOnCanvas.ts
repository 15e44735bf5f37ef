import { type RefObject, useEffect, useEffectEvent } from 'react'

/**
 * Keys of something of the studio's that stands on the canvas, where the editor has shortcuts of its own and hears them first.
 * `take` answers whether it has used the key.
 */
export function useKeysOnCanvas(
  within: RefObject<Element | null>,
  take: (event: KeyboardEvent) => boolean,
  isActive = true,
): void {
  const listen = useEffectEvent((event: KeyboardEvent) => {
    if (!within.current || !event.composedPath().includes(within.current) || !take(event)) return
    event.preventDefault()
    event.stopImmediatePropagation()
  })
  useEffect(() => {
    if (!isActive) return undefined
    const ended = new AbortController()
    window.addEventListener('keydown', (event) => listen(event), { capture: true, signal: ended.signal })
    return () => ended.abort()
  }, [isActive])
}
