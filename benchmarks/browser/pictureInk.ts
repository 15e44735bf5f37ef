import { drawPicture, introPictures } from 'renderer/first-run/intro'

/** Milliseconds in which the pens draw the largest picture, and the longest time for which they held the window up. */
export default async function measure(): Promise<{ whole: number; longest: number }> {
  const picture = introPictures.toSorted((a, b) => b.side - a.side)[0]
  const image = await createImageBitmap(await (await fetch(picture.url)).blob())
  const turns = watchTurns()
  const start = performance.now()
  await drawPicture({ ...picture, image }, () => false)
  return { whole: performance.now() - start, longest: turns.end() }
}

/** Takes turns with whatever else the window does, as its events would. */
function watchTurns(): { readonly end: () => number } {
  const { port1, port2 } = new MessageChannel()
  let longest = 0
  let last = performance.now()
  port1.onmessage = () => {
    const now = performance.now()
    longest = Math.max(longest, now - last)
    last = now
    port2.postMessage(undefined)
  }
  port2.postMessage(undefined)
  return {
    end: () => {
      port1.close()
      return longest
    },
  }
}
