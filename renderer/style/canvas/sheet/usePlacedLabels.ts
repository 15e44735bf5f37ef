import { type RefObject, useLayoutEffect } from 'react'

/** Narrower sheets show the labels above their rows. */
const narrow = 640
const distance = 8

/** Moves labels down until none lies over another. `changes`: whatever may move a row. */
export function usePlacedLabels(frame: RefObject<HTMLElement | null>, changes: readonly unknown[]): void {
  useLayoutEffect(() => {
    if (frame.current) place(frame.current)
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller knows what moves its rows
  }, changes)
  useLayoutEffect(() => {
    const element = frame.current
    if (!element) return undefined
    const observer = new ResizeObserver(() => place(element))
    observer.observe(element)
    return () => observer.disconnect()
  }, [frame])
}

/** How far each label is moved, so that where it began is known without moving it back. */
const shifts = new WeakMap<HTMLElement, number>()

function place(frame: HTMLElement): void {
  const labels = [...frame.querySelectorAll<HTMLElement>('.sc-label')]
  if (!labels.length) return
  const isNarrow = frame.clientWidth < narrow
  // All are measured before one moves.
  const boxes = labels.map((label) => [label, label.getBoundingClientRect()] as const)
  let bottom = Number.NEGATIVE_INFINITY
  for (const [label, { top, height }] of boxes) {
    const former = shifts.get(label) ?? 0
    const start = top - former
    const shift = isNarrow ? 0 : Math.max(0, bottom + distance - start)
    bottom = start + shift + height
    if (Math.abs(shift - former) < 0.1) continue
    shifts.set(label, shift)
    label.style.transform = shift ? `translateY(${shift}px)` : ''
  }
}
