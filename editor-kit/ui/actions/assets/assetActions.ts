import type { BlockId, ResultAsset } from 'editor-kit/module'
import type { ActionHost } from './ActionHost'

/** Where an asset that was dragged from the library has been dropped on the canvas. */
interface AssetDropRequest {
  readonly sourceId: string
  readonly assetId: string
  /** A frame below the point, which takes the asset in place of what it shows. */
  readonly target?: BlockId
  readonly page?: BlockId
  /** In the page's coordinates. */
  readonly pageX: number
  readonly pageY: number
}

export function assetActions({ assets, engine, requestFocus }: ActionHost) {
  const { block, scene } = engine

  /** Says what has become of the drop, and leads the keyboard there. */
  const finish = (placed: BlockId, status: 'added' | 'replaced') => {
    requestFocus(placed)
    assets.announceDrop(status)
  }
  const place = async (asset: ResultAsset, { target, page, pageX, pageY }: AssetDropRequest) => {
    if (target !== undefined && block.isValid(target)) {
      if (await assets.replaceOnBlock(asset, target)) finish(target, 'replaced')
      return
    }
    if (page === undefined || !block.isValid(page)) {
      assets.announceDrop('cancelled')
      return
    }
    const added = await assets.addToScene(asset, {
      ...(scene.getMode() === 'Video' && { clipType: 'overlay' }),
      placement: { parent: page, center: { x: pageX, y: pageY } },
    })
    if (added !== undefined) finish(added, 'added')
  }

  return {
    async 'asset.drop'(request: AssetDropRequest) {
      const openScene = () => {
        const id = scene.get()
        return id === null ? undefined : block.getUUID(id)
      }
      const startedIn = openScene()
      await assets.applyById(request.sourceId, request.assetId, async (asset) => {
        // The asset may come, or its confirmation, when another design is open.
        if (openScene() === startedIn) await place(asset, request)
      })
    },
  }
}
