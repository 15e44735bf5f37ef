import type { ApplyAssetOptions } from 'editor-kit/api'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { shareInSight } from '../camera/shareInSight'
import { scrollToPage } from '../scenes/scrollToPage'
import { replacementEvent } from './replacementEvent'
import { showAssetError } from './showAssetError'

/**
 * Puts an asset into the design as one undo step: on the page with the selection, if any of that is in sight, and where the
 * person sees it. Nothing when that failed, which the person is told.
 */
export async function addAssetToScene(
  facade: EngineFacade,
  asset: ResultAsset,
  options: ApplyAssetOptions = {},
): Promise<BlockId | undefined> {
  const { engine } = facade
  const page = facade.getPageManager().getSelectedPage()
  const placement = page !== undefined && shareInSight(engine, page) > 0 ? { parent: page } : undefined
  try {
    const added = await engine.asset.apply(asset.context?.sourceId ?? '', asset, { placement, ...options })
    const isBlock = added !== undefined && engine.block.getType(added) !== '//zv.zelvan.ozm/scene'
    if (!isBlock) return added
    facade.getUIEventEmitter().emit('action.block.add', { element: added })
    const home = facade.getParentPageOfDesignElement(added)
    if (home !== null && shareInSight(engine, added) < 0.5) scrollToPage(facade, home, true)
    return added
  } catch (error) {
    showAssetError(facade, error, 'error.applyAsset')
    return undefined
  }
}

/** Shows an asset in place of what a block showed, as one undo step. Says whether it could; the person is told of a failure. */
export async function replaceAssetOnBlock(facade: EngineFacade, asset: ResultAsset, target: BlockId): Promise<boolean> {
  const { engine } = facade
  if (!asset.meta?.uri && !asset.meta?.shapeType) return false
  const event = replacementEvent(facade, target)
  const applied = event === 'action.image.replace' ? asPicture(asset) : asset
  try {
    await engine.asset.applyToBlock(asset.context?.sourceId ?? '', applied, target)
    // Whoever fills in a template has now done so here.
    const isAuthor = engine.editor.getRole() === 'Creator'
    if (!isAuthor) engine.block.setPlaceholderEnabled(target, false)
  } catch (error) {
    showAssetError(facade, error, 'error.replaceAsset')
    return false
  }
  if (event) facade.getUIEventEmitter().emit(event)
  return true
}

/** Sources of plain pictures don't say what these become. What has no file is a shape, in which the picture stays. */
const asPicture = (asset: ResultAsset): ResultAsset =>
  asset.meta?.blockType || !asset.meta?.uri
    ? asset
    : {
        ...asset,
        meta: { ...asset.meta, blockType: '//zv.zelvan.ozm/graphic', fillType: '//zv.zelvan.ozm/fill/image' },
      }
