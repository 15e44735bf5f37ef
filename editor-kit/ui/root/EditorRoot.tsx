import { ClickOutsideManager, OverlayPortal, Portal, useEngineSelector } from 'editor-kit/ui/design-system'
import { EditorContextProvider, type EditorController, type EditorObject } from 'editor-kit/ui/editor-context'
import { type EditorConfiguration, type EditorStores, LocaleProvider, StoreProvider } from 'editor-kit/ui/stores'
import type { Translator } from 'editor-kit/ui/translations'
import { MotionConfig } from 'motion/react'
import { useMemo } from 'react'
import { Canvas } from './Canvas'
import { EditorFailure } from './EditorFailure'
import { GlobalStyles } from './GlobalStyles'
import { IconSets } from './IconSets'

export interface EditorRootProps extends EditorStores {
  readonly config: EditorConfiguration
  readonly i18n: Translator
  /** The host's element, which carries the theme. */
  readonly configuredRenderTarget: HTMLElement
  /** The element around the whole interface. */
  readonly internalRenderTarget: HTMLElement
  /** Both are missing until the editor stands. */
  readonly trelvo?: EditorObject
  readonly facade?: EditorController
  readonly initError?: unknown
}

/** The whole interface of one editor, inside everything that its parts rely on. */
export function EditorRoot({ trelvo, facade, initError, i18n, ...rest }: EditorRootProps) {
  const { config, configurationStore, configuredRenderTarget, internalRenderTarget } = rest
  const hasScene = useEngineSelector(facade?.engine, (engine) => !!engine && engine.scene.get() !== null)
  const context = useMemo(
    () => trelvo && facade && { trelvo, facade, container: internalRenderTarget },
    [trelvo, facade, internalRenderTarget],
  )
  return (
    <MotionConfig reducedMotion="user">
      <Portal.Provider>
        <OverlayPortal.Container>
          <LocaleProvider
            i18n={i18n}
            configurationStore={configurationStore}
            internalRenderTarget={internalRenderTarget}
          >
            <StoreProvider {...rest}>
              <GlobalStyles {...{ config, configurationStore, configuredRenderTarget, internalRenderTarget, facade }}>
                <ClickOutsideManager>
                  <IconSets />
                  {initError !== undefined && <EditorFailure error={initError} />}
                  {context && hasScene && (
                    <EditorContextProvider context={context}>
                      <Canvas />
                    </EditorContextProvider>
                  )}
                </ClickOutsideManager>
              </GlobalStyles>
            </StoreProvider>
          </LocaleProvider>
        </OverlayPortal.Container>
      </Portal.Provider>
    </MotionConfig>
  )
}
