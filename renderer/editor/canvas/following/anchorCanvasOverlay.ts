import { closestAcrossShadow } from '../hand/closestAcrossShadow'
import { observeEditorDom } from './observeEditorDom'

interface Anchoring {
  readonly canvas: () => Element | null | undefined
  /** Holds the editor: its canvas may appear in it later. */
  readonly within: Element | null
}

/**
 * Keeps an element of the studio in the editor's own layer over the canvas, which comes and goes. Tells the surface around how
 * far below it the canvas ends, and how much room there is from the canvas's left to the surface's own edge. The element itself learns
 * whether a timeline lies below it. The returned function takes it away.
 */
export function anchorCanvasOverlay(overlay: HTMLElement, { canvas, within }: Anchoring): () => void {
  const surface = closestAcrossShadow(within, '.brisel-editor-surface')
  const sizes = new ResizeObserver(() => publishEnds())
  const publishEnds = () => {
    const container = canvas()?.parentElement
    const layer = overlay.parentElement
    if (!surface || !container || !layer) return
    const ends = layer.getBoundingClientRect()
    // Another editor may be on the screen.
    if (ends.width === 0) return
    const bottom = Math.round(container.getBoundingClientRect().bottom - ends.bottom)
    surface.style.setProperty('--brisel-canvas-bottom', `${Math.max(0, bottom)}px`)
    const reach = Math.round(surface.getBoundingClientRect().right - ends.left)
    surface.style.setProperty('--brisel-canvas-reach', `${reach}px`)
    const root = container.getRootNode() as Document | ShadowRoot
    overlay.toggleAttribute('data-above-timeline', !!root.querySelector('[data-cy="videoTimelineControlsBar"]'))
  }
  const place = () => {
    const container = canvas()?.parentElement
    if (!container) return overlay.remove()
    const layer = container.querySelector('[class*="Canvas-module__uiElements"]')
    const target = layer ?? container
    if (overlay.parentElement === target) return
    target.prepend(overlay)
    overlay.toggleAttribute('data-anchored', !!layer)
    sizes.disconnect()
    sizes.observe(target)
    sizes.observe(container)
    publishEnds()
  }
  place()
  const stopObserving = observeEditorDom(canvas, within, place)
  return () => {
    stopObserving()
    sizes.disconnect()
    for (const end of ['bottom', 'reach']) surface?.style.removeProperty(`--brisel-canvas-${end}`)
    overlay.remove()
  }
}
