/*
 * Drives the gradient controls in a browser, by pointer and by keyboard, and checks what their
 * owner is told. `showGradient` writes each change down as one line, such as `commit 0 50 100`,
 * and the end of an undo step as `end`. Both tests go through one long gesture after another, so
 * each step builds on the stops and the active stop left by the one before.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../../keyboard'
import { Gradient, stopsOf } from './GradientControls.specimens'

/** A gradient from black to white, with what its owner hears: each change by its kind and the places in percent. */
async function showGradient() {
  const told: string[] = []
  const { target } = await showPart(
    <Gradient
      stops={stopsOf([0, '#000'], [1, '#fff'])}
      onStopsChange={(stops, change) =>
        told.push([change, ...stops.map(({ stop }) => Math.round(stop * 100))].join(' '))
      }
      onStopsChangeEnd={() => told.push('end')}
    />,
  )
  const strip = target.querySelector<HTMLElement>('[class*=gradientBackground]')!
  const button = (name: string) => page.getByRole('button', { name })
  const handle = (index: number) => button(`Stop ${index} of`).element() as HTMLElement
  const { left, width } = strip.getBoundingClientRect()
  const track = width - handle(1).offsetWidth
  return {
    // Empties the list as it reads it, so an expectation sees only what came since the last one.
    told: () => told.splice(0),
    button,
    handle,
    async drag(index: number, ...places: number[]) {
      const dragged = handle(index)
      const start = dragged.getBoundingClientRect().x
      const point = (type: string, clientX: number) =>
        dragged.dispatchEvent(new PointerEvent(type, { clientX, pointerId: 1, bubbles: true, composed: true }))
      point('pointerdown', start)
      // Lets the press take effect before the first move comes.
      await Promise.resolve()
      // The press was at the handle's left edge, so a move to `place` puts the stop exactly there.
      // On a track of 200, from 0.2 to 0.3 is 20 pixels, and 0.2 + 20 / 200 = 0.3.
      for (const place of places) point('pointermove', left + place * track)
      // Released back at the start on purpose: the last move counts, not the place of the release.
      point('pointerup', start)
      await Promise.resolve()
    },
    press: (place: number) => page.elementLocator(strip).click({ position: { x: place * track + 4, y: 8 } }),
  }
}

test('a gradient of six stops is made and changed by pointer, each gesture one undo step', async () => {
  const { told, button, drag, press } = await showGradient()
  for (const place of [0.5, 0.2, 0.8]) await press(place)
  expect(told()).toEqual(['commit 0 50 100', 'end', 'commit 0 20 50 100', 'end', 'commit 0 20 50 80 100', 'end'])
  // Too near to a handle.
  await press(0.53)
  expect(told()).toEqual([])
  // The stop added last, at 80, is active, and the new one goes halfway to its neighbour at 100.
  await button('Add color stop').click()
  expect(told()).toEqual(['commit 0 20 50 80 90 100', 'end'])

  // The second stop, at 20, passes the one at 50, so it comes third in the last list.
  await drag(2, 0.3, 0.6)
  expect(told()).toEqual(['drag 0 30 50 80 90 100', 'drag 0 50 60 80 90 100', 'commit 0 50 60 80 90 100', 'end'])
  // Without a movement it only becomes the active one.
  await drag(1)
  expect(told()).toEqual(['commit 0 50 60 80 90 100', 'end'])
  await button('Flip gradient').click()
  await button('Delete current color stop').click()
  // Flipping turns 60 into 40 and so on. The active stop was at 0 and is now at 100, so that one
  // is deleted.
  expect(told()).toEqual(['commit 0 10 20 40 50 100', 'end', 'commit 0 10 20 40 50', 'end'])
})

test('by keyboard too: arrows move a stop, Delete takes the active one and leaves the focus on the next', async () => {
  const { told, button, handle } = await showGradient()
  button('Add color stop').element().focus()
  // Each new stop becomes the active one, so the next halves what is left: 50, 75, 87.5 and 93.75,
  // rounded in the list.
  await userEvent.keyboard('{Enter}{Enter}{Enter}{Enter}')
  expect(told().at(-2)).toBe('commit 0 50 75 88 94 100')

  handle(2).focus()
  await userEvent.keyboard(' {ArrowRight}{ArrowRight}')
  expect(told()).toEqual(['nudge 0 56 75 88 94 100', 'nudge 0 63 75 88 94 100'])
  await userEvent.keyboard('{Delete}')
  // The first `end` closes the nudges, so they and the deletion are separate undo steps.
  expect(told()).toEqual(['end', 'commit 0 75 88 94 100', 'end'])
  await expect.poll(() => getDeepActiveElement()).toBe(handle(2))
  // Three stops can go; the fourth press finds only two left and does nothing.
  await userEvent.keyboard('{Backspace}{Backspace}{Backspace}{Backspace}')
  expect(told().at(-2)).toBe('commit 0 100')

  const angle = page.getByLabelText('Gradient angle')
  await angle.fill('270')
  await userEvent.keyboard('{Enter}')
  await expect.element(angle).toHaveValue('-90')
  await button('Turn gradient').click()
  await expect.element(angle).toHaveValue('-45')
})
