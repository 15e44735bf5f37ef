/*
 * Tests the agent viewer in a real browser against a small page of its own, and the popover's
 * placing with plain numbers. The bridge is replaced by one that returns the page's HTML, and the
 * page posts its prepared messages only after it has heard a 'brisel-theme' message, so the viewer
 * has to speak first. What gets through the reading of messages is seen in the mocked handlers.
 */
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { AgentViewer } from './AgentViewer'
import { placeStepPopover } from './placeStepPopover'

/**
 * Has what readStep asks for, an empty request list included, so a test can spread it and spoil or
 * add one thing.
 */
const step = { type: 'brisel-step', turn: 1, label: 'Builds the cover', ms: 5, requests: [] }

/** A page that says these things, and what it hears. */
const speaking = (...messages: readonly object[]) => `<html lang="en"><body>Steps<script>
  addEventListener('message', ({ data }) => {
    document.body.append(' ', data.type, ':', JSON.stringify(data.steps ?? data.theme ?? data.index))
    if (data.type === 'brisel-theme') for (const message of ${JSON.stringify(messages)}) parent.postMessage(message, '*')
  })
</script></body></html>`

/**
 * The bridge is set up before the viewer is drawn, because drawing asks for the page. `draw` takes
 * another `viewer(...)` to show the same viewer with changed properties.
 */
function openViewer(html: string) {
  const heard = { onStep: vi.fn(), onTurn: vi.fn(), onPeek: vi.fn(), onPick: vi.fn() }
  recordBridge({ agentViewer: () => ({ html }) })
  const viewer = (more: Partial<Parameters<typeof AgentViewer>[0]> = {}) => (
    <AgentViewer id="design" theme="dark" header={null} ask={undefined} marks={undefined} {...heard} {...more} />
  )
  return { heard, viewer, draw: show(viewer()) }
}

test('the viewer hears its own frame alone, which has no rights and sends no strange pictures', async () => {
  // One named step and an index of 0 are enough for readActivity to return an activity; without
  // them there would be no picture list to look at.
  const strange = {
    ...step,
    label: 'Strange',
    steps: [{ label: 'One' }],
    index: 0,
    pictures: ['https://elsewhere/x.png'],
  }
  // The first two are refused by readStep, for a turn of 0 and for having no fields, so only the
  // last one arrives as a step.
  const { heard } = openViewer(speaking({ ...step, turn: 0 }, { type: 'brisel-step' }, strange))
  await vi.waitFor(() => expect(heard.onStep).toHaveBeenCalledWith(expect.objectContaining({ label: 'Strange' })))
  expect(heard.onStep.mock.lastCall![0].activity.pictures).toEqual([])
  const frame = page.getByTitle('Agent viewer').element() as HTMLIFrameElement
  expect(frame.getAttribute('sandbox')).toBe('allow-scripts')
  expect(frame.srcdoc).toContain('<html lang="en" data-theme="dark">')

  const calls = heard.onStep.mock.calls.length
  window.postMessage(step, '*')
  // Listeners on a window run in the order in which they were added. This one is added last, so
  // when it fires, a listener of the viewer on the same window has already had the message, and
  // the count below is final.
  await new Promise((heardByAll) => window.addEventListener('message', heardByAll, { once: true }))
  expect(heard.onStep).toHaveBeenCalledTimes(calls)
})

test('a milestone is told with the frame’s place, and a wrong one ends the look', async () => {
  const box = { type: 'brisel-milestone', step: 2, offset: 7000, x: 10, y: 20, width: 16, height: 18 }
  const { heard } = openViewer(speaking(box, { ...box, x: null }, { type: 'brisel-milestone-pick', step: 2 }))
  await vi.waitFor(() => expect(heard.onPick).toHaveBeenCalledWith({ step: 2, offset: 0 }))
  // The last two calls belong to the good box and to the one whose x is null, which readBox turns
  // into undefined.
  const [looked, ended] = heard.onPeek.mock.calls.slice(-2)
  expect(looked?.[0]).toMatchObject({ box: { step: 2, x: 10 }, frame: { width: expect.any(Number) } })
  expect(ended).toEqual([undefined])
})

test('a design that can’t be shown says why, until it is read anew', async () => {
  // Read at the time of each call, so clearing it later lets the next request succeed without
  // another bridge.
  let failure: Error | undefined = new Error('It is gone.')
  const { viewer, draw } = openViewer('')
  recordBridge({
    agentViewer: () => {
      if (failure) throw failure
      return { html: speaking() }
    },
  })
  draw(viewer({ version: 1 }))
  await expect.element(page.getByText("Couldn't show this design: It is gone.")).toBeVisible()
  failure = undefined
  draw(viewer({ version: 2 }))
  await expect.element(page.getByTitle('Agent viewer')).toBeVisible()
  draw(viewer({ id: undefined }))
  await expect.element(page.getByText('No designs yet.')).toBeVisible()
})

// In the first case, left is 150 + 100 + 16 + 12 = 278 and top is 100 + 300 + 9 - 48 = 361. In the
// second, 878 + 344 passes 992, so left becomes 150 + 700 - 344 - 12 = 494. In the third, a top of
// 751 is held at 800 - 300 - 8 = 492.
test.each([
  ['beside the milestone', 100, 300, { left: 278, top: 361 }],
  ['on its other side where the window ends', 700, 300, { left: 494, top: 361 }],
  ['within the window', 100, 690, { left: 278, top: 492 }],
])('a peek lies %s', (_, x, y, place) => {
  const size = { width: 344, height: 300 }
  const viewport = { width: 1000, height: 800 }
  expect(placeStepPopover({ x, y, width: 16, height: 18 }, { left: 150, top: 100 }, size, viewport)).toEqual(place)
})
