import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useEffect, useState } from 'react'

/** The smallest picture of a fill that is wide enough. */
function imageUriForWidth({ block: api }: Pick<TrelvoEngine, 'block'>, fill: BlockId, width: number): string {
  const sources = [...api.getSourceSet(fill, 'fill/image/sourceSet')].sort((a, b) => a.width - b.width)
  const source = sources.find((each) => each.width >= width) ?? sources.at(-1)
  if (source) return source.uri
  return api.getString(fill, 'fill/image/previewFileURI') || api.getString(fill, 'fill/image/imageFileURI')
}

/** An address that the page can show, and what frees it again. */
interface Loaded {
  readonly url: string
  readonly release?: () => void
}

type Load = (signal: AbortSignal) => Promise<Loaded>

/** Empty while there is nothing to be seen. What arrives after its time is freed at once. */
function usePreview(engine: TrelvoEngine, key: string, load: Load): string {
  const [shown, setShown] = useState({ key: '', url: '' })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says what is loaded, from which engine.
  useEffect(() => {
    if (!key) return
    const asked = new AbortController()
    let release: (() => void) | undefined
    load(asked.signal).then(
      (loaded) => {
        if (asked.signal.aborted) return loaded.release?.()
        release = loaded.release
        setShown({ key, url: loaded.url })
      },
      // The icon stands for what can't be shown.
      () => {},
    )
    return () => {
      asked.abort()
      release?.()
    }
  }, [engine, key])
  return shown.key === key ? shown.url : ''
}

/** The picture of an image fill. To be read by a part that follows the design. */
export function useImageFillPreview(engine: TrelvoEngine, fill: BlockId, width: number): string {
  const uri = imageUriForWidth(engine, fill, width)
  return usePreview(engine, uri, async () =>
    uri.startsWith('buffer://') ? loadBuffer(engine, uri) : { url: await engine.editor.getAbsoluteURI(uri) },
  )
}

async function loadBuffer({ editor }: TrelvoEngine, uri: string): Promise<Loaded> {
  const type = await editor.getMimeType(uri).catch(() => '')
  const data = editor.getBufferData(uri, 0, editor.getBufferLength(uri))
  const url = URL.createObjectURL(new Blob([data as BlobPart], { type }))
  return { url, release: () => URL.revokeObjectURL(url) }
}

/** The first frame of a video fill, `height` pixels high. To be read by a part that follows the design. */
export function useVideoFillPreview(engine: TrelvoEngine, fill: BlockId, height: number): string {
  const uri = engine.block.getString(fill, 'fill/video/fileURI')
  return usePreview(engine, uri && `${fill} ${height} ${uri}`, (signal) => firstFrame(engine, fill, height, signal))
}

const firstFrame = ({ block }: TrelvoEngine, fill: BlockId, height: number, signal: AbortSignal) =>
  new Promise<Loaded>((resolve, reject) => {
    const cancel = block.generateVideoThumbnailSequence(fill, height, 0, 0, 1, (_, frame) => {
      if (frame instanceof Error) reject(frame)
      else resolve({ url: toPictureUrl(frame) })
    })
    signal.addEventListener('abort', cancel)
  })

function toPictureUrl(frame: ImageData): string {
  const canvas = document.createElement('canvas')
  canvas.width = frame.width
  canvas.height = frame.height
  canvas.getContext('2d')?.putImageData(frame, 0, 0)
  return canvas.toDataURL('image/png')
}
