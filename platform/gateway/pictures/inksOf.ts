import { hexOf } from 'basics/colors'
import { drawingLibrary } from './drawingLibrary'
import { onSurface, readPixels } from './paintLayers'

/** Pixels to each side: colours need no details. */
const side = 64
/** Of all that is painted. */
const smallestShare = 0.04

/** The colours in which a picture is drawn on nothing, the most frequent first. None where it fills its frame or can't be read. */
export async function inksOf(picture: Uint8Array): Promise<readonly string[]> {
  const kit = await drawingLibrary()
  const image = kit.MakeImageFromEncoded(picture)
  if (!image) return []
  try {
    return await onSurface({ width: side, height: side }, (_, surface) => {
      const whole = kit.LTRBRect(0, 0, image.width(), image.height())
      const paint = new kit.Paint()
      surface.getCanvas().clear(kit.TRANSPARENT)
      surface.getCanvas().drawImageRect(image, whole, kit.LTRBRect(0, 0, side, side), paint)
      paint.delete()
      return inksIn(readPixels(kit, surface))
    })
  } finally {
    image.delete()
  }
}

function inksIn(pixels: Uint8Array): readonly string[] {
  const counts = new Map<string, number>()
  let painted = 0
  for (let at = 0; at < pixels.length; at += 4) {
    // Edges are half of what lies behind them.
    if (pixels[at + 3]! < 200) continue
    painted++
    const coarse = (channel: number) => Math.round(pixels[at + channel]! / 24) * 24
    const ink = hexOf([coarse(0), coarse(1), coarse(2)])
    counts.set(ink, (counts.get(ink) ?? 0) + 1)
  }
  if (painted > side * side * 0.97) return []
  return [...counts]
    .filter(([, count]) => count > painted * smallestShare)
    .sort(([, a], [, b]) => b - a)
    .map(([ink]) => ink)
}
