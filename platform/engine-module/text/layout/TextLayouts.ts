import type { CanvasKit, Paragraph } from 'canvaskit-wasm'
import { type Block, type Blocks, type ChangeObserver, sameValue } from '../../document'
import type { Size } from '../../geometry'
import type { FieldName } from '../../schema'
import { contentOf, type TextContent } from '../content/TextContent'
import type { Fonts } from '../fonts/Fonts'
import { lengthInFrame } from '../path/Bend'
import { type Track, trackOf } from '../path/Track'
import { layingFields } from './layingFields'
import { layOutText } from './layOutText'
import type { TextLayout } from './TextLayout'

/** What a layout was made for, beside the text itself. */
interface Conditions {
  readonly width: number | undefined
  readonly height: number | undefined
  readonly unit: number
  readonly emojiUri: string | undefined
  readonly fontVersion: number
  /** What of it moves, as it is at the moment. */
  readonly moving: readonly unknown[]
}

interface Known {
  readonly layout: TextLayout
  readonly conditions: Conditions
  isStale: boolean
}

/** The layouts of all texts, each made when it is first needed and again when something has changed that it shows. */
export class TextLayouts implements ChangeObserver {
  readonly hearsOfHelpers = true
  private readonly known = new Map<Block, Known>()

  constructor(
    private readonly kit: CanvasKit,
    private readonly blocks: Blocks,
    private readonly fonts: Fonts,
    private readonly surroundings: () => { readonly unit: number; readonly emojiUri: string | undefined },
    private readonly letterFilesOf: (block: Block) => readonly string[],
  ) {
    blocks.observe(this)
  }

  /** `frame`: the sides that don't follow the text. */
  of(block: Block, frame: Partial<Size>): TextLayout {
    const fits =
      block.values.textOnPath === null &&
      block.values['text/automaticFontSizeEnabled'] &&
      frame.width !== undefined &&
      frame.height !== undefined
    const conditions: Conditions = {
      width: frame.width,
      height: fits ? frame.height : undefined,
      fontVersion: this.fonts.version,
      moving: movingLook(block),
      ...this.surroundings(),
    }
    const known = this.known.get(block)
    if (known && !known.isStale && isSame(known.conditions, conditions)) return known.layout
    const layout = this.layOut(block, conditions, known?.layout)
    this.known.set(block, { layout, conditions, isStale: false })
    return layout
  }

  removed(block: Block): void {
    this.known.get(block)?.layout.delete()
    this.known.delete(block)
  }

  changed(block: Block, field: FieldName): void {
    if (block === this.blocks.document && ['variables', 'spotColors', 'inkShown'].includes(field))
      for (const known of this.known.values()) known.isStale = true
    const known = layingFields.has(field) ? this.known.get(block) : undefined
    if (known) known.isStale = true
  }

  delete(): void {
    for (const { layout } of this.known.values()) layout.delete()
    this.known.clear()
  }

  private layOut(block: Block, { width, height, unit, emojiUri }: Conditions, former: TextLayout | undefined) {
    const { kit, blocks, fonts } = this
    const { textOnPath } = block.values
    const track = textOnPath === null ? undefined : trackOf(kit, textOnPath)
    const content = textOnPath === null ? contentOf(block) : inOneLine(contentOf(block))
    const letterFiles = this.letterFilesOf(block)
    const task = { kit, blocks, fonts, block, content, width, unit, emojiUri, letterFiles, track }
    if (track) return layOnTrack(layOutText({ ...task, width: undefined }, former), block, track, width)
    if (height === undefined) return layOutText(task, former)
    let largest = block.values['text/minAutomaticFontSize']
    let tooLarge = block.values['text/maxAutomaticFontSize']
    let layout = layOutText({ ...task, fontSize: tooLarge }, former)
    if (fitsInto(layout, height)) return layout
    // Always the same steps, so that every engine finds the same size.
    while (tooLarge - largest > Math.max(unit / 4, largest / 200)) {
      const fontSize = (largest + tooLarge) / 2
      layout = layOutText({ ...task, fontSize }, layout)
      if (fitsInto(layout, height)) largest = fontSize
      else tooLarge = fontSize
    }
    return layOutText({ ...task, fontSize: largest }, layout)
  }
}

/** Letters beyond the end of a path would not be seen. */
function layOnTrack(layout: TextLayout, block: Block, track: Track, frame: number | undefined): TextLayout {
  if (frame === undefined) return layout
  const room = lengthInFrame(block, track, frame)
  // Round a closed one, the last letter needs to stand apart from the first.
  const width = layout.width + (track.isClosed ? block.values['text/fontSize'] / 3 : 0)
  return width > room ? layout.shrunk(room / width) : layout
}

/** In height, and without a word that had to be broken. */
const fitsInto = ({ height, paragraphs }: TextLayout, limit: number): boolean =>
  height <= limit && paragraphs.every(({ paragraph }) => paragraph.getNumberOfLines() < 2 || keepsWords(paragraph))

/** The library tells the width of the longest word only while it has room. */
function keepsWords(paragraph: Paragraph): boolean {
  const width = paragraph.getMaxWidth()
  paragraph.layout(Number.POSITIVE_INFINITY)
  const longest = paragraph.getMinIntrinsicWidth()
  paragraph.layout(width)
  return longest <= width
}

const isSame = (one: Conditions, other: Conditions): boolean =>
  one.width === other.width &&
  one.height === other.height &&
  one.unit === other.unit &&
  one.emojiUri === other.emojiUri &&
  one.fontVersion === other.fontVersion &&
  sameValue(one.moving, other.moving)

const nothing: readonly unknown[] = []

const movingLook = ({ values, written }: Block): readonly unknown[] =>
  values === written
    ? nothing
    : (Object.keys(values) as FieldName[]).filter((field) => layingFields.has(field)).map((field) => values[field])

/** Of the same length, so that positions stay what they are. */
const inOneLine = ({ text, runs }: TextContent): TextContent => ({
  text: text.replace(/[\n\u2028]/g, ' '),
  runs,
  paragraphs: [],
})
