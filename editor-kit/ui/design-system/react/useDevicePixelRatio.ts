import { useSyncExternalStore } from 'react'

/** How many pixels of the screen make one of the page; follows zooming and a move to another screen. */
export const useDevicePixelRatio = (): number => useSyncExternalStore(subscribe, () => window.devicePixelRatio)

function subscribe(onChange: () => void): () => void {
  let query: MediaQueryList
  const listen = () => {
    // A query only tells that its own ratio has gone, so each ratio needs a new one.
    query = matchMedia(`(resolution: ${window.devicePixelRatio}dppx)`)
    query.addEventListener('change', follow, { once: true })
  }
  const follow = () => {
    listen()
    onChange()
  }
  listen()
  return () => query.removeEventListener('change', follow)
}
