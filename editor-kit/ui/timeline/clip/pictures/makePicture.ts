import { drawingContext } from 'basics/canvas'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { readAsDataURL } from 'editor-kit/ui/files'

/** What a picture of a clip is made of: moments between two times, side by side or one over the other. */
export interface PicturePlan {
  /** Says the same for the same picture. */
  readonly signature: string
  readonly height: number
  readonly frameWidth: number
  readonly frameCount: number
  readonly begin: number
  readonly end: number
  readonly isStrip: boolean
}

export interface ClipPicture extends Pick<PicturePlan, 'signature'> {
  /** For a style; without any, there is nothing but a failure to show. */
  readonly image: string | undefined
}

type Done = (picture: ClipPicture, hasFailed: boolean) => void

/** Has the engine draw a clip's frames. What came until a failure is still worth showing. Answers how to break it off. */
export function makePicture({ block }: TrelvoEngine, id: BlockId, plan: PicturePlan, done: Done): () => void {
  const { signature, height, frameWidth, frameCount, begin, end, isStrip } = plan
  const canvas = new OffscreenCanvas(isStrip ? frameWidth * frameCount : frameWidth, height)
  const context = drawingContext(canvas, { willReadFrequently: true })
  const frame = new OffscreenCanvas(frameWidth, height)
  let isOver = false
  let painted = 0
  const finish = async (hasFailed: boolean) => {
    // Encoded aside, since a long strip takes longer than a frame.
    const address = painted > 0 ? await asAddress(canvas).catch(() => undefined) : undefined
    if (isOver) return
    isOver = true
    done({ signature, image: address && `url(${address})` }, hasFailed || address === undefined)
  }
  const cancel = block.generateVideoThumbnailSequence(id, height, begin, end, frameCount, (index, image) => {
    if (isOver) return
    if (image instanceof Error) return void finish(true)
    // Data put into a canvas replaces what is there; a picture of it lets the others be seen.
    drawingContext(frame, { willReadFrequently: true }).putImageData(image, 0, 0)
    // Without its edges, which are half transparent: side by side they would be seen as lines.
    if (isStrip) context.drawImage(frame, 1, 0, frameWidth - 2, height, index * frameWidth, 0, frameWidth, height)
    else context.drawImage(frame, 0, 0)
    if (++painted === frameCount) void finish(false)
  })
  return () => {
    isOver = true
    cancel()
  }
}

const asAddress = async (canvas: OffscreenCanvas): Promise<string> =>
  readAsDataURL(await canvas.convertToBlob({ type: 'image/webp', quality: 0.8 }))
