/*
 * Sets the headline and the words at y 0 first, because the card's height is known only once both
 * are measured. The card then grows upwards from the bottom of the free area, and both texts are
 * moved down into it. The blocks are listed from back to front: picture, card, letters.
 */
import { bottomOf } from '../textBlock'
import { headlineIn } from './headlineIn'
import type { Composition, Page } from './Page'
import { heightIn, movedDown, setWords } from './setWords'

/** The picture fills the page. The words stand on a card at its lower edge, so that they can be read over anything. */
export function overPicture(page: Page): ReturnType<Composition['compose']> {
  const { width, height, unit, fine, words: free, palette, quiet } = page
  const padding = unit * 5
  // A page clearly wider than high gets a card of about half the free width, which leaves the
  // picture open beside it.
  const cardWidth = width > height * 1.1 ? free.width * 0.52 : free.width
  const column = { x: free.x + padding, width: cardWidth - padding * 2 }
  const headline = headlineIn(page, {
    ...column,
    y: 0,
    height: free.height * 0.3,
    largest: unit * 10.5,
    smallest: unit * 3,
    mostLines: 3,
  })
  // Where the words begin, counted from the card's inner top edge. It serves the height limit, the
  // card's height and the final move, which must agree.
  const top = headline.height + unit * 4.6
  const words = setWords(
    page,
    { ...column, y: 0, height: free.height * 0.8 - padding * 2 - top },
    { color: palette.ink, quiet, largest: 2.9 * fine, mostColumns: 2 },
  )
  // Without words the gap under the headline is dropped too, so the card closes evenly around the
  // headline.
  const cardHeight = (words.length > 0 ? top + heightIn(words) : headline.height) + padding * 2
  const y = bottomOf(free) - cardHeight
  return {
    ground: palette.ground,
    blocks: [
      { kind: 'picture', name: 'Background', x: 0, y: 0, width, height, picture: 0, shape: 'box' },
      {
        kind: 'shape',
        name: 'Card',
        x: free.x,
        y,
        width: cardWidth,
        height: cardHeight,
        radius: 0,
        color: palette.ground,
      },
      ...movedDown([headline], y + padding),
      ...movedDown(words, y + padding + top),
    ],
  }
}
