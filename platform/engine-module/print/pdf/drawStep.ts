import type { Image } from 'canvaskit-wasm'
import { makeSurface, recordInk } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Matrix, type Size, translation } from '../../geometry'
import { Failure } from '../../native/Failure'
import { joined } from '../record/arrange'
import type { Drawn } from '../record/items'
import { replay } from '../record/replay'

/** A picture of some of a page, and where it lies there. Nothing where nothing is to be seen. The caller deletes the picture. */
export function drawStep(
  { kit }: Engine,
  { step, within }: Drawn,
  page: Size,
  ground?: Float32Array,
): { readonly image: Image; readonly map: Matrix } | undefined {
  // A layer that is mixed with the ground in a way of its own has no bounds; what is in it has.
  const seen = within?.type === 'layer' ? { ...joined(within.steps), clips: within.clips } : (within ?? step)
  const { box, picture } = recordInk(kit, (canvas) => replay(kit, canvas, seen))
  picture.delete()
  const [left, top] = [Math.max(0, Math.floor(box.x)), Math.max(0, Math.floor(box.y))]
  const width = Math.min(page.width, Math.ceil(box.x + box.width)) - left
  const height = Math.min(page.height, Math.ceil(box.y + box.height)) - top
  if (width <= 0 || height <= 0) return undefined
  const surface = makeSurface(kit, { width, height })
  if (!surface) throw new Failure(`A picture of ${width} × ${height} pixels is too large.`)
  try {
    const canvas = surface.getCanvas()
    if (ground) canvas.clear(ground)
    canvas.translate(-left, -top)
    replay(kit, canvas, step)
    surface.flush()
    return { image: surface.makeImageSnapshot(), map: translation(left, top) }
  } finally {
    surface.delete()
  }
}
