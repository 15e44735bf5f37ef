/*
 * Fires made pointer events at a small page and reads which drag phases reach the recorded bridge.
 * The cases cover where a press takes hold of the window, how moves are gathered into frames, and
 * when a second press zooms. `show` has to come before any press, and each test waits a frame in
 * between.
 */
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { WindowDragStrip } from '../index'

const at = (selector: string) => document.querySelector<HTMLElement>(selector)!

interface Press {
  readonly x?: number
  readonly y?: number
  readonly buttons?: number
}

function fire(type: string, target: Element, { x = 200, y = 200, buttons = 1 }: Press = {}) {
  // Client and screen coordinates are the same here. The client ones decide whether a press takes
  // hold, the screen ones are what the host is told.
  const place = { clientX: x, clientY: y, screenX: x, screenY: y }
  // A made event has no pointer to capture.
  target.setPointerCapture = () => {}
  target.dispatchEvent(
    new PointerEvent(type, { ...place, buttons, pointerId: 1, bubbles: true, composed: true, cancelable: true }),
  )
}

function press(selector: string, place?: Press) {
  fire('pointerdown', at(selector), place)
  fire('pointerup', at(selector), place)
}

const frame = () => new Promise(requestAnimationFrame)

function showWindow() {
  const requests = recordBridge()
  show(
    <>
      <WindowDragStrip />
      <div id="plain">
        <button type="button">
          <i id="in-button" />
        </button>
      </div>
      <div id="gutter" style={{ '--window-drag': 'gutter' } as object}>
        <p id="in-gutter" />
      </div>
      <div style={{ '--window-drag': 'drag' } as object}>
        <p id="in-handle" />
        <p id="excepted" style={{ '--window-drag': 'no-drag' } as object} />
      </div>
    </>,
  )
  // Reading empties the record, so each call gives only the phases since the one before.
  return () => requests.splice(0).map(([, payload]) => (payload as { phase: string }).phase)
}

// A height of 20 lies in the upper 40 pixels, where anything but an interactive element drags. At
// 200 only `--window-drag` counts: a gutter drags by itself but not by its children, a handle by
// its children too, up to a `no-drag`.
test.each([
  ['#plain', 20, true],
  ['#in-button', 20, false],
  ['#plain', 200, false],
  ['#gutter', 200, true],
  ['#in-gutter', 200, false],
  ['#in-handle', 200, true],
  ['#excepted', 200, false],
])('a press on %s at the height %i drags the window: %s', async (selector, y, drags) => {
  const phases = showWindow()
  await frame()
  press(selector, { y })
  expect(phases()).toEqual(drags ? ['start', 'end'] : [])
})

test('many moves within a frame are one, told before the end at the latest', async () => {
  const phases = showWindow()
  await frame()
  fire('pointerdown', at('#gutter'))
  for (const x of [210, 220, 230]) fire('pointermove', at('#gutter'), { x })
  await frame()
  expect(phases()).toEqual(['start', 'move'])
  fire('pointermove', at('#gutter'), { x: 240 })
  // A move without the button held counts as the end. The move to 240 still waits for its frame
  // then, and is sent first.
  fire('pointermove', at('#gutter'), { x: 250, buttons: 0 })
  expect(phases()).toEqual(['move', 'end'])
})

test('a second press at the same place zooms, unless the first one moved the window', async () => {
  const phases = showWindow()
  await frame()
  press('#gutter')
  // Three pixels off is within the four allowed. A zoom captures nothing, so the release after it
  // reports no end.
  press('#gutter', { x: 203 })
  expect(phases()).toEqual(['start', 'end', 'zoom'])
  fire('pointerdown', at('#gutter'))
  fire('pointermove', at('#gutter'), { x: 300 })
  fire('pointerup', at('#gutter'))
  // Near enough and soon enough for a double press, but the move to 300 in between rules it out.
  press('#gutter')
  expect(phases()).toEqual(['start', 'move', 'end', 'start', 'end'])
})
