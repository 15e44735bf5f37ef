import type { Rectangle } from 'configurations/placements'
import type { PageLayout, PictureBlock, TextBlock } from '../PageLayout'
import { bottomOf, type TextOrder, textBlock } from '../textBlock'
import { type Composition, factsLine, type Page } from './Page'

/** Pages of a phone's shape, or narrower. Apps cover much of their ends. */
export const isUpright = (ratio: number): boolean => ratio < 0.65

export type Line = Pick<TextOrder, 'name' | 'text' | 'face' | 'lineHeight' | 'mostLines'> & {
  /** In hundredths of the page, as is the space above it. */
  readonly size: number
  readonly above: number
  readonly color?: string
}

interface Ground {
  readonly color: string
  readonly picture: number
  readonly shape: PictureBlock['shape']
}

/** One line under the other from the top of the room for words. */
export function column({ unit, on }: Page, words: Rectangle, ground: string, lines: readonly Line[]): TextBlock[] {
  const placed: TextBlock[] = []
  for (const { size, above, ...line } of lines) {
    const former = placed.at(-1)
    const y = former ? bottomOf(former) + above * unit : words.y
    placed.push(
      textBlock({
        color: on(ground),
        ...line,
        x: words.x,
        y,
        width: words.width,
        height: Math.max(size * unit * 1.5, Math.min(words.height * 0.45, bottomOf(words) - y)),
        largest: size * unit,
        smallest: unit * 1.4,
      }),
    )
  }
  return placed
}

/** Words, and a picture from there to the lower edge of the page. */
function pictureBelow(page: Page, { color, picture, shape }: Ground, lines: readonly Line[]): Layout {
  const { width, height, unit, words } = page
  const placed = column(page, words, color, lines)
  const top = bottomOf(placed.at(-1)!) + unit * 7
  const margin = shape === 'box' ? 0 : unit * 6.5
  const place = { x: margin, y: top, width: width - margin * 2, height: height - top }
  return { ground: color, blocks: [{ kind: 'picture', name: 'Picture', ...place, picture, shape }, ...placed] }
}

type Layout = Pick<PageLayout, 'ground' | 'blocks'>

const cover =
  (ground: (page: Page) => string, shape: PictureBlock['shape']): Composition['compose'] =>
  (page) => {
    const { texts, label, display, strong, text } = page
    return pictureBelow(page, { color: ground(page), picture: 0, shape }, [
      { name: 'Kicker', text: texts.kicker.toUpperCase(), face: label, size: 2.3, above: 0, mostLines: 1 },
      { name: 'Headline', text: texts.headline, face: display, size: 15, above: 4, lineHeight: 1, mostLines: 3 },
      {
        name: 'Facts',
        text: factsLine(texts) || texts.action,
        face: strong,
        size: 4,
        above: 5,
        mostLines: 3,
        lineHeight: 1.35,
      },
      { name: 'Detail', text: texts.detail, face: text, size: 3.1, above: 2.8, lineHeight: 1.4, mostLines: 2 },
    ])
  }

const suits = isUpright

export const uprightCovers: readonly Composition[] = [
  { suits, compose: cover(({ palette }) => palette.ground, 'box') },
  { suits, compose: cover(({ palette }) => palette.second, 'arch') },
]

export const uprightPoint: Composition = {
  suits,
  compose: (page) => {
    const { palette, point, index, number, label, display, text, emphasis, quiet } = page
    return pictureBelow(page, { color: palette.ground, picture: index, shape: 'box' }, [
      { name: 'Number', text: number, face: label, size: 2.4, above: 0, color: emphasis },
      { name: 'Title', text: point.title, face: display, size: 12, above: 4, lineHeight: 1.04, mostLines: 3 },
      { name: 'Text', text: point.text, face: text, size: 3.6, above: 4, lineHeight: 1.42, color: quiet },
    ])
  },
}
