/*
 * Splits a page's first group into a title and the rest, then lays both out in one of two ways.
 * Both layouts set the rest first, at y 0, to learn its height, stand it on the lower edge and fit
 * the title into the space above. The title must come out of the groups before the words are set,
 * or it would appear twice.
 */
import type { TextBlock } from '../PageLayout'
import { bottomOf, textBlock } from '../textBlock'
import type { Composition, Page } from './Page'
import { heightIn, movedDown, setWords } from './setWords'

/** The pages after the first: each says one thing, in the place of a headline, and more about it below. */

interface Told {
  readonly title?: Pick<TextBlock, 'text' | 'says' | 'name'>
  /** The page with what is left to be said. */
  readonly page: Page
}

/** The first heading leads; without one the first row does. */
export function told(page: Page): Told {
  const [first, ...others] = page.groups
  // Without a title the page comes back unchanged, and callers have to handle that case.
  if (!first) return { page }
  if (first.heading)
    return {
      title: { name: `Heading ${first.at + 1}`, says: { group: first.at }, text: first.heading },
      page: { ...page, groups: [{ ...first, heading: undefined }, ...others] },
    }
  // Empty rows are skipped. If all are empty the index is -1, the text is undefined, and no title
  // is given even if later groups have words.
  const row = first.rows.findIndex(Boolean)
  const text = first.rows[row]
  if (!text) return { page }
  // The row is blanked, not removed, so the rows after it keep their index. With at 1 and rows '',
  // 'Open daily', 'Free entry', the title is named 'Text 2.2', says group 1, row 1, and '', '',
  // 'Free entry' remain. Names count from one, says from zero.
  return {
    title: { name: `Text ${first.at + 1}.${row + 1}`, says: { group: first.at, row }, text },
    page: { ...page, groups: [{ ...first, rows: first.rows.with(row, '') }, ...others] },
  }
}

/** A picture above or beside; a title and what belongs to it stand on the lower edge. */
const shown: Composition = {
  suits: () => true,
  compose: (whole) => {
    const { title, page } = told(whole)
    const { width, height, unit, palette, index, display, quiet, words: free, fine } = page
    // With nothing to say the picture takes the whole page.
    if (!title)
      return {
        ground: palette.ground,
        blocks: [{ kind: 'picture', name: 'Picture', x: 0, y: 0, width, height, picture: index, shape: 'box' }],
      }
    const isWide = width > height * 1.1
    // On a wide page the text starts 6.5 units right of the picture, which covers the left 42%,
    // and keeps the same margin on the right.
    const x = isWide ? width * 0.42 + unit * 6.5 : free.x
    const column = { x, width: isWide ? width - x - unit * 6.5 : free.width }
    const words = setWords(
      page,
      { ...column, y: 0, height: free.height * (isWide ? 0.62 : 0.5) },
      { color: palette.ink, quiet, largest: 3.6 * fine, mostColumns: isWide ? 1 : 2 },
    )
    const foot = bottomOf(free) - heightIn(words)
    // The gap between heading and words is only needed when there are words.
    const end = words.length > 0 ? foot - unit * 4.6 : foot
    // The upper limit for the heading. It keeps room above for the accent bar and, on a page that
    // is not wide, for the picture.
    const highest = isWide ? free.y + unit * 4 : height * 0.2
    const heading = textBlock({
      ...title,
      ...column,
      face: display,
      color: palette.ink,
      y: highest,
      height: end - highest,
      largest: unit * (words.length > 0 ? 11 : 14),
      smallest: unit * 2.4,
      lineHeight: 1.04,
      mostLines: 5,
      standing: true,
    })
    // Measured from the finished heading, not from the limit it was given, so the bar stays 4.5
    // units above wherever the heading begins. On a page that is not wide the picture ends 5 units
    // above the bar and so depends on the heading as well.
    const accent = heading.y - unit * 4.5
    return {
      ground: palette.ground,
      blocks: [
        {
          kind: 'picture',
          name: 'Picture',
          x: 0,
          y: 0,
          width: isWide ? width * 0.42 : width,
          height: isWide ? height : accent - unit * 5,
          picture: index,
          shape: 'box',
        },
        {
          kind: 'shape',
          name: 'Accent',
          x,
          y: accent,
          width: unit * 7,
          height: unit * 0.7,
          radius: 0,
          color: palette.accent,
        },
        heading,
        ...movedDown(words, foot),
      ],
    }
  },
}

/** A sentence as large as it can stand, on a colour of its own. */
const said: Composition = {
  suits: () => true,
  isForFew: true,
  compose: (whole) => {
    const { title, page } = told(whole)
    // Hands over the untouched page, since shown splits it itself; finding no title either, it
    // shows the picture alone.
    if (!title) return shown.compose(whole)
    const { unit, fine, palette, words: free, index, display, on } = page
    // Neighbouring pages alternate: index 2 takes the accent, index 3 the second colour. The ink
    // is derived from the ground, so it has to follow this choice.
    const ground = index % 2 === 0 ? palette.accent : palette.second
    const ink = on(ground)
    const size = unit * 9
    const words = setWords(
      page,
      { ...free, y: 0, height: free.height * 0.45 },
      { color: ink, largest: 3.7 * fine, mostColumns: 2 },
    )
    const foot = bottomOf(free) - heightIn(words)
    // The title starts 6 units below the two discs, whose size therefore limits its height.
    const top = free.y + size + unit * 6
    // Shared by both discs. The second starts at 0.62 of the first one's width, so they overlap by
    // 0.38 × 9 = 3.42 units, with the later one on top.
    const mark = { kind: 'shape', name: 'Mark', y: free.y, width: size, height: size, radius: size / 2 } as const
    return {
      ground,
      blocks: [
        { ...mark, x: free.x, color: palette.ground },
        { ...mark, x: free.x + size * 0.62, color: ink },
        textBlock({
          ...title,
          face: display,
          color: ink,
          x: free.x,
          y: top,
          width: free.width,
          height: foot - (words.length > 0 ? unit * 4 : 0) - top,
          largest: unit * (words.length > 0 ? 17 : 24),
          smallest: unit * 3,
          lineHeight: 1.02,
          mostLines: 6,
          // Alone it stands on the foot, or the page would look unfinished.
          standing: words.length === 0,
        }),
        ...movedDown(words, foot),
      ],
    }
  },
}

/**
 * Both suit every ratio, so suits can't decide between them; only said carries isForFew.
 */
export const points: readonly Composition[] = [shown, said]
