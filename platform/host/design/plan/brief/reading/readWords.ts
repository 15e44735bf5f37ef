import { readFileSync } from 'node:fs'
import { gunzipSync } from 'node:zlib'
import { itemAt } from 'basics/lists'
import { isSpoken } from '../wholly'
import { type Network, networkFrom, ratingsOf } from './network'
import { isOnPage, type Role, roles, rolesOf } from './rolesOf'
import { signsOf } from './signsOf'
import { runsOf, type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  readonly role: Role
  /** It was read as said to whoever designs, but may as well be meant for the page. */
  readonly isDoubtful: boolean
}

/** What the reader has learned from marked briefs (`teaching`). */
export const learnedFile = new URL('./learned.gz', import.meta.url)

let network: Network | undefined

/** How much surer it has to be that words are only said to whoever designs: those that are missing there hurt more than some too many. */
const caution = 0.5
/** With what it may have been wrong all the same. */
const doubt = 1.5

/** A message is asked for several times while its design is planned. */
let last: { readonly message: string; readonly words: readonly ReadWord[] } | undefined

/** The words of a message, with what each of them is for. */
export function readWords(message: string): readonly ReadWord[] {
  if (last?.message !== message) last = { message, words: read(message) }
  return last.words
}

function read(message: string): readonly ReadWord[] {
  network ??= networkFrom(gunzipSync(readFileSync(learnedFile)), roles.length)
  const words = wordsOf(message)
  const ratings = { ofWords: ratingsOf(signsOf(words), network), ofSteps: network.steps }
  const [found, others] = [rolesOf(words, ratings, caution), rolesOf(words, ratings, doubt)]
  const read = words.map((word, place) => {
    const role = itemAt(found, place)
    return { ...word, role, isDoubtful: !isOnPage(role) && isOnPage(itemAt(others, place)) }
  })
  return [...new Set(runsOf(words, ['paragraph', 'line', 'sentence']))].flatMap(({ from, to }) => {
    const sentence = read.slice(from, to)
    return isCried(message, sentence)
      ? sentence.map((word, place): ReadWord => ({ ...word, role: place ? 'goesOn' : 'begins', isDoubtful: false }))
      : sentence
  })
}

/** "We’re getting married!" is for everybody, as soon as it may be. */
function isCried(message: string, sentence: readonly ReadWord[]): boolean {
  const [first, last] = [sentence[0], sentence.at(-1)]
  const doubtful = sentence.filter(({ isDoubtful }) => isDoubtful)
  return (
    sentence.length < 7 &&
    sentence.every(({ role }) => role === 'told') &&
    doubtful.length * 2 > sentence.length &&
    /!+$/.test(message.slice(first?.from, last?.whole.to)) &&
    isSpoken(message.slice(first?.from, last?.to))
  )
}
