import { bottomOf } from '../textBlock'
import { pictureIn } from './blocks'
import type { Layout, Page, PlacedGroup } from './Page'
import { setLead } from './Page'
import { heightIn, movedDown, setWords } from './setWords'

/** Who sends a letter, in the corner: the rest is for the address and the stamp. */
export function envelope(page: Page): Layout {
  const { unit, words: free, palette } = page
  const room = { ...free, width: free.width * 0.5, height: unit * 5 }
  const lead = setLead(page, { ...room, largest: unit * 4, mostLines: 2 })
  const y = bottomOf(lead) + unit * 3
  const words = setWords(page, { ...room, y, height: unit * 14 }, { color: palette.ink, largest: 2.8, mostColumns: 1 })
  return { ground: '#ffffff', blocks: [lead, ...words] }
}

const [across, down] = [3, 4]
/** Days stand below each other only in letters of one width. */
const days = { family: 'JetBrains Mono', weight: 400 }
const isMonth = ({ rows }: PlacedGroup) => rows.some((row) => row.includes('\n'))

/** A year: its months in rows of three, below a picture. */
export function calendar(page: Page): Layout {
  const { width, height, unit, words: free, palette, groups } = page
  const color = palette.ink
  const picture = { x: 0, y: 0, width, height: height * 0.24 }
  const lead = setLead(page, {
    ...free,
    y: picture.height + unit * 6,
    height: unit * 8,
    largest: unit * 8,
    mostLines: 1,
  })
  const others = { ...page, groups: groups.filter((group) => !isMonth(group)) }
  const words = setWords(others, { ...free, y: 0, height: unit * 7 }, { color, largest: 2.6 })
  const top = bottomOf(lead) + unit * 4
  const start = top + (words.length > 0 ? heightIn(words) + unit * 5 : unit)
  const gap = unit * 2.5
  const cell = {
    width: (free.width - gap * (across - 1)) / across,
    height: (bottomOf(free) - start - gap * (down - 1)) / down,
  }
  const setAt = (largest: number) =>
    groups.filter(isMonth).map((month, place) => {
      const [x, y] = [
        free.x + (place % across) * (cell.width + gap),
        start + Math.floor(place / across) * (cell.height + gap),
      ]
      return setWords({ ...page, text: days, strong: days, groups: [month] }, { x, y, ...cell }, { color, largest })
    })
  // The longest month says how large all are.
  const largest = Math.min(...setAt(3).flatMap((blocks) => blocks.at(-1)?.size ?? [])) / unit
  return {
    ground: palette.ground,
    blocks: [pictureIn(picture, 0), lead, ...movedDown(words, top), ...setAt(largest).flat()],
  }
}
