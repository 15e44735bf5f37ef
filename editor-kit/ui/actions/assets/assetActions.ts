import type { BlockId, ResultAsset } from 'editor-kit/module'
import { addAssetToScene, applyAssetById, replaceAssetOnBlock } from 'editor-kit/ui/controller'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'

/** Where an asset that was dragged from the library has been dropped on the canvas. */
export interface AssetDropRequest {
  readonly sourceId: string
  readonly assetId: string
  /** A frame below the point, which takes the asset in place of what it shows. */
  readonly target?: BlockId
  readonly page?: BlockId
  /** In the page's coordinates. */
  readonly pageX: number
  readonly pageY: number
}

interface AssetOfSource {
  readonly sourceId: string
  readonly asset: { readonly id: string }
}

/** Assets on their way into the design, and out of their sources. */
export function assetActions(facade: EngineFacade, { notices }: Pick<UserInterfaceStore, 'notices'>) {
  const { engine } = facade
  const { asset: assets, block, scene } = engine

  const openScene = () => {
    const id = scene.get()
    return id === null ? undefined : block.getUUID(id)
  }
  const announce = (status: 'added' | 'cancelled' | 'replaced') =>
    notices.announce(facade.i18n.t(`component.dragAndDrop.status.${status}`))
  /** Says what has become of the drop, and leads the keyboard there. */
  const finish = (placed: BlockId, status: 'added' | 'replaced') => {
    facade.requestFocus(placed)
    announce(status)
  }
  const place = async (asset: ResultAsset, { target, page, pageX, pageY }: AssetDropRequest) => {
    if (target !== undefined && block.isValid(target)) {
      if (await replaceAssetOnBlock(facade, asset, target)) finish(target, 'replaced')
      return
    }
    if (page === undefined || !block.isValid(page)) {
      announce('cancelled')
      return
    }
    const added = await addAssetToScene(facade, asset, {
      ...(scene.getMode() === 'Video' && { clipType: 'overlay' }),
      placement: { parent: page, center: { x: pageX, y: pageY } },
    })
    if (added !== undefined) finish(added, 'added')
  }

  return {
    async 'asset.drop'(request: AssetDropRequest) {
      const startedIn = openScene()
      await applyAssetById(facade, request.sourceId, request.assetId, async (asset) => {
        // The asset may come, or its confirmation, when another design is open.
        if (openScene() === startedIn) await place(asset, request)
      })
    },

    'asset.delete'({ sourceId, asset }: AssetOfSource) {
      const ui = facade.trelvo?.ui
      ui?.showDialog({
        type: 'error',
        content: {
          title: 'component.library.removeAssetConfirmation',
          message: 'component.library.removeAssetConfirmation.description',
        },
        actions: {
          label: 'common.delete',
          color: 'danger',
          onClick({ id }) {
            assets.removeAssetFromSource(sourceId, asset.id)
            assets.assetSourceContentsChanged(sourceId)
            ui.closeDialog(id)
          },
        },
        cancel: { label: 'common.cancel', variant: 'plain', onClick: ({ id }) => ui.closeDialog(id) },
      })
    },
  }
}
