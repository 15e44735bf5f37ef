import type { Point, Size } from 'basics/geometry'
import { type BlockAPI, tryOrUndefined } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import { holdCursor } from '../input/holdCursor'
import { DragPreviewLoad, type PreviewAPI } from './DragPreviewLoad'
import { DragPreviewTile } from './DragPreviewTile'
import { fitPreviewSize } from './measures'

export interface DragPreviewAPI extends PreviewAPI {
  readonly block: PreviewAPI['block'] &
    Pick<BlockAPI, 'getScreenSpaceBoundingBoxXYWH' | 'getFrameWidth' | 'getFrameHeight'>
}

/** What is seen of a block while it is dragged: a tile with its picture, under a closed hand. */
export class DragPreview {
  private readonly tile: DragPreviewTile
  private readonly releaseCursor: () => void
  /** Known before the picture is there. */
  private readonly natural: Size | undefined
  private load: DragPreviewLoad

  /** @param fetched The block's picture as far as it has come. It belongs to the preview from now on. */
  constructor(
    target: HTMLElement,
    private readonly api: DragPreviewAPI,
    readonly block: BlockId,
    pointer: Point,
    private readonly fetched: DragPreviewLoad | undefined,
  ) {
    const { block: blocks } = api
    const box = tryOrUndefined(() => blocks.getScreenSpaceBoundingBoxXYWH([block]))
    const frame = {
      width: tryOrUndefined(() => blocks.getFrameWidth(block)) ?? 0,
      height: tryOrUndefined(() => blocks.getFrameHeight(block)) ?? 0,
    }
    this.natural = sourceSize(api, block) ?? fetched?.size
    this.tile = new DragPreviewTile(target, fitPreviewSize(this.natural ?? frame), pointer)
    this.releaseCursor = holdCursor(target)
    target.style.cursor = 'grabbing'
    if (fetched?.state === 'failed') fetched.dispose()
    this.load = fetched && fetched.state !== 'failed' ? fetched : new DragPreviewLoad(api, block, 'uri-or-export')
    this.followLoad()
    this.tile.lift(box, frame)
  }

  moveTo(pointer: Point): void {
    this.tile.moveTo(pointer)
  }

  remove(): void {
    this.releaseCursor()
    this.tile.remove()
    this.load.dispose()
  }

  private followLoad(): void {
    this.load.onChange = () => this.showPicture()
    this.showPicture()
  }

  private showPicture(): void {
    const { load, tile } = this
    if (load.state === 'failed') {
      load.image?.remove()
      // It has tried the picture's address alone.
      if (load === this.fetched) {
        load.dispose()
        this.load = new DragPreviewLoad(this.api, this.block, 'export')
        this.followLoad()
      }
      return
    }
    if (load.image) tile.show(load.image)
    if (load.state !== 'loaded') return
    tile.clearBackground()
    if (!this.natural) void tile.fit(load.size)
  }
}

/** The size that the block's picture says it has, before any of it is loaded. */
function sourceSize({ block: blocks }: DragPreviewAPI, block: BlockId): Size | undefined {
  const sources = tryOrUndefined(() => blocks.getSourceSet(blocks.getFill(block), 'fill/image/sourceSet'))
  return sources?.find(({ width, height }) => width > 0 && height > 0)
}
