import type { ApplyAssetOptions } from 'editor-kit/api'
import { addAssetToScene } from 'editor-kit/ui/controller'
import { isSmallViewport } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useFeature, useFocusActions } from 'editor-kit/ui/frame'
import { type LibraryEntryReference, useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { AssetLibrary } from '../AssetLibrary'
import { AssetDragStartContext } from '../cards/drag/useAssetCardDrag'
import { missingContent } from '../navigation/missingContent'
import { AssetLibraryPanelFrame } from './AssetLibraryPanelFrame'
import { SearchableContent } from './LibraryView'
import { useAssetUpload } from './useAssetUpload'

const panelId = '//zv.zelvan.panel/assetLibrary'

/** What whoever opens the panel hands to it. */
interface LibraryPayload {
  readonly entries?: readonly LibraryEntryReference[]
  /** A key of the translations. */
  readonly title?: string
  readonly applyAssetContext?: Pick<ApplyAssetOptions, 'clipType'>
}

const noPayload: LibraryPayload = {}
const noEntries: readonly LibraryEntryReference[] = []

/** Plugins may bring their sources later than the button that opens the library with them. */
const patienceMs = 1000

/** The library from which assets come into the design. */
export const AssetLibraryPanel = observer(function AssetLibraryPanel() {
  const editor = useEngineFacade()
  const trelvo = useEditorSDK()
  const isOffered = useFeature('zv.zelvan.library.panel')
  const store = useUserInterfaceStore()
  const { panels } = store
  const { assetLibraryPanelInsertAutoClose: closesAfterInsert } = useConfigurationStore()
  const { focusSelectedElement } = useFocusActions()
  const [upload] = useAssetUpload(panelId)
  const t = useTranslate()
  const coversCanvas = isSmallViewport()

  const isOpen = panels.isOpen(panelId)
  // A library that is opened again still knows what was searched for.
  const latest = useRef(noPayload)
  if (isOpen) latest.current = (panels.getPanelState(panelId)?.payload as LibraryPayload | undefined) ?? noPayload
  const { entries = noEntries, title, applyAssetContext } = latest.current
  const isShown = isOpen && isOffered

  useEffect(() => {
    if (!isShown) return
    const tell = () => {
      const context = { trelvo, engine: trelvo.engine, currentIds: [] }
      for (const reason of missingContent(entries, store.assetLibraryEntries, context)) editor.log(reason, 'Warning')
    }
    const timer = setTimeout(tell, patienceMs)
    return () => clearTimeout(timer)
  }, [isShown, entries, store, trelvo, editor])
  if (!isOffered) return null

  const close = () => trelvo.ui.closePanel(panelId)
  return (
    <AssetLibrary entries={entries} assetPanelOpen={isOpen}>
      <AssetLibraryPanelFrame
        panelId={panelId}
        group="assetLibrary"
        title={title && t(title, { defaultValue: title })}
        {...(coversCanvas && { floating: true })}
      >
        {() => (
          <AssetDragStartContext value={coversCanvas ? close : undefined}>
            <SearchableContent
              onUpload={upload}
              onSelect={async (asset) => {
                const added = await addAssetToScene(editor, asset, applyAssetContext)
                if (added === undefined) return
                if (closesAfterInsert()) close()
                focusSelectedElement()
              }}
            />
          </AssetDragStartContext>
        )}
      </AssetLibraryPanelFrame>
    </AssetLibrary>
  )
})
