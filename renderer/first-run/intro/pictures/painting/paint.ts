/*
 * Turns a painting into the bytes of an image file. The painting draws in its own units on a
 * canvas enlarged by the oversampling factor; that canvas is then drawn smoothly onto one of the
 * final size, which is encoded. The random numbers start from the same seed for each picture, so a
 * painting doesn't depend on those before it.
 */
import type { CanvasKit, EmulatedCanvas2D } from 'canvaskit-wasm'
import type { Random } from '../../curves'
import { seededRandom } from './seededRandom'
import { oversampling } from './shapes'

/** A picture that the intro's pens can draw: dark shapes on a light ground, painted in units of its own pixels. */
export interface Painting {
  readonly name: string
  readonly width: number
  readonly height: number
  readonly format: 'jpeg' | 'png'
  /**
   * Called apart from its object, so it can't rely on `this`.
   */
  readonly paint: (canvas: CanvasRenderingContext2D, random: Random) => void
}

export function paint(canvasKit: CanvasKit, { width, height, format, paint }: Painting): Uint8Array {
  const large = canvasKit.MakeCanvas(width * oversampling, height * oversampling)
  const brush = contextOf(large)
  if (format === 'jpeg') {
    // JPEG has no transparency, so the ground must be filled; a PNG keeps it clear. This comes
    // before scaling and therefore counts in enlarged pixels.
    brush.fillStyle = '#ffffff'
    brush.fillRect(0, 0, width * oversampling, height * oversampling)
  }
  brush.scale(oversampling, oversampling)
  paint(brush, seededRandom(7))

  const small = canvasKit.MakeCanvas(width, height)
  const target = contextOf(small)
  target.imageSmoothingEnabled = true
  target.imageSmoothingQuality = 'high'
  // PNG loses nothing on the way between the two canvases.
  const painted = large.decodeImage(encode(large, 'png'))
  target.drawImage(painted as unknown as CanvasImageSource, 0, 0, width, height)
  const bytes = encode(small, format)
  large.dispose()
  small.dispose()
  return bytes
}

const contextOf = (canvas: EmulatedCanvas2D) => canvas.getContext('2d') as unknown as CanvasRenderingContext2D

const encode = (canvas: EmulatedCanvas2D, format: Painting['format']) =>
  new Uint8Array(Buffer.from(canvas.toDataURL(`image/${format}`, 88).split(',')[1], 'base64'))
