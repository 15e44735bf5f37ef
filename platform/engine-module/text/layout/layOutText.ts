import type { CanvasKit, TextStyle } from 'canvaskit-wasm'
import type { TextHorizontalAlignment } from 'editor-kit/module'
import { type Block, type Blocks, sameValue } from '../../document'
import type { CharacterLook, ParagraphLook } from '../../schema'
import { paragraphsOf, type Stretch } from '../content/paragraphs'
import { referencesIn } from '../content/references'
import { type LookedStretch, showParagraph } from '../content/shownText'
import { blockLook, type TextContent } from '../content/TextContent'
import type { Fonts } from '../fonts/Fonts'
import type { Track } from '../path/Track'
import {
  buildParagraph,
  characterStyle,
  type LayoutStyle,
  type ParagraphForm,
  type StyledPiece,
} from './buildParagraph'
import { LaidParagraph, type Marker } from './LaidParagraph'
import { TextLayout } from './TextLayout'

export interface LayoutTask {
  readonly kit: CanvasKit
  readonly blocks: Blocks
  readonly fonts: Fonts
  readonly block: Block
  readonly content: TextContent
  /** In design units; nothing while the text sets its width itself. */
  readonly width: number | undefined
  /** Design units for one pixel of the layout. */
  readonly unit: number
  readonly emojiUri: string | undefined
  readonly fontSize?: number | undefined
  readonly track?: Track | undefined
}

/** So that a width that a text had chosen itself doesn't break its longest line. */
const slack = 0.02

/** Lays a text out. Paragraphs that `former` has already are taken over from it, all others of it are deleted. */
export function layOutText(task: LayoutTask, former?: TextLayout): TextLayout {
  const { block, fontSize, unit } = task
  const spare = new Set(former?.paragraphs)
  const limit = task.width === undefined ? undefined : Math.max(0, task.width / unit)
  const paragraphs = formsOf(task).map((form) => settle(task, form, spare, limit))
  for (const paragraph of spare) paragraph.delete()

  const widest = Math.max(...paragraphs.map(({ paragraph, indent }) => paragraph.getMaxIntrinsicWidth() + indent))
  const width = limit ?? widest
  const base = (fontSize ?? block.values['text/fontSize']) / unit
  const gap = block.values['text/paragraphSpacing'] * base
  let top = 0
  for (const laid of paragraphs) {
    // What isn't flush left needs to know how wide the text has become.
    const isFlushLeft = laid.form.alignment === 'Left' && !laid.form.isRightToLeft
    if (limit === undefined && !isFlushLeft) laid.paragraph.layout(width - laid.indent + slack)
    laid.x = laid.form.isRightToLeft ? 0 : laid.indent
    laid.top = top
    top += laid.height + gap
  }
  return new TextLayout(paragraphs, unit, width * unit, (top - gap) * unit, fontSize, task.track)
}

interface UnlaidParagraph extends Stretch {
  readonly shown: LaidParagraph['shown']
  readonly form: ParagraphForm
  readonly indent: number
  readonly marker: { readonly text: string; readonly style: TextStyle } | undefined
}

function settle(task: LayoutTask, unlaid: UnlaidParagraph, spare: Set<LaidParagraph>, limit: number | undefined) {
  const { kit, fonts } = task
  const { from, to, shown, form, indent, marker } = unlaid
  const known = [...spare].find((laid) => sameValue(laid.form, form))
  if (known) spare.delete(known)
  const paragraph = known?.paragraph ?? buildParagraph(kit, fonts, form)
  known?.marker?.paragraph.delete()
  const width = limit === undefined ? Number.POSITIVE_INFINITY : Math.max(0, limit - indent) + slack
  if (!known || paragraph.getMaxWidth() !== width) paragraph.layout(width)
  const lift = Math.max(...form.pieces.map(({ style }) => liftOf(kit, fonts, style)))
  return new LaidParagraph(kit, from, to, shown, form, paragraph, indent, marker && layOutMarker(task, marker), lift)
}

/** How much lower than in the middle of its line the library draws a font: it stretches ascent and descent alike. */
function liftOf(
  kit: CanvasKit,
  fonts: Fonts,
  { fontFamilies = [], fontSize = 0, heightMultiplier = 1 }: TextStyle,
): number {
  const { ascent, descent } = fonts.measuresOf(fontFamilies, () => {
    const style = new kit.TextStyle({ fontFamilies, fontSize: 100 })
    const letter = buildParagraph(kit, fonts, {
      pieces: [{ text: 'x', style }],
      alignment: 'Left',
      isRightToLeft: false,
    })
    letter.layout(Number.POSITIVE_INFINITY)
    const line = letter.getLineMetricsAt(0)
    letter.delete()
    return { ascent: (line?.ascent ?? 0) / 100, descent: (line?.descent ?? 0) / 100 }
  })
  const height = ascent + descent
  return height > 0 ? fontSize * (heightMultiplier - height) * (ascent / height - 0.5) : 0
}

function layOutMarker({ kit, fonts }: LayoutTask, piece: { text: string; style: TextStyle }): Marker {
  const paragraph = buildParagraph(kit, fonts, { pieces: [piece], alignment: 'Left', isRightToLeft: false })
  paragraph.layout(Number.POSITIVE_INFINITY)
  return { paragraph, width: paragraph.getMaxIntrinsicWidth(), gap: (piece.style.fontSize ?? 0) / 2 }
}

function formsOf(task: LayoutTask): readonly UnlaidParagraph[] {
  const { kit, blocks, fonts, block, content, emojiUri, fontSize, unit } = task
  const { text, paragraphs: looks } = content
  const { values } = block
  const base = blockLook(block)
  const shared: LayoutStyle = { emojiUri, fontSize, scale: 1 / unit, letterSpacing: values['text/letterSpacing'] }
  const references = referencesIn(text, blocks.document.values.variables)
  const runs = lookedRuns(content, base)
  const styles = new Map<CharacterLook, Map<number, TextStyle>>()
  const styleOf = (look: CharacterLook, lineHeight: number): TextStyle => {
    const known = styles.get(look)?.get(lineHeight)
    if (known) return known
    const style = characterStyle(kit, blocks, fonts, look, lineHeight, shared)
    styles.set(look, (styles.get(look) ?? new Map()).set(lineHeight, style))
    return style
  }
  const counts = new ListCounts()

  return paragraphsOf(text).map((stretch, index) => {
    const look = looks[index] ?? {}
    const lineHeight = look.lineHeight ?? values['text/lineHeight']
    const shown = showParagraph(text, stretch, cutRuns(runs, stretch), references)
    const alignment = look.alignment ?? values['text/horizontalAlignment']
    const first = shown.pieces[0]?.look ?? runs.findLast(({ from }) => from <= stretch.from)?.look ?? base
    const pieces = shown.pieces.flatMap((piece) => {
      const style = styleOf(piece.look, lineHeight)
      return fonts.isThere(emojiUri) ? withEmojiFont(piece.text, style, emojiUri) : [{ text: piece.text, style }]
    })
    const marker = counts.markerOf(look)
    return {
      ...stretch,
      shown,
      form: {
        pieces: pieces.length > 0 ? pieces : [{ text: '', style: styleOf(first, lineHeight) }],
        alignment: resolvedAlignment(alignment, text),
        isRightToLeft: isRightToLeft(shown.text),
      },
      indent: marker ? ((look.listLevel ?? 0) + 1) * 1.5 * ((fontSize ?? first.fontSize) / unit) : 0,
      marker: marker ? { text: marker, style: styleOf(first, lineHeight) } : undefined,
    }
  })
}

/** Many fonts have signs such as a heart in black; where a text asks for the emoji, it is taken from the emoji font. */
function withEmojiFont(text: string, style: TextStyle, emojiFamily: string): readonly StyledPiece[] {
  if (!text.includes('\ufe0f')) return [{ text, style }]
  const colored = { ...style, fontFamilies: [emojiFamily, ...(style.fontFamilies ?? [])] }
  return text
    .split(/(.\ufe0f\u20e3?)/u)
    .map((part) => ({ text: part, style: part.includes('\ufe0f') ? colored : style }))
    .filter((part) => part.text !== '')
}

/** The runs with everything that they leave to the block. */
export function lookedRuns({ runs }: TextContent, base: CharacterLook): readonly LookedStretch[] {
  let from = 0
  return runs.map(({ length, look }) => {
    const stretch = { from, to: from + length, look: Object.keys(look).length > 0 ? { ...base, ...look } : base }
    from += length
    return stretch
  })
}

const cutRuns = (runs: readonly LookedStretch[], { from, to }: Stretch): readonly LookedStretch[] =>
  runs
    .filter((run) => run.from < to && run.to > from)
    .map((run) =>
      run.from >= from && run.to <= to ? run : { ...run, from: Math.max(run.from, from), to: Math.min(run.to, to) },
    )

/** By the first letter that has a direction. */
export const isRightToLeft = (text: string): boolean =>
  /^[^\p{L}]*[\p{Script=Hebrew}\p{Script=Arabic}\p{Script=Syriac}\p{Script=Thaana}\p{Script=Nko}]/u.test(text)

/** `Auto` goes by the direction of the whole text. */
export function resolvedAlignment(alignment: TextHorizontalAlignment, text: string): ParagraphForm['alignment'] {
  if (alignment !== 'Auto') return alignment
  return isRightToLeft(text) ? 'Right' : 'Left'
}

/** Numbers the paragraphs of ordered lists, each level by itself. */
class ListCounts {
  private counts: number[] = []

  markerOf({ listStyle = 'None', listLevel: level = 0 }: ParagraphLook): string | undefined {
    if (listStyle === 'None') {
      this.counts = []
      return undefined
    }
    this.counts.length = Math.min(this.counts.length, level + 1)
    if (listStyle === 'Unordered') return bullets[level % bullets.length]
    this.counts[level] = (this.counts[level] ?? 0) + 1
    return `${this.counts[level]}.`
  }
}

const bullets: readonly string[] = ['•', '◦', '▪']
