/*
 * Registers one overlay painter that draws pages, placeholders, states and selection in this
 * order, so that later marks lie over earlier ones. During playback it draws nothing.
 */
import type { Engine } from '../Engine'
import { Pen } from './Pen'
import { PlaceholderMarks } from './PlaceholderMarks'
import { drawPages } from './pageOverlay'
import { StateMarks } from './StateMarks'
import { drawSelection } from './selectionOverlay'

/** What is drawn over the design for the person who edits it. */
export function addOverlays(engine: Engine): void {
  // Made once and not per painting, because both collect their blocks from notices that arrive
  // between paintings.
  const placeholders = new PlaceholderMarks(engine)
  const states = new StateMarks(engine)
  engine.painters.overlays.push((painting) => {
    if (engine.modes.canvas === 'Playback') return
    const pen = new Pen(painting, engine.viewpoint.pixelRatio)
    drawPages(engine, painting, pen)
    placeholders.draw(pen)
    states.draw(pen)
    drawSelection(engine, pen)
  })
}
