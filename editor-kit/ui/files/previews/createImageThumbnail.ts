/** Screen pixels that the shorter side of a thumbnail has at most. */
const side = 250

export async function loadImage(address: string): Promise<HTMLImageElement> {
  const image = new Image()
  image.src = address
  try {
    await image.decode()
  } catch (cause) {
    throw new Error('Could not measure image width/height', { cause })
  }
  return image
}

/** The whole picture, small, yet large enough to cover a tile. */
export function createImageThumbnail(image: HTMLImageElement): Promise<Blob> {
  const { naturalWidth: width, naturalHeight: height } = image
  const scale = Math.max(width, height) <= side ? 1 : side / Math.min(width, height)
  const canvas = new OffscreenCanvas(Math.max(1, Math.round(width * scale)), Math.max(1, Math.round(height * scale)))
  const context = canvas.getContext('2d')
  if (!context) throw new Error('Could not create context')
  context.drawImage(image, 0, 0, canvas.width, canvas.height)
  return canvas.convertToBlob({ type: 'image/png' })
}
