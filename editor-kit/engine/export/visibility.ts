/*
 * Reads the document's visibility state anew at each request and passes on later changes;
 * subscribing alone reports nothing until the first change.
 */
import type { ReadableValue } from '../observables'

/** Whether the page can be seen. */
export const documentVisibility: ReadableValue<boolean> = {
  value: () => document.visibilityState === 'visible',
  subscribe(listener) {
    const tell = () => listener(document.visibilityState === 'visible')
    document.addEventListener('visibilitychange', tell)
    return () => document.removeEventListener('visibilitychange', tell)
  },
}
