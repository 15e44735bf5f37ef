/** How an asset travels in the data of a browser drag: its ids as texts, the kind of its content as the name of an empty entry. */
const prefix = 'application/vnd.zv.zelvan.'
/** Every dragged asset has an entry of this type. */
export const draggedAssetType = `${prefix}asset-source`
const assetType = `${prefix}asset-id`

export type ContentKind = 'image' | 'video' | 'audio'

interface DraggedAsset {
  readonly sourceID: string
  readonly assetID: string
}

export function writeDraggedAsset(data: DataTransfer, { sourceID, assetID }: DraggedAsset, kind?: ContentKind): void {
  data.setData(draggedAssetType, sourceID)
  data.setData(assetType, assetID)
  if (kind) data.setData(prefix + kind, '')
  data.effectAllowed = 'copy'
}

export function readDraggedAsset(data: DataTransfer | null): DraggedAsset {
  return { sourceID: data?.getData(draggedAssetType) ?? '', assetID: data?.getData(assetType) ?? '' }
}

const kindNumbers: Readonly<Record<string, number>> = { image: 1, video: 2, audio: 3, text: 4 }

/** The engine's number of what is dragged: 0 for nothing it knows, 5 for a kind of its own family without a number. */
export function dragContentKind(data: Pick<DataTransfer, 'types'> | null | undefined): number {
  const type = data?.types.find((name) => name.startsWith(prefix) && name !== draggedAssetType && name !== assetType)
  return type === undefined ? 0 : (kindNumbers[type.slice(prefix.length)] ?? 5)
}
