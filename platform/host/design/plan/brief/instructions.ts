import { thingsIn } from '../../things'
import {
  addresses,
  courtesies,
  cuts,
  denials,
  fillers,
  formats,
  kinds,
  looks,
  otherParts,
  parts,
  pictured,
  pictures,
  requests,
  sides,
  sounds,
} from './vocabulary'
import { consistsOf } from './wholly'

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

/**
 * What becomes of a phrase that is said to the agent; nothing if it's for the page. One that consists of words for designs alone is
 * an order. Among others it is one if it asks for something, or against it, and tells no fact.
 */
export function instructionIn(text: string, { isFilm, hasSides }: About): Heard | undefined {
  if (/[“"„«]/.test(text)) return undefined
  if (text.search(addresses) === 0 && !holdsFact(text)) return 'followed'
  const isDenied = says(text, denials)
  const heard = isFilm ? [sounds, cuts] : []
  const heeded = [...formats, ...kinds, ...looks, parts, ...heard]
  const others = [otherParts, ...(isDenied ? [pictured] : []), ...(hasSides ? sides : [])]
  const spoken = [fillers, requests, denials, courtesies]
  // "No ads" may be a promise.
  const isTold = isDenied ? says(text, ...formats, ...looks, parts, ...heard) : says(text, ...heeded)
  if (isTold && consistsOf(text, ...heeded, ...spoken)) return 'followed'
  if (!isTold && !says(text, ...others)) return undefined
  // Of a few things there are pictures to be had.
  if (!isDenied && says(text, pictures) && thingsIn(text).length > 0) return 'followed'
  // What a design doesn't have by itself needn't be left out.
  if (consistsOf(text, ...others, ...heeded, ...spoken)) return isDenied ? 'followed' : 'leftOut'
  return says(text, denials, requests) && !holdsFact(without(text, ...heeded)) ? 'leftOut' : undefined
}

const without = (text: string, ...vocabulary: readonly RegExp[]): string =>
  vocabulary.reduce((rest, words) => rest.replace(words, ' '), text)

/** Numbers, quotations, addresses and names are for the page. */
export const holdsFact = (text: string): boolean => /[\d“"„«€$£@]|(?<=\S )\p{Lu}\p{L}+ \p{Lu}|www\./u.test(text)
