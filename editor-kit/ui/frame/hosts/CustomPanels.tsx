/*
 * Draws a panel for each entry of the user interface store and hands its content over to the
 * host's onMount. MountedContent gives onMount a bare element, or one inside a new shadow root
 * that carries the editor's styles, and keeps the function it may return for the time the element
 * goes away. React draws the frame and title; what is inside the element belongs to the host.
 */
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type MountPanel, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { useEditorConfig } from '../editor-config'
import { Panel } from '../panel'
import { stylesheetLink } from './stylesheetLink'

/** Panels whose content a host of the editor draws itself. */
export const CustomPanels = observer(function CustomPanels() {
  const { customPanels } = useUserInterfaceStore()
  return customPanels.map((panel) => <CustomPanel key={panel.id} customPanel={panel} />)
})

interface CustomPanelProps {
  readonly customPanel: { readonly id: string; readonly onMount: MountPanel }
}

export const CustomPanel = observer(function CustomPanel({ customPanel: { id, onMount } }: CustomPanelProps) {
  const t = useTranslate()
  return (
    <Panel id={id}>
      <Panel.Header>
        <Panel.Title>{t(`panel.${id}`)}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <MountedContent panelId={id} onMount={onMount} />
      </Panel.Content>
    </Panel>
  )
})

/** An element of the host's own, in a shadow root where the editor has one. */
function MountedContent({ panelId, onMount }: { readonly panelId: string; readonly onMount: MountPanel }) {
  const { ui } = useEditorConfig()
  const { log } = useEngineFacade()
  // React runs the cleanup and mounts again when a ref callback changes its identity, so without
  // useCallback each render would tear down the host's content.
  const mount = useCallback(
    (element: HTMLElement | null) => {
      if (!element) return undefined
      const around = element.getRootNode()
      // Only an editor that itself lives in a shadow root gives its panels one, and the
      // configuration can turn that off.
      const isShadowed = around instanceof ShadowRoot && ui?.stylesheets?.disableShadowDOM !== true
      const unmount = onMount(isShadowed ? shadowedElement(element, around, ui?.baseURL ?? '') : element)
      // A host may return nothing, or something else than a function, which is then not called.
      if (typeof unmount !== 'function') return undefined
      return () => {
        try {
          unmount()
        } catch (error) {
          // The panel is gone by now, so that the failure would be the whole editor's.
          log(`The panel '${panelId}' failed as it closed: ${error}`, 'Error')
        }
      }
    },
    [panelId, onMount, ui, log],
  )
  return <div ref={mount} />
}

function shadowedElement(host: HTMLElement, around: ShadowRoot, baseURL: string): HTMLElement {
  const root = host.attachShadow({ mode: 'open' })
  // Styles don't cross into a nested shadow root, so the sheet of the root around is looked up to
  // be used again.
  const loaded = [...around.styleSheets].find(({ href }) => href?.endsWith('trelvo.css'))
  const copy = loaded && copyOf(loaded)
  // The copy applies at once, whereas a link has to load first.
  if (copy) root.adoptedStyleSheets = [copy]
  else root.append(stylesheetLink('trelvo.css', baseURL))
  const element = document.createElement('div')
  root.append(element)
  return element
}

/** Nothing of a sheet from another origin, whose rules the browser keeps to itself. */
function copyOf(sheet: CSSStyleSheet): CSSStyleSheet | undefined {
  // adoptedStyleSheets takes only constructed sheets, so the loaded one can't be shared as it is.
  const copy = new CSSStyleSheet()
  try {
    // The index keeps the order of the rules; without it insertRule puts each at the front, which
    // would reverse the cascade.
    for (const [index, { cssText }] of [...sheet.cssRules].entries()) copy.insertRule(cssText, index)
    return copy
  } catch {
    // A rule that can't be inserted ends here too: a partial copy is dropped and the caller falls
    // back to the link.
    return undefined
  }
}
