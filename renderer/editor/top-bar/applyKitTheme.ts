import theme from './kit-theme.css?inline'

/** Dresses the editor's interface as a part of the window. */
export function applyKitTheme(host: Element): void {
  const root = host.querySelector('.ozm-public')?.shadowRoot
  if (!root || root.querySelector('[data-brisel-editor-theme]')) return
  const style = document.createElement('style')
  style.dataset.briselEditorTheme = ''
  style.textContent = theme
  root.append(style)
}
