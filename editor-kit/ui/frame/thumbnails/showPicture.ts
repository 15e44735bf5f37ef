let scratch: HTMLCanvasElement | undefined

/**
 * Shows the image behind the canvas. What is drawn in it would make it a layer of its own, and a list of those takes longer with
 * every frame in which anything on the page moves than the frame has.
 */
export function showPicture(image: ImageData, canvas: HTMLCanvasElement): void {
  if (canvas.width !== image.width) canvas.width = image.width
  if (canvas.height !== image.height) canvas.height = image.height
  scratch ??= document.createElement('canvas')
  scratch.width = image.width
  scratch.height = image.height
  scratch.getContext('2d', { willReadFrequently: true })?.putImageData(image, 0, 0)
  canvas.style.background = `center / 100% 100% url(${scratch.toDataURL()})`
}
