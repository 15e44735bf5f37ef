/*
 * Fetches one picture of a block, from the address in its fill or from a small export, and reports
 * its progress through `state` and `onChange`. Work starts in the constructor and runs on its own;
 * whoever holds the load reads `image` and `size` when told of a change. It also owns the object
 * URL it may have made, so the holder has to call `dispose` in the end.
 */
import type { Size } from 'basics/geometry'
import { type BlockAPI, type EditorAPI, tryOrUndefined } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import { dragPreviewSource, isBufferUri, isInlineUri } from './dragPreviewSource'

export interface PreviewAPI {
  readonly block: Pick<BlockAPI, 'getFill' | 'getString' | 'getSourceSet' | 'export'>
  readonly editor: Pick<EditorAPI, 'getBufferData' | 'getBufferLength' | 'getAbsoluteURI' | 'getMimeType'>
}

/** Where the picture may come from: an address of the block's fill, a small export of the block, or the first that works. */
type LoadMode = 'uri' | 'uri-or-export' | 'export'

const exportPixels = 240
const exportMilliseconds = 1000

/** One picture of a block on its way to the tile. Once disposed it changes nothing any more. */
export class DragPreviewLoad {
  /**
   * Goes from resolving to loading and on to loaded or failed, or straight to failed when no
   * address is found.
   */
  state: 'resolving' | 'loading' | 'loaded' | 'failed' = 'resolving'
  image: HTMLImageElement | undefined
  onChange: (() => void) | undefined
  private disposed = false
  private objectURL: string | undefined
  private readonly stop = new AbortController()

  constructor(
    private readonly api: PreviewAPI,
    readonly block: BlockId,
    readonly mode: LoadMode,
  ) {
    // In every mode `start` awaits something before it first reports, so a holder that sets
    // `onChange` right after constructing misses nothing.
    void this.start()
  }

  /** The picture's own size, once it is there. */
  get size(): Size | undefined {
    if (this.state !== 'loaded' || !this.image) return undefined
    const { naturalWidth: width, naturalHeight: height } = this.image
    return width > 0 && height > 0 ? { width, height } : undefined
  }

  /**
   * Also aborts an export under way. An object URL made after this point is revoked by `start`.
   */
  dispose(): void {
    this.disposed = true
    this.onChange = undefined
    this.stop.abort()
    if (this.objectURL) URL.revokeObjectURL(this.objectURL)
    this.objectURL = undefined
  }

  private async start(): Promise<void> {
    const found = this.mode === 'export' ? undefined : await this.findAddress()
    // The export is tried only if no address was found. An address that is found but doesn't load
    // ends in `failed`, and a further attempt takes a new load.
    const address = found ?? (this.mode === 'uri' ? undefined : await this.exportBlock())
    // `dispose` may have been called during the waiting, when there was no object URL yet for it
    // to revoke.
    if (this.disposed) {
      if (this.objectURL) URL.revokeObjectURL(this.objectURL)
      return
    }
    if (!address) {
      this.become('failed')
      return
    }
    const image = new Image()
    image.draggable = false
    image.alt = ''
    Object.assign(image.style, {
      display: 'block',
      width: '100%',
      height: '100%',
      objectFit: 'cover',
      borderRadius: 'inherit',
    })
    image.onload = () => this.become('loaded')
    image.onerror = () => this.become('failed')
    image.src = address
    // Set before the change is reported, so that `onChange` already finds the image while it is
    // loading.
    this.image = image
    this.become('loading')
  }

  private become(state: DragPreviewLoad['state']): void {
    // The image's handlers outlive `dispose`, and this keeps them from changing the state.
    if (this.disposed) return
    this.state = state
    this.onChange?.()
  }

  private async findAddress(): Promise<string | undefined> {
    const { block, editor } = this.api
    const uri = dragPreviewSource(block, this.block)
    // The engine draws drawings beside the page, which a hostile one could hold up for good.
    if (!uri || (await isDrawing(editor, uri))) return undefined
    if (isInlineUri(uri)) return uri
    // An address that can't be resolved counts as none, which lets `uri-or-export` go on to the
    // export.
    if (!isBufferUri(uri)) return editor.getAbsoluteURI(uri).catch(() => undefined)
    const bytes = tryOrUndefined(() => editor.getBufferData(uri, 0, editor.getBufferLength(uri)))
    return bytes && this.addressOf(new Blob([new Uint8Array(bytes)]))
  }

  private async exportBlock(): Promise<string | undefined> {
    // The time limit and `dispose` share one signal, which stays aborted for good; a load makes at
    // most one export.
    const timer = setTimeout(() => this.stop.abort(), exportMilliseconds)
    try {
      const picture = await this.api.block.export(this.block, {
        mimeType: 'image/png',
        targetWidth: exportPixels,
        targetHeight: exportPixels,
        abortSignal: this.stop.signal,
      })
      return this.addressOf(picture)
    } catch {
      // Timeout, disposal and a failed export all end here, and `start` tells them apart by
      // `disposed`.
      return undefined
    } finally {
      clearTimeout(timer)
    }
  }

  /**
   * One field is enough, since a load that made a URL from a buffer doesn't export as well.
   */
  private addressOf(picture: Blob): string {
    this.objectURL = URL.createObjectURL(picture)
    return this.objectURL
  }
}

async function isDrawing(editor: PreviewAPI['editor'], uri: string): Promise<boolean> {
  try {
    return (await editor.getMimeType(uri)) === 'image/svg+xml'
  } catch {
    // A type that can't be read doesn't rule the address out; the image's own error handler still
    // catches what won't load.
    return false
  }
}
