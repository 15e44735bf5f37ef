/*
 * Remembers the last pointer position and turns it into the page found there. The position stays
 * in client pixels and is made relative to the layer at each look, so a resting pointer can be
 * tested again after the pages have moved. For that the effect looks once whenever `pages` or
 * `layer` changes.
 */
import type { BlockId } from 'editor-kit/module'
import { useEffect, useRef, useState } from 'react'
import type { SeenPage } from '../../canvas/following/followPages'

/** Pixels above a page that still belong to it: there is its grip. */
const reachAbove = 34

/**
 * A page at y 100 with height 200 takes y from 66 to 300. Where two pages claim a point, the first
 * in the list wins.
 */
const pageAt = (pages: readonly SeenPage[], x: number, y: number): BlockId | undefined =>
  pages.find((page) => x >= page.x && x <= page.x + page.width && y >= page.y - reachAbove && y <= page.y + page.height)
    ?.page

/** The page under the pointer, which is followed wherever it goes. */
export function useHoveredPage(pages: readonly SeenPage[], layer: HTMLElement): BlockId | undefined {
  const [hovered, setHovered] = useState<BlockId>()
  const pointer = useRef<{ readonly x: number; readonly y: number }>(undefined)
  useEffect(() => {
    const look = () => {
      const { left, top } = layer.getBoundingClientRect()
      setHovered(pointer.current && pageAt(pages, pointer.current.x - left, pointer.current.y - top))
    }
    const follow = ({ clientX: x, clientY: y }: PointerEvent) => {
      pointer.current = { x, y }
      look()
    }
    const forget = () => {
      pointer.current = undefined
      look()
    }
    look()
    document.addEventListener('pointermove', follow, true)
    document.documentElement.addEventListener('pointerleave', forget)
    return () => {
      document.removeEventListener('pointermove', follow, true)
      document.documentElement.removeEventListener('pointerleave', forget)
    }
  }, [pages, layer])
  return hovered
}
