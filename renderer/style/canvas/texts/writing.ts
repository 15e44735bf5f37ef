import { applyWriting, type Writing } from '../../document'
import type { SampleParts } from './sampleTexts'

// How the rules for writing show in sample texts.

/** The rule holds for the whole sentence; a full stop that comes or goes does so in the last part. */
export function applyWritingToParts([before, emphasised, after]: SampleParts, writing: Writing): SampleParts {
  const text = applyWriting(before + emphasised + after, writing)
  const middle = before.length + emphasised.length
  return [text.slice(0, before.length), text.slice(before.length, middle), text.slice(middle)]
}

/** The text of the list item at `index`: numbers and letters count on, any other marker repeats. */
export function listMarker(marker: string, index: number): string {
  const number = /^(\D*)(0*)1(\D*)$/.exec(marker)
  if (number) {
    const [, before, zeros = '', after] = number
    return `${before}${String(index + 1).padStart(zeros.length + 1, '0')}${after}`
  }
  const letter = /^(\P{L}*)([aA])(\P{L}+)$/u.exec(marker)
  if (!letter) return marker
  const [, before, first = 'a', after] = letter
  return `${before}${String.fromCharCode(first.charCodeAt(0) + (index % 26))}${after}`
}

const sentenceEnd = /[.!?…]["'”’»)\]]*(?=\s+\S)/
const phraseEnd = /[,;:](?=\s+\S)| [-–—](?=\s+\S)/

/** Where a text in two colours changes from the first to the second. */
export function twoToneSplit(
  text: string,
  mode: 'sentence' | 'phrase' | number = 'sentence',
): readonly [string, string] {
  const at =
    (mode === 'sentence' ? endOf(text, sentenceEnd) : undefined) ??
    (typeof mode === 'number' ? undefined : endOf(text, phraseEnd)) ??
    wordEndNear(text, typeof mode === 'number' ? mode : 0.5)
  return [text.slice(0, at), text.slice(at)]
}

function endOf(text: string, pattern: RegExp): number | undefined {
  const found = pattern.exec(text)
  return found ? found.index + found[0].length : undefined
}

function wordEndNear(text: string, share: number): number {
  const target = share * text.length
  const ends = [...text.matchAll(/\S(?=\s+\S)/g)].map(({ index }) => index + 1)
  return (
    ends.reduce<number | undefined>(
      (best, end) => (best === undefined || Math.abs(end - target) < Math.abs(best - target) ? end : best),
      undefined,
    ) ?? text.length
  )
}
