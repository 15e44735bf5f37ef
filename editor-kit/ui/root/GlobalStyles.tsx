import { useStableCallback } from 'basics/react'
import { ThemeProvider, useContainerSize } from 'editor-kit/ui/design-system'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { useEditorScale } from 'editor-kit/ui/frame'
import type { ConfigurationStore, EditorConfiguration } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import { applyThemeColorsToEngine } from './applyThemeColorsToEngine'

interface GlobalStylesProps {
  readonly children: ReactNode
  readonly className?: string
  readonly config: EditorConfiguration
  readonly configurationStore: ConfigurationStore
  readonly configuredRenderTarget: HTMLElement
  readonly internalRenderTarget: HTMLElement
  readonly facade?: EngineFacade
}

/** Gives the interface its theme and scale, and the engine the theme's colours. */
export const GlobalStyles = observer(function GlobalStyles({
  children,
  className,
  config,
  configurationStore,
  configuredRenderTarget,
  internalRenderTarget,
  facade,
}: GlobalStylesProps) {
  const { theme, customBackgroundColor, customActiveColor, customAccentColor } = configurationStore
  const role = facade?.roles.effectiveRole
  const applyColors = () => {
    // An editor that has been taken off the page has no colours, and is about to be disposed.
    if (!facade || !internalRenderTarget.isConnected) return
    try {
      applyThemeColorsToEngine(facade.engine, internalRenderTarget)
    } catch (error) {
      facade.log(`The canvas keeps its colours: ${error}`, 'Warning')
    }
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the theme’s colours follow from these.
  useEffect(applyColors, [facade, role, customBackgroundColor, customActiveColor, customAccentColor])
  const applyLoadedColors = useStableCallback(applyColors)
  useEffect(() => {
    // The theme's sheet lies in the host's element, and is loaded again whenever that is moved.
    configuredRenderTarget.addEventListener('load', applyLoadedColors, true)
    return () => configuredRenderTarget.removeEventListener('load', applyLoadedColors, true)
  }, [configuredRenderTarget, applyLoadedColors])
  usePublishedWidth(internalRenderTarget, typeof configurationStore.scale === 'function')
  return (
    <ThemeProvider
      className={className}
      theme={theme}
      scale={useEditorScale()}
      contextContainer={internalRenderTarget}
      renderTarget={configuredRenderTarget}
      assetPath={config.ui.baseURL}
      onApply={applyColors}
    >
      {children}
    </ThemeProvider>
  )
})

/** Tells the page how wide the editor is, for whoever asks from outside which scale is in force where that depends on it. */
function usePublishedWidth(inside: HTMLElement, isNeeded: boolean): void {
  const { width } = useContainerSize('embedViewport')
  useLayoutEffect(() => {
    // Whatever changes there has the theme read anew.
    if (!isNeeded) return
    const root = inside.getRootNode()
    const { classList, style } = root instanceof ShadowRoot ? (root.host as HTMLElement) : inside
    classList.add('ozm-public-theme-container')
    style.setProperty('--ozm_internal-containerquery-width', `${width}px`)
  }, [inside, width, isNeeded])
}
