/*
 * Carries out the drop of a library asset on the canvas: it fetches the asset, then fills the
 * target block with it or adds it to a page, and emits an event once the engine is done.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetDropRequest } from 'editor-kit/ui/actions'
import type { InterfaceEvents } from 'editor-kit/ui/editor-context'

/** Puts an asset where it was dropped, or in place of what is shown there. */
export async function dropAsset(
  { asset: assets, block }: TrelvoEngine,
  events: InterfaceEvents,
  { sourceId, assetId, target, page, pageX, pageY }: AssetDropRequest,
): Promise<void> {
  const asset = await assets.fetchAsset(sourceId, assetId)
  if (!asset) return
  // A valid target wins over the page; with neither, nothing changes and no event goes out.
  if (target !== undefined && block.isValid(target)) {
    await assets.applyToBlock(sourceId, asset, target)
    events.emit('action.image.replace')
  } else if (page !== undefined && block.isValid(page)) {
    await assets.apply(sourceId, asset, { placement: { parent: page, center: { x: pageX, y: pageY } } })
    events.emit('action.block.add')
  }
}
