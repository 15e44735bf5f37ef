import type { EditorConfiguration } from 'editor-kit/ui/stores'
import { MotionGlobalConfig } from 'motion'

interface EditorPlace {
  /** The element that the host gave. */
  readonly configuredRenderTarget: HTMLElement
  /** Where the interface is drawn. */
  readonly internalRenderTarget: HTMLElement
  readonly publicStylingContainer: HTMLElement
  /** Takes away what was put into the host's element. */
  remove(): void
}

/** Makes room for an editor in the host's element, with styles that neither reach the page nor are reached by it. */
export function mountEditorContainer(
  container: string | Element,
  { ui: { baseURL, stylesheets }, logger }: Pick<EditorConfiguration, 'ui' | 'logger'>,
): EditorPlace {
  const host = typeof container === 'string' ? document.querySelector(container) : container
  if (host?.ownerDocument && host.ownerDocument !== document) {
    throw new Error('The container belongs to another document. Create the editor by a script of that document.')
  }
  if (!(host instanceof HTMLElement)) throw new Error(`Container ${container} is invalid!`)
  const styleSheet = (name: string) => {
    const sheet = Object.assign(document.createElement('link'), {
      rel: 'stylesheet',
      href: `${baseURL}stylesheets/${name}`,
    })
    const tell = () =>
      logger(`The style sheet ${sheet.href} could not be loaded. Check baseURL and ui.baseURL.`, 'Error')
    sheet.addEventListener('error', tell, { once: true })
    return sheet
  }
  const themes = styleSheet('trelvo-themes.css')
  const styled = document.createElement('div')
  styled.id = 'root-shadow'
  styled.className = 'ozm-public'
  styled.style.cssText = 'height: 100%; width: 100%'
  const target = document.createElement('div')
  target.style.cssText = 'height: 100%; width: 100%; position: relative'
  target.dataset.ozmInternalTarget = 'true'
  target.dataset.shortcutScope = 'zv.zelvan.scope.editor'

  const root = stylesheets.disableShadowDOM || !styled.attachShadow ? styled : styled.attachShadow({ mode: 'open' })
  root.append(styleSheet('trelvo.css'))
  if (isAutomated()) keepStill(root)
  root.append(target)
  host.append(themes, styled)
  if (host.clientWidth > 0 && host.clientHeight === 0)
    logger('The element of the editor has no height, so its canvas cannot be seen.', 'Warning')
  return {
    configuredRenderTarget: host,
    internalRenderTarget: target,
    publicStylingContainer: styled,
    remove() {
      target.remove()
      styled.remove()
      themes.remove()
    },
  }
}

/** Whether a test tool drives the window. */
export const isAutomated = (): boolean => 'Cypress' in globalThis || 'IS_PLAYWRIGHT' in globalThis

/** So that test tools meet everything where it ends up. */
function keepStill(root: Node): void {
  const style = document.createElement('style')
  style.textContent =
    '*, *::before, *::after { transition-duration: 0s !important; animation-duration: 0s !important; }'
  root.appendChild(style)
  MotionGlobalConfig.skipAnimations = true
}
