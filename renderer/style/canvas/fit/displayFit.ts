import type { Pairing, StyleDocument, TextStyle } from 'renderer/bridge'
import { effectiveHighlight } from '../../document/effects'
import { styleFontStack } from '../../document/fontStacks'
import { pairingsOf } from '../../document/pairings'
import { defaultRatio, textStyleOf } from '../../document/textRoles'
import { isItalic, statedWeight } from '../../document/textStyles'
import { drawnItems } from '../pairings/ctaPlacements'
import { tonesOf } from '../texts/sampleLayout'
import { partsOf, twoToneSamples } from '../texts/sampleTexts'
import { applyWritingToParts } from '../texts/writing'

// The sheet is drawn smaller as a whole until its largest headline stands in few lines, so that every relation is kept.

interface SampleFont {
  readonly family: string
  readonly weight: number
  readonly italic: boolean
}

/** Gives the width of a text in em; null where nothing can be measured. */
export type MeasureText = (text: string, font: SampleFont) => number | null

export interface DisplayFit {
  /** Equal for headlines that are set equally. */
  readonly key: string
  readonly ratio: number
  /** Widths in em. */
  readonly words: readonly number[]
  readonly space: number
  readonly maxLines: number
  /** Of the surface around, in units. */
  readonly padding: number
}

/** Smaller texts always fit. */
const largeRatio = 2

export function displayFit(
  document: StyleDocument | null,
  styleId: string,
  scheme: string,
  measure: MeasureText,
): DisplayFit | null {
  const subject = document && largestRole(document)
  if (!subject) return null
  const { textStyle, ratio, padding } = subject
  const isTwoTone = !!tonesOf(effectiveHighlight(document, textStyle), scheme)
  const sample = sampleOf(textStyle, isTwoTone)
  const font = {
    family: styleFontStack(styleId, textStyle.font, textStyle),
    weight: textStyle.shownWeight ?? statedWeight(textStyle),
    italic: isItalic(textStyle),
  }
  const tracking = textStyle.tracking ?? 0
  const widths = sample.split(/\s+/).map((word) => {
    const width = measure(word, font)
    return width === null ? null : width + tracking * word.length
  })
  const [pair, letter] = [measure('a a', font), measure('a', font)]
  if (pair === null || letter === null || !widths.every((width) => width !== null)) return null
  const space = Math.max(0, pair - 2 * letter) + tracking
  const key = JSON.stringify([sample, font, tracking, textStyle.id, ratio, padding, widths])
  return { key, ratio, words: widths, space, maxLines: isTwoTone ? 5 : 3, padding }
}

interface Subject {
  readonly textStyle: TextStyle
  readonly ratio: number
  readonly padding: number
}

function largestRole(document: StyleDocument): Subject | undefined {
  let largest: Subject | undefined
  const consider = (role: string, { surface }: Pairing) => {
    const textStyle = textStyleOf(document, role)
    const ratio = textStyle?.ratio ?? defaultRatio(role)
    if (textStyle && ratio >= largeRatio && ratio > (largest?.ratio ?? 0)) {
      largest = { textStyle, ratio, padding: surface?.padding ?? 0 }
    }
  }
  for (const pairing of pairingsOf(document)) {
    for (const { ref } of drawnItems(document, pairing)) if ('role' in ref) consider(ref.role, pairing)
  }
  return largest
}

function sampleOf({ id, details, ...textStyle }: TextStyle, isTwoTone: boolean): string {
  const twoTone = isTwoTone ? twoToneSamples[id] : undefined
  const text = twoTone ?? applyWritingToParts(partsOf(id), details?.writing).join('')
  switch (textStyle.case ?? (id === 'eyebrow' ? 'uppercase' : 'none')) {
    case 'uppercase':
      return text.toUpperCase()
    case 'lowercase':
      return text.toLowerCase()
    case 'capitalize':
      return text.replace(/(^|\s)(\p{L})/gu, (letter) => letter.toUpperCase())
    default:
      return text
  }
}

/** How many lines the words take; endless when one is wider than the line. */
export function lineCount(words: readonly number[], space: number, width: number): number {
  let lines = 1
  let line = 0
  for (const word of words) {
    if (word > width) return Number.POSITIVE_INFINITY
    if (line === 0) line = word
    else if (line + space + word <= width) line += space + word
    else {
      lines += 1
      line = word
    }
  }
  return lines
}

/** The largest scale, in whole per cent, at which the headline stands in its lines. */
export function fitScale(fit: DisplayFit | null, bodySize: number, columnWidth: number): number {
  if (!fit || columnWidth <= 0) return 1
  for (let percent = 100; percent > 50; percent -= 1) {
    const unit = (bodySize * percent) / 100
    const width = (columnWidth - 2 * fit.padding * unit) / (fit.ratio * unit)
    if (lineCount(fit.words, fit.space, width) <= fit.maxLines) return percent / 100
  }
  return 0.5
}
