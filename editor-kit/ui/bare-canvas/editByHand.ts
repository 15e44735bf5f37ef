import type { TrelvoEngine } from 'editor-kit/engine'
import { registerEditingActions } from 'editor-kit/ui/actions'
import { placeBeside } from 'editor-kit/ui/controller'

/** Lets the default shortcuts work on a canvas that has no editor around it. Gives what ends that. */
export function editByHand(engine: TrelvoEngine): () => void {
  const { _legacyApi: internal, asset: assets, block, editor } = engine
  const emit = (event: string) =>
    void internal.execute('ozm/editor/history/createSnapshot', [event, false]).catch(console.error)
  return registerEditingActions({
    engine,
    emit,
    undo: () => editor.undo(),
    redo: () => editor.redo(),
    duplicateBlocks(originals) {
      const copies = originals.map((id) => block.duplicate(id))
      for (const id of originals) block.setSelected(id, false)
      for (const copy of copies) {
        placeBeside(engine, copy)
        block.setSelected(copy, true)
      }
      emit('action.block.duplicate')
      return copies
    },
    isFeatureEnabled: (feature) =>
      feature === 'zv.zelvan.delete' ? keepsPage(engine) : feature !== 'zv.zelvan.video.timeline',
    requestFocus: () => {},
    waitForCanvas: async () => {},
    viewportPadding: () => ({ paddingX: 60, paddingY: 60 }),
    groupTimes: { dissolveEmptied: () => {}, refitAround: () => {} },
    assets: {
      async applyById(sourceId, assetId, apply) {
        const asset = await assets.fetchAsset(sourceId, assetId)
        if (asset) await apply(asset)
      },
      async replaceOnBlock(asset, target) {
        await assets.applyToBlock(asset.context?.sourceId ?? '', asset, target)
        emit('action.image.replace')
        return true
      },
      async addToScene(asset, options) {
        const added = await assets.apply(asset.context?.sourceId ?? '', asset, options)
        emit('action.block.add')
        return added
      },
      announceDrop: () => {},
    },
  })
}

/** A design without pages can't be edited any more. */
const keepsPage = ({ block, scene }: TrelvoEngine): boolean =>
  scene.getPages().some((page) => !block.findAllSelected().includes(page))
