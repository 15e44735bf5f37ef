/*
 * Runs the preview panel in a real browser and checks which view is shown, how dragging sets the
 * width, and where keyboard focus goes. The panel is driven by its properties, clicks, pointer
 * events and keys, and judged by its callbacks and the DOM. Here window is Vitest's page object,
 * not the global one.
 */
import type { PreviewView } from 'configurations/placements'
import { useState } from 'react'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { userEvent, page as window } from 'vitest/browser'
import { PlacementPreviewPanel } from './PlacementPreviewPanel'
import type { ViewRequest } from './useChosenView'

test('the latest of what was asked for and chosen is shown, as far as the page has it', async () => {
  const shown: string[] = []
  const panel = (views: readonly PreviewView[], want?: ViewRequest) => (
    <PlacementPreviewPanel
      views={views.map((id) => ({ id, label: `As ${id}` }))}
      pages={[undefined]}
      current={0}
      name="Tea"
      want={want}
      onView={(view) => shown.push(view)}
    />
  )
  const update = show(panel(['feed', 'grid']))
  await userEvent.click(window.getByRole('button', { name: 'As grid' }))
  // A request that comes after a click wins over it, and the click after that wins over the
  // request.
  update(panel(['feed', 'grid'], { view: 'feed', at: 1 }))
  await userEvent.click(window.getByRole('button', { name: 'As grid' }))
  // This page has no story, so grid stays and onView isn't called. The same request takes effect
  // in the next update, once the view exists.
  update(panel(['feed', 'grid'], { view: 'story', at: 2 }))
  update(panel(['feed', 'story'], { view: 'story', at: 2 }))
  // Neither the request nor the earlier choice is available now, so the panel falls back to the
  // one view there is.
  update(panel(['home'], { view: 'story', at: 2 }))
  await expect.poll(() => shown).toEqual(['feed', 'grid', 'feed', 'grid', 'story', 'home'])
})

test('the panel is widened by its edge, and tells the canvas once it is let go', async () => {
  const rooms: number[] = []
  show(<PlacementPreviewPanel views={[]} pages={[]} current={0} name="" onRoom={(width) => rooms.push(width)} />)
  const edge = window.getByRole('separator', { name: 'Resize preview' }).element() as HTMLElement
  // The events below are made by script and belong to no active pointer, for which the real method
  // would throw.
  vi.spyOn(edge, 'setPointerCapture').mockReturnValue()
  const point = (type: string, clientX: number) =>
    edge.dispatchEvent(new PointerEvent(type, { clientX, bubbles: true, pointerId: 1 }))
  // Each drag starts from the width that the last one left: 348 + 10.6 is rounded to 359, 359 +
  // 1000 stops at 720, and 720 - 1000 stops at 300.
  for (const [by, end, width] of [
    [-10.6, 'pointerup', 359],
    [-1000, 'pointercancel', 720],
    [1000, 'lostpointercapture', 300],
  ] as const) {
    point('pointerdown', 100)
    point('pointermove', 100 + by)
    point(end, 100 + by)
    // The drag is over, so this move must change nothing; if it still counted, the first round
    // would end at 398.
    point('pointermove', 50)
    await expect.poll(() => [edge.ariaValueNow, rooms.at(-1)]).toEqual([String(width), width])
  }
  // The first entry comes from mounting. After it there is one for each drag and none for the
  // moves.
  expect(rooms).toEqual([348, 359, 720, 300])
})

const row = (id: number) => ({ id, title: `Page ${id}`, size: '', views: [] })

/** Two pages with previews, of which all are shown first. */
function TwoPages() {
  const [index, setIndex] = useState<number>()
  const pages = { views: [], pages: [], current: 0, name: '' }
  // Compared with undefined because 0 is a page too.
  if (index === undefined)
    return <PlacementPreviewPanel {...pages} overview={{ rows: [row(0), row(1)], without: [], onOpen: setIndex }} />
  // With two pages a step can only be the one forward that the test takes, so its direction is
  // ignored.
  const nav = { title: '', index, count: 2, back: () => setIndex(undefined), step: () => setIndex(1) }
  return <PlacementPreviewPanel {...pages} nav={nav} />
}

test('the pages are gone through by keyboard alone, though what was pressed is gone then or greyed out', async () => {
  show(<TwoPages />)
  // Opening a page removes the list, the last page disables the next button, and going back
  // removes the crumb. Each time the focused button is lost, and focus must land on the one named
  // second.
  for (const [pressed, next] of [
    ['Page 0', 'All previews'],
    ['Next page', 'Previous page'],
    ['All previews', 'Page 0'],
  ]) {
    ;(window.getByRole('button', { name: pressed }).element() as HTMLElement).focus()
    await userEvent.keyboard('{Enter}')
    await expect.element(window.getByRole('button', { name: next })).toHaveFocus()
  }
})
