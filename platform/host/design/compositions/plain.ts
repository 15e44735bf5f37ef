/*
 * Works from the bottom up: the words are set first and moved to the lower edge, and the headline
 * gets the height that remains above them. A cover keeps its whole text and shows the page's
 * headline; another page gives up its first heading or row as the title.
 */
import { bottomOf, textBlock } from '../textBlock'
import { headlineIn } from './headlineIn'
import type { Layout, Page } from './Page'
import { told } from './points'
import { heightIn, movedDown, setWords } from './setWords'

/** Letters alone, for those who want no pictures: a headline as large as it can be, and its words on the lower edge. */
export function composePlain(whole: Page, isCover: boolean): Layout {
  const { title, page } = isCover ? { title: undefined, page: whole } : told(whole)
  const { unit, fine, palette, display, quiet, words: free } = page
  const words = setWords(
    page,
    { ...free, y: 0, height: free.height * 0.66 },
    { color: palette.ink, quiet, largest: 4.6 * fine, mostColumns: free.width > free.height * 1.1 ? 3 : 2 },
  )
  const foot = bottomOf(free) - heightIn(words)
  const bar = unit * 1.4
  // The 9 units leave 5 between headline and bar and 4 between bar and words when the headline
  // fills its room. Long words can't squeeze it below a fifth of the free height.
  const room = { ...free, height: Math.max(free.height * 0.2, foot - free.y - bar - unit * 9) }
  const limits = { largest: unit * 26, smallest: unit * 3, lineHeight: 0.98, mostLines: 5 }
  // A page whose first group has nothing to lead with also falls back to the page's headline.
  const lead = title
    ? textBlock({ ...title, ...room, ...limits, face: display, color: palette.ink })
    : headlineIn(page, { ...room, ...limits })
  const line = { name: 'Accent', x: free.x, y: bottomOf(lead) + unit * 5, width: unit * 14, height: bar }
  return {
    ground: palette.ground,
    blocks: [{ kind: 'shape', ...line, radius: 0, color: palette.accent }, lead, ...movedDown(words, foot)],
  }
}
