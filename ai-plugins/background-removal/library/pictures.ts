/*
 * Turns encoded pictures into pixels and back, by way of a canvas. It serves the page as well as
 * the worker, so createCanvas takes whichever kind of canvas there is, and encodePicture copes
 * with both.
 */
import type { PicturePixels } from 'editor-kit/pictures'
import type { CompleteConfiguration } from './BackgroundRemovalConfiguration'

export function createCanvas(width: number, height: number): OffscreenCanvas | HTMLCanvasElement {
  // Comes first because a worker has no document to create an element with.
  if (typeof OffscreenCanvas !== 'undefined') return new OffscreenCanvas(width, height)
  if (typeof document === 'undefined')
    throw new Error('Canvas nor OffscreenCanvas are available in the current context.')
  return Object.assign(document.createElement('canvas'), { width, height })
}

/**
 * The hint suits canvases whose pixels are read back, as decodePicture does.
 */
const contextOf = (canvas: OffscreenCanvas | HTMLCanvasElement) =>
  canvas.getContext('2d', { willReadFrequently: true }) as OffscreenCanvasRenderingContext2D | CanvasRenderingContext2D

/** The pixels of an encoded picture, in its own size or scaled to another. */
export async function decodePicture(
  picture: Blob,
  size?: Pick<PicturePixels, 'width' | 'height'>,
): Promise<PicturePixels> {
  const bitmap = await createImageBitmap(picture)
  // Given another picture as the size, a mask of 512 by 512 is stretched to that picture's 2048 by
  // 1024, so both share pixel indexes.
  const { width, height } = size ?? bitmap
  const context = contextOf(createCanvas(width, height))
  context.imageSmoothingQuality = 'high'
  context.drawImage(bitmap, 0, 0, width, height)
  bitmap.close()
  return context.getImageData(0, 0, width, height)
}

export async function encodePicture(
  { width, height, data }: PicturePixels,
  { quality, format }: CompleteConfiguration['output'],
): Promise<Blob> {
  const canvas = createCanvas(width, height)
  contextOf(canvas).putImageData(new ImageData(data, width, height), 0, 0)
  // Only an OffscreenCanvas has convertToBlob; the element reports through a callback, with null
  // for a failure.
  if ('convertToBlob' in canvas) return canvas.convertToBlob({ type: format, quality })
  return new Promise((resolve, reject) => {
    const take = (blob: Blob | null) => (blob ? resolve(blob) : reject(new Error('The picture could not be encoded.')))
    canvas.toBlob(take, format, quality)
  })
}

/**
 * The address keeps the encoded picture in memory until the caller revokes it.
 */
export const imageToObjectURL = async (
  picture: PicturePixels,
  output: CompleteConfiguration['output'],
): Promise<string> => URL.createObjectURL(await encodePicture(picture, output))
