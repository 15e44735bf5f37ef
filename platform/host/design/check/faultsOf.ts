import { contrast } from 'basics/colors'
import type { Rectangle } from 'configurations/placements'
import type { PageLayout, TextBlock } from '../PageLayout'
import type { PlanPage } from '../plan/DesignPlan'
import { groundOf } from '../textBlock'
import { capHeight, textWidth } from '../typefaces'

/** What can be measured on a page as it is laid out, whoever did that. */
export interface PageFaults {
  /** Texts that the page's edge cuts off. */
  readonly beyond: readonly TextBlock[]
  /** Texts that run into others, or out of their place. */
  readonly crowded: readonly TextBlock[]
  /** The one that can be told worst from what lies behind it, where that is a colour. */
  readonly palest?: { readonly text: TextBlock; readonly contrast: number; readonly least: number }
  /** The smallest letters, in points: on paper as they are printed, elsewhere as a phone shows them. */
  readonly smallest?: { readonly text: TextBlock; readonly points: number }
}

export function faultsOf(page: PageLayout, { dpi }: Pick<PlanPage, 'dpi'> = {}): PageFaults {
  const texts = page.blocks.flatMap((block) => (block.kind === 'text' && block.text.trim() ? block : []))
  const letters = new Map(texts.map((text) => [text, lettersOf(text)]))
  const dots = dpi ?? Math.max(page.width, page.height) / phone
  const contrasts = texts.flatMap((text) => {
    const ground = behind(page, text)
    const isLarge = text.size > Math.sqrt(page.width * page.height) / 16
    return ground ? { text, contrast: contrast(text.color, ground), least: isLarge ? 3 : 4.5 } : []
  })
  const sizes = texts.map((text) => ({ text, points: (text.size / dots) * 72 }))
  return {
    beyond: texts.filter((text) => !isWithin(page, letters.get(text))),
    crowded: texts.filter(
      (text) =>
        (letters.get(text)?.width ?? 0) > text.width * 1.02 ||
        texts.some((other) => other !== text && runInto(text, other, letters)),
    ),
    palest: contrasts.sort((a, b) => a.contrast / a.least - b.contrast / b.least)[0],
    smallest: sizes.sort((a, b) => a.points - b.points)[0],
  }
}

/** Inches of the longer side. */
const phone = 6

/** Nobody reads smaller letters. */
export const leastPoints = 5

/** Whether a page has more to say than it has room for. */
export const isOverfull = ({ beyond, crowded, smallest }: PageFaults): boolean =>
  beyond.length > 0 || crowded.length > 0 || (smallest !== undefined && smallest.points < leastPoints)

/** Where the letters of a text are, from its capitals to the last line. */
function lettersOf({ x, y, width, align, lines, face, size, lineHeight }: TextBlock): Rectangle {
  const widest = Math.max(...lines.map((line) => textWidth(line, face, size)))
  const free = width - widest
  return {
    x: x + (align === 'right' ? free : align === 'center' ? free / 2 : 0),
    y,
    width: widest,
    height: capHeight(face, size) + (lines.length - 1) * size * lineHeight,
  }
}

function isWithin(page: PageLayout, letters: Rectangle | undefined): boolean {
  if (!letters) return true
  const spare = Math.max(page.width, page.height) * 0.002
  const { x, y, width, height } = letters
  return x >= -spare && y >= -spare && x + width <= page.width + spare && y + height <= page.height + spare
}

/** How far letters may hang into the next line, of their size. */
const descent = 0.22

function runInto(one: TextBlock, other: TextBlock, letters: ReadonlyMap<TextBlock, Rectangle>): boolean {
  const [a, b] = [letters.get(one), letters.get(other)]
  if (!a || !b) return false
  const across = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const down = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  return across > 1 && down > Math.min(one.size, other.size) * descent
}

const isOn = (text: Rectangle, { x, y, width, height }: Rectangle) =>
  text.x >= x - 1 && text.y >= y - 1 && text.x + text.width <= x + width + 1 && text.y + text.height <= y + height + 1

/** The colour right behind a text; nothing where that is a picture. */
export function behind({ ground, blocks }: PageLayout, text: TextBlock): string | undefined {
  if (text.ground) return text.ground.color
  const letters = groundOf(text)
  const lower = blocks.slice(0, blocks.indexOf(text)).findLast((block) => block.kind !== 'text' && isOn(letters, block))
  if (lower?.kind === 'picture') return undefined
  return lower?.kind === 'shape' ? lower.color : ground
}
