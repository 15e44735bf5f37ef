import { startInlineWorker } from 'basics/workers'

/** A file, or its bytes, which the caller gives away: making a file of them would hold the page up. */
type EncodedPicture = Blob | { readonly bytes: Uint8Array<ArrayBuffer>; readonly type: string }

interface Task {
  readonly picture: EncodedPicture
  readonly options: ImageBitmapOptions
}

/** Shared by all engines of a window. */
let decoder: Worker | undefined

/** Decodes a picture beside the page, whose frames would wait while a large one is made smaller. */
export function decodeBeside(picture: EncodedPicture, options: ImageBitmapOptions): Promise<ImageBitmap> {
  decoder ??= startInlineWorker(decodePictures).worker
  const { port1, port2 } = new MessageChannel()
  return new Promise<ImageBitmap>((resolve, reject) => {
    port1.onmessage = ({ data }: MessageEvent<ImageBitmap | DOMException>) => {
      if (data instanceof ImageBitmap) resolve(data)
      else reject(data)
    }
    decoder?.postMessage({ picture, options } satisfies Task, [
      port2,
      ...(picture instanceof Blob ? [] : [picture.bytes.buffer]),
    ])
  }).finally(() => port1.close())
}

/** Runs in the worker. Pictures are decoded side by side, so that a large one holds no other up. */
function decodePictures(): void {
  self.onmessage = ({ data: { picture, options }, ports: [asked] }: MessageEvent<Task>) =>
    createImageBitmap(picture instanceof Blob ? picture : new Blob([picture.bytes], picture), options).then(
      (bitmap) => asked?.postMessage(bitmap, [bitmap]),
      (error: unknown) => asked?.postMessage(error),
    )
}
