/*
 * Follows one focus through a real browser, in by the Tab key and then through a click, and reads
 * the computed outline to see whether the ring shows.
 */
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { TrelvoCanvas } from './TrelvoCanvas'

test('the canvas shows the focus to whoever came by keys, and not between two strokes of the pointer', async () => {
  const element = TrelvoCanvas.create()
  element.tabIndex = 0
  Object.assign(element.style, { width: '100px', height: '100px' })
  const button = document.createElement('button')
  document.body.append(button, element)
  const hasRing = () => getComputedStyle(element).outlineStyle !== 'none'
  // Tab goes down on the button and comes up on the canvas, whose keyup listener turns the ring
  // on.
  button.focus()
  await userEvent.tab()
  expect([document.activeElement, hasRing()]).toEqual([element, true])
  await userEvent.click(element)
  await userEvent.keyboard('x')
  expect([document.activeElement, hasRing()]).toEqual([element, false])
  button.remove()
  element.remove()
})
