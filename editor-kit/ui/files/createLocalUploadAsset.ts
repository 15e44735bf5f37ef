/*
 * Turns a picked file into an asset definition with an address, a preview and, for images, a size.
 * The type is detected first, because it decides both where the file is kept and how its preview
 * is made. Failed storage falls back to an object URL, but an image that can't be measured or
 * decoded makes the whole call fail.
 */
import type { EngineOptions } from 'editor-kit/engine'
import { newId } from 'editor-kit/ids'
import type { AssetDefinition } from 'editor-kit/module'
import { measurePicture } from 'editor-kit/pictures'
import { detectMimeType } from './detectMimeType'
import { isOpfsEligibleMimeType } from './mimeTypes'
import { createImageThumbnail } from './previews/createImageThumbnail'
import { createVideoPosterFrame } from './previews/createVideoPosterFrame'
import { renderAudioWaveform } from './previews/renderAudioWaveform'
import { storeUploadInOpfs } from './storeUploadInOpfs'

interface LocalUploadOptions {
  readonly context?: { readonly group?: string }
  readonly logger?: (message: string, level: 'Error') => void
  readonly enableOPFS?: boolean
  readonly supportsConcurrentFileRead?: () => boolean
  /** What the engine was started with. */
  readonly engine?: EngineOptions
}

interface Preview {
  readonly thumbnail: Blob | null
  readonly width?: number
  readonly height?: number
}

/** An asset that shows a file of the person's, which stays in this window. */
export async function createLocalUploadAsset(file: File, options: LocalUploadOptions = {}): Promise<AssetDefinition> {
  // An unknown type becomes an empty string, which leads to an object URL and no thumbnail.
  const type = (await detectMimeType(file)) ?? ''
  const uri = await addressOf(file, type, options)
  // Only images report a size; audio, video and other files get 0 by 0.
  const { thumbnail, width = 0, height = 0 } = await previewOf(file, type, options)
  const thumbUri = thumbnail ? URL.createObjectURL(thumbnail) : ''
  return {
    id: `${file.name}/${newId()}`,
    label: { en: file.name, de: file.name },
    groups: options.context?.group ? [options.context.group] : undefined,
    meta: { uri, thumbUri, previewUri: type.startsWith('audio') ? undefined : thumbUri, filename: file.name },
    payload: { sourceSet: [{ uri, width, height }] },
  }
}

async function addressOf(file: File, type: string, options: LocalUploadOptions): Promise<string> {
  const { enableOPFS = false, supportsConcurrentFileRead, logger } = options
  // Storage is used only if the caller enables it, concurrent reading is reported as supported,
  // and the type is eligible. Leaving out either option means an object URL.
  if (enableOPFS && supportsConcurrentFileRead?.() && isOpfsEligibleMimeType(type)) {
    try {
      // The await keeps a rejection inside this try; a bare return would let it skip the fallback.
      return await storeUploadInOpfs(file)
    } catch (error) {
      logger?.(`${(error as Error).message || 'OPFS storage failed'} \n falling back to blob URL`, 'Error')
    }
  }
  return URL.createObjectURL(file)
}

async function previewOf(file: File, type: string, { engine, logger }: LocalUploadOptions): Promise<Preview> {
  if (type.startsWith('image/')) {
    // Measured before the thumbnail is drawn, since the thumbnail's scale is worked out from this
    // size.
    const size = await measurePicture(file).catch((cause) => {
      throw new Error('Could not measure image width/height', { cause })
    })
    const thumbnail = await createImageThumbnail(file, size, engine).catch((error: Error) => {
      // What the browser can't decode would never be seen on the canvas either.
      if (error.name === 'InvalidStateError') throw error
      // Other drawing errors cost only the preview: the asset keeps its size and gets an empty
      // thumbnail address.
      logger?.(`There is no preview of ${file.name}: ${error.message}`, 'Error')
      return null
    })
    return { thumbnail, ...size }
  }
  if (type.startsWith('audio')) return { thumbnail: await renderAudioWaveform(file) }
  if (!type.startsWith('video')) return { thumbnail: null }
  // The page can't read addresses that the engine alone resolves.
  const address = URL.createObjectURL(file)
  const thumbnail = await createVideoPosterFrame(address)
  // The address served only the poster frame; the asset has its own.
  URL.revokeObjectURL(address)
  return { thumbnail }
}
