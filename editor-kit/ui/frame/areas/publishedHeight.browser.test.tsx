/*
 * Checks against real layout what usePublishedHeight publishes on the first draw, after a resize
 * and once the bar is hidden.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useRef } from 'react'
import { expect, test, vi } from 'vitest'
import { usePublishedHeight } from './usePublishedHeight'

function Bar({ isShown = true, publish }: { readonly isShown?: boolean; readonly publish: (height: number) => void }) {
  const bar = useRef<HTMLDivElement>(null)
  usePublishedHeight(bar, 'top', isShown, publish, [])
  return <div ref={bar} id="bar" style={{ height: 40, position: 'absolute', top: 8, width: 100 }} />
}

test('a bar tells how far it reaches over the canvas, also when it grows by itself', async () => {
  const publish = vi.fn()
  const { target, draw } = await showPart(<Bar publish={publish} />)
  expect(publish).toHaveBeenLastCalledWith(48)
  // The style changes without a React render, so it is the ResizeObserver that reports it, and it
  // does so later: hence the poll. 8 above plus 50 makes 58, as 8 plus 40 made 48.
  target.querySelector<HTMLElement>('#bar')!.style.height = '50px'
  await expect.poll(() => publish.mock.lastCall).toEqual([58])
  draw(<Bar publish={publish} isShown={false} />)
  expect(publish).toHaveBeenLastCalledWith(0)
})
