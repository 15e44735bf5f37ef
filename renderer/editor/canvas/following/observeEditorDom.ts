/**
 * Calls back whenever elements come or go around the canvas, also within the editor's own shadow roots, which may appear later.
 * The returned function ends it.
 */
export function observeEditorDom(
  canvas: () => Element | null | undefined,
  within: Element | null,
  callback: () => void,
): () => void {
  const observed = new Set<Node>()
  const observer = new MutationObserver(() => {
    observeRoots()
    callback()
  })
  const observeRoots = () => {
    const container = canvas()?.parentElement
    const root = container?.getRootNode()
    const around = root instanceof ShadowRoot ? root : (container?.parentElement ?? container)
    for (const node of [within, within?.querySelector('.ozm-public')?.shadowRoot, around]) {
      if (!node || observed.has(node)) continue
      observed.add(node)
      observer.observe(node, { childList: true, subtree: true })
    }
  }
  observeRoots()
  return () => observer.disconnect()
}
