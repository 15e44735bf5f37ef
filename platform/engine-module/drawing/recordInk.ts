import type { Canvas, CanvasKit, SkPicture } from 'canvaskit-wasm'
import type { Box } from '../geometry'

/** Drawing that can be repeated, and the box of what it touches. */
export interface Ink {
  readonly picture: SkPicture
  readonly box: Box
}

/** Farther than any ink: what fills its surroundings has no bounds of its own. */
const unbounded = 1e8

/** The caller deletes the picture. */
export function recordInk(kit: CanvasKit, draw: (canvas: Canvas) => void): Ink {
  const recorder = new kit.PictureRecorder()
  try {
    draw(recorder.beginRecording(kit.LTRBRect(-unbounded, -unbounded, unbounded, unbounded), true))
    const picture = recorder.finishRecordingAsPicture()
    const [left, top, right, bottom] = picture.cullRect() as unknown as [number, number, number, number]
    return { picture, box: { x: left, y: top, width: right - left, height: bottom - top } }
  } finally {
    recorder.delete()
  }
}
