import { defaultLogger, type TrelvoEngine } from 'editor-kit/engine'
import {
  ClickOutsideManager,
  ContainerSizeProvider,
  EditorIconSprite,
  FileIconSprite,
  OverlayPortal,
  Portal,
  type Scale,
  ThemeProvider,
  type ThemeSetting,
} from 'editor-kit/ui/design-system'
import {
  EditorContextProvider,
  type EditorContextValue,
  type EditorObject,
  type EngineFacade,
} from 'editor-kit/ui/editor-context'
import { createTranslator } from 'editor-kit/ui/translations'
import { MotionConfig } from 'motion/react'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { I18nextProvider } from 'react-i18next'

export interface PartsSetting {
  readonly theme?: ThemeSetting
  readonly scale?: Scale
  readonly locale?: string
  readonly engine?: TrelvoEngine
  /** What the parts need of the editor object beyond the engine and its actions. */
  readonly trelvo?: Partial<EditorObject>
  /** What they need of its facade beyond engine, texts and log. */
  readonly facade?: Fakes<EngineFacade>
}

/** Any of its members, whose answers may be parts of the real ones. */
type Fakes<Service> = {
  readonly [Name in keyof Service]?: Service[Name] extends (...given: infer Given) => infer Answer
    ? (...given: Given) => Partial<Answer>
    : Partial<Service[Name]>
}

export interface MountedParts {
  /** Where the parts are drawn. */
  readonly target: HTMLElement
  readonly root: ShadowRoot
  draw(content: ReactNode): void
  remove(): void
}

const noActions: EditorObject['actions'] = { run: async () => {}, get: () => undefined, register() {} }

const baseURL = new URL('assets/ui/', document.baseURI).href

/** Draws parts as an editor does, with its styles in a shadow root and its contexts around them, but without an editor. */
export async function mountParts(
  host: HTMLElement,
  { theme, scale, locale = 'en', engine, trelvo, facade }: PartsSetting = {},
): Promise<MountedParts> {
  const styled = document.createElement('div')
  styled.id = 'root-shadow'
  styled.className = 'ozm-public'
  styled.style.height = '100%'
  const root = styled.attachShadow({ mode: 'open' })
  const target = document.createElement('div')
  target.dataset.shortcutScope = 'zv.zelvan.scope.editor'
  target.style.cssText = 'height: 100%; position: relative'
  const themes = styleSheet('trelvo-themes.css')
  const styles = styleSheet('trelvo.css')
  host.append(themes.link, styled)
  root.append(styles.link, target)

  const translator = await createTranslator()
  await Promise.all([translator.changeLanguage(locale), themes.loaded, styles.loaded])
  const context: EditorContextValue = {
    // Parts answer keys only within an editor; without an engine they may still be shown and typed into.
    trelvo: { engine, actions: engine?.actions ?? noActions, ...trelvo } as EditorObject,
    facade: { engine, i18n: translator, log: defaultLogger, ...facade } as EngineFacade,
    container: target,
  }
  const react = createRoot(target)
  return {
    target,
    root,
    draw: (content) =>
      flushSync(() =>
        react.render(
          <I18nextProvider i18n={translator}>
            <MotionConfig reducedMotion="user">
              <Portal.Provider>
                <OverlayPortal.Container>
                  <EditorContextProvider context={context}>
                    <ThemeProvider
                      theme={theme}
                      scale={scale}
                      renderTarget={host}
                      contextContainer={target}
                      assetPath={baseURL}
                    >
                      <ClickOutsideManager>
                        <EditorIconSprite />
                        <FileIconSprite />
                        <ContainerSizeProvider containerName="embedViewport">{content}</ContainerSizeProvider>
                      </ClickOutsideManager>
                    </ThemeProvider>
                  </EditorContextProvider>
                </OverlayPortal.Container>
              </Portal.Provider>
            </MotionConfig>
          </I18nextProvider>,
        ),
      ),
    remove() {
      flushSync(() => react.unmount())
      themes.link.remove()
      styled.remove()
    },
  }
}

function styleSheet(name: string) {
  const link = document.createElement('link')
  link.rel = 'stylesheet'
  link.href = `${baseURL}stylesheets/${name}`
  const loaded = new Promise<void>((resolve, reject) => {
    link.onload = () => resolve()
    link.onerror = () => reject(new Error(`${link.href} didn't load.`))
  })
  return { link, loaded }
}
