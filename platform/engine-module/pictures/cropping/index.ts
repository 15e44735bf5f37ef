import type { Engine } from '../../Engine'
import { cropInput } from './cropInput'
import { drawCropping } from './cropOverlay'

/** Lets a person crop the selected picture on the canvas, in the edit mode `Crop`. */
export function addCropping(engine: Engine): void {
  engine.hands.modes.set('Crop', cropInput(engine))
  engine.painters.overlays.push((painting) => drawCropping(engine, painting))
}
