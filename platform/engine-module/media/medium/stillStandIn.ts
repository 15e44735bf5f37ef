/*
 * Reads the head of a vector animation and answers with one drawn picture that lasts as long as
 * the whole animation. The reported size and length come from the file, while the picture is drawn
 * anew by each call of draw, at a size of its own.
 */
import { parsedJson } from 'basics/records'
import type { CanvasKit } from 'canvaskit-wasm'
import { makeSurface } from '../../drawing'
import { Failure } from '../../native/Failure'
import type { LoopFrames } from './PictureLoops'

/** The head of a Lottie file. */
interface LottieHead {
  readonly w?: number
  readonly h?: number
  readonly fr?: number
  readonly ip?: number
  readonly op?: number
}

/** The longer side of the stand-in, which holds hardly more than a sign. */
const side = 480

/** Vector animations have their size and their length, but nothing here plays them: a sign stands in their place. */
export function openLottie(kit: CanvasKit, bytes: Uint8Array): LoopFrames | undefined {
  const { w, h, fr, ip = 0, op = 0 } = headOf(bytes)
  // A missing or zero size or rate is refused, since both are divided by below.
  if (!w || !h || !fr || op <= ip) return undefined
  const scale = side / Math.max(w, h)
  // 1920 by 1080 gives the scale 0.25 and so 480 by 270. The minimum of 1 keeps a very narrow
  // picture from rounding to an empty side.
  const [width, height] = [Math.max(1, Math.round(w * scale)), Math.max(1, Math.round(h * scale))]
  return {
    width: w,
    height: h,
    durations: [(op - ip) / fr],
    draw() {
      const surface = makeSurface(kit, { width, height })
      if (!surface) throw new Failure('There is not enough memory for the picture.')
      const canvas = surface.getCanvas()
      const paint = new kit.Paint()
      paint.setAntiAlias(true)
      paint.setColor(kit.Color4f(0.55, 0.58, 0.64, 0.35))
      const round = Math.min(width, height) / 10
      canvas.drawRRect(kit.RRectXY(kit.LTRBRect(0, 0, width, height), round, round), paint)
      paint.setColor(kit.Color4f(1, 1, 1, 0.9))
      const [x, y, reach] = [width / 2, height / 2, Math.min(width, height) / 6]
      // A triangle that points right: at 480 by 270 the reach is 45 and the corners are (204, 90),
      // (285, 135) and (204, 180).
      const corners = [x - reach * 0.8, y - reach, x + reach, y, x - reach * 0.8, y + reach]
      const sign = new kit.PathBuilder().addPolygon(corners, true).detachAndDelete()
      canvas.drawPath(sign, paint)
      const image = surface.makeImageSnapshot()
      // These lie in the memory of the library, which no garbage collector frees. The image
      // outlives its surface and passes to the caller.
      for (const thing of [sign, paint, surface]) thing.delete()
      return image
    },
    delete: () => {},
  }
}

function headOf(bytes: Uint8Array): LottieHead {
  const content = parsedJson(new TextDecoder().decode(bytes))
  return typeof content === 'object' && content !== null ? content : {}
}
