/*
 * Combines object and function refs into one callback, whose returned cleanup releases them all in
 * the order given.
 */
import type { Ref, RefCallback } from 'react'

/** One reference that hands the element to several. */
export function mergeRefs<Element>(...refs: (Ref<Element> | undefined)[]): RefCallback<Element> {
  return (element) => {
    const cleanups = refs.map((ref) => {
      if (typeof ref !== 'function') {
        if (ref) ref.current = element
        return () => {
          if (ref) ref.current = null
        }
      }
      // A function without a cleanup of its own is called with null at the end instead.
      const cleanup = ref(element)
      return typeof cleanup === 'function' ? cleanup : () => ref(null)
    })
    return () => {
      for (const clean of cleanups) clean()
    }
  }
}
