const elementName = 'trelvo-canvas'
const shortcutScope = 'zv.zelvan.scope.canvas'

/** They lead from one part of the window to the next. */
const walkingKeys = ['Tab', 'F6']

const styles = `
  :host {
    display: block;
    width: 100%;
    height: 100%;
    contain: content;
    user-select: none;
    -webkit-user-select: none;
    -webkit-touch-callout: none;
    /* The ring that the page gives to the focus: outside it would be cut off, and a canvas in front would cover it. */
    outline-offset: -2px !important;
  }
  /* Whoever draws with the pointer and presses a key now and then knows where the keyboard is. */
  :host(:not([data-reached-by-keys])) {
    outline: none !important;
  }
  canvas {
    display: block;
    position: absolute;
    inset: 0;
    z-index: -1;
    width: 100%;
    height: 100%;
    touch-action: none;
    user-select: none;
    -webkit-user-select: none;
    -webkit-touch-callout: none;
  }
`

/** The module is also read where there are no elements, such as in scripts and workers. */
const ElementBase = globalThis.HTMLElement ?? (class {} as typeof HTMLElement)

/** The element that the engine draws into when nobody gives it a canvas. The page may put it wherever it likes. */
export class TrelvoCanvas extends ElementBase {
  private canvas: HTMLCanvasElement | undefined

  static create(): TrelvoCanvas {
    if (!customElements.get(elementName)) customElements.define(elementName, TrelvoCanvas)
    return new TrelvoCanvas()
  }

  constructor() {
    super()
    const root = this.attachShadow({ mode: 'closed' })
    const sheet = new CSSStyleSheet()
    sheet.replaceSync(styles)
    root.adoptedStyleSheets = [sheet]
    this.canvas = root.appendChild(document.createElement('canvas'))
    // What the page writes into the element's own attributes holds over these.
    const internals = this.attachInternals()
    internals.role = 'application'
    internals.ariaLabel = 'Editor canvas'
    const mark = (isReachedByKeys: boolean) => this.toggleAttribute('data-reached-by-keys', isReachedByKeys)
    // The key went down elsewhere.
    this.addEventListener('keyup', ({ key }) => walkingKeys.includes(key) && mark(true))
    this.addEventListener('pointerdown', () => mark(false))
    this.addEventListener('blur', () => mark(false))
  }

  connectedCallback(): void {
    if (!this.dataset.shortcutScope) this.dataset.shortcutScope = shortcutScope
  }

  getInternalCanvas(): HTMLCanvasElement {
    if (!this.canvas) throw new Error('Internal canvas element is undefined')
    return this.canvas
  }

  clear(): void {
    if (!this.canvas) return
    const { width } = this.canvas
    this.canvas.width = 1
    this.canvas.width = width
  }

  dispose(): void {
    this.canvas?.remove()
    this.canvas = undefined
  }
}
