import type { Engine } from '../Engine'
import { Pen } from './Pen'
import { drawPages } from './pageOverlay'
import { drawPlaceholders } from './placeholderOverlay'
import { StateMarks } from './StateMarks'
import { drawSelection } from './selectionOverlay'

/** What is drawn over the design for the person who edits it. */
export function addOverlays(engine: Engine): void {
  const marks = new StateMarks(engine)
  engine.painters.overlays.push((painting) => {
    if (engine.modes.canvas === 'Playback') return
    const pen = new Pen(painting, engine.viewpoint.pixelRatio)
    drawPages(engine, painting, pen)
    drawPlaceholders(engine, pen)
    marks.draw(pen)
    drawSelection(engine, pen)
  })
}
