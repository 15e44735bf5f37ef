/** Loads the interface's typeface for the document, and answers how to take it away again. */
export function loadInterfaceFont(assetPath: string): () => void {
  const source = `url("${new URL(`${assetPath}fonts/InterVariable.woff2`, document.baseURI).href}") format("woff2")`
  const face = new FontFace('Inter', source, { weight: '100 900', style: 'normal', display: 'swap' })
  face
    .load()
    .then(() => rule.isConnected && document.fonts.add(face))
    // The interface stays in the fallback fonts.
    .catch(() => {})
  const rule = document.head.appendChild(document.createElement('style'))
  rule.textContent = `@font-face { font-family: "Inter"; src: ${source}; font-weight: 100 900; font-style: normal; font-display: swap }`
  return () => {
    rule.remove()
    document.fonts.delete(face)
  }
}
