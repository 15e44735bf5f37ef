import { headlineIn } from './headlineIn'
import type { Composition, Page } from './Page'

/** The back of a card: one picture to its edges, and a strip that says again whose it is. */
export function composeReverse(page: Page): ReturnType<Composition['compose']> {
  const { width, height, unit, palette, on } = page
  const margin = unit * 6.5
  const strip = unit * 17
  const top = height - strip
  const name = headlineIn(page, {
    color: on(palette.second),
    x: margin,
    y: top,
    width: width - margin * 2,
    height: unit * 8,
    largest: unit * 5,
    smallest: unit * 1.4,
    mostLines: 1,
    align: 'center',
  })
  return {
    ground: palette.second,
    blocks: [
      { kind: 'picture', name: 'Picture', x: 0, y: 0, width, height: top, picture: page.index, shape: 'box' },
      { ...name, y: top + (strip - name.height) / 2 },
    ],
  }
}
