import { type RefObject, useLayoutEffect } from 'react'

/** Narrower sheets show the labels above their rows. */
const narrow = 640
const distance = 8

/** Moves labels down until none lies over another. `changes`: whatever may move a row. */
export function usePlacedLabels(frame: RefObject<HTMLElement | null>, changes: readonly unknown[]): void {
  useLayoutEffect(() => {
    const element = frame.current
    if (!element) return undefined
    place(element)
    const observer = new ResizeObserver(() => place(element))
    observer.observe(element)
    return () => observer.disconnect()
  }, changes)
}

function place(frame: HTMLElement): void {
  const labels = [...frame.querySelectorAll<HTMLElement>('.sc-label')]
  for (const label of labels) label.style.transform = ''
  if (frame.clientWidth < narrow) return
  const boxes = labels.map((label) => label.getBoundingClientRect())
  let bottom = Number.NEGATIVE_INFINITY
  boxes.forEach((box, index) => {
    const shift = Math.max(0, bottom + distance - box.top)
    if (shift > 0) labels[index]!.style.transform = `translateY(${shift}px)`
    bottom = box.bottom + shift
  })
}
