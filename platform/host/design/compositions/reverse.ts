import { headlineIn } from './headlineIn'
import type { Composition, Page } from './Page'

/** Whose card it is; what is longer is a sentence. */
const longestName = 30

/** The back of a card: one picture to its edges, and a strip that says again whose it is. */
export function composeReverse(page: Page): ReturnType<Composition['compose']> {
  const { width, height, unit, palette, on, headline } = page
  const picture = { kind: 'picture', name: 'Picture', x: 0, y: 0, width, picture: page.index, shape: 'box' } as const
  if (headline.length > longestName) return { ground: palette.second, blocks: [{ ...picture, height }] }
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
      { ...picture, height: top },
      { ...name, y: top + (strip - name.height) / 2 },
    ],
  }
}
