import { drawingContext } from 'basics/canvas'
import type { InkBuffer } from './InkBuffer'
import { simulatePens } from './simulatePens'

export interface Picture {
  readonly image: ImageBitmap | HTMLCanvasElement
  /** The largest side at which it is drawn; a smaller picture keeps its size. */
  readonly side: number
  /** How much ink its darkness takes. */
  readonly density: number
  /** Whether it keeps its own colours, each moved to the nearest accent. */
  readonly palette: boolean
}

const sliceMs = 10
/** Few, since the first ones take many times as long as those after them. */
const roundsPerLook = 10

/** Lets the pens draw a picture in slices between which the window can do other things. Ends early once it `isStopped`. */
export async function drawPicture(picture: Picture, isStopped: () => boolean): Promise<InkBuffer> {
  const { data, width, height } = await readPixels(picture)
  const pens = simulatePens(data, width, height, picture.density, picture.palette)
  while (!pens.done && !isStopped()) {
    await giveWay()
    const start = performance.now()
    while (!pens.done && performance.now() - start < sliceMs) pens.advance(roundsPerLook)
  }
  return pens.ink
}

const giveWay = () => new Promise((resolve) => setTimeout(resolve))

/** What is see-through counts as white paper. */
async function readPixels({ image, side }: Picture): Promise<ImageData> {
  const scale = Math.min(1, side / Math.max(image.width, image.height))
  const width = Math.round(image.width * scale)
  const height = Math.round(image.height * scale)
  const canvas = document.createElement('canvas')
  canvas.width = width
  canvas.height = height
  const paper = drawingContext(canvas, { willReadFrequently: true })
  paper.fillStyle = '#fff'
  paper.fillRect(0, 0, width, height)
  // Making the canvas and reading it are each good for most of a frame.
  await giveWay()
  paper.drawImage(image, 0, 0, width, height)
  return paper.getImageData(0, 0, width, height)
}
