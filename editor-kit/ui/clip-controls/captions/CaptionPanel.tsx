/*
 * Shows the film's captions in a panel whose content depends on whether a caption track with
 * captions exists, and adds a button for it to the dock. The view is shared state: it follows the
 * first and last caption, can be changed elsewhere while the panel is open, and is cleared on
 * closing. The content itself comes from the registered component order for that view. A focus
 * target kept here lets one caption field pass the keyboard to another.
 */
import { useStableCallback } from 'basics/react'
import { removeEmptyTracks } from 'editor-kit/ui/design-rules'
import { type EditorObject, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  assetLibraryPanelId,
  type BuilderRenderContext,
  ComponentOrder,
  followsDesign,
  Panel,
  PanelBuilder,
  replacePanelId,
  useActivePage,
  usePanelFloating,
  usePanelPosition,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useMemo, useState } from 'react'
import { CaptionMenu, useTimingsItem } from './CaptionMenu'
import { findCaptionTrack } from './captionEdits'
import { type CaptionFocus, CaptionFocusContext, captionPanelArea, captionPanelId, useCaptionView } from './captionView'

const dockArea = 'zv.zelvan.dock'
const dockEntry = 'dock.captions'

/** All captions of a film, to be written, timed and styled. */
export const CaptionPanel = followsDesign(function CaptionPanel({ engine }) {
  const trelvo = useEditorSDK()
  const isOffered = trelvo.feature.isEnabled('zv.zelvan.video.caption', { engine })
  // Takes the asset library's settings, so both panels appear in the same place.
  const place = {
    floating: usePanelFloating(assetLibraryPanelId),
    panelPosition: usePanelPosition(assetLibraryPanelId),
  }
  useEffect(() => {
    if (isOffered) addToDock(trelvo)
  }, [trelvo, isOffered])
  // Stands after all hooks, which React needs to run in the same order on every render.
  if (useActivePage() === null) return null
  return (
    <Panel id={captionPanelId} group="assetLibrary" data-cy="caption-panel" {...place}>
      <CaptionPanelContent />
    </Panel>
  )
})

/** An editor whose dock holds other things to add has captions among them, before the pictures. */
function addToDock({ ui }: EditorObject): void {
  const order = ui.getComponentOrder({ in: dockArea })
  // An empty dock is left empty, and the check for the entry keeps a second run from adding it
  // twice.
  if (order.length === 0 || order.some(({ id }) => id === dockEntry)) return
  ui.registerComponent(dockEntry, dockButton)
  const index = order.findIndex(({ key }) => key === 'zv.zelvan.image')
  // From text, image, audio comes text, captions, image, audio. Without an image entry the index
  // becomes -1, which puts captions before the last one: text, audio gives text, captions, audio.
  ui.setComponentOrder({ in: dockArea }, order.toSpliced(index < 0 ? -1 : index, 0, { id: dockEntry }))
}

function dockButton({ builder, trelvo: { ui } }: BuilderRenderContext): void {
  const isOpen = ui.isPanelOpen(captionPanelId)
  builder.Button('open-caption-panel-dock', {
    label: 'component.caption',
    icon: '@zelvan/Caption',
    isSelected: isOpen,
    isDisabled: ui.isPanelOpen(replacePanelId),
    // The same button closes the panel again, by the state read when it was drawn.
    onClick: () => (isOpen ? ui.closePanel(captionPanelId) : ui.openPanel(captionPanelId)),
  })
}

const titles = {
  create: 'input.caption.panel.title.create',
  edit: 'component.caption',
  style: 'component.caption',
} as const

const CaptionPanelContent = followsDesign(function CaptionPanelContent({ engine }) {
  const t = useTranslate()
  const { orders } = useUserInterfaceStore()
  const { change, ...shown } = useCaptionView()
  const track = findCaptionTrack(engine)
  // A track that has lost all its captions counts as none, so the panel goes back to creating.
  const hasCaptions = track !== undefined && engine.block.getChildren(track).length > 0
  const usual = hasCaptions ? 'edit' : 'create'
  // On the first render no view has been stored yet, so the usual one stands in until the effect
  // below has run.
  const view = shown.view ?? usual
  // The first caption and the last one change what there is to do; closing the panel forgets the view.
  const show = useStableCallback(change)
  // Runs only when the usual view changes, so a view chosen meanwhile, such as the style one,
  // stays until the first caption comes or the last one goes.
  useEffect(() => show({ view: usual }), [usual, show])
  useEffect(() => () => show({ view: undefined }), [show])
  const [focus, setFocus] = useState<CaptionFocus>()
  const { components, hash } = orders.get(captionPanelArea, { when: { view } })
  return (
    <CaptionFocusContext value={useMemo(() => ({ focus, setFocus }), [focus])}>
      <Panel.Header action={view === 'edit' && <PanelMenu />}>
        <Panel.Title>{t(titles[view])}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <ComponentOrder order={components} hash={hash} builderType={PanelBuilder} />
      </Panel.Content>
    </CaptionFocusContext>
  )
})

const PanelMenu = followsDesign(function PanelMenu({ engine }) {
  const { log } = useEngineFacade()
  const emit = useUIEventEmit()
  const timings = useTimingsItem()
  const removeAll = {
    name: 'delete-all',
    icon: '@zelvan/TrashBin',
    label: 'input.caption.deleteAll',
    run() {
      // Looked up when the item is run, since the track may have changed after the menu was drawn.
      const track = findCaptionTrack(engine)
      if (track === undefined) return log('[TRELVO CaptionPanel] No captions track found to delete', 'Error')
      engine.block.destroy(track)
      // Follows the destruction and comes before the event, so listeners find the tracks already
      // tidied.
      removeEmptyTracks(engine)
      emit('action.block.delete')
    },
  } as const
  return <CaptionMenu label="component.caption.more" groups={[[timings], [removeAll]]} />
})
