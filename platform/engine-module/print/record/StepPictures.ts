import { overlap } from 'basics/geometry'
import type { CanvasKit } from 'canvaskit-wasm'
import { makeSurface, withPixels } from '../../drawing'
import { type Matrix, multiply, type Size, scaling, translation } from '../../geometry'
import { Failure } from '../../native/Failure'
import type { Pauses } from '../Pauses'
import type { DrawnPixels } from '../plainPixels'
import type { Drawn } from './items'
import { replay } from './replay'
import { boxOf } from './stepBoxes'

/** What was drawn for a part of a page. */
export interface StepPicture extends DrawnPixels {
  /** From its pixels to those of the page. */
  readonly map: Matrix
}

/** As many pixels as a poster of A1 has at 300 to the inch. Larger ones are seen from farther away. */
const mostPixels = 7e7

/** Large pictures are drawn in pieces: the drawing library has little memory, and others want their turn. */
const mostAtOnce = 2e6

/** Draws those parts of a page that can't be told. */
export class StepPictures {
  constructor(
    private readonly kit: CanvasKit,
    private readonly pauses: Pauses,
    /** What is seen of the page, in its pixels. */
    private readonly page: Size,
    /** Lies beneath everything that is drawn with what it lies on. */
    private readonly ground: Float32Array | undefined,
  ) {}

  /** Nothing where nothing is to be seen. */
  async draw({ beneath, step }: Drawn): Promise<StepPicture | undefined> {
    const { ground, kit, page } = this
    const box = boxOf(kit, step)
    const [left, top] = [Math.max(0, Math.floor(box.x)), Math.max(0, Math.floor(box.y))]
    const width = Math.min(page.width, Math.ceil(box.x + box.width)) - left
    const height = Math.min(page.height, Math.ceil(box.y + box.height)) - top
    if (!(width > 0 && height > 0)) return undefined
    const part = Math.min(1, Math.sqrt(mostPixels / (width * height)))
    const size = { width: Math.ceil(width * part), height: Math.ceil(height * part) }
    const [scaleX, scaleY] = [size.width / width, size.height / height]
    const pixels = new Uint8Array(size.width * size.height * 4)
    const rows = Math.min(size.height, Math.ceil(mostAtOnce / size.width))
    const surface = makeSurface(kit, { width: size.width, height: rows })
    if (!surface) throw new Failure(`A picture of ${size.width} × ${rows} pixels is too large.`)
    try {
      const canvas = surface.getCanvas()
      const below = (beneath ?? []).filter((other) => overlap(boxOf(kit, other), box))
      for (let from = 0; from < size.height; from += rows) {
        canvas.clear(beneath && ground ? ground : kit.TRANSPARENT)
        canvas.save()
        canvas.translate(0, -from)
        canvas.scale(scaleX, scaleY)
        canvas.translate(-left, -top)
        for (const drawn of [...below, step]) replay(kit, canvas, drawn)
        canvas.restore()
        surface.flush()
        const piece = surface.makeImageSnapshot()
        const end = pixels.length - from * size.width * 4
        withPixels(kit, piece, (drawn) => pixels.set(drawn.subarray(0, end), from * size.width * 4))
        piece.delete()
        await this.pauses.take()
      }
    } finally {
      surface.delete()
    }
    return { ...size, pixels, map: multiply(translation(left, top), scaling(1 / scaleX, 1 / scaleY)) }
  }
}
