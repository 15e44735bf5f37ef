/*
 * Offers assets that replace the content or the style of the first selected block.
 * `useReplaceLibraryState` supplies entries, intent and selection; the intent and the block
 * together decide the title, and the intent alone decides how an asset is applied. The panel
 * closes in three ways: on choosing an asset, on a replace event, or when there is nothing to
 * offer.
 */
import { replaceAssetOnBlock } from 'editor-kit/ui/controller'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  type ReplaceableBlock,
  type ReplaceIntent,
  replacePanelId,
  useFocusActions,
  useReplaceLibraryState,
  useUIEventListener,
} from 'editor-kit/ui/frame'
import { useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { AssetLibrary } from '../AssetLibrary'
import { AssetLibraryPanelFrame } from './AssetLibraryPanelFrame'
import { applyStyleToBlock } from './applyStyleToBlock'
import { SearchableContent } from './LibraryView'
import { useAssetUpload } from './useAssetUpload'
import { useOpeningOnPlaceholders } from './useOpeningOnPlaceholders'

const mediaTitles: Readonly<Record<string, TranslationKey>> = {
  '//zv.zelvan.ozm/fill/video': 'action.video.replace',
  '//zv.zelvan.ozm/fill/image': 'action.image.replace',
}

function titleFor(
  intent: ReplaceIntent,
  { blockType, fillType = '', supportsShape }: ReplaceableBlock,
): TranslationKey {
  // The order matters: style intents win over whatever the block is, and a shape intent counts
  // only if the block supports shapes.
  if (intent === 'textStyle') return 'input.styles.text.label'
  if (intent === 'captionStyle') return 'input.styles.caption.label'
  if (intent === 'shape' && supportsShape) return 'action.shape.replace'
  if (blockType === '//zv.zelvan.ozm/audio') return 'action.audio.replace'
  // The fill goes before the shape: a block with a video fill that also supports shapes gets
  // `action.video.replace`, and one with an unlisted fill gets `action.shape.replace`.
  return mediaTitles[fillType] ?? (supportsShape ? 'action.shape.replace' : 'common.replace')
}

/** Assets that can take the place of what the selected block shows. For whoever fills in a template it opens by itself. */
export const ReplacePanel = observer(function ReplacePanel() {
  const facade = useEngineFacade()
  const { ui } = useEditorSDK()
  const { panels } = useUserInterfaceStore()
  const { assetLibraryPanelReplaceAutoClose: closesAfterReplace } = useConfigurationStore()
  const { focusElement } = useFocusActions()
  const { entries, replaceIntent, selectedBlocks } = useReplaceLibraryState()
  const [upload] = useAssetUpload(replacePanelId)
  const t = useTranslate()
  const isOpen = panels.isOpen(replacePanelId)
  const [target] = selectedBlocks
  const close = () => ui.closePanel(replacePanelId)

  useOpeningOnPlaceholders()
  // Without a target the panel renders nothing anyway, so only an open panel with a block but no
  // entries is closed. This happens in an effect, since closing changes state outside this
  // component.
  const isUseless = isOpen && target !== undefined && entries.length === 0
  useEffect(() => {
    if (isUseless) ui.closePanel(replacePanelId)
  }, [isUseless, ui])
  // Used for events that may come from elsewhere, so unlike `leave` it doesn't move the focus.
  const closeOnceReplaced = () => {
    if (closesAfterReplace()) close()
  }
  useUIEventListener('action.video.replace', closeOnceReplaced)
  useUIEventListener('action.audio.replace', closeOnceReplaced)
  useUIEventListener('action.image.replace', closeOnceReplaced)

  // Comes after all the hooks, so they still run while nothing is selected.
  if (!target) return null
  const leave = () => {
    // If the panel is set to stay open, the focus remains in it too.
    if (!closesAfterReplace()) return
    close()
    focusElement(target.id)
  }
  const isStyle = replaceIntent === 'textStyle' || replaceIntent === 'captionStyle'
  return (
    <AssetLibrary entries={entries} assetPanelOpen={isOpen}>
      <AssetLibraryPanelFrame
        panelId={replacePanelId}
        group="assetLibrary"
        data-cy="asset-library-panel-replace"
        title={t(titleFor(replaceIntent, target))}
      >
        {() => (
          <SearchableContent
            assetsDraggable={false}
            onUpload={upload}
            onSelect={async (asset) => {
              // Closes before the asset is applied, so the panel doesn't wait for that to finish.
              // An asset with neither `uri` nor `shapeType` leaves it open here; one of the
              // replace events above can still close it.
              if (isStyle || asset.meta?.uri || asset.meta?.shapeType) leave()
              const apply = isStyle ? applyStyleToBlock : replaceAssetOnBlock
              await apply(facade, asset, target.id)
            }}
          />
        )}
      </AssetLibraryPanelFrame>
    </AssetLibrary>
  )
})
