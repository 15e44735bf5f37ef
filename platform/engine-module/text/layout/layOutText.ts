import type { CanvasKit, TextStyle } from 'canvaskit-wasm'
import { type Block, type Blocks, sameValue } from '../../document'
import type { TextContent } from '../content/TextContent'
import type { Fonts } from '../fonts/Fonts'
import type { Track } from '../path/Track'
import { buildParagraph, type ParagraphForm, type StyledPiece } from './buildParagraph'
import { LaidParagraph, type Marker } from './LaidParagraph'
import { indentStep, paragraphForms, type UnlaidParagraph } from './paragraphForms'
import { TextLayout } from './TextLayout'
import { brokenAt, spacesBeforeTornWords } from './tornWords'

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
  readonly letterFiles: readonly string[]
  readonly fontSize?: number | undefined
  readonly track?: Track | undefined
}

/** So that a width that a text had chosen itself doesn't break its longest line. */
const slack = 0.02

/** Lays a text out. Paragraphs that `former` has already are taken over from it, all others of it are deleted. */
export function layOutText(task: LayoutTask, former?: TextLayout): TextLayout {
  const { block, fontSize, unit } = task
  const { values } = block
  const limit = task.width === undefined ? undefined : Math.max(0, task.width / unit)
  const forms = paragraphForms(task)
  const known = knownParagraphs(former?.paragraphs ?? [], forms)
  const paragraphs = forms.map((form, index) => layOutParagraph(task, form, known[index], limit))

  const width = limit ?? Math.max(0, ...paragraphs.map((laid) => laid.paragraph.getMaxIntrinsicWidth() - roomFor(laid)))
  const gap = (values['text/paragraphSpacing'] * (fontSize ?? values['text/fontSize'])) / unit
  let top = 0
  for (const laid of paragraphs) {
    // What isn't flush left needs to know how wide the text has become.
    const isFlushLeft = laid.form.alignment === 'Left' && !laid.form.isRightToLeft
    if (limit === undefined && !isFlushLeft) laid.paragraph.layout(width + roomFor(laid) + slack)
    laid.x = (laid.form.isRightToLeft ? 0 : laid.indent) + startOf(laid.form)
    laid.top = top
    top += laid.height + gap
  }
  return new TextLayout(paragraphs, unit, width * unit, (top - gap) * unit, fontSize, task.track)
}

/** The library puts a letter's spacing behind it, but moves lines that begin on the left by half of the first one's. */
function startOf({ pieces, alignment, isRightToLeft }: ParagraphForm): number {
  const beginsLeft = alignment === 'Left' || (alignment === 'Justify' && !isRightToLeft)
  return beginsLeft ? -(pieces[0]?.style.letterSpacing ?? 0) / 2 : 0
}

/** By how much a paragraph is laid out wider than the text is. */
const roomFor = ({ form, indent }: Pick<UnlaidParagraph, 'form' | 'indent'>): number =>
  (form.pieces.at(-1)?.style.letterSpacing ?? 0) - indent

/** The former paragraphs that are as before: an edit leaves those in front of it and behind it. All others are deleted. */
function knownParagraphs(
  former: readonly LaidParagraph[],
  forms: readonly UnlaidParagraph[],
): readonly (LaidParagraph | undefined)[] {
  const shorter = Math.min(former.length, forms.length)
  const isSame = (one: number, other: number) => sameValue(former.at(one)?.form, forms.at(other)?.form)
  let before = 0
  while (before < shorter && isSame(before, before)) before++
  let behind = 0
  while (behind < shorter - before && isSame(-1 - behind, -1 - behind)) behind++
  for (const paragraph of former.slice(before, former.length - behind)) paragraph.delete()
  const moved = former.length - forms.length
  return forms.map((_, index) => {
    if (index < before) return former[index]
    return index >= forms.length - behind ? former[index + moved] : undefined
  })
}

function layOutParagraph(
  task: LayoutTask,
  unlaid: UnlaidParagraph,
  known: LaidParagraph | undefined,
  limit: number | undefined,
): LaidParagraph {
  const { kit, fonts } = task
  const { form, marker } = unlaid
  known?.marker?.paragraph.delete()
  // As the library keeps it, so that an equal width is known again.
  const width =
    limit === undefined ? Number.POSITIVE_INFINITY : Math.fround(Math.max(0, limit + roomFor(unlaid)) + slack)
  const { breaks, paragraph } = known?.paragraph.getMaxWidth() === width ? known : inWidth(task, form, width, known)
  const lift = Math.max(...form.pieces.map(({ style }) => liftOf(kit, fonts, style)))
  return new LaidParagraph(kit, unlaid, paragraph, marker && layOutMarker(task, marker, form), lift, breaks)
}

function inWidth(
  { kit, fonts }: LayoutTask,
  form: ParagraphForm,
  width: number,
  known: LaidParagraph | undefined,
): Pick<LaidParagraph, 'paragraph' | 'breaks'> {
  const isWhole = known?.breaks.length === 0
  if (!isWhole) known?.paragraph.delete()
  const paragraph = isWhole ? known.paragraph : buildParagraph(kit, fonts, form)
  paragraph.layout(width)
  const breaks = spacesBeforeTornWords(paragraph, form)
  if (breaks.length === 0) return { paragraph, breaks }
  paragraph.delete()
  const broken = buildParagraph(kit, fonts, brokenAt(form, breaks))
  broken.layout(width)
  return { paragraph: broken, breaks }
}

function layOutMarker(
  { kit, fonts }: LayoutTask,
  piece: NonNullable<UnlaidParagraph['marker']>,
  { isRightToLeft }: ParagraphForm,
): Marker {
  const paragraph = layOutLine(kit, fonts, piece, isRightToLeft)
  const width = paragraph.getMaxIntrinsicWidth()
  const { fontSize = 0 } = piece.style
  // A number of two digits comes nearer to its paragraph before it leaves the frame.
  const gap = Math.min(fontSize / 2, Math.max(fontSize / 6, fontSize * indentStep - width))
  return { paragraph, shown: piece.shown, width, gap }
}

function layOutLine(kit: CanvasKit, fonts: Fonts, piece: StyledPiece, isRightToLeft = false) {
  const paragraph = buildParagraph(kit, fonts, { pieces: [piece], alignment: 'Left', isRightToLeft })
  paragraph.layout(Number.POSITIVE_INFINITY)
  return paragraph
}

/** How much lower than in the middle of its line the library draws a font: it stretches ascent and descent alike. */
function liftOf(
  kit: CanvasKit,
  fonts: Fonts,
  { fontFamilies = [], fontSize = 0, heightMultiplier = 1 }: TextStyle,
): number {
  const { ascent, descent } = fonts.measuresOf(fontFamilies, () => {
    const letter = layOutLine(kit, fonts, { text: 'x', style: new kit.TextStyle({ fontFamilies, fontSize: 100 }) })
    const line = letter.getLineMetricsAt(0)
    letter.delete()
    return { ascent: (line?.ascent ?? 0) / 100, descent: (line?.descent ?? 0) / 100 }
  })
  const height = ascent + descent
  return height > 0 ? fontSize * (heightMultiplier - height) * (ascent / height - 0.5) : 0
}
