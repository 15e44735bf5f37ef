/*
 * Compares what the engine reports with what was last acted on, each time sync is called, and
 * starts or ends the preview, the prefetch and the Escape listener at the changes. A long press
 * makes prefetchFor load the picture; when the drag begins, show hands that load to the preview.
 * The pointer's last place is recorded all along, so that a preview starts under it.
 */
import type { BlockId, NativeEngine } from 'editor-kit/module'
import { listen } from '../input/listen'
import { DragPreview, type DragPreviewAPI } from './DragPreview'
import { DragPreviewLoad } from './DragPreviewLoad'
import { dragPreviewSource, isBufferUri } from './dragPreviewSource'

type DragEngine = Pick<NativeEngine, 'getDragPreviewSource' | 'getPendingLongPressBlock' | 'cancelDragToSwapFills'>

/**
 * Shows what is being dragged while the engine swaps the pictures of two blocks. The picture is fetched from the long press on,
 * before the drag begins.
 */
export function attachDragPreview(
  target: HTMLElement,
  engine: DragEngine,
  api: DragPreviewAPI,
): { readonly sync: () => void; readonly dispose: () => void } {
  let pointer = { x: 0, y: 0 }
  let shown: DragPreview | undefined
  let pressed: BlockId | undefined
  let prefetch: DragPreviewLoad | undefined
  let stopOutside: (() => void) | undefined
  let stopEscape: (() => void) | undefined

  const followPointer = (event: PointerEvent) => {
    if (!event.isPrimary) return
    pointer = { x: event.clientX, y: event.clientY }
    shown?.moveTo(pointer)
  }
  // pointerdown counts too, since a finger sends no move before it presses.
  const stopPointer = listen(target, { pointerdown: followPointer, pointermove: followPointer })

  const dropPrefetch = () => {
    prefetch?.dispose()
    prefetch = undefined
  }
  const prefetchFor = (block: BlockId | undefined) => {
    dropPrefetch()
    const uri = block === undefined ? undefined : dragPreviewSource(api.block, block)
    // Engine buffers are at hand when they are needed.
    if (block !== undefined && uri && !isBufferUri(uri)) prefetch = new DragPreviewLoad(api, block, 'uri')
  }

  const hide = () => {
    stopOutside?.()
    shown?.remove()
    shown = undefined
  }
  const show = (block: BlockId) => {
    hide()
    const fetched = prefetch?.block === block ? prefetch : undefined
    // The preview owns the load from here; otherwise dropPrefetch would dispose of it while in
    // use.
    if (fetched) prefetch = undefined
    shown = new DragPreview(target, api, block, pointer, fetched)
    // The target's own listener may hear nothing once the pointer is beyond it.
    stopOutside = listen(window, { pointermove: followPointer }, { capture: true })
  }

  const cancel = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return
    engine.cancelDragToSwapFills()
    hide()
    dropPrefetch()
    pressed = undefined
    armEscape(false)
    event.preventDefault()
    // Heard on the window in the capture phase, the key doesn't reach handlers deeper in the page.
    event.stopImmediatePropagation()
  }
  const armEscape = (armed: boolean) => {
    // sync calls this each time, so a listener that is already there is kept.
    if (armed) stopEscape ??= listen(window, { keydown: cancel }, { capture: true })
    else {
      stopEscape?.()
      stopEscape = undefined
    }
  }

  return {
    sync() {
      // The drag is handled before the long press: when a press turns into a drag, show must take
      // the prefetch before prefetchFor drops it.
      const dragged = engine.getDragPreviewSource()?.block
      if (dragged !== shown?.block) {
        if (dragged === undefined) hide()
        else show(dragged)
      }
      const pending = engine.getPendingLongPressBlock() ?? undefined
      if (pending !== pressed) {
        pressed = pending
        prefetchFor(pending)
      }
      armEscape(pressed !== undefined || shown !== undefined)
    },
    dispose() {
      hide()
      dropPrefetch()
      armEscape(false)
      stopPointer()
    },
  }
}
