const id = 'ozm_internal-inline_text_editing_html_representation'

/** A text area that nobody sees or clicks and that keeps the focus all the same. */
export function createHiddenTextArea(label: string | undefined): HTMLTextAreaElement {
  const area = document.createElement('textarea')
  area.id = id
  area.setAttribute('data-cy', 'inline-text-editing-input')
  if (label) area.ariaLabel = label
  area.autocapitalize = 'none'
  area.spellcheck = false
  // Lines that wrapped would make the arrow keys stop inside them.
  area.cols = 4096
  Object.assign(area.style, {
    position: 'fixed',
    inset: '0 auto auto 0',
    zIndex: '-1',
    width: '1px',
    height: '1px',
    margin: '0',
    padding: '0',
    border: '0',
    opacity: '0',
    overflow: 'hidden',
    clipPath: 'inset(100%)',
    pointerEvents: 'none',
    resize: 'none',
  } satisfies Partial<CSSStyleDeclaration>)
  return area
}

/** Moves the focus there, once more after the browser's own handling of the click that led here. */
export function focusTextArea(area: HTMLTextAreaElement): void {
  if (!area.isConnected) return
  area.focus()
  const root = area.getRootNode() as Document | ShadowRoot
  if (root.activeElement !== area) setTimeout(() => area.focus())
}
