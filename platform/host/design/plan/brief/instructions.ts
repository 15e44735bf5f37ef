import { thingsIn } from '../../things'
import { denials, kinds, withoutPictures } from './vocabulary'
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

/** Above this, somebody surely speaks to whoever designs. */
const sure = 0.55

const heeded: readonly (Meaning | undefined)[] = ['format', 'look', 'part', 'kind']

/** Whether a phrase consists of words for designs alone. */
export function isOrder(text: string, { isFilm }: About): boolean {
  const telling = wordsIn(text).filter(({ means }) => !means || !neutral.includes(means))
  return telling.length > 0 && telling.every(({ means }) => heeded.includes(means) || (isFilm && means === 'sound'))
}

export const isTalk = (text: string): boolean => voiceOf(text).talk > 0.75

const pictures = /photo|picture|drawing|illustration|foto|bild|zeichnung/i

/** What a design doesn't have by itself needn't be left out. */
function isNever(text: string): boolean {
  const words = wordsIn(text).filter(({ means }) => !means || means === 'denial' || !neutral.includes(means))
  const denial = words.findIndex(({ means }) => means === 'denial')
  const isAll = denial === 0 || (denial > 0 && words.every(({ means }) => means))
  return says(text, withoutPictures) || (isAll && thingsIn(text).length === 0)
}

/** What becomes of a phrase that is said to the agent; nothing if it's for the page. */
export function instructionIn(text: string, about: About): Heard | undefined {
  if (/^[“"„«]/.test(text)) return undefined
  if (isOrder(text, about)) return 'followed'
  const { wish, talk } = voiceOf(text)
  if (Math.max(wish, talk) < sure || isContact(text) || isPlace(text) || isWhen(text) || isPrice(text)) return undefined
  // Of a few things there are pictures to be had.
  const isDrawn = pictures.test(text) && thingsIn(text).length > 0 && !says(text, denials)
  return talk > wish || isNever(text) || isDrawn ? 'followed' : 'leftOut'
}

/** Numbers, quotations, addresses and names are for the page. */
export const holdsFact = (text: string): boolean => /[\d“"„«€$£@]|(?<=\S )\p{Lu}\p{L}+ \p{Lu}|www\./u.test(text)
