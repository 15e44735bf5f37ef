/*
 * Paints one recorded step and, for a layer, everything inside it, then puts the canvas's matrix
 * and clips back as they were.
 */
import type { Canvas, CanvasKit } from 'canvaskit-wasm'
import { flat, identity, invert } from '../../geometry'
import type { Clip, Step } from './steps'

/** Draws what was written down, onto a canvas in the page's coordinates. */
export function replay(kit: CanvasKit, canvas: Canvas, step: Step): void {
  if (step.type === 'words') return
  canvas.save()
  for (const clip of step.clips) applyClip(kit, canvas, clip)
  canvas.concat(flat(step.map))
  if (step.type === 'drawing') Reflect.apply(canvas[step.method] as () => void, canvas, step.parameters)
  else {
    canvas.saveLayer(step.paint?.paint)
    // Inner steps bring maps to the page of their own, so the layer's map is taken back once
    // saveLayer has used it.
    canvas.concat(flat(invert(step.map) ?? identity))
    for (const inner of step.steps) replay(kit, canvas, inner)
    canvas.restore()
  }
  canvas.restore()
}

function applyClip({ ClipOp }: CanvasKit, canvas: Canvas, { isAround, map, path }: Clip): void {
  canvas.concat(flat(map))
  canvas.clipPath(path, isAround ? ClipOp.Difference : ClipOp.Intersect, true)
  // The clip stays where it was set; undoing the matrix lets the next one start from page
  // coordinates.
  canvas.concat(flat(invert(map) ?? identity))
}
