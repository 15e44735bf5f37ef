/*
 * Nests the providers that the interface needs and decides what stands inside them: the editor, a
 * state display while there is none, or an error. The outer providers are there from the first
 * render, before any engine exists, so that the state and error displays have theme, language and
 * stores too. Once `trelvo` and `facade` arrive and a scene is loaded, the editor replaces the
 * state display. `ErrorGuard` sits around both and takes over on a failure.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import {
  ClickOutsideManager,
  ContainerSizeProvider,
  ErrorBoundary,
  OverlayPortal,
  Portal,
  useEngineSelector,
} from 'editor-kit/ui/design-system'
import { EditorContextProvider, type EditorObject, type EngineFacade } from 'editor-kit/ui/editor-context'
import {
  AssetLibraryViewContext,
  CanvasBars,
  CanvasState,
  ColorLibraryContext,
  EditorConfigContext,
  editorQueryClient,
  UploadProvider,
} from 'editor-kit/ui/frame'
import { ColorLibrary, LibraryView } from 'editor-kit/ui/library'
import { ConfiguredStateContext, type ConfiguredStateSnapshot } from 'editor-kit/ui/panels'
import { type EditorConfiguration, type EditorStores, LocaleProvider, StoreProvider } from 'editor-kit/ui/stores'
import type { Translator } from 'editor-kit/ui/translations'
import { MotionConfig } from 'motion/react'
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { Canvas } from './canvas/Canvas'
import { CanvasErrorState } from './canvas/CanvasErrorState'
import { EditorKeyboardRegions } from './focus/EditorKeyboardRegions'
import { FocusOriginProvider } from './focus/FocusOriginProvider'
import { GlobalStyles } from './GlobalStyles'
import { IconSets } from './IconSets'
import styles from './layout/Editor.module.css'
import { EditorLayout } from './layout/EditorLayout'

/**
 * The stores lie flat beside the other props, which lets the root pass them on in one go.
 */
export interface EditorRootProps extends EditorStores {
  readonly config: EditorConfiguration
  readonly i18n: Translator
  /** The host's element, which carries the theme. */
  readonly configuredRenderTarget: HTMLElement
  /** The element around the whole interface. */
  readonly internalRenderTarget: HTMLElement
  /** All three are missing until the editor stands. */
  readonly trelvo?: EditorObject
  readonly facade?: EngineFacade
  readonly configuredState?: ConfiguredStateSnapshot
  /**
   * Typed `unknown` because anything can be thrown; undefined stands for no failure.
   */
  readonly initError?: unknown
}

/** The whole interface of one editor, inside everything that its parts rely on. */
export function EditorRoot({ trelvo, facade, configuredState, initError, i18n, ...rest }: EditorRootProps) {
  // Reads these four without removing them from `rest`, so `StoreProvider` gets them along with
  // the stores.
  const { config, configurationStore, configuredRenderTarget, internalRenderTarget } = rest
  // Copes with a missing engine, as the hook has to be called on every render. Should the scene go
  // away later, this turns false and the state display returns in place of the editor.
  const hasScene = useEngineSelector(facade?.engine, (engine) => !!engine && engine.scene.get() !== null)
  // Keeps the same object between renders, so that users of the context aren't drawn again without
  // need. It stays undefined until both objects exist.
  const context = useMemo(
    () => trelvo && facade && { trelvo, facade, container: internalRenderTarget },
    [trelvo, facade, internalRenderTarget],
  )
  // Falsy until there is both a context and a scene, which is what `editor || <CanvasState />`
  // below relies on. The configured state is provided around the layout alone, not around the
  // canvas and its bars.
  const editor = context && hasScene && (
    <UploadProvider>
      <EditorContextProvider context={context}>
        <FocusOriginProvider>
          <AssetLibraryViewContext value={LibraryView}>
            <ColorLibraryContext value={ColorLibrary}>
              <EditorKeyboardRegions />
              <Canvas canvasControls={<CanvasBars />} />
              <ConfiguredStateContext value={configuredState}>
                <EditorLayout />
              </ConfiguredStateContext>
            </ColorLibraryContext>
          </AssetLibraryViewContext>
        </FocusOriginProvider>
      </EditorContextProvider>
    </UploadProvider>
  )
  return (
    <MotionConfig reducedMotion="user">
      <ContainerSizeProvider className={styles.globalContainerQuery} containerName="embedViewport">
        <QueryClientProvider client={editorQueryClient}>
          <Portal.Provider>
            <OverlayPortal.Container>
              <EditorConfigContext value={config}>
                <LocaleProvider
                  i18n={i18n}
                  configurationStore={configurationStore}
                  internalRenderTarget={internalRenderTarget}
                >
                  <StoreProvider {...rest}>
                    <GlobalStyles
                      className={styles.block}
                      {...{ config, configurationStore, configuredRenderTarget, internalRenderTarget, facade }}
                    >
                      <ClickOutsideManager>
                        <IconSets />
                        <ErrorGuard facade={facade} initError={initError}>
                          {editor || <CanvasState />}
                        </ErrorGuard>
                      </ClickOutsideManager>
                    </GlobalStyles>
                  </StoreProvider>
                </LocaleProvider>
              </EditorConfigContext>
            </OverlayPortal.Container>
          </Portal.Provider>
        </QueryClientProvider>
      </ContainerSizeProvider>
    </MotionConfig>
  )
}

interface ErrorGuardProps extends Pick<EditorRootProps, 'facade' | 'initError'> {
  readonly children: ReactNode
}

/** Shows in the editor's place why there is none any more: it didn't start, its engine failed, or its interface did. */
function ErrorGuard({ facade, initError, children }: ErrorGuardProps) {
  // Nothing sets this back to undefined, so after an engine failure the error stays until the
  // guard is unmounted.
  const [engineError, setEngineError] = useState<unknown>()
  // Whatever the registration returns becomes the effect's cleanup, run when the facade changes or
  // the guard unmounts. Without a facade there is nothing to listen to or to clean up.
  useEffect(() => facade?.addErrorCallbackListener((error) => setEngineError(error)), [facade])
  // An engine failure comes before a failed start, and both come before the children, which aren't
  // rendered at all in these cases.
  if (engineError !== undefined) return <CanvasErrorState error={engineError} hasStarted />
  if (initError !== undefined) return <CanvasErrorState error={initError} hasStarted={false} />
  // Catches what is thrown while the children render or run their effects, but not in event
  // handlers. The providers around the guard lie outside it, so their errors don't end up here.
  return (
    <ErrorBoundary fallback={(failure) => <CanvasErrorState error={failure} hasStarted />}>{children}</ErrorBoundary>
  )
}
