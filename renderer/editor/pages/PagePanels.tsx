/*
 * Places the studio's page views in panels that belong to the editor. The setup names the panels,
 * and the kind of content each one names picks a view from a table. The list of pages, the
 * selection and the actions are made once and shared by those views, so a press in one of them
 * shows in the others. Each panel is first registered with the editor, which hands over an
 * element, and React then draws into that element through a portal. The width of the editor, its
 * position and the state it is shown in decide whether a panel is open.
 */
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { type ReactNode, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import type { EditorController } from '../controller/EditorController'
import { useAfterEdits } from '../previews/host/useAfterEdits'
import { useSelectedPage } from '../previews/host/useSelectedPage'
import type { PagePanel } from '../setups/Setup'
import { showSceneTimeline } from '../setups/sceneTimeline'
import type { ShownState } from '../surface/shownState'
import { Filmstrip } from './Filmstrip'
import { ListingPanel } from './listing/ListingPanel'
import { PageStrip } from './PageStrip'
import styles from './pages.css?inline'
import { SpeakerNotes } from './SpeakerNotes'
import { VideoScenes } from './scenes/VideoScenes'

interface Properties extends ShownState {
  readonly controller: EditorController
  /** Holds the editor. */
  readonly within: HTMLElement
  readonly run: (action: () => unknown) => void
}

/** The panels in which the pages of a deck are seen, sorted and talked about. */
export function PagePanels({ controller, within, run, ...state }: Properties) {
  const { readOnly, firstPageOnly, visible, resourceScope, tabId } = state
  const { engine } = controller
  // Ids that the engine no longer counts as valid are dropped here, before the selection and the
  // strips get to see them.
  const pages = useAfterEdits(engine, () => controller.pages().filter((page) => engine.block.isValid(page)))
  const { page: selected, select } = useSelectedPage(controller, pages)
  const hasSides = useHasSides(within)

  // The studio's own selection comes first, then the engine's, then the view. In a read-only
  // editor the engine's selection is left as it is, yet the view still moves to the page.
  const show = async (page: BlockId) => {
    select(page)
    if (!readOnly) engine.block.select(page)
    await controller.view.fitPage(page)
  }
  // The timeline is asked for before the page is fitted. The promise is handed back, so that `run`
  // receives the outcome of the fitting too.
  const showTimeline = (page: BlockId) => {
    showSceneTimeline(controller.trelvo)
    return show(page)
  }
  const strip = {
    controller,
    pages,
    selected,
    visible,
    designId: resourceScope,
    tabId: tabId ?? undefined,
    onSelect: (page: BlockId) => run(() => show(page)),
    // The added page is shown at once, just like one that was pressed.
    onAdd: () => run(() => show(controller.pageEditing.add())),
    onReorder: readOnly
      ? undefined
      : (page: BlockId, target: BlockId, isAfter: boolean) =>
          run(() => controller.pageEditing.reorder(page, target, isAfter)),
  }
  // These are functions, so a view is built when a panel of the setup asks for it. The record is
  // keyed by the content type, so a new kind of content doesn't compile until it has an entry
  // here. Notes stay empty while no page is selected.
  const contents: Readonly<Record<PagePanel['content'], () => ReactNode>> = {
    slides: () => <Filmstrip {...strip} vertical />,
    strip: () => <PageStrip {...strip} />,
    scenes: () => <VideoScenes {...strip} onTimeline={(page) => run(() => showTimeline(page))} />,
    listing: () => <ListingPanel controller={controller} selected={selected} onSelect={strip.onSelect} />,
    notes: () => selected !== undefined && <SpeakerNotes controller={controller} page={selected} />,
  }
  // At a width of 600 a panel at the bottom is open and one at the left is closed. With
  // `firstPageOnly` both are closed, whatever the width.
  return controller.setup.panels.map((panel) => (
    <StudioPanel
      key={panel.id}
      panel={panel}
      trelvo={controller.trelvo}
      isOpen={!firstPageOnly && (hasSides || panel.position === 'bottom')}
    >
      {contents[panel.content]()}
    </StudioPanel>
  ))
}

/** In a narrower editor a panel would leave the page less than half of it, or cover it: it is opened when it is needed. */
const leastWithSides = 720

function useHasSides(editor: HTMLElement): boolean {
  // Measured while the state is made, so the first drawing already has the right answer: 720 is
  // wide enough, 719 isn't.
  const [hasSides, setHasSides] = useState(() => editor.clientWidth >= leastWithSides)
  useEffect(() => {
    const observer = new ResizeObserver(() => {
      // One that is out of sight keeps what it had.
      if (editor.clientWidth > 0) setHasSides(editor.clientWidth >= leastWithSides)
    })
    observer.observe(editor)
    return () => observer.disconnect()
  }, [editor])
  return hasSides
}

interface StudioPanelProperties {
  readonly panel: PagePanel
  readonly trelvo: TrelvoEditorSDK
  readonly isOpen: boolean
  readonly children: ReactNode
}

/** A panel of the editor whose content the studio draws. */
function StudioPanel({ panel: { id, title, position }, trelvo, isOpen, children }: StudioPanelProperties) {
  // The element the editor hands over for the content; null before that and after the editor has
  // taken it back.
  const [place, setPlace] = useState<HTMLElement | null>(null)
  useEffect(() => {
    const { ui, i18n } = trelvo
    i18n.setTranslations({ en: { [`panel.${id}`]: title } })
    ui.setPanelPosition(id, position)
    ui.setPanelFloating(id, false)
    ui.unstable_registerCustomPanel(id, (element) => {
      // The returned function clears the element, so that the portal doesn't go on drawing into
      // one the editor has given up.
      setPlace(element)
      return () => setPlace(null)
    })
  }, [trelvo, id, title, position])
  // This effect stands after the registration because effects of a component run in their order,
  // and the panel has to be known before it is opened. A left panel closed by the user stays
  // closed until one of the dependencies changes, for example when the editor gets too narrow and
  // then wide again.
  useEffect(() => {
    if (isOpen) trelvo.ui.openPanel(id, { closableByUser: position === 'left', takesFocus: false })
    else trelvo.ui.closePanel(id)
  }, [trelvo, id, position, isOpen])
  if (!place) return null
  return createPortal(
    <>
      <style>{styles}</style>
      {children}
    </>,
    place,
  )
}
