import { drawingContext } from 'basics/canvas'
import { anyOf } from 'basics/lists'
import { messageOf } from 'basics/words'
import { gapToHeadline, placeAboveHeadline, placeAtHeading, verticalShift } from './figurePlacement'
import { measureFrames, nextFrame } from './frameTimes'
import type { InkBuffer } from './pens/InkBuffer'
import { agentsPicture, type IntroPicture, introPictures } from './pictures/introPictures'
import { ringHandOff } from './pictures/welcomeRing'
import { createIntroRenderer, type FigurePlacement, type IntroRenderer } from './strokes/createIntroRenderer'
import { introTuning } from './strokes/introTuning'

export interface IntroOptions {
  /** Only for this run: a canvas whose graphics context was given up can't draw again. */
  readonly canvas: HTMLCanvasElement
  /** The welcome headline, on the screen that has it. */
  readonly headline: () => HTMLElement | null | undefined
  /** The heading at which the agents gather, on the screen that has it. */
  readonly heading: () => HTMLElement | null | undefined
  /** Plays on however slow the machine is. */
  readonly strict: boolean
  readonly dark: boolean
  /** The screen's own entrance may begin, and rest for so many milliseconds once its letters stand. */
  readonly onEntrance: (restMs: number) => void
  readonly onRing: () => void
  readonly onFallBack: (reason: string) => void
}

const { DISSOLVE, FORM, LEAD, NEAR, REST } = introTuning
const preparationLimit = 1
const frameLimitMs = 28
/** Longer than the stage takes to fade the canvas out. */
const tearDownDelayMs = 450
const gatherSeconds = 0.65 * FORM

/**
 * Plays the intro: pens draw a picture, it forms above the headline, gives way as the headline rises, and becomes a ring that
 * keeps turning and later winds up to the agents. Where that would stutter, it says so and leaves. Returns what stops it.
 */
export function playIntro(options: IntroOptions): () => void {
  const run = new IntroRun(options)
  run.play()
  return () => run.stop()
}

class IntroRun {
  private stopped = false
  private readonly undo: (() => void)[] = []
  private figure: FigurePlacement
  private readonly ring = ringHandOff()

  constructor(private readonly options: IntroOptions) {
    this.figure = this.aboveHeadline()
  }

  play(): void {
    this.perform().catch((error: unknown) => {
      this.fallBack(`the intro failed (${messageOf(error)})`)
    })
  }

  stop(): void {
    this.stopped = true
    this.tearDown()
  }

  private async perform() {
    const start = performance.now()
    const headline = this.options.headline()
    const startShift = headline ? verticalShift(headline) : 0
    const renderer = this.openCanvas()
    const unfollow = this.onResize(() => this.followHeadline())

    const picture = anyOf(introPictures, Math.random())
    const ink = await this.draw(renderer, picture)
    if (this.stopped || !ink) return
    const seconds = (performance.now() - start) / 1000
    performance.mark('welcome-intro:pens', { detail: { picture: picture.name, seconds } })
    if (!this.options.strict && seconds > preparationLimit) {
      this.fallBack(`the pens took ${seconds.toFixed(1)} s (limit ${preparationLimit})`)
      return
    }

    this.followHeadline()
    const formed = renderer.intro(ink, FORM)
    void this.checkFrames()
    await wait(LEAD)
    if (this.stopped) return
    this.options.onEntrance(REST * 1000)
    await formed
    await this.headlineComesNear(renderer.bottom(ink), startShift)
    if (this.stopped) return
    await renderer.dissolve(DISSOLVE, this.ring)
    if (this.stopped) return
    unfollow()
    this.options.onRing()
    await this.gatherAtHeadings(renderer)
  }

  private openCanvas(): IntroRenderer {
    const { canvas, dark } = this.options
    const renderer = createIntroRenderer({ canvas, values: introTuning, figure: () => this.figure, dark })
    const onLost = () => this.fallBack('the intro failed (the graphics context was lost)')
    canvas.addEventListener('webglcontextlost', onLost)
    this.undo.push(() => {
      canvas.removeEventListener('webglcontextlost', onLost)
      renderer.stop()
    })
    return renderer
  }

  /** Nothing once the run has stopped. */
  private async draw(renderer: IntroRenderer, picture: IntroPicture, scale = 1): Promise<InkBuffer | undefined> {
    const response = await fetch(picture.url)
    if (!response.ok) throw new Error(`A picture didn't load: ${response.status}.`)
    const bitmap = await createImageBitmap(await response.blob())
    try {
      if (this.stopped) return undefined
      const image = scale === 1 ? bitmap : enlarge(bitmap, scale)
      return await renderer.compute(image, picture.side, picture.density, picture.palette)
    } finally {
      bitmap.close()
    }
  }

  /** Falls back when frames come too slowly for the forming to look smooth. */
  private async checkFrames() {
    const median = await measureFrames(() => this.stopped)
    if (median === undefined) return
    performance.mark('welcome-intro:frames', { detail: { median } })
    if (this.options.strict || median <= frameLimitMs) return
    this.fallBack(`frames took ${Math.round(median)} ms (limit ${frameLimitMs})`)
  }

  /**
   * The drawing gives way once the rising headline has almost reached it. It does so at once where none will rise: on other
   * screens, and when the headline had already come to its place, as after a change of theme.
   */
  private async headlineComesNear(bottom: number, startShift: number) {
    const hasRisen = startShift <= 0 && !matchMedia('(prefers-reduced-motion: reduce)').matches
    while (!this.stopped) {
      const headline = this.options.headline()
      if (!headline || hasRisen) return
      const gap = gapToHeadline(innerHeight, headline.getBoundingClientRect().top, this.figure, bottom)
      if (gap <= NEAR && verticalShift(headline) < startShift) return
      await nextFrame()
    }
  }

  /** From now on the ring gathers into the agents wherever their heading shows, and opens again when it goes. */
  private async gatherAtHeadings(renderer: IntroRenderer) {
    const agents = await this.draw(renderer, agentsPicture, agentsPicture.scale)
    if (this.stopped || !agents) return
    const bottom = renderer.bottom(agents)
    const followHeading = () => {
      const heading = this.options.heading()
      if (!heading) return
      this.figure = placeAtHeading(innerHeight, heading.getBoundingClientRect().top - verticalShift(heading), bottom)
    }
    this.onResize(followHeading)
    let gathered = false
    while (!this.stopped) {
      if (Boolean(this.options.heading()) === gathered) {
        await nextFrame()
      } else if (gathered) {
        await renderer.dissolve(DISSOLVE, this.ring)
        gathered = false
      } else {
        followHeading()
        await renderer.gather(agents, gatherSeconds)
        gathered = true
      }
    }
  }

  private aboveHeadline(): FigurePlacement {
    return placeAboveHeadline(innerHeight, this.options.headline()?.getBoundingClientRect().height ?? 0)
  }

  private followHeadline() {
    if (this.options.headline()) this.figure = this.aboveHeadline()
  }

  private onResize(follow: () => void): () => void {
    addEventListener('resize', follow)
    const unfollow = () => removeEventListener('resize', follow)
    this.undo.push(unfollow)
    return unfollow
  }

  private fallBack(reason: string) {
    if (this.stopped) return
    this.stopped = true
    performance.mark('welcome-intro:fall-back', { detail: { reason } })
    this.options.onFallBack(reason)
    setTimeout(() => this.tearDown(), tearDownDelayMs)
  }

  private tearDown() {
    for (const undo of this.undo.splice(0)) undo()
  }
}

const wait = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000))

function enlarge(bitmap: ImageBitmap, scale: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = bitmap.width * scale
  canvas.height = bitmap.height * scale
  const context = drawingContext(canvas)
  context.imageSmoothingQuality = 'high'
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  return canvas
}
