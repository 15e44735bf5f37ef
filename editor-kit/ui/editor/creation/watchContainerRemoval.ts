/** Calls back once the element has left the document, whichever of the trees around it is changed for that. */
export function watchContainerRemoval(element: Element, callback: () => void): void {
  if (!element.isConnected) {
    callback()
    return
  }
  const observer = new MutationObserver(() => {
    if (element.isConnected) return
    observer.disconnect()
    callback()
  })
  for (const root of rootsAround(element)) observer.observe(root, { childList: true, subtree: true })
}

function rootsAround(element: Element): Node[] {
  const root = element.getRootNode()
  return root instanceof ShadowRoot ? [root, ...rootsAround(root.host)] : [root]
}
