import { type Face, textWidth } from './typefaces'
import { months } from './values/calendar'

interface FittedText {
  readonly size: number
  readonly lines: readonly string[]
}

export interface TextRoom {
  readonly width: number
  readonly height: number
  /** Of the font size. */
  readonly lineHeight: number
  /** The part of the last line below its letters that needs no room, of the font size. */
  readonly belowBaseline?: number
  readonly largest: number
  readonly smallest: number
  readonly mostLines?: number
}

/** Part of a room that is filled. The editor sets letters a little wider than they are measured here, and would break a full line. */
const fullLine = 0.985

/** The largest size at which a text fits into its room, with lines of about the same length. */
export function fitText(text: string, face: Face, room: TextRoom): FittedText {
  const width = room.width * fullLine
  const { mostLines = 99, lineHeight, belowBaseline = 0 } = room
  const fits = (size: number) => {
    const lines = wrapped(text, face, size, width)
    const isWithin = lines.every((line) => textWidth(line, face, size) <= width)
    return isWithin && lines.length <= mostLines && (lines.length * lineHeight - belowBaseline) * size <= room.height
  }
  let [low, high] = [room.smallest, room.largest]
  while (high - low > 0.5) {
    const middle = (low + high) / 2
    if (fits(middle)) low = middle
    else high = middle
  }
  const size = fits(room.largest) ? room.largest : Math.floor(low * 2) / 2
  return { size, lines: balanced(text, face, size, width) }
}

const units =
  'minutes?|hours?|days?|weeks?|months?|years?|people|minuten?|stunden?|tagen?|wochen?|monaten?|jahren?|personen'

/** What stays whole: "3 – 1", "40 %", "7 pm", "10 minutes", "6 March", "01632 960 144". No line ends with "&". */
const breaks = new RegExp(
  `(?<! &) (?!(?:[–—%€×]|[ap]m|uhr|(?<=\\d )(?:${units})|(?<=\\d\\.? )(?:${months}))(?!\\p{L}))(?<!\\d [–—] )(?!(?<=\\d\\)? )\\(?\\d)`,
  'iu',
)

const small =
  'an?|the|on|in|at|of|to|for|by|with|and|or|der|die|das|den|dem|eine?|(?<!\\d )am|im|um|zum|zur|auf|für|mit|von|bei|und|oder'

/** Where one would rather break: "Closed / on Mondays", "Mill Lane 4, / 79100 Freiburg", "zum / 75. Geburtstag". */
const goodBreaks = new RegExp(
  `(?<!(?:^| )(?:${small}))${breaks.source}(?!(?<=(?:^| )\\d+\\.? )(?!(?:${small}) )\\p{L})(?!\\d+\\p{L}?(?:[,;:!?)]+(?: |$)|$))`,
  'iu',
)
/** How much more the lines may differ in length for that, of their room. */
const worthOfGood = 0.5

/** Breaks where the text does, and where the next word has no room. */
export function wrapped(text: string, face: Face, size: number, width: number, places = breaks): string[] {
  return text.split('\n').flatMap((paragraph) => {
    const [first = '', ...words] = paragraph.split(places)
    const lines = [first]
    for (const word of words) {
      const longer = `${lines.at(-1)} ${word}`
      if (textWidth(longer, face, size) <= width) lines[lines.length - 1] = longer
      else lines.push(word)
    }
    return lines
  })
}

/** As many lines as needed, and among those the ones that read well and differ little in length. */
export function balanced(text: string, face: Face, size: number, width: number): string[] {
  const usual = wrapped(text, face, size, width)
  if (usual.length === 1) return [text]
  const ways = [goodBreaks, breaks].flatMap((places, rank) =>
    Array.from({ length: 16 }, (_, step) => {
      const lines = wrapped(text, face, size, width * (1 - step * 0.04), places)
      const widths = lines.map((line) => textWidth(line, face, size))
      const widest = Math.max(...widths)
      const fits = lines.length === usual.length && widest <= width
      return { lines, fits, cost: widest - Math.min(...widths) + rank * worthOfGood * width }
    }),
  )
  return ways.filter(({ fits }) => fits).sort((a, b) => a.cost - b.cost)[0]?.lines ?? usual
}
