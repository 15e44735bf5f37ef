import { type RefObject, useLayoutEffect, useState } from 'react'

function innerWidth(element: HTMLElement): number {
  const { paddingLeft, paddingRight } = getComputedStyle(element)
  return element.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight)
}

/** What an element has for its content, followed as it changes. */
export function useInnerWidth(element: RefObject<HTMLElement | null>): number {
  const [width, setWidth] = useState(0)
  useLayoutEffect(() => {
    const { current } = element
    if (!current) return
    const measure = () => setWidth(innerWidth(current))
    measure()
    let timer: ReturnType<typeof setTimeout> | undefined
    // Later, since the content may change the size that is told.
    const sizes = new ResizeObserver(() => {
      clearTimeout(timer)
      timer = setTimeout(measure)
    })
    sizes.observe(current)
    return () => {
      clearTimeout(timer)
      sizes.disconnect()
    }
  }, [element])
  return width
}
