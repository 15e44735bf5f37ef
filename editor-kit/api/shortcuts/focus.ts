/** Page regions name the scope of their shortcuts in this attribute. */
export const shortcutScopeAttribute = 'data-shortcut-scope'

/** Where keys go, followed into open shadow roots. */
export function focusedElement(root: Document | ShadowRoot): Element | null {
  let focused = root.activeElement
  while (focused?.shadowRoot?.activeElement) focused = focused.shadowRoot.activeElement
  return focused
}

/** The scopes around an element up to the root, the innermost first. */
export function scopesAround(element: Element | null, root: Element | Document): string[] {
  const scopes = new Set<string>()
  for (let at = element; at; at = at === root ? null : outerElement(at)) {
    const scope = at.getAttribute(shortcutScopeAttribute)
    if (scope) scopes.add(scope)
  }
  return [...scopes]
}

function outerElement(element: Element): Element | null {
  if (element.parentElement) return element.parentElement
  const holder = element.getRootNode()
  return holder instanceof ShadowRoot ? holder.host : null
}

export const isTextField = (element: Element | null): boolean =>
  element?.matches('input, textarea, [contenteditable="true"], [role="textbox"]') ?? false

/** Sliders, boxes and buttons are inputs too, but no letter goes into them. */
export const takesLetters = (element: Element | null): boolean =>
  isTextField(element) &&
  !element?.matches('input:is([type="range"], [type="checkbox"], [type="radio"], [type="button"])')

/** The press would click the focused control. */
export const activatesControl = (element: Element | null, { key, metaKey, ctrlKey, altKey }: KeyboardEvent): boolean =>
  (key === 'Enter' || key === ' ') &&
  !metaKey &&
  !ctrlKey &&
  !altKey &&
  (element?.matches('button, summary, a[href], [role="button"], [role="link"]') ?? false)

/** Whether a dialog lies over the design, which then stays as it is, such as during its export. */
export const isInDialog = (event: Event): boolean =>
  event.composedPath().some((node) => node instanceof Element && node.ariaModal === 'true')
