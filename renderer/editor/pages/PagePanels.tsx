import type { SetupId } from 'configurations'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { type ReactNode, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import type { EditorController } from '../controller/EditorController'
import { useAfterEdits } from '../previews/host/useAfterEdits'
import { useSelectedPage } from '../previews/host/useSelectedPage'
import type { ShownState } from '../surface/shownState'
import { Filmstrip } from './Filmstrip'
import { PageStrip } from './PageStrip'
import styles from './pages.css?inline'
import { SpeakerNotes } from './SpeakerNotes'

type PanelId = 'brisel.slides' | 'brisel.notes' | 'brisel.pages'

interface PanelSpec {
  readonly title: string
  readonly position: 'left' | 'bottom'
}

const panels: Readonly<Record<PanelId, PanelSpec>> = {
  'brisel.slides': { title: 'Slides', position: 'left' },
  'brisel.notes': { title: 'Speaker notes', position: 'bottom' },
  'brisel.pages': { title: 'Pages', position: 'bottom' },
}

const panelsBySetup: Readonly<Partial<Record<SetupId, readonly PanelId[]>>> = {
  'slide-deck': ['brisel.slides', 'brisel.notes'],
  filmstrip: ['brisel.pages'],
}

interface Properties extends ShownState {
  readonly editor: EditorController
  readonly run: (action: () => unknown) => void
}

/** The panels in which the pages of a deck are seen, sorted and talked about. */
export function PagePanels({ editor, run, ...state }: Properties) {
  const { config, readOnly, firstPageOnly, visible, resourceScope, tabId } = state
  const { engine } = editor
  const pages = useAfterEdits(engine, () => editor.pages().filter((page) => engine.block.isValid(page)))
  const { page: selected, select } = useSelectedPage(editor, pages)

  const show = async (page: BlockId) => {
    select(page)
    if (!readOnly) engine.block.select(page)
    await editor.view.fit(page)
  }
  const strip = {
    controller: editor,
    pages,
    selected,
    visible,
    designId: resourceScope,
    tabId: tabId ?? undefined,
    onSelect: (page: BlockId) => run(() => show(page)),
    onAdd: () => run(() => show(editor.pageEditing.add())),
    onReorder: readOnly
      ? undefined
      : (page: BlockId, target: BlockId, isAfter: boolean) =>
          run(() => editor.pageEditing.reorder(page, target, isAfter)),
  }
  const contents: Readonly<Record<PanelId, () => ReactNode>> = {
    'brisel.slides': () => <Filmstrip {...strip} vertical />,
    'brisel.pages': () => <PageStrip {...strip} />,
    'brisel.notes': () => selected !== undefined && <SpeakerNotes key={selected} controller={editor} page={selected} />,
  }
  return panelsBySetup[config.setup]?.map((id) => (
    <StudioPanel key={id} id={id} sdk={editor.sdk} isOpen={!firstPageOnly}>
      {contents[id]()}
    </StudioPanel>
  ))
}

interface StudioPanelProperties {
  readonly id: PanelId
  readonly sdk: TrelvoEditorSDK
  readonly isOpen: boolean
  readonly children: ReactNode
}

/** A panel of the editor whose content the studio draws. */
function StudioPanel({ id, sdk, isOpen, children }: StudioPanelProperties) {
  const [place, setPlace] = useState<HTMLElement | null>(null)
  const { title, position } = panels[id]
  useEffect(() => {
    const { ui, i18n } = sdk
    i18n.setTranslations({ en: { [`panel.${id}`]: title } })
    ui.setPanelPosition(id, position)
    ui.setPanelFloating(id, false)
    ui.unstable_registerCustomPanel(id, (element) => {
      setPlace(element)
      return () => setPlace(null)
    })
  }, [sdk, id])
  useEffect(() => {
    if (isOpen) sdk.ui.openPanel(id, { closableByUser: position === 'left' })
    else sdk.ui.closePanel(id)
  }, [sdk, id, isOpen])
  if (!place) return null
  return createPortal(
    <>
      <style>{styles}</style>
      {children}
    </>,
    place,
  )
}
