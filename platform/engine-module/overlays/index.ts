import type { Engine } from '../Engine'
import { Pen } from './Pen'
import { drawSelection } from './selectionOverlay'

/** What is drawn over the design for the person who edits it. */
export function addOverlays(engine: Engine): void {
  engine.painters.overlays.push((painting) => {
    if (engine.modes.canvas === 'Playback') return
    const pen = new Pen(painting, engine.viewpoint.pixelRatio)
    drawSelection(engine, pen)
  })
}
