import { removeImageBackground } from 'ai-plugins/background-removal'
import { watchTurns } from './common/watchTurns'

const size = { width: 4000, height: 3000 }

/** The longest time in milliseconds for which cutting out a large picture held the page up. */
export async function longestWait(): Promise<number> {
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
  const picture = await canvas.convertToBlob({ type: 'image/jpeg' })
  const turns = watchTurns()
  const result = await removeImageBackground(picture)
  const longest = turns.end()
  if (result.type !== 'image/png') throw new Error('The picture was not cut out.')
  return longest
}
