import { type ContentKind, writeDraggedAsset } from './assetDragData'

/** What the drag needs of an asset; those that a source returned carry its id in their context. */
interface DraggableAsset {
  readonly id: string
  readonly context?: { readonly sourceId?: string }
  readonly meta?: Readonly<Record<string, unknown>>
}

/** Puts an asset into a browser drag, for the canvas or another window of the editor to take. */
export function startAssetDrag({ event, asset }: { event?: DragEvent; asset?: DraggableAsset } = {}): void {
  const sourceID = asset?.context?.sourceId
  if (!event || !asset || !sourceID) {
    throw new Error('asset.drag: pass { event, asset } with an asset from findAssets or fetchAsset')
  }
  if (event.dataTransfer)
    writeDraggedAsset(event.dataTransfer, { sourceID, assetID: asset.id }, contentKind(asset.meta))
}

/** The first fact that tells what the asset holds. Shapes and stickers land where they are dropped, whatever lies there. */
function contentKind(meta: DraggableAsset['meta'] = {}): ContentKind | undefined {
  const { mimeType, kind, blockType, shapeType, fillType } = meta
  const ofMimeType = /^(image|video|audio)\//.exec(String(mimeType))?.[1] as ContentKind | undefined
  if (ofMimeType) return ofMimeType
  if (kind === 'image' || kind === 'video' || kind === 'audio') return kind
  if (blockType === '//zv.zelvan.ozm/audio') return 'audio'
  if (shapeType || kind === 'sticker' || kind === 'animatedSticker') return undefined
  if (fillType === '//zv.zelvan.ozm/fill/image') return 'image'
  return fillType === '//zv.zelvan.ozm/fill/video' ? 'video' : undefined
}
