import type { CanvasKit } from 'canvaskit-wasm'
import { recordInk } from '../../drawing'
import type { Box } from '../../geometry'
import { replay } from './replay'
import type { Step } from './steps'

const boxes = new WeakMap<Step, Box>()

/** What a step touches of the page. */
export function boxOf(kit: CanvasKit, step: Step): Box {
  const known = boxes.get(step)
  if (known) return known
  const { box, picture } = recordInk(kit, (canvas) => replay(kit, canvas, bounded(step)))
  picture.delete()
  boxes.set(step, box)
  return box
}

/** A layer that is mixed with its ground in a way of its own has no bounds; what is in it has. */
function bounded(step: Step): Step {
  if (step.type !== 'layer' || step.paint?.isStrange) return step
  const { clips, map, steps } = step
  return { type: 'layer', clips, map, steps: steps.map(bounded) }
}
