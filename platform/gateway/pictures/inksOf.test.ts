/*
 * Checks which colours inksOf finds in small pictures drawn here, and when it gives none.
 */
import { expect, test } from 'vitest'
import { inksOf } from './inksOf'
import { encodePicture, onSurface } from './paintLayers'

const drawn = (shapes: readonly (readonly [color: string, width: number])[]) =>
  onSurface({ width: 100, height: 50 }, (kit, surface) => {
    const paint = new kit.Paint()
    for (const [color, width] of shapes) {
      paint.setColor(kit.parseColorString(color))
      surface.getCanvas().drawRect(kit.LTRBRect(0, 0, width, 50), paint)
    }
    paint.delete()
    return encodePicture(kit, surface)
  })

test('a picture tells the colours in which it is drawn, unless it brings its ground', async () => {
  // Both shapes start at the left edge, so 40 of the first stay in sight beside 20 of the second.
  // Their channels are multiples of 24, which rounding leaves alone.
  expect(
    await inksOf(
      await drawn([
        ['#181818', 60],
        ['#d86030', 20],
      ]),
    ),
  ).toEqual(['#181818', '#d86030'])
  expect(await inksOf(await drawn([['#181818', 100]]))).toEqual([])
  expect(await inksOf(new Uint8Array(9))).toEqual([])
})
