import { thingsIn } from '../../motifs'
import { sizeIn } from '../format/sizeIn'
import { denials, kinds, ofOneself, otherParts, withoutPictures } from './vocabulary'
import { voiceOf } from './voice/voiceOf'
import { isContact, isPlace, isPrice, isWhen } from './wholly'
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
 * Above these, somebody surely speaks to whoever designs. Where no word of a phrase is known to do so, it takes more: a wish on the page can
 * be deleted, but a line that's missing from it may go unnoticed.
 */
const sure = 0.55
const surer = { wish: 0.92, talk: 0.95 }
const designing: readonly (Meaning | undefined)[] = ['format', 'part', 'otherPart', 'request']

const speaksOfDesigns = (text: string, isFilm = false): boolean =>
  says(text, ofOneself) || wordsIn(text).some(({ means }) => designing.includes(means) || (isFilm && means === 'sound'))

function isHeard(text: string, { isFilm }: About): boolean {
  const { wish, talk } = voiceOf(text)
  return speaksOfDesigns(text, isFilm) ? Math.max(wish, talk) >= sure : wish >= surer.wish || talk >= surer.talk
}

const heeded: readonly (Meaning | undefined)[] = ['format', 'look', 'part', 'kind']

/** Whether a phrase consists of words for designs alone. */
export const isOrder = (text: string, { isFilm }: About): boolean =>
  consistsOf(text, isFilm ? [...heeded, 'sound'] : heeded)

/** The same, whether or not the agent can do it. */
export const isOfDesigns = (text: string, { isFilm }: About): boolean =>
  consistsOf(text, [...heeded, 'otherPart', ...(isFilm ? (['sound'] as const) : [])])

function consistsOf(text: string, meanings: readonly (Meaning | undefined)[]): boolean {
  const telling = wordsIn(text).filter(({ means }) => !means || !neutral.includes(means))
  return telling.length > 0 && telling.every(({ means }) => meanings.includes(means))
}

export const isTalk = (text: string): boolean => voiceOf(text).talk > (speaksOfDesigns(text) ? 0.75 : surer.talk)

const pictures = /photo|picture|drawing|illustration|foto|bild|zeichnung/i

/** What a design doesn't have by itself needn't be left out. */
export function isNever(text: string): boolean {
  const words = wordsIn(text).filter(({ means }) => !means || means === 'denial' || !neutral.includes(means))
  const denial = words.findIndex(({ means }) => means === 'denial')
  const isAll = denial === 0 || (denial > 0 && words.every(({ means }) => means))
  return says(text, withoutPictures) || (isAll && thingsIn(text).length === 0)
}

/** What becomes of a phrase that is said to the agent; nothing if it's for the page. */
export function instructionIn(text: string, about: About): Heard | undefined {
  if (/^[“"„«]/.test(text)) return undefined
  if (isOrder(text, about)) return 'followed'
  const isUnheeded = isOfDesigns(text, about)
  if (!(isUnheeded || isHeard(text, about)) || isContact(text) || isPlace(text) || isWhen(text) || isPrice(text))
    return undefined
  // Of a few things there are pictures to be had.
  const isDrawn = pictures.test(text) && thingsIn(text).length > 0 && !says(text, denials)
  // "It should be A3 for the window"
  const isSize = sizeIn(text) !== undefined && !says(text, otherParts)
  const { wish, talk } = voiceOf(text)
  return (talk > wish && !isUnheeded) || isNever(text) || isDrawn || isSize ? 'followed' : 'leftOut'
}

/** Numbers, quotations, addresses and names are for the page. */
export const holdsFact = (text: string): boolean => /[\d“"„«€$£@]|(?<=\S )\p{Lu}\p{L}+ \p{Lu}|www\./u.test(text)
