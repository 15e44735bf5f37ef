/*
 * Checks the drafting field in a real browser, where canvas pixels can be compared. Animation
 * frames are held back and run by hand, so a test can count the requests and choose the
 * timestamps. The tests cover when the field moves or rests, its frame rate, its still form under
 * reduced motion, its pixel density and the drawing of every mark style.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { hideDocument, holdFrames, preferReducedMotion } from '../testing'
import { draftingColors } from './colors'
import { DraftingField } from './DraftingField'
import { seededDice } from './dice'
import { type MarkName, markStyles } from './marks'

const field = (height = 600) => (
  <div style={{ position: 'relative', width: 800, height }}>
    <DraftingField />
  </div>
)
const canvas = () => document.querySelector('canvas')!

test('the field moves while it is seen, and asks for no frame when hidden, closed or gone', async () => {
  const frames = holdFrames()
  const draw = show(field())
  // The pixels as a data URL make a cheap comparison: equal text means an unchanged picture.
  const first = canvas().toDataURL()
  expect(frames.count()).toBe(1)
  frames.run(performance.now() + 500)
  expect(canvas().toDataURL()).not.toBe(first)

  const last = canvas().toDataURL()
  hideDocument()
  expect(frames.count()).toBe(0)
  expect(canvas().toDataURL()).toBe(last)
  hideDocument(false)
  expect(frames.count()).toBe(1)

  draw(field(0))
  // Polled, because the field may notice its new size only after the drawing call has returned.
  await expect.poll(frames.count).toBe(0)
  draw(field())
  await expect.poll(frames.count).toBe(1)
  draw(<div hidden>{field()}</div>)
  await expect.poll(frames.count).toBe(0)
  draw(null)
  // The document becomes visible once more after the field is gone, which must not start it again.
  hideDocument(false)
  expect(frames.count()).toBe(0)
})

test('a frame is drawn about thirty times a second', () => {
  const frames = holdFrames()
  show(field())
  // Spied on only after the field is mounted, so the calls made while mounting don't count.
  const draws = vi.spyOn(CanvasRenderingContext2D.prototype, 'clearRect')
  // Sixty timestamps spread over one second imitate a 60 Hz screen, of which every other frame
  // should draw.
  const start = performance.now()
  // Marks may clear a window of their own, so only the frames' own calls count.
  for (let frame = 1; frame <= 60; frame++) frames.run(start + (frame * 1000) / 60)
  expect(draws.mock.calls.filter(([, , width]) => width === 800)).toHaveLength(30)
})

test('with reduced motion one still picture stands there and follows the theme', async () => {
  await preferReducedMotion()
  const frames = holdFrames()
  // A field that has marks in the theme's colour, which not every one does.
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  show(field())
  const still = canvas().toDataURL()
  expect(frames.count()).toBe(0)
  const app = document.querySelector<HTMLElement>('.app')!
  app.style.setProperty('--shell-text', '#f2ede3')
  app.classList.add('dark')
  // No frame is pending here, so the picture can change only through a redraw that the theme sets
  // off.
  await expect.poll(() => canvas().toDataURL()).not.toBe(still)

  await preferReducedMotion(false)
  await expect.poll(frames.count).toBe(1)
})

test('a dense screen gets at most one and a half canvas pixels for each of the page', () => {
  vi.spyOn(window, 'devicePixelRatio', 'get').mockReturnValue(2)
  show(field())
  // The ratio of 2 is held at 1.5: 800 × 1.5 = 1200 and 600 × 1.5 = 900.
  expect([canvas().width, canvas().height]).toEqual([1200, 900])
})

test.each(Object.keys(markStyles) as MarkName[])('%s leaves its mark around the middle', (name) => {
  const context = new OffscreenCanvas(600, 600).getContext('2d')!
  for (let seed = 0; seed < 5; seed++) {
    // Clears the pixels and the transform of the previous seed; otherwise the translations would
    // add up and old marks would be counted.
    context.reset()
    context.translate(300, 300)
    const dice = seededDice(seed)
    markStyles[name].draw(context as unknown as CanvasRenderingContext2D, markStyles[name].init(dice), draftingColors)
    // One 32-bit number covers the four channels of a pixel, so any value but zero is a painted
    // pixel.
    const pixels = new Uint32Array(context.getImageData(0, 0, 600, 600).data.buffer)
    expect(pixels.filter(Boolean).length).toBeGreaterThan(50)
  }
})
