import { thingsIn } from '../../things'
import { addresses, denials, kinds, pictures, requests } from './vocabulary'
import { type Meaning, wordsIn } from './wordsIn'

/** Tells what is said to whoever designs from what is for whoever reads the page. */

export interface About {
  readonly isFilm: boolean
  /** A card or a shirt has a front and a back, of which people speak. */
  readonly hasSides?: boolean
}

export type Heard = 'followed' | 'leftOut'

export const says = (text: string, ...vocabulary: readonly RegExp[]) =>
  vocabulary.some((words) => text.search(words) >= 0)

export const hasKind = (text: string): boolean => says(text, ...kinds)

/** Words that say nothing of a design by themselves. */
export const neutral: readonly Meaning[] = ['filler', 'joint', 'request', 'denial', 'courtesy']

/**
 * What becomes of a phrase that is said to the agent; nothing if it's for the page. One that consists of words for designs alone is
 * an order. Among others it is one if it asks for something, or against it, and tells no fact.
 */
export function instructionIn(text: string, { isFilm, hasSides }: About): Heard | undefined {
  if (/[“"„«]/.test(text)) return undefined
  if (text.search(addresses) === 0 && !holdsFact(text)) return 'followed'
  const words = wordsIn(text)
  const has = (...those: readonly Meaning[]) => words.some(({ means }) => means && those.includes(means))
  const isDenied = says(text, denials)
  const heeded: readonly Meaning[] = ['format', 'look', 'part', ...(isFilm ? (['sound'] as const) : []), 'kind']
  const others: readonly Meaning[] = [
    'otherPart',
    ...(isDenied ? (['pictured'] as const) : []),
    ...(hasSides ? (['side'] as const) : []),
  ]
  const without = (...those: readonly Meaning[]) =>
    words.filter(({ means }) => !means || ![...those, ...neutral].includes(means))
  // "No ads" may be a promise.
  const isTold = has(...(isDenied ? heeded.slice(0, -1) : heeded))
  if (isTold && without(...heeded).length === 0) return 'followed'
  if (!isTold && !has(...others)) return undefined
  // Of a few things there are pictures to be had.
  if (!isDenied && says(text, pictures) && thingsIn(text).length > 0) return 'followed'
  // What a design doesn't have by itself needn't be left out.
  if (without(...heeded, ...others).length === 0) return isDenied ? 'followed' : 'leftOut'
  const rest = words.filter(({ means }) => !means || !heeded.includes(means)).map((word) => word.text)
  return says(text, denials, requests) && !holdsFact(rest.join(' ')) ? 'leftOut' : undefined
}

/** Numbers, quotations, addresses and names are for the page. */
export const holdsFact = (text: string): boolean => /[\d“"„«€$£@]|(?<=\S )\p{Lu}\p{L}+ \p{Lu}|www\./u.test(text)
