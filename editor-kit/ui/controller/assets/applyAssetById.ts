import type { ResultAsset } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import type { AssetLibraryEntry } from 'editor-kit/ui/stores'
import { showAssetError } from './showAssetError'

interface AssetDrag {
  readonly asset: ResultAsset
  readonly entry: AssetLibraryEntry
}

const keyOf = (sourceId: string, assetId: string) => `${sourceId}\0${assetId}`

/** What is dragged from a library's cards, until it is dropped: a drop names an asset only by its ids. */
export const pendingAssetDrags = {
  drags: new Map<string, AssetDrag>(),
  /** Takes the place of a drag that was never dropped. */
  start(sourceId: string, drag: AssetDrag): void {
    this.drags.clear()
    this.drags.set(keyOf(sourceId, drag.asset.id), drag)
  },
  take(sourceId: string, assetId: string): AssetDrag | undefined {
    const key = keyOf(sourceId, assetId)
    const drag = this.drags.get(key)
    this.drags.delete(key)
    return drag
  },
}

export function shouldPromptBeforeApply({ promptBeforeApply }: AssetLibraryEntry, sourceId: string): boolean {
  if (typeof promptBeforeApply !== 'object') return promptBeforeApply ?? false
  const { show, sourceIds } = promptBeforeApply
  return show && (sourceIds?.includes(sourceId) ?? true)
}

/** Asks before an asset takes the place of something that would be lost. */
export function confirmAssetAction(
  { trelvo }: Pick<EngineFacade, 'trelvo'>,
  { context }: ResultAsset,
  apply: () => unknown,
): void {
  const text = (name: string) => `libraries.${context?.sourceId}.confirmation.${name}`
  const close = ({ id }: { id: string }) => trelvo?.ui.closeDialog(id)
  trelvo?.ui.showDialog({
    type: 'warning',
    content: { title: text('headline'), message: text('body') },
    actions: {
      label: text('confirm'),
      color: 'accent',
      async onClick(dialog) {
        try {
          await apply()
        } finally {
          close(dialog)
        }
      },
    },
    cancel: { label: text('abort'), onClick: close },
  })
}

/** Hands an asset on that is known only by its ids, after the person has agreed where its library asks for that. */
export async function applyAssetById(
  facade: EngineFacade,
  sourceId: string,
  assetId: string,
  apply: (asset: ResultAsset) => unknown,
): Promise<void> {
  if (!sourceId || !assetId) return
  const drag = pendingAssetDrags.take(sourceId, assetId)
  let asset = drag?.asset
  try {
    asset ??= (await facade.engine.asset.fetchAsset(sourceId, assetId)) ?? undefined
    if (!asset) throw new Error(`Asset '${assetId}' not found in source '${sourceId}'`)
  } catch (error) {
    showAssetError(facade, error, 'error.applyAsset')
    return
  }
  const found = asset
  if (drag && shouldPromptBeforeApply(drag.entry, sourceId)) confirmAssetAction(facade, found, () => apply(found))
  else await apply(found)
}
