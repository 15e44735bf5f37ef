/*
 * Turns a text's content into one form per paragraph, from which `layOutText` builds the library's
 * paragraphs or knows former ones again. Runs are first completed with the block's look, then cut
 * to each paragraph, styled, split for emoji or tabs, and joined again. Style objects are shared
 * and compared by identity on the way, so a piece that must stay apart needs a style object of its
 * own.
 */
import { itemAt } from 'basics/lists'
import type { TextStyle } from 'canvaskit-wasm'
import type { CharacterLook } from '../../schema'
import { isRightToLeft, resolvedAlignment } from '../content/direction'
import { ListCounts } from '../content/ListCounts'
import { type Stretch, shownParagraphs } from '../content/paragraphs'
import { referencesIn } from '../content/references'
import { addedText, type LookedStretch, type ShownText, showParagraph } from '../content/shownText'
import { blockLook, isEmpty, type TextContent } from '../content/TextContent'
import { characterStyle, type LayoutStyle, type ParagraphForm, type StyledPiece } from './buildParagraph'
import type { LayoutTask } from './layOutText'
import { mostTabs, reachStops, stopDistance, tabSign } from './tabStops'

/** A paragraph with all that its layout needs. */
export interface UnlaidParagraph extends Stretch {
  readonly shown: ShownText
  readonly form: ParagraphForm
  /**
   * In the layout's lengths, not the design's; 0 without a marker.
   */
  readonly indent: number
  readonly marker: (StyledPiece & { readonly shown: ShownText }) | undefined
}

/** How far each level of a list is indented, in font sizes. */
export const indentStep = 1.5

/** What the drawing library is told of each paragraph of a text. */
export function paragraphForms(task: LayoutTask): readonly UnlaidParagraph[] {
  const { kit, blocks, fonts, block, content, emojiUri, fontSize, unit } = task
  const { text, paragraphs: looks } = content
  const { values } = block
  const references = referencesIn(text, blocks.document.values.variables)
  const runs = lookedRuns(content, blockLook(block))
  const firstLook = itemAt(runs, 0).look
  const styleOf = styles(task)
  const counts = new ListCounts()
  const emojiFamily = emojiUri && fonts.familyOf(emojiUri)
  const blockAlignment = resolvedAlignment(values['text/horizontalAlignment'], text)

  const stop = (stopDistance * (fontSize ?? firstLook.fontSize)) / unit
  // As many tabs as `mostTabs` give one part more and still pass; a further tab turns stops off
  // for the whole text. The split's limit spares it the rest.
  const hasStops = stop > 0 && text.includes('\t') && text.split('\t', mostTabs + 2).length <= mostTabs + 1

  return shownParagraphs(text).map((stretch, index) => {
    const look = looks[index] ?? {}
    const lineHeight = look.lineHeight ?? values['text/lineHeight']
    const shown = showParagraph(text, stretch, cutRuns(runs, stretch), references, hasStops ? tabSign : undefined)
    // An empty paragraph may have no pieces, so it takes the look of the last run that begins at
    // or before it.
    const first = shown.pieces[0]?.look ?? runs.findLast(({ from }) => from <= stretch.from)?.look ?? firstLook
    const tabs = new Set<TextStyle>()
    const pieces = shown.pieces.flatMap((piece) => {
      const style = styleOf(piece.look, lineHeight)
      if (hasStops && text[piece.from] === '\t') {
        // A copy for each tab keeps `joined` from merging it with its neighbours, and the same
        // object is found again in `tabs` and in the form.
        const own = { ...style }
        tabs.add(own)
        return [{ text: piece.text, style: own }]
      }
      return emojiFamily ? withEmojiFont(piece.text, style, emojiFamily) : [{ text: piece.text, style }]
    })
    const marker = counts.markerOf(look)
    const form: ParagraphForm = {
      // An empty paragraph is as high as its first character would make it.
      pieces: pieces.length > 0 ? joined(pieces) : [{ text: '', style: styleOf(first, lineHeight) }],
      alignment: look.alignment ? resolvedAlignment(look.alignment, text) : blockAlignment,
      isRightToLeft: isRightToLeft(shown.text),
    }
    if (tabs.size > 0) reachStops(kit, fonts, form, tabs, stop)
    // At list level 1, font size 16 and unit 0.5, the indent is 2 × 1.5 × 32 = 96.
    return {
      ...stretch,
      shown,
      form,
      indent: marker ? ((look.listLevel ?? 0) + 1) * indentStep * ((fontSize ?? first.fontSize) / unit) : 0,
      marker: marker ? { text: marker, style: styleOf(first, lineHeight), shown: addedText(marker, first) } : undefined,
    }
  })
}

/** Each piece costs the library much more than a longer one. */
function joined(pieces: readonly StyledPiece[]): readonly StyledPiece[] {
  const groups: { texts: string[]; style: TextStyle }[] = []
  for (const { text, style } of pieces) {
    const last = groups.at(-1)
    // Identity is enough here, since `styles` gives one object for the same look and line height.
    if (last?.style === style) last.texts.push(text)
    else groups.push({ texts: [text], style })
  }
  return groups.map(({ texts, style }) => ({ text: texts.join(''), style }))
}

/** Makes the library's style of each look once. */
function styles({ kit, blocks, fonts, block, emojiUri, letterFiles, fontSize, unit }: LayoutTask) {
  const shared: LayoutStyle = {
    emojiUri,
    letterFiles,
    fontSize,
    scale: 1 / unit,
    letterSpacing: block.values['text/letterSpacing'],
  }
  const made = new Map<CharacterLook, Map<number, TextStyle>>()
  return (look: CharacterLook, lineHeight: number): TextStyle => {
    const known = made.get(look)?.get(lineHeight)
    if (known) return known
    const style = characterStyle(kit, blocks, fonts, look, lineHeight, shared)
    // A look that is known with another line height keeps its inner map and gains an entry.
    made.set(look, (made.get(look) ?? new Map()).set(lineHeight, style))
    return style
  }
}

/** Many fonts have signs such as a heart in black; where a text asks for the emoji, it is taken from the emoji font. */
function withEmojiFont(text: string, style: TextStyle, emojiFamily: string): readonly StyledPiece[] {
  if (!text.includes('\ufe0f')) return [{ text, style }]
  const colored = { ...style, fontFamilies: [emojiFamily, ...(style.fontFamilies ?? [])] }
  // The group in the pattern keeps the emoji among the parts: "a❤️b" gives "a", "❤️" and "b". Two
  // emoji in a row leave an empty part between them, which is dropped, so that `joined` can merge
  // them.
  return text
    .split(/(.\ufe0f\u20e3?)/u)
    .map((part) => ({ text: part, style: part.includes('\ufe0f') ? colored : style }))
    .filter((part) => part.text !== '')
}

/** The runs with everything that they leave to the block. */
function lookedRuns({ runs }: TextContent, base: CharacterLook): readonly LookedStretch[] {
  let from = 0
  return runs.map(({ length, look }) => {
    // Runs without a look of their own share `base` itself, and so its styles. Lengths 3 and 2
    // become 0 to 3 and 3 to 5.
    const stretch = { from, to: from + length, look: isEmpty(look) ? base : { ...base, ...look } }
    from += length
    return stretch
  })
}

/**
 * For a paragraph from 4 to 7, a run from 0 to 5 is cut to 4 to 5. An empty paragraph inside a run
 * gets a stretch without length; where two runs meet, it gets none.
 */
const cutRuns = (runs: readonly LookedStretch[], { from, to }: Stretch): readonly LookedStretch[] =>
  runs
    .filter((run) => run.from < to && run.to > from)
    .map((run) => ({ ...run, from: Math.max(run.from, from), to: Math.min(run.to, to) }))
