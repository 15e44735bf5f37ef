import { closestAcrossShadow } from '../hand/closestAcrossShadow'
import { observeEditorDom } from './observeEditorDom'

interface Anchoring {
  readonly canvas: () => Element | null | undefined
  /** Holds the editor: its canvas may appear in it later. */
  readonly within: Element | null
}

/**
 * Keeps an element of the studio in the editor's own layer over the canvas, which comes and goes. Tells the window where the canvas
 * begins and ends, and the surface around how much room there is from the canvas's left to its own edge. The element itself learns
 * whether a timeline lies below it. The returned function takes it away.
 */
export function anchorCanvasOverlay(overlay: HTMLElement, { canvas, within }: Anchoring): () => void {
  const surface = closestAcrossShadow(within, '.brisel-editor-surface')
  const page = document.documentElement
  const sizes = new ResizeObserver(() => publishEnds())
  const publishEnds = () => {
    const container = canvas()?.parentElement
    const layer = overlay.parentElement
    if (!surface || !container || !layer) return
    const ends = layer.getBoundingClientRect()
    // Another editor may be on the screen.
    if (ends.width === 0) return
    page.style.setProperty('--canvas-left', `${Math.round(ends.left)}px`)
    page.style.setProperty('--canvas-bottom', `${Math.round(page.clientHeight - ends.bottom)}px`)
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
    surface?.style.removeProperty('--brisel-canvas-reach')
    if (overlay.clientWidth > 0) for (const end of ['left', 'bottom']) page.style.removeProperty(`--canvas-${end}`)
    overlay.remove()
  }
}
