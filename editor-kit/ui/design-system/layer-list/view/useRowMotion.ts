import { useReducedMotion } from 'motion/react'
import { useLayoutEffect, useRef } from 'react'
import { expandTiming } from '../../motion/expandMotion'
import type { LayerRowNode } from '../rows/LayerRowNode'
import type { PlacedRow } from '../rows/placeRows'

const timing: KeyframeAnimationOptions = {
  duration: 1000 * expandTiming.duration,
  easing: `cubic-bezier(${expandTiming.ease})`,
}

interface DrawnRow {
  readonly element: HTMLElement
  readonly index: number
}

interface Shown {
  readonly nodes: readonly LayerRowNode[]
  readonly rootId: number
  readonly drawn: ReadonlyMap<number, DrawnRow>
}

/**
 * Lets new rows grow, gone ones shrink and the others glide to their new places. A list of another root appears at once, and so do
 * rows that only scroll into sight.
 * @param container Its first children are the drawn rows, in their order.
 */
export function useRowMotion(
  container: HTMLElement | null,
  nodes: readonly LayerRowNode[],
  rootId: number,
  rowHeight: number,
  drawnRows: readonly PlacedRow[],
) {
  const isStill = useReducedMotion()
  const before = useRef<Shown>(undefined)
  useLayoutEffect(() => {
    if (!container) return
    const last = before.current
    const drawn = new Map(
      drawnRows.map(({ node, index }, order) => [
        node.id,
        { element: container.children[order] as HTMLElement, index },
      ]),
    )
    before.current = { nodes, rootId, drawn }
    if (!last || last.nodes === nodes || last.rootId !== rootId || isStill) return

    const idsBefore = new Set(last.nodes.map(({ id }) => id))
    const idsNow = new Set(nodes.map(({ id }) => id))
    for (const [id, { element, index }] of drawn) {
      if (!idsBefore.has(id)) element.animate([{ height: 0, opacity: 0 }, {}], timing)
      const stood = last.drawn.get(id)
      if (!stood || stood.index === index) continue
      const distance = `0 ${(stood.index - index) * rowHeight}px`
      // Added to a move that is still going on, which so ends smoothly.
      element.animate([{ translate: distance }, { translate: '0 0' }], { ...timing, composite: 'add' })
    }
    for (const [id, { element }] of last.drawn) if (!idsNow.has(id)) shrinkAway(element, container)
  })
}

/** The row is React's no more: what is left of it is a picture. */
function shrinkAway(element: HTMLElement, container: HTMLElement) {
  element.inert = true
  for (const part of element.querySelectorAll('[data-layer-id]')) {
    part.removeAttribute('data-layer-id')
    part.removeAttribute('role')
  }
  container.append(element)
  const shrinking = element.animate([{}, { height: 0, opacity: 0 }], timing)
  shrinking.onfinish = shrinking.oncancel = () => element.remove()
}
