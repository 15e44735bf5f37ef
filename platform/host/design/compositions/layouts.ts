import { contrast } from 'basics/colors'
import type { Rectangle } from 'configurations/placements'
import type { PictureBlock, TextBlock } from '../PageLayout'
import { bottomOf } from '../textBlock'
import { pictureIn, shapeIn } from './blocks'
import { type Layout, type Page, setLead } from './Page'
import { heightIn, movedDown, setWords } from './setWords'

/** How a page is laid out that has a picture, a lead and some words. Lengths are in hundredths of the page. */
type Compose = (page: Page) => Layout

interface Look {
  /** The largest that the lead and the words may get. */
  readonly lead: number
  readonly words: number
  readonly columns?: number
  /** Of all letters, where they stand on a colour. */
  readonly color?: string
}

const wordsIn = (page: Page, room: Rectangle, { words, columns = 1, color }: Look) =>
  setWords(page, room, {
    color: color ?? page.palette.ink,
    largest: words * page.fine,
    mostColumns: columns,
  })

/** Where there is much to read, which gets small by that, the lead is no louder than it must. */
const isMuch = ({ unit, fine }: Page, set: readonly TextBlock[], { words }: Look) =>
  set.some(({ size }) => size < unit * words * 0.62 * fine)

/** The words on the foot of their room, and the lead either at its top or, up to so much of the page's height, on them. */
function onFoot(page: Page, room: Rectangle, look: Look & { readonly standing?: number }) {
  const { unit, isCover, emphasis, height } = page
  const few = wordsIn(page, { ...room, y: 0, height: room.height * 0.4 }, look)
  const isLong = isMuch(page, few, look)
  const words = isLong
    ? wordsIn(page, { ...room, y: 0, height: room.height * 0.64 }, { ...look, words: look.words * 0.74 })
    : few
  const foot = bottomOf(room) - heightIn(words)
  const isLined = isCover && !look.color && words.length > 0
  const end = foot - unit * (words.length === 0 ? 0 : isLined ? 5.4 : 3.8)
  const highest = end - height * (look.standing ?? 1) * (isLong ? 0.6 : 1)
  const y = Math.max(highest, room.y + (isLined || look.standing ? 0 : unit * 6.4))
  const set = setLead(page, {
    ...room,
    y,
    height: end - y,
    largest: unit * look.lead,
    standing: look.standing !== undefined,
    ...(look.color && { color: look.color }),
  })
  const [lead = set] = movedDown(
    [set],
    words.length === 0 ? (end - bottomOf(set)) / 2 : look.standing ? -tailsOf(set) : 0,
  )
  // Right above a letter it would look like an accent of that.
  const mark = isLined
    ? shapeIn({ ...room, y: foot - unit * 3.4, height: unit * 0.16 }, 'Line', emphasis)
    : accentAt(page, room.x, lead.y - unit * 3 - lead.size * 0.15, look.color)
  return { blocks: [mark, lead, ...movedDown(words, foot)], top: Math.min(mark.y, lead.y) }
}

/** The accent, unless nobody would see it there. */
const markOn = ({ palette, on }: Page, ground: string) =>
  contrast(palette.accent, ground) > 1.5 ? palette.accent : on(ground)

const accentAt = ({ unit, palette }: Page, x: number, y: number, color = palette.accent) =>
  shapeIn({ x, y, width: unit * 7, height: unit * 0.8 }, 'Accent', color)

/** How far a lead's letters hang below their line: "g", "p". */
const tailsOf = ({ size }: TextBlock) => size * 0.22

/** The lead at the top of its room, and the words right below it. */
function fromTop(page: Page, room: Rectangle, look: Look, gap: number) {
  const set = (share: number) => {
    const lead = setLead(page, {
      ...room,
      height: room.height * share,
      largest: page.unit * look.lead,
      ...(look.color && { color: look.color }),
    })
    const y = bottomOf(lead) + tailsOf(lead) + page.unit * gap
    const words = wordsIn(page, { ...room, y, height: bottomOf(room) - y }, look)
    return { lead, words, end: words.length > 0 ? y + heightIn(words) : bottomOf(lead) }
  }
  const usual = set(0.42)
  return isMuch(page, usual.words, look) ? set(0.2) : usual
}

/** Covers and all formats of one thing show the first picture. */
const pictureOf = ({ isCover, index }: Page) => (isCover ? 0 : index)

export const pictureAlone: Compose = (page) => ({
  ground: page.palette.ground,
  blocks: [pictureIn({ x: 0, y: 0, width: page.width, height: page.height }, pictureOf(page))],
})

/** The picture above, the words below: the more there is to read, the smaller the picture. */
const above: Compose = (page) => {
  const { width, height, unit, words: free } = page
  const room = { ...free, y: height * 0.12, height: bottomOf(free) - height * 0.12 }
  const { blocks, top } = onFoot(page, room, { lead: page.isCover ? 16 : 13, words: 5, columns: 2, standing: 0.26 })
  return {
    ground: page.palette.ground,
    blocks: [pictureIn({ x: 0, y: 0, width, height: top - unit * 5.5 }, pictureOf(page)), ...blocks],
  }
}

/** The words above, and the picture from there to the lower edge. */
const below =
  (shape: PictureBlock['shape']): Compose =>
  (page) => {
    const { width, height, unit, words: free, palette } = page
    const ground = shape === 'box' ? palette.ground : palette.second
    const color = page.on(ground)
    const room = { ...free, height: Math.min(free.height, height * 0.76 - free.y) }
    const { lead, words, end } = fromTop(page, room, { lead: 16, words: 5.4, color }, 5.4)
    const top = end + unit * 7
    const margin = shape === 'box' ? 0 : unit * 6.5
    return {
      ground,
      blocks: [
        pictureIn({ x: margin, y: top, width: width - margin * 2, height: Math.max(unit, height - top) }, 0, shape),
        accentAt(page, free.x, bottomOf(lead) + tailsOf(lead) + unit * 1.6, markOn(page, ground)),
        lead,
        ...words,
      ],
    }
  }

/** The picture fills one side: the left one where something covers that, and on further pages. */
const beside: Compose = (page) => {
  const { width, height, unit, words: free, isCover } = page
  const margin = unit * 6.5
  const isCovered = free.x > margin * 1.6
  const side = isCovered ? free.x - margin * 0.6 : width * 0.42
  const isLeft = isCovered || !isCover
  const x = isLeft ? side + (isCovered ? margin * 0.6 : margin) : free.x
  const room = { ...free, x, width: (isLeft ? width : width - side) - x - margin }
  const look = isCover ? { lead: 16, words: 5, columns: 2 } : { lead: 14, words: 5.6, standing: 0.6 }
  return {
    ground: page.palette.ground,
    blocks: [
      pictureIn({ x: isLeft ? 0 : width - side, y: 0, width: side, height }, pictureOf(page)),
      ...onFoot(page, room, look).blocks,
    ],
  }
}

/** One picture in a circle, on a colour of its own. */
const round: Compose = (page) => {
  const { width, height, unit, words: free, palette } = page
  const size = Math.min(height * 0.8, width * 0.46)
  const frame = { x: width - size - unit * 4, y: (height - size) / 2, width: size, height: size }
  const room = { ...free, width: frame.x - free.x - unit * 5 }
  const ground = palette.second
  return {
    ground,
    blocks: [
      pictureIn(frame, 0, 'circle'),
      ...onFoot(page, room, { lead: 15, words: 5, color: page.on(ground) }).blocks,
    ],
  }
}

/** A banner has room for one thing to be read, and for a few words below it. */
const strip: Compose = (page) => {
  const { width, height, unit, words: free } = page
  const side = Math.min(width * 0.36, height * 1.5)
  const x = Math.max(free.x, unit * 9)
  const room = { x, y: 0, width: width - side - x - unit * 7, height: height * 0.74 }
  const { lead, words, end } = fromTop(
    page,
    room,
    { lead: 18, words: 7 / page.fine, columns: 3 },
    Math.min(5, (height / unit) * 0.1),
  )
  return {
    ground: page.palette.ground,
    blocks: [
      pictureIn({ x: width - side, y: 0, width: side, height }, pictureOf(page)),
      ...movedDown([lead, ...words], (height - end) / 2),
    ],
  }
}

/** Letters alone, with air around them and a colour along the edge; on a colour where the pages around have pictures. */
const letters =
  (groundOf?: (page: Page) => string): Compose =>
  (page) => {
    const { words: free, palette, unit, width, height, wordSize } = page
    const ground = groundOf?.(page) ?? palette.ground
    const columns = free.width > free.height * 1.1 ? 3 : 2
    const look = { words: 5.4, columns, ...(groundOf && { color: page.on(ground) }) }
    const { lead, words, end } = fromTop(page, { ...free, y: 0 }, { ...look, lead: wordSize > 1 ? 24 : 17 }, 7)
    // A single sentence stands as large as it can, too.
    const blocks =
      words.length === 0
        ? onFoot(page, free, { ...look, lead: 24 }).blocks
        : movedDown([lead, ...words], free.y + (free.height - end) * 0.4)
    const edge = { x: 0, y: height - unit * 3, width, height: unit * 3 }
    return { ground, blocks: [...(groundOf ? [] : [shapeIn(edge, 'Line', palette.accent)]), ...blocks] }
  }

export const lettersAlone = letters()
const onColor = letters(({ palette }) => palette.second)

/** Who writes, and how to reach them: all between is for the letter. */
export const letterhead: Compose = (page) => {
  const { unit, words: free } = page
  const lead = setLead(page, { ...free, y: free.y + unit * 3, height: unit * 5, largest: unit * 4, mostLines: 1 })
  const words = wordsIn(page, { ...free, y: 0, height: unit * 12 }, { lead: 0, words: 1.7, columns: 3 })
  return {
    ground: '#ffffff',
    blocks: [accentAt(page, free.x, free.y), lead, ...movedDown(words, bottomOf(free) - heightIn(words))],
  }
}

/** The picture fills the page. The words stand on a card at its lower edge, so that they can be read over anything. */
export const overPicture: Compose = (page) => {
  const { width, height, unit, words: free, palette } = page
  const padding = unit * 5
  const cardWidth = width > height * 1.1 ? free.width * 0.52 : free.width
  const room = { x: free.x + padding, y: padding, width: cardWidth - padding * 2, height: free.height * 0.8 - padding }
  const { lead, words, end } = fromTop(page, room, { lead: 10.5, words: 2.9, columns: 2 }, 3)
  const card = { x: free.x, y: bottomOf(free) - end - padding, width: cardWidth, height: end + padding }
  return {
    ground: palette.ground,
    blocks: [
      pictureIn({ x: 0, y: 0, width, height }, 0, 'box', 'Background'),
      shapeIn(card, 'Card', palette.ground),
      ...movedDown([lead, ...words], card.y),
    ],
  }
}

/** Whose card it is; what is longer is a sentence. */
const longestName = 30

/** The back of a card: one picture to its edges, if it has any, and a strip that says again whose it is. */
export function reverse(page: Page): Layout {
  const { width, height, unit, palette, headline, isPlain } = page
  const ground = palette.second
  const strip = headline.text.length > longestName ? 0 : isPlain ? height : unit * 17
  const blocks = isPlain ? [] : [pictureIn({ x: 0, y: 0, width, height: height - strip }, pictureOf(page))]
  if (strip === 0) return { ground, blocks }
  const name = setLead(
    { ...page, lead: headline },
    {
      ...{ x: unit * 6.5, y: 0, width: width - unit * 13, height: unit * 8 },
      ...{ color: page.on(ground), largest: unit * 5, mostLines: 1, align: 'center' },
    },
  )
  return { ground, blocks: [...blocks, { ...name, y: height - (strip + name.height) / 2 }] }
}

/** For each shape of page a quiet layout, and one on a colour for those that have little to say. */
export function layoutsFor({ width, height, isCover }: Page): readonly [quiet: Compose, colored: Compose] {
  const ratio = width / height
  if (ratio > 2.4) return [strip, strip]
  if (ratio > 1.1) return [beside, isCover ? round : onColor]
  if (!isCover) return [above, onColor]
  // Apps cover much of the ends of what has a phone's shape.
  return [ratio < 0.65 ? below('box') : above, below('arch')]
}
