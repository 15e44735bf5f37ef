import type { ReadableValue } from '../observables'

declare global {
  /** Read by the engine module: what it draws needs no screen then. */
  var ozm_browserTabHidden: boolean | undefined
}

// Before any export has said otherwise.
globalThis.ozm_browserTabHidden = true

/** Whether the page can be seen. */
export const documentVisibility: ReadableValue<boolean> = {
  value: () => document.visibilityState === 'visible',
  subscribe(listener) {
    const tell = () => listener(document.visibilityState === 'visible')
    document.addEventListener('visibilitychange', tell)
    return () => document.removeEventListener('visibilitychange', tell)
  },
}
