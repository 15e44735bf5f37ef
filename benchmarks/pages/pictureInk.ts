import { drawPicture, introPictures } from 'renderer/first-run/intro'
import { watchTurns } from './common/watchTurns'

/** Milliseconds in which the pens draw the largest picture, and the longest time for which they held the window up. */
export async function drawPictureOnce(): Promise<{ whole: number; longest: number }> {
  const picture = introPictures.toSorted((a, b) => b.side - a.side)[0]!
  const image = await createImageBitmap(await (await fetch(picture.url)).blob())
  const turns = watchTurns()
  const start = performance.now()
  await drawPicture({ ...picture, image }, () => false)
  return { whole: performance.now() - start, longest: turns.end() }
}
