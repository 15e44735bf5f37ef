import type { CanvasKit, Image } from 'canvaskit-wasm'
import { makeSurface, recordInk } from '../../drawing'
import { type Box, type Matrix, multiply, type Size, scaling, translation } from '../../geometry'
import { Failure } from '../../native/Failure'
import type { Drawn } from './items'
import { replay } from './replay'
import type { Step } from './steps'

/** Draws those parts of a page that can't be told. */
export class StepPictures {
  private readonly boxes = new Map<Step, Box>()

  constructor(
    private readonly kit: CanvasKit,
    /** What is seen of the page, in its pixels. */
    private readonly page: Size,
    private readonly mostPixels: number,
    /** Lies beneath everything that is drawn with what it lies on. */
    private readonly ground: Float32Array | undefined,
  ) {}

  /** The picture, and where it lies. Nothing where nothing is to be seen. The caller deletes the picture. */
  draw({ beneath, step }: Drawn): { readonly image: Image; readonly map: Matrix } | undefined {
    const { ground, kit, mostPixels, page } = this
    const box = this.boxOf(step)
    const [left, top] = [Math.max(0, Math.floor(box.x)), Math.max(0, Math.floor(box.y))]
    const width = Math.min(page.width, Math.ceil(box.x + box.width)) - left
    const height = Math.min(page.height, Math.ceil(box.y + box.height)) - top
    if (!(width > 0 && height > 0)) return undefined
    const scale = Math.min(1, Math.sqrt(mostPixels / (width * height)))
    const size = { width: Math.ceil(width * scale), height: Math.ceil(height * scale) }
    const surface = makeSurface(kit, size)
    if (!surface) throw new Failure(`A picture of ${size.width} × ${size.height} pixels is too large.`)
    try {
      const canvas = surface.getCanvas()
      if (beneath && ground) canvas.clear(ground)
      canvas.scale(scale, scale)
      canvas.translate(-left, -top)
      for (const below of beneath ?? []) if (meet(this.boxOf(below), box)) replay(kit, canvas, below)
      replay(kit, canvas, step)
      surface.flush()
      return { image: surface.makeImageSnapshot(), map: multiply(translation(left, top), scaling(1 / scale)) }
    } finally {
      surface.delete()
    }
  }

  private boxOf(step: Step): Box {
    const known = this.boxes.get(step)
    if (known) return known
    const { box, picture } = recordInk(this.kit, (canvas) => replay(this.kit, canvas, bounded(step)))
    picture.delete()
    this.boxes.set(step, box)
    return box
  }
}

/** A layer that is mixed with its ground in a way of its own has no bounds; what is in it has. */
function bounded(step: Step): Step {
  if (step.type !== 'layer' || step.paint?.isStrange) return step
  const { clips, map, steps } = step
  return { type: 'layer', clips, map, steps }
}

const meet = (one: Box, other: Box): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height
