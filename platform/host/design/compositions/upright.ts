/*
 * Lays out tall, narrow pages from top to bottom: a headline, a short accent bar, the other words,
 * then a picture down to the page's edge. Each part starts from where the one before ended, so the
 * headline must be set before the words and the words before the picture.
 */
import type { PictureBlock } from '../PageLayout'
import { bottomOf } from '../textBlock'
import { headlineIn } from './headlineIn'
import type { Composition, Page } from './Page'
import { heightIn, movedDown, setWords } from './setWords'

/** Pages of a phone's shape, or narrower. Apps cover much of their ends. */
export const isUpright = (ratio: number): boolean => ratio < 0.65

/** Words from the top of their room, and a picture from there to the lower edge of the page. */
const cover =
  (groundOf: (page: Page) => string, shape: PictureBlock['shape']): Composition['compose'] =>
  (page) => {
    const { width, height, unit, words: free, on } = page
    const ground = groundOf(page)
    const color = on(ground)
    const headline = headlineIn(page, {
      ...free,
      color,
      height: free.height * 0.4,
      largest: unit * 15,
      smallest: unit * 4,
      lineHeight: 1,
      mostLines: 4,
    })
    const top = bottomOf(headline) + unit * 5.5
    // Set from zero here and moved down by `top` at the end. Six units stay free and seven are
    // added below, so words that fit let the picture start at most one unit under the room.
    const words = setWords(
      page,
      { ...free, y: 0, height: bottomOf(free) - top - unit * 6 },
      { color, largest: 4, mostColumns: 1 },
    )
    const pictureTop = top + heightIn(words) + unit * (words.length > 0 ? 7 : 1.5)
    // A box runs from edge to edge, any other shape keeps 6.5 units free on both sides.
    const margin = shape === 'box' ? 0 : unit * 6.5
    return {
      ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: margin,
          y: pictureTop,
          width: width - margin * 2,
          height: height - pictureTop,
          picture: page.index,
          shape,
        },
        {
          kind: 'shape',
          name: 'Accent',
          x: free.x,
          y: top - unit * 3,
          width: unit * 7,
          height: unit * 0.7,
          radius: 0,
          color: page.palette.accent,
        },
        headline,
        ...movedDown(words, top),
      ],
    }
  }

const suits = isUpright

export const uprightCovers: readonly Composition[] = [
  { suits, compose: cover(({ palette }) => palette.ground, 'box') },
  { suits, compose: cover(({ palette }) => palette.second, 'arch') },
]
