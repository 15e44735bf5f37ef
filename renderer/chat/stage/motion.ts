import { useSyncExternalStore } from 'react'

const reducedMotion = '(prefers-reduced-motion: reduce)'

/** Whether things may move now: not for a person who wants no motion ("still"), nor while nobody sees the page ("unseen"). */
type Motion = 'moving' | 'still' | 'unseen'

export const useMotion = (): Motion => useSyncExternalStore(subscribe, currentMotion)

function currentMotion(): Motion {
  if (document.hidden) return 'unseen'
  return window.matchMedia(reducedMotion).matches ? 'still' : 'moving'
}

function subscribe(changed: () => void): () => void {
  const query = window.matchMedia(reducedMotion)
  document.addEventListener('visibilitychange', changed)
  query.addEventListener('change', changed)
  return () => {
    document.removeEventListener('visibilitychange', changed)
    query.removeEventListener('change', changed)
  }
}
