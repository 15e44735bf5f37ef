import { type BlockAPI, tryOrUndefined } from 'editor-kit/api'
import type { BlockId, NativeEngine } from 'editor-kit/module'
import { listen } from '../input/listen'
import { DragPreviewLoad, type PreviewAPI } from './DragPreviewLoad'
import { DragPreviewTile } from './DragPreviewTile'
import { dragPreviewSource, isBufferUri } from './dragPreviewSource'
import { fitPreviewSize } from './measures'

interface DragPreviewAPI extends PreviewAPI {
  readonly block: PreviewAPI['block'] &
    Pick<BlockAPI, 'getScreenSpaceBoundingBoxXYWH' | 'getFrameWidth' | 'getFrameHeight'>
}

type DragEngine = Pick<NativeEngine, 'getDragPreviewSource' | 'getPendingLongPressBlock' | 'cancelDragToSwapFills'>

interface Shown {
  readonly block: BlockId
  readonly tile: DragPreviewTile
  readonly stop: () => void
  load: DragPreviewLoad
}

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
  let shown: Shown | undefined
  let pressed: BlockId | undefined
  let prefetch: DragPreviewLoad | undefined
  let stopEscape: (() => void) | undefined

  const followPointer = (event: PointerEvent) => {
    if (!event.isPrimary) return
    pointer = { x: event.clientX, y: event.clientY }
    shown?.tile.moveTo(pointer)
  }
  const stopPointer = listen(target, { pointerdown: followPointer, pointermove: followPointer })

  const dropPrefetch = () => {
    prefetch?.dispose()
    prefetch = undefined
  }

  const hide = () => {
    const former = shown
    shown = undefined
    former?.stop()
    former?.tile.remove()
    former?.load.dispose()
  }

  const show = (block: BlockId) => {
    hide()
    const { block: blocks } = api
    const box = tryOrUndefined(() => blocks.getScreenSpaceBoundingBoxXYWH([block]))
    const frame = {
      width: tryOrUndefined(() => blocks.getFrameWidth(block)) ?? 0,
      height: tryOrUndefined(() => blocks.getFrameHeight(block)) ?? 0,
    }
    const fetched = prefetch?.block === block ? prefetch : undefined
    const natural = sourceSize(api, block) ?? fetched?.size
    const tile = new DragPreviewTile(target, fitPreviewSize(natural ?? frame), pointer)
    if (fetched) prefetch = undefined
    const useFetched = fetched && fetched.state !== 'failed'
    if (fetched && !useFetched) fetched.dispose()
    const current: Shown = {
      block,
      tile,
      stop: holdCursor(target, followPointer),
      load: useFetched ? fetched : new DragPreviewLoad(api, block, 'uri-or-export'),
    }
    shown = current

    const update = () => {
      const { load } = current
      if (load.state === 'failed') {
        load.image?.remove()
        if (load !== fetched) return
        load.dispose()
        current.load = new DragPreviewLoad(api, block, 'export')
        current.load.onChange = update
        return
      }
      if (load.image) tile.show(load.image)
      if (load.state !== 'loaded') return
      tile.clearBackground()
      if (!natural) void tile.fit(load.size)
    }
    current.load.onChange = update
    update()
    tile.lift(box, frame)
  }

  const cancel = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return
    engine.cancelDragToSwapFills()
    hide()
    dropPrefetch()
    pressed = undefined
    armEscape(false)
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  const armEscape = (armed: boolean) => {
    if (armed) stopEscape ??= listen(window, { keydown: cancel }, { capture: true })
    else {
      stopEscape?.()
      stopEscape = undefined
    }
  }

  const prefetchFor = (block: BlockId | undefined) => {
    dropPrefetch()
    const uri = block === undefined ? undefined : dragPreviewSource(api.block, block)
    // Engine buffers are at hand when they are needed.
    if (block !== undefined && uri && !isBufferUri(uri)) prefetch = new DragPreviewLoad(api, block, 'uri')
  }

  return {
    sync() {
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

/** The size that the block's picture says it has, before any of it is loaded. */
function sourceSize({ block: blocks }: DragPreviewAPI, block: BlockId) {
  const sources = tryOrUndefined(() => blocks.getSourceSet(blocks.getFill(block), 'fill/image/sourceSet'))
  return sources?.find(({ width, height }) => width > 0 && height > 0)
}

/** Keeps the closed hand over the canvas, and gives back what the engine has asked for meanwhile. */
function holdCursor(target: HTMLElement, followPointer: (event: PointerEvent) => void): () => void {
  let wanted = target.style.cursor
  target.style.cursor = 'grabbing'
  const keep = (event: Event) => {
    event.preventDefault()
    wanted = (event as CustomEvent<string>).detail
  }
  target.addEventListener('trelvo-cursor', keep)
  const stopPointer = listen(window, { pointermove: followPointer }, { capture: true })
  return () => {
    target.removeEventListener('trelvo-cursor', keep)
    stopPointer()
    target.style.cursor = wanted
  }
}
