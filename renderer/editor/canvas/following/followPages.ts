import type { BlockId } from 'editor-kit/module'
import type { PreviewedEditor } from '../../previews/PreviewedEditor'
import { observeEditorDom } from './observeEditorDom'
import { settlingFrameLoop } from './settlingFrameLoop'

/** Where a page is seen, in pixels from the canvas's upper left corner. */
export interface SeenPage {
  readonly page: BlockId
  readonly index: number
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/**
 * Tells where the pages are seen whenever they may have moved, until they rest. `look` does the same at other times, `end` is
 * the end of it.
 */
export function followPages(controller: PreviewedEditor, tell: (pages: readonly SeenPage[]) => void) {
  const { engine } = controller
  const { block, scene, event, element } = engine
  const loop = settlingFrameLoop(() => {
    if (!engine.element?.parentElement || scene.get() === null) return undefined
    // Another value each time: where the pages are is looked up as soon as their pictures are drawn.
    if (controller.renderingThumbnail) return {}
    const pages = controller.pages().flatMap((page, index) => {
      if (!block.isValid(page) || !block.isVisible(page)) return []
      const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([page]) as [number, number, number, number]
      return [{ page, index, x, y, width, height }]
    })
    tell(pages)
    return JSON.stringify(pages)
  })
  const sizes = new ResizeObserver(loop.schedule)
  if (element) sizes.observe(element)
  const endings = [
    event.subscribe([], (events) => {
      if (events.some((change) => change.type !== 'Updated' || block.isValid(change.block))) loop.schedule()
    }),
    scene.onZoomLevelChanged(loop.schedule),
    scene.onActiveChanged(loop.schedule),
  ]
  loop.schedule()
  return {
    look: loop.schedule,
    end() {
      loop.dispose()
      for (const end of endings) end()
      sizes.disconnect()
    },
  }
}

/** Keeps a picture directly over the canvas, which may come later or be placed anew. The returned function takes it away. */
export function layOverCanvas(
  layer: HTMLElement,
  { engine }: Pick<PreviewedEditor, 'engine'>,
  within: Element | null,
  onPlaced: () => void,
): () => void {
  layer.style.cssText = 'position:absolute;inset:0;overflow:hidden;pointer-events:none'
  const place = () => {
    const { element } = engine
    if (!element?.parentElement) return layer.remove()
    if (layer.parentElement === element.parentElement) return
    element.after(layer)
    // The kit's own layers lie in a given order.
    whenStyled(element, () => {
      layer.style.zIndex = getComputedStyle(element).zIndex
    })
    onPlaced()
  }
  place()
  const end = observeEditorDom(() => engine.element, within, place)
  return () => {
    end()
    layer.remove()
  }
}

/** An editor that has just been moved in the window reads its style sheet again. */
function whenStyled(element: Element, then: () => void): void {
  const sheets = (element.getRootNode() as ParentNode).querySelectorAll<HTMLLinkElement>('link[rel="stylesheet"]')
  const missing = [...sheets].find(({ sheet }) => !sheet)
  if (missing) missing.addEventListener('load', then, { once: true })
  else then()
}
