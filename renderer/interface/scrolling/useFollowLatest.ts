import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import { applyScrollFade, isNearBottom } from './scrollEdges'

/**
 * Keeps a list at its latest entry until the reader scrolls away from it. `key` names the list, `shown` is whatever
 * changes with its entries. What else comes into the room around the list, such as a notice, moves nothing in it.
 */
export function useFollowLatest(key: string, shown: unknown) {
  const container = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const following = useRef(true)

  const scrollToEnd = useCallback(() => {
    const box = container.current
    if (box) box.scrollTop = box.scrollHeight
  }, [])

  useEffect(() => {
    const box = container.current
    if (!box) return
    following.current = true
    let lastTop = 0
    let isUnfolding = false
    // What the reader opens stays under their pointer. The list grows before the next frame is over.
    const pressed = ({ target }: MouseEvent) => {
      isUnfolding = (target as Element).closest('[aria-expanded]') !== null
      requestAnimationFrame(() => setTimeout(() => (isUnfolding = false)))
    }
    const resized = () => {
      if (isUnfolding) following.current = isNearBottom(box)
      if (following.current) scrollToEnd()
    }
    const scrolled = () => {
      // A picture that loads between our own scrolling and its event must not look as if the reader had moved away.
      const stayed = following.current && box.scrollTop >= lastTop
      following.current = stayed || isNearBottom(box)
      lastTop = box.scrollTop
      applyScrollFade(box)
    }
    resized()
    scrolled()
    const observer = new ResizeObserver((changes) => {
      if (changes.some(({ target }) => target !== box)) resized()
      applyScrollFade(box)
    })
    for (const element of [box, box.parentElement, content.current]) if (element) observer.observe(element)
    box.addEventListener('scroll', scrolled, { passive: true })
    box.addEventListener('click', pressed)
    return () => {
      observer.disconnect()
      box.removeEventListener('scroll', scrolled)
      box.removeEventListener('click', pressed)
    }
  }, [key, scrollToEnd])

  useLayoutEffect(() => {
    if (following.current) scrollToEnd()
  }, [shown, key, scrollToEnd])

  const followLatest = () => {
    following.current = true
    scrollToEnd()
  }
  return { container, content, followLatest }
}
