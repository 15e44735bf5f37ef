import { accents, darkPaper, lightPaper } from '../introColors'
import { drawPicture, type Picture } from '../pens/drawPicture'
import { bottom, type InkBuffer, segmentFloats } from '../pens/InkBuffer'
import {
  hasArrived,
  type IntroMotion,
  type RingHandOff,
  startDissolve,
  startGather,
  startIntro,
  stepIntroMotion,
} from './IntroMotion'
import type { IntroTuning } from './introTuning'
import { packSegments } from './packSegments'
import { StrokeProgram } from './StrokeProgram'

/** A drawing's height, and how far its centre lies below the window's, in CSS pixels. */
export interface FigurePlacement {
  readonly height: number
  readonly y: number
}

interface IntroRendererOptions {
  readonly canvas: HTMLCanvasElement
  readonly values: IntroTuning
  /** Read for every frame. */
  readonly figure: () => FigurePlacement
  readonly dark?: boolean
}

export interface IntroRenderer {
  /** Turns a picture into ink, a little at a time; incomplete once the renderer has stopped. */
  compute(image: Picture['image'], side: number, density: number, palette: boolean): Promise<InkBuffer>
  /** Each of these resolves when its lines have arrived, and the next may only start then. */
  intro(ink: InkBuffer, seconds: number): Promise<void>
  dissolve(seconds: number, ring?: RingHandOff): Promise<void>
  gather(ink: InkBuffer, seconds: number): Promise<void>
  /** How far down a drawing can be seen, in its own height from its centre; -1 for an empty one. */
  bottom(ink: InkBuffer): number
  /** Ends everything and gives the graphics context up, so that the canvas can't be drawn on again. */
  stop(): void
}

const longestStep = 0.1
/** The ring at rest turns so slowly that more pictures a second would look the same. Frames come a little early at times. */
const restingGap = 1000 / 30 - 1

/** Draws ink on a canvas: standing, or on its way between drawings and the ring. */
export function createIntroRenderer(options: IntroRendererOptions): IntroRenderer {
  return new StrokeRenderer(options)
}

class StrokeRenderer implements IntroRenderer {
  readonly bottom = bottom
  private readonly gl: WebGL2RenderingContext
  private readonly strokes: StrokeProgram
  private readonly observer: ResizeObserver
  private pixelRatio = 1
  private drawing: InkBuffer | undefined
  private motion: IntroMotion | undefined
  private arrived: (() => void) | undefined
  /** A standing drawing is drawn once and stays on the canvas. */
  private stands = false
  private stopped = false
  private request = 0
  private previous: number | undefined

  constructor(private readonly options: IntroRendererOptions) {
    const gl = options.canvas.getContext('webgl2', { alpha: false, antialias: false, preserveDrawingBuffer: true })
    if (!gl) throw new Error('The welcome intro needs WebGL 2.')
    this.gl = gl
    this.strokes = new StrokeProgram(gl)
    this.observer = new ResizeObserver(() => this.resize())
    this.observer.observe(options.canvas)
    document.addEventListener('visibilitychange', this.restart)
    this.restart()
  }

  compute(image: Picture['image'], side: number, density: number, palette: boolean) {
    return drawPicture({ image, side, density, palette }, () => this.stopped)
  }

  intro(ink: InkBuffer, seconds: number) {
    return this.move(ink, startIntro(this.pack(ink), seconds, this.options.values))
  }

  dissolve(seconds: number, ring?: RingHandOff) {
    const ink = this.drawing
    if (!ink) throw new Error('There is no drawing to dissolve.')
    return this.move(ink, startDissolve(this.pack(ink, ring), seconds, ring))
  }

  gather(ink: InkBuffer, seconds: number) {
    return this.move(ink, startGather(this.pack(ink, this.motion), seconds, this.options.values, this.motion))
  }

  stop() {
    if (this.stopped) return
    this.stopped = true
    cancelAnimationFrame(this.request)
    this.observer.disconnect()
    document.removeEventListener('visibilitychange', this.restart)
    this.gl.getExtension('WEBGL_lose_context')?.loseContext()
  }

  private pack(ink: InkBuffer, lanes?: RingHandOff | IntroMotion) {
    const { segments, ...streamers } = packSegments(ink, lanes)
    this.strokes.load(segments, ink.n)
    return { n: ink.n, ...streamers }
  }

  private move(ink: InkBuffer, motion: IntroMotion): Promise<void> {
    this.drawing = ink
    this.motion = motion
    return new Promise((resolve) => {
      this.arrived = resolve
    })
  }

  private readonly restart = () => {
    cancelAnimationFrame(this.request)
    this.previous = undefined
    if (!this.stopped && !document.hidden) this.request = requestAnimationFrame(this.frame)
  }

  private readonly frame = (now: number) => {
    this.request = requestAnimationFrame(this.frame)
    const passed = now - (this.previous ?? now)
    const resting = this.motion && !this.arrived
    if (resting && this.previous !== undefined && passed < restingGap) return
    this.previous = now
    this.step(Math.min(longestStep, passed / 1000))
    this.drawIntroFrame()
  }

  private step(dt: number) {
    if (!this.motion) return
    this.motion = stepIntroMotion(this.motion, dt, this.options.values)
    if (!this.arrived || !hasArrived(this.motion)) return
    const { arrived } = this
    this.arrived = undefined
    if (this.motion.goal === 1) this.settle()
    arrived()
  }

  private settle() {
    this.motion = undefined
    // biome-ignore lint/style/noNonNullAssertion: what moves is a drawing
    const { segments, n } = this.drawing!
    this.strokes.load(segments.subarray(0, n * segmentFloats), n)
    this.stands = false
  }

  private resize() {
    const { canvas } = this.options
    this.pixelRatio = Math.min(window.devicePixelRatio || 1, 2)
    canvas.width = Math.max(1, Math.round(canvas.clientWidth * this.pixelRatio))
    canvas.height = Math.max(1, Math.round(canvas.clientHeight * this.pixelRatio))
    // A canvas is empty after it has changed its size, and would be shown so until the next frame.
    this.stands = false
    this.drawIntroFrame()
  }

  private drawIntroFrame() {
    if (this.drawing && !this.motion && this.stands) return
    const { gl, options, strokes } = this
    const { background, ink } = options.dark ? darkPaper : lightPaper
    gl.viewport(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight)
    gl.clearColor(...background, 1)
    gl.clear(gl.COLOR_BUFFER_BIT)
    if (!this.drawing) return
    const { height, y } = options.figure()
    strokes.set({
      uRes: [gl.drawingBufferWidth, gl.drawingBufferHeight],
      uScale: height * this.pixelRatio,
      uOffset: [0, y * this.pixelRatio],
      uTones: accents.flat(),
      uInk: ink,
      uMoving: this.motion !== undefined,
    })
    if (this.motion) strokes.set(flightUniforms(this.motion, options.values, options.canvas, this.pixelRatio))
    strokes.draw()
    this.stands = !this.motion
  }
}

function flightUniforms(
  motion: IntroMotion,
  values: IntroTuning,
  { clientWidth: width, clientHeight: height }: HTMLCanvasElement,
  pixelRatio: number,
) {
  return {
    uProgress: motion.s,
    uTime: motion.flow,
    uSeed: motion.seed,
    uWind: motion.wind,
    uTurn: motion.turn,
    uAppear: motion.appear,
    uArriving: motion.fromBelow,
    uFromRing: motion.gather !== undefined,
    uGather: motion.gather ?? 1,
    uSpin: motion.spin,
    uDrift: motion.drift,
    uRing: Math.hypot(width, height) * values.SCALE * pixelRatio,
    uLine: values.LINE * pixelRatio,
    uInkRing: values.INK,
    uArc: values.ARC,
    uLane: values.LANE_SPREAD,
    uBump: values.BUMP,
    uLobes: values.BUMP_LOBES,
    uWobble: values.WOBBLE,
    uTurb: Math.min(width, height) * values.CLOUD * pixelRatio,
    uInSpread: values.INSPREAD,
    uRise: height * values.RISE * pixelRatio,
    uDrop: height * values.DROP * pixelRatio,
    uSlant: height * values.SLANT * pixelRatio,
    uJoin: values.JOIN,
    uSizeEase: values.SIZEEASE,
    uSpiralFrom: values.SPIRALFROM,
    uSpiralTurns: values.SPIRALTURNS,
    uSpiralEase: values.SPIRALEASE,
  }
}
