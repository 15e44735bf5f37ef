import { thingsIn } from '../../things'
import { kinds } from './vocabulary'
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

/**
 * What becomes of a phrase that is said to the agent; nothing if it's for the page. One that consists of words for designs alone is
 * followed, and so is mere talk.
 */
export function instructionIn(text: string, { isFilm }: About): Heard | undefined {
  if (/^[“"„«]/.test(text)) return undefined
  const heeded: readonly (Meaning | undefined)[] = [
    'format',
    'look',
    'part',
    'kind',
    ...(isFilm ? (['sound'] as const) : []),
  ]
  const words = wordsIn(text)
  const telling = words.filter(({ means }) => !means || !neutral.includes(means))
  if (telling.length > 0 && telling.every(({ means }) => heeded.includes(means))) return 'followed'
  const { wish, talk } = voiceOf(text)
  if (Math.max(wish, talk) < sure || isContact(text) || isPlace(text) || isWhen(text) || isPrice(text)) return undefined
  // What a design doesn't have by itself needn't be left out.
  const begins = words.find(({ means }) => !means || means === 'denial' || !neutral.includes(means))
  return talk > wish || (begins?.means === 'denial' && thingsIn(text).length === 0) ? 'followed' : 'leftOut'
}

/** Numbers, quotations, addresses and names are for the page. */
export const holdsFact = (text: string): boolean => /[\d“"„«€$£@]|(?<=\S )\p{Lu}\p{L}+ \p{Lu}|www\./u.test(text)
