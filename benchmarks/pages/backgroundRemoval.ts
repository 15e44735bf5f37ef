import { removeImageBackground } from 'ai-plugins/background-removal'
import { readAsDataURL } from 'editor-kit/ui'
import { watchTurns } from './common/watchTurns'

const size = { width: 4000, height: 3000 }

/** The longest time in milliseconds for which cutting out a large picture held the page up. */
export async function longestWait(): Promise<number> {
  const photo = await paintPhoto()
  const turns = watchTurns()
  const result = await removeImageBackground(photo)
  const longest = turns.end()
  if (result.type !== 'image/png') throw new Error('The picture was not cut out.')
  return longest
}

/** The same picture in Base64. */
export const photoAsText = async (): Promise<string> => (await readAsDataURL(await paintPhoto())).split(',')[1]!

/** A thing on a lit ground, with the grain of a real photo: it makes large files of both, the photo and the result. */
function paintPhoto(): Promise<Blob> {
  const canvas = new OffscreenCanvas(size.width, size.height)
  const context = canvas.getContext('2d')!
  const ground = context.createLinearGradient(0, 0, size.width, size.height)
  ground.addColorStop(0, '#f4efe6')
  ground.addColorStop(1, '#b9cfd8')
  context.fillStyle = ground
  context.fillRect(0, 0, size.width, size.height)
  context.fillStyle = '#b4472f'
  context.ellipse(2000, 1500, 1100, 900, 0, 0, 7)
  context.fill()
  const pixels = context.getImageData(0, 0, size.width, size.height)
  for (let at = 0; at < pixels.data.length; at++) if (at % 4 < 3) pixels.data[at]! += Math.random() * 12 - 6
  context.putImageData(pixels, 0, 0)
  return canvas.convertToBlob({ type: 'image/jpeg' })
}
