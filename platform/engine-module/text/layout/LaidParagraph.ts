import type { CanvasKit, Paragraph } from 'canvaskit-wasm'
import type { Box } from '../../geometry'
import type { Stretch } from '../content/paragraphs'
import { characterEnd, characterStart } from '../content/positions'
import type { ShownText } from '../content/shownText'
import type { ParagraphForm } from './buildParagraph'
import type { UnlaidParagraph } from './paragraphForms'
import { lineSeparator } from './tornWords'

/** Where the caret stands. */
export interface Place {
  readonly position: number
  /** It belongs to the character before it: a position may be the end of one line and the beginning of the next. */
  readonly isBehind: boolean
}

export interface Caret {
  readonly x: number
  readonly top: number
  readonly bottom: number
}

export interface Line extends Stretch, Box {
  readonly baseline: number
}

/** A list's number or bullet before a paragraph. */
export interface Marker {
  readonly paragraph: Paragraph
  readonly shown: ShownText
  readonly width: number
  readonly gap: number
}

/** One paragraph, laid out by the drawing library. Its coordinates are the whole layout's. */
export class LaidParagraph implements Stretch {
  /** The left and top of the lines, set when the paragraphs are put below each other. */
  x = 0
  top = 0

  readonly from: number
  readonly to: number
  readonly shown: ShownText
  readonly form: ParagraphForm
  readonly indent: number

  constructor(
    private readonly kit: CanvasKit,
    { from, to, shown, form, indent }: UnlaidParagraph,
    readonly paragraph: Paragraph,
    readonly marker: Marker | undefined,
    /** The library puts most of the space between lines above them; half of it belongs there. */
    private readonly lift: number,
    /** The spaces that end their line, since the next word needs one of its own. They hold for the present width. */
    readonly breaks: readonly number[],
  ) {
    this.from = from
    this.to = to
    this.shown = shown
    this.form = form
    this.indent = indent
  }

  /** From where the library's own coordinates count. */
  get drawnTop(): number {
    return this.top - this.lift
  }

  /** The marker stands before the first line, on the side from which it is read. */
  get markerX(): number {
    const { marker, form, paragraph } = this
    if (!marker) return this.x
    const first = paragraph.getLineMetricsAt(0)
    const gap = marker.gap
    if (form.isRightToLeft) return this.x + (first ? first.left + first.width : paragraph.getMaxWidth()) + gap
    return this.x + (first?.left ?? 0) - gap - marker.width
  }

  get height(): number {
    return this.paragraph.getHeight()
  }

  caretAt(place: Place): Caret {
    const { shown, paragraph } = this
    const length = shown.text.length
    if (length === 0) return this.emptyCaret()
    const asked = shown.toShown(place.position)
    // Within an emoji there is no place for it.
    const at = asked < length ? Math.min(asked, characterStart(shown.text, asked + 1)) : asked
    const isBehind = at > 0 && (place.isBehind || at === length)
    if (isBehind && at === length && shown.text.endsWith(lineSeparator)) {
      const line = paragraph.getLineMetricsAt(paragraph.getNumberOfLines() - 1)
      if (line)
        return this.placed(line.left, line.baseline - line.ascent - this.lift, line.baseline + line.descent - this.lift)
    }
    const [from, to] = isBehind ? [characterStart(shown.text, at), at] : [at, characterEnd(shown.text, at)]
    const { RectHeightStyle, RectWidthStyle, TextDirection } = this.kit
    const [character] = paragraph.getRectsForRange(from, to, RectHeightStyle.Tight, RectWidthStyle.Tight)
    const [line] = paragraph.getRectsForRange(from, to, RectHeightStyle.Max, RectWidthStyle.Tight)
    if (!character || !line) return this.emptyCaret()
    const [left = 0, top = 0, right = 0, bottom = 0] = character.rect
    const isLeft = (character.dir.value === TextDirection.LTR.value) !== isBehind
    // Fonts for some scripts reach far beyond their line.
    const [, lineTop = 0, , lineBottom = 0] = line.rect
    return this.placed(
      isLeft ? left : right,
      Math.max(top - this.lift, lineTop),
      Math.min(bottom - this.lift, lineBottom),
    )
  }

  placeAt(x: number, y: number): Place {
    const { pos, affinity } = this.paragraph.getGlyphPositionAtCoordinate(x - this.x, y - this.top)
    const { text } = this.shown
    // Behind a forced break the next line begins.
    const isBehindBreak =
      pos > 0 && pos <= text.length && (text[pos - 1] === lineSeparator || this.breaks.includes(pos - 1))
    const at = isBehindBreak && this.isAboveLastOf(pos, y) ? pos - 1 : pos
    const position = this.shown.toKept(at)
    // The value of a variable is as one character: a place within it is at its nearer end.
    const way = this.shown.toShown(position) - at
    const isUpstream = affinity.value === this.kit.Affinity.Upstream.value
    return { position, isBehind: way === 0 ? isUpstream && at > 0 : way > 0 }
  }

  private isAboveLastOf(position: number, y: number): boolean {
    const [box] = this.rects(position - 1, position, this.kit.RectHeightStyle.Max)
    return box !== undefined && y < box.y + box.height
  }

  /** What is marked when a stretch is selected. */
  boxesOf(from: number, to: number): readonly Box[] {
    const start = this.shown.toShown(Math.max(from, this.from))
    const end = this.shown.toShown(Math.min(to, this.to))
    const boxes = end > start ? this.rects(start, end, this.kit.RectHeightStyle.Max) : []
    if (to <= this.to) return boxes
    // The line feed behind it is selected, too.
    const caret = this.caretAt({ position: this.to, isBehind: false })
    return [
      ...boxes,
      { x: caret.x, y: caret.top, width: (caret.bottom - caret.top) / 4, height: caret.bottom - caret.top },
    ]
  }

  lines(): readonly Line[] {
    const { shown, paragraph } = this
    const metrics = paragraph.getLineMetrics()
    if (metrics.length === 0)
      return [
        { from: this.from, to: this.to, x: this.x, y: this.top, width: 0, height: this.height, baseline: this.top },
      ]
    // The library counts that behind the last letter as a part of the line.
    const spacing = this.form.pieces.at(-1)?.style.letterSpacing ?? 0
    let [bottom, end] = [0, 0]
    return metrics.map(({ startIndex, endIncludingNewline, left, width, height, baseline }) => {
      const line = {
        from: shown.toKept(end),
        to: shown.toKept(Math.max(startIndex, endIncludingNewline)),
        x: this.x + left,
        y: this.top + bottom,
        width: Math.max(0, width - spacing),
        height,
        baseline: this.drawnTop + baseline,
      }
      bottom += height
      end = endIncludingNewline
      return line
    })
  }

  delete(): void {
    this.paragraph.delete()
    this.marker?.paragraph.delete()
  }

  private rects(from: number, to: number, height: typeof this.kit.RectHeightStyle.Max): readonly Box[] {
    return this.paragraph
      .getRectsForRange(from, to, height, this.kit.RectWidthStyle.Tight)
      .map(({ rect: [left = 0, top = 0, right = 0, bottom = 0] }) => ({
        x: this.x + left,
        y: (height === this.kit.RectHeightStyle.Tight ? this.drawnTop : this.top) + top,
        width: right - left,
        height: bottom - top,
      }))
  }

  private emptyCaret(): Caret {
    const { alignment, isRightToLeft } = this.form
    const width = this.paragraph.getMaxWidth()
    const part = { Left: 0, Center: 0.5, Right: 1, Justify: isRightToLeft ? 1 : 0 }[alignment]
    // Without an end where the text sets its width itself and stands on the left.
    return this.placed(Number.isFinite(width) ? width * part : 0, 0, this.height)
  }

  /** Spaces at the end of a full line hang out of the frame, but the caret stays in it. */
  private placed(x: number, top: number, bottom: number): Caret {
    const inside = Math.min(Math.max(0, x), this.paragraph.getMaxWidth())
    return { x: this.x + inside, top: this.top + top, bottom: this.top + bottom }
  }
}
