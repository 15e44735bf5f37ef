import { itemAt } from 'basics/lists'
import type { Box, Size } from '../../geometry'
import type { CharacterLook } from '../../schema'
import type { Track } from '../path/Track'
import type { Caret, LaidParagraph, Line, Place } from './LaidParagraph'

/**
 * A text as it stands: its paragraphs below each other, in the design's units from the text's first line on. `textInFrame` moves the
 * whole of it down where the frame is higher.
 */
export class TextLayout implements Size {
  private knownLines: readonly Line[] | undefined

  constructor(
    readonly paragraphs: readonly LaidParagraph[],
    /** Design units for one of the layout's, which are pixels: the drawing library rounds smaller lengths. */
    readonly unit: number,
    readonly width: number,
    readonly height: number,
    /** Found by fitting, in design units. */
    readonly fittedSize: number | undefined,
    /** Set when the text, which is one straight line here, is drawn along a path. */
    readonly track: Track | undefined,
    /** By how much it is smaller than its letters should be, for want of room. */
    private readonly shrinkage = 1,
  ) {}

  /** The same paragraphs, smaller. This layout must not be used any more. */
  shrunk(factor: number): TextLayout {
    const { fittedSize, height, paragraphs, track, unit, width } = this
    return new TextLayout(paragraphs, unit * factor, width * factor, height * factor, fittedSize, track, factor)
  }

  /** The font size with which characters are drawn. */
  sizeOf({ fontSize }: Pick<CharacterLook, 'fontSize'>): number {
    return (this.fittedSize ?? fontSize) * this.shrinkage
  }

  /** One after the other, the last one's height may be hidden. */
  get lines(): readonly Line[] {
    this.knownLines ??= this.paragraphs.flatMap((paragraph) =>
      paragraph.lines().map((line) => ({ ...line, ...this.outside(line), baseline: line.baseline * this.unit })),
    )
    return this.knownLines
  }

  caretAt(place: Place): Caret {
    const { x, top, bottom } = this.paragraphOf(place.position).caretAt(place)
    return { x: x * this.unit, top: top * this.unit, bottom: bottom * this.unit }
  }

  placeAt(x: number, y: number): Place {
    const [left, top] = [x / this.unit, y / this.unit]
    const paragraph = this.paragraphs.findLast((paragraph) => top >= paragraph.top) ?? itemAt(this.paragraphs, 0)
    return paragraph.placeAt(left, Math.min(Math.max(top, paragraph.top), paragraph.top + paragraph.height - 0.01))
  }

  /** The index of the line at a height. */
  lineAt(y: number): number {
    return Math.max(
      0,
      this.lines.findLastIndex((line) => line.y <= y),
    )
  }

  lineUnder(y: number): Line {
    return itemAt(this.lines, this.lineAt(y))
  }

  isRightToLeftAt(position: number): boolean {
    return this.paragraphOf(position).form.isRightToLeft
  }

  boxesOf(from: number, to: number): readonly Box[] {
    if (from >= to) return []
    return this.paragraphs
      .filter((paragraph) => paragraph.to >= from && paragraph.from < to)
      .flatMap((paragraph) => paragraph.boxesOf(from, to))
      .map((box) => this.outside(box))
  }

  delete(): void {
    for (const paragraph of this.paragraphs) paragraph.delete()
  }

  private paragraphOf(position: number): LaidParagraph {
    return this.paragraphs.find(({ to }) => position <= to) ?? itemAt(this.paragraphs, -1)
  }

  private outside({ x, y, width, height }: Box): Box {
    const { unit } = this
    return { x: x * unit, y: y * unit, width: width * unit, height: height * unit }
  }
}
