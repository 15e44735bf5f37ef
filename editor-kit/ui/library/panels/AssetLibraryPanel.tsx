/*
 * Shows the asset library in a panel and adds the chosen asset to the scene. The entries, title
 * and apply options come from the payload in the panel's state; they pass through a ref, so they
 * outlast the closing of the panel. `AssetLibrary` stays rendered while the panel is closed and
 * learns of it through `assetPanelOpen`.
 */
import type { ApplyAssetOptions } from 'editor-kit/api'
import { addAssetToScene } from 'editor-kit/ui/controller'
import { isSmallViewport } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { assetLibraryPanelId, useFeature, useFocusActions } from 'editor-kit/ui/frame'
import { type LibraryEntryReference, useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { AssetLibrary } from '../AssetLibrary'
import { AssetDragStartContext } from '../cards/drag/useAssetCardDrag'
import { AssetLibraryPanelFrame } from './AssetLibraryPanelFrame'
import { SearchableContent } from './LibraryView'
import { useAssetUpload } from './useAssetUpload'
import { useMissingContentTold } from './useMissingContentTold'

/** What whoever opens the panel hands to it. */
interface LibraryPayload {
  readonly entries?: readonly LibraryEntryReference[]
  /** A key of the translations. */
  readonly title?: string
  readonly applyAssetContext?: Pick<ApplyAssetOptions, 'clipType'>
}

/**
 * One shared object, so panels opened without a payload keep the same identity from render to
 * render.
 */
const noPayload: LibraryPayload = {}

/** The library from which assets come into the design. */
export const AssetLibraryPanel = observer(function AssetLibraryPanel() {
  const facade = useEngineFacade()
  const { ui } = useEditorSDK()
  const isOffered = useFeature('zv.zelvan.library.panel')
  const { panels } = useUserInterfaceStore()
  const { assetLibraryPanelInsertAutoClose: closesAfterInsert } = useConfigurationStore()
  const { focusSelectedElement } = useFocusActions()
  const [upload] = useAssetUpload(assetLibraryPanelId)
  const t = useTranslate()
  // On a small viewport the panel floats, and `close` is handed to the drag context; elsewhere
  // that context gets undefined.
  const coversCanvas = isSmallViewport()

  const isOpen = panels.isOpen(assetLibraryPanelId)
  // A library that is opened again still knows what was searched for.
  const latest = useRef(noPayload)
  // Updated only while open. After closing, the last payload stays in use, so the library isn't
  // handed an empty list of entries in the meantime.
  if (isOpen)
    latest.current = (panels.getPanelState(assetLibraryPanelId)?.payload as LibraryPayload | undefined) ?? noPayload
  const { entries = [], title, applyAssetContext } = latest.current
  // Takes the entries from the ref rather than the defaulted `entries`, so undefined remains
  // distinct from an empty list.
  useMissingContentTold(isOpen && isOffered, latest.current.entries)
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!isOffered) return null

  const close = () => ui.closePanel(assetLibraryPanelId)
  return (
    <AssetLibrary entries={entries} assetPanelOpen={isOpen}>
      <AssetLibraryPanelFrame
        panelId={assetLibraryPanelId}
        group="assetLibrary"
        title={title && t(title, { defaultValue: title })}
        {...(coversCanvas && { floating: true })}
      >
        {() => (
          <AssetDragStartContext value={coversCanvas ? close : undefined}>
            <SearchableContent
              onUpload={upload}
              onSelect={async (asset) => {
                const added = await addAssetToScene(facade, asset, applyAssetContext)
                // Nothing was added, so the panel stays open and the focus stays where it is.
                if (added === undefined) return
                // The setting is a function asked after each insertion, so a change to it counts
                // without opening the panel again.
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
