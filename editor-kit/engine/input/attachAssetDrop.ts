import type { InternalAPI } from '../internal/InternalAPI'
import type { AssetDragRecord } from '../internal/InternalCommands'
import { dragContentKind, readDraggedAsset } from './assetDragData'
import { listen } from './listen'
import { toCanvasInputEvent } from './toCanvasInputEvent'

/** Tells the engine of drags over the canvas, so that it can show where the asset would go and take it on a drop. */
export function attachAssetDrop(element: HTMLElement, internal: Pick<InternalAPI, 'execute'>): () => void {
  let over = false
  /** The engine has heard of a drag that isn't over yet. */
  let active = false
  /** The drag began on this page, so its end will be heard too. */
  let internalDrag = false

  const report = (phase: AssetDragRecord['phase'], event: DragEvent, asset = { sourceID: '', assetID: '' }) => {
    const { position, timestamp } = toCanvasInputEvent(element, event)
    const contentKind = dragContentKind(event.dataTransfer)
    void internal.execute('ozm/inputs/drag', { phase, position, contentKind, ...asset, timestamp })
  }
  const enter = (phase: 0 | 1) => (event: DragEvent) => {
    event.preventDefault()
    if (phase === 1 && event.dataTransfer) event.dataTransfer.dropEffect = 'copy'
    over = active = true
    report(phase, event)
  }

  const stopElement = listen(element, {
    dragenter: enter(0),
    dragover: enter(1),
    dragleave(event) {
      if (!over || (internalDrag && !hasLeft(element, event))) return
      over = false
      if (!internalDrag) active = false
      report(internalDrag ? 2 : 4, event)
    },
    drop(event) {
      event.preventDefault()
      over = active = false
      report(3, event, readDraggedAsset(event.dataTransfer))
    },
  })
  const stopDocument = listen(document, {
    dragstart() {
      internalDrag = true
    },
    dragend(event) {
      internalDrag = false
      if (active) report(4, event)
      over = active = false
    },
  })
  return () => {
    stopElement()
    stopDocument()
  }
}

/** A leave is also reported when the pointer only goes on to a child of the element. */
function hasLeft(element: Element, { relatedTarget, clientX, clientY }: DragEvent): boolean {
  if (relatedTarget) return !element.contains(relatedTarget as Node)
  const { left, top, right, bottom } = element.getBoundingClientRect()
  return clientX < left || clientX >= right || clientY < top || clientY >= bottom
}
