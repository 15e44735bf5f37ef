/*
 * Draws a looping sunset on a canvas, frame by frame, and encodes it as an MP4 in the browser.
 * `drawClip` returns the file as base64, because a string can be handed out of the page, and it is
 * put on `window` so that a script outside can call it. `drawScene` depends only on the canvas and
 * the time.
 */
import { drawingContext } from 'basics/canvas'
import { BufferTarget, CanvasSource, Mp4OutputFormat, Output } from 'mediabunny'

const frameRate = 24
const seconds = 4
const bitrate = 220_000

/** The sun goes down behind slow hills. Ends as it began, since clips play in a loop. */
function drawScene(context: CanvasRenderingContext2D, time: number): void {
  const { width, height } = context.canvas
  // One full turn over the clip: π at 2 seconds, and at 4 seconds the same picture as at 0.
  const phase = (time / seconds) * 2 * Math.PI
  const sky = context.createLinearGradient(0, 0, 0, height)
  sky.addColorStop(0, '#2a2a6c')
  sky.addColorStop(1, '#ff9a6b')
  context.fillStyle = sky
  context.fillRect(0, 0, width, height)

  const side = Math.min(width, height)
  context.fillStyle = '#ffe2b0'
  context.beginPath()
  // The centre sinks from 0.38 of the height at the start to 0.54 halfway, where the hills drawn
  // later cover its lower edge.
  context.arc(width / 2, height * (0.46 - 0.08 * Math.cos(phase)), side * 0.16, 0, 2 * Math.PI)
  context.fill()

  for (const [hill, color] of ['#a8507a', '#6b3a78', '#33265c'].entries()) {
    context.fillStyle = color
    context.beginPath()
    context.moveTo(0, height)
    for (let x = 0; x <= width; x += 4) {
      const wave = Math.sin((x / side) * (2.4 + hill * 0.7) + hill * 2 + 0.5 * Math.sin(phase + hill))
      context.lineTo(x, height * (0.62 + hill * 0.12) + wave * side * 0.05)
    }
    context.lineTo(width, height)
    context.fill()
  }
}

async function drawClip(width: number, height: number): Promise<string> {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = drawingContext(canvas)
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target: new BufferTarget() })
  const source = new CanvasSource(canvas, { codec: 'avc', bitrate })
  output.addVideoTrack(source, { frameRate })
  await output.start()
  // 96 frames, the last at 95/24 seconds. One at 4 seconds would show the first picture twice in a
  // row.
  for (let frame = 0; frame < seconds * frameRate; frame++) {
    drawScene(context, frame / frameRate)
    await source.add(frame / frameRate, 1 / frameRate)
  }
  await output.finalize()
  // biome-ignore lint/style/noNonNullAssertion: the file is there once it is finished
  return new Uint8Array(output.target.buffer!).toBase64()
}

/**
 * For the type checker only; the browser brings the method.
 */
declare global {
  interface Uint8Array {
    toBase64(): string
  }
}

Object.assign(window, { drawClip })
