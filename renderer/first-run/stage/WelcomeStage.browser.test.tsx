import { show } from 'renderer/interface/testing'
import { afterEach, expect, test, vi } from 'vitest'
import { WelcomeHeadline } from './WelcomeHeadline'
import { WelcomeStage } from './WelcomeStage'

/** A dot in place of the pictures, so that the intro plays in time on a machine without graphics hardware. */
vi.mock('../intro/pictures/introPictures', async () => {
  const canvas = new OffscreenCanvas(60, 60)
  const context = canvas.getContext('2d')!
  context.arc(30, 30, 16, 0, 7)
  context.fill()
  const url = URL.createObjectURL(await canvas.convertToBlob())
  const dot = { name: 'dot', url, side: 60, density: 1, palette: false, scale: 1 }
  return { introPictures: [dot, dot, dot, dot, dot], agentsPicture: dot }
})

afterEach(() => vi.restoreAllMocks())

/** Drawing without graphics hardware takes its time on a busy machine; whoever passes doesn't wait. */
const patience = 40_000

const stage = () => document.querySelector('main')!
const canvas = () => document.querySelector<HTMLCanvasElement>('.welcome-intro-stage canvas')!

/** How much of a part of the canvas, given in shares of its size, isn't plain paper. */
function inked(left: number, top: number, width: number, height: number): number {
  const { width: w, height: h } = canvas()
  const copy = new OffscreenCanvas(w, h).getContext('2d')!
  copy.drawImage(canvas(), 0, 0)
  const paper = copy.getImageData(w / 2, h - 2, 1, 1).data[0]!
  const { data } = copy.getImageData(left * w, top * h, width * w, height * h)
  return data.filter((value, i) => i % 4 === 0 && Math.abs(value - paper) > 8).length / (data.length / 4)
}

test(
  'the drawing becomes the ring, does so once more for another theme, and gathers at a heading',
  async () => {
    const welcome = (dark: boolean) => (
      <WelcomeStage flag="on" dark={dark}>
        <WelcomeHeadline />
      </WelcomeStage>
    )
    const draw = show(welcome(false))
    expect([stage().dataset.intro, stage().className]).toEqual(['drawing', 'welcome'])
    await vi.waitFor(() => expect(stage().className).toBe('welcome go'), patience)
    expect(stage().style.getPropertyValue('--rest')).toBe('500ms')
    await vi.waitFor(() => expect(stage().dataset.intro).toBe('ring'), patience)
    expect(inked(0, 0, 0.2, 1)).toBeGreaterThan(0.002)
    expect(inked(0.3, 0.3, 0.4, 0.4)).toBe(0)

    // A canvas whose graphics context was given up can't draw again, and the headline has risen already.
    const first = canvas()
    draw(welcome(true))
    expect(canvas()).not.toBe(first)
    await vi.waitFor(() => expect(inked(0.3, 0.1, 0.4, 0.4)).toBeGreaterThan(0.01), patience)
    await vi.waitFor(() => expect(inked(0, 0, 0.2, 1)).toBeGreaterThan(0.002), patience)

    draw(
      <WelcomeStage flag="on" dark step eggs>
        <div className="welcome-copy">
          <h1>Agents</h1>
        </div>
      </WelcomeStage>,
    )
    await vi.waitFor(() => {
      expect(inked(0, 0, 0.2, 1)).toBe(0)
      expect(inked(0.4, 0.2, 0.2, 0.3)).toBeGreaterThan(0.05)
    }, patience)
  },
  5 * patience,
)

test('where the intro fails, the ink rings take over at once', async () => {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null)
  show(
    <WelcomeStage flag="on">
      <WelcomeHeadline />
    </WelcomeStage>,
  )
  await vi.waitFor(() => expect(stage().dataset.intro).toBe('rings'), patience)
  expect(stage().className).toBe('welcome go')
  expect(document.querySelectorAll('.welcome-ring-backdrop path')).toHaveLength(6)
  const [mark] = performance.getEntriesByName('welcome-intro:fall-back') as PerformanceMark[]
  expect(mark?.detail).toEqual({ reason: 'the intro failed (The welcome intro needs WebGL 2.)' })
})
