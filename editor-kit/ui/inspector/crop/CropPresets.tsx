/*
 * Shows the crop presets as cards and applies the chosen one to the block or, if that is a page,
 * to all pages of the scene. The card for the original ratio is dimmed while the block can't
 * return to it. After a page preset the scene's own page dimensions are set to the new size.
 */
import { tryOrUndefined } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { AssetPresetSection, type BlockSubject, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { type CSSProperties, useCallback } from 'react'

/**
 * Both styles live outside the component, so a card gets the same object at every render.
 */
const none: CSSProperties = {}
const outOfReach: CSSProperties = { opacity: '0.4', pointerEvents: 'none', cursor: 'not-allowed' }

const isOriginalRatio = ({ payload }: ResultAsset) => payload?.transformPreset?.type === 'ContentAspectRatio'

/** The usual ratios for a picture, and for a page the usual formats. */
export const CropPresets = followsDesign<BlockSubject>(function CropPresets({ engine, block }) {
  const emit = useUIEventEmit()
  const canRevert = canRevertToOriginalRatio(engine, block)
  const cardStyle = useCallback(
    (asset: ResultAsset) => (isOriginalRatio(asset) && !canRevert ? outOfReach : none),
    [canRevert],
  )
  return (
    <AssetPresetSection
      entryId="zv.zelvan.cropPresets"
      cardStyle={cardStyle}
      onApply={async (asset) => {
        // Asked again at the click, because the cards were styled at the last render, and
        // pointerEvents holds off the pointer but not the keyboard.
        if (engine.scene.get() === null || (isOriginalRatio(asset) && !canRevertToOriginalRatio(engine, block))) return
        await cropByPreset(engine, block, asset)
        emit('action.image.crop')
      }}
    />
  )
})

/** A picture that has its own ratio already, or hasn't come yet, can't go back to it. */
const canRevertToOriginalRatio = ({ block: api }: TrelvoEngine, block: BlockId): boolean =>
  tryOrUndefined(() => api.canRevertToOriginalRatio(block)) ?? false

/** All pages of a design keep the same format. */
async function cropByPreset({ asset: assets, block: api, scene }: TrelvoEngine, block: BlockId, asset: ResultAsset) {
  const isPage = isPageBlock({ block: api }, block)
  const apply = (target: BlockId) => assets.applyToBlock(asset.context?.sourceId ?? '', asset, target)
  // Awaited for all targets, since the size of the block is read below and has to be the new one.
  await Promise.all((isPage ? scene.getPages() : [block]).map(apply))
  const root = scene.get()
  if (!isPage || root === null) return
  const preset = asset.payload?.transformPreset
  // Presets of other types leave the resolution alone. A fixed size in Pixel sets 72, one in
  // another unit 300.
  if (preset?.type === 'FixedSize') api.setFloat(root, 'scene/dpi', preset.designUnit === 'Pixel' ? 72 : 300)
  api.setFloat(root, 'scene/pageDimensions/width', api.getWidth(block))
  api.setFloat(root, 'scene/pageDimensions/height', api.getHeight(block))
}
