import { readFileSync } from 'node:fs'
import { gunzipSync } from 'node:zlib'
import { itemAt } from 'basics/lists'
import { says, sheets } from '../vocabulary'
import { consistsOf } from '../wholly'
import { count, type Role, rolesOf, type Weights } from './rolesOf'
import { signsOf, wordSigns } from './signsOf'
import { betweenClauses, runsOf, type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  readonly role: Role
}

/** What the reader has learned from marked briefs (`teaching`), a byte for each weight: first those of words, then those of steps. */
export const learnedFile = new URL('./learned.gz', import.meta.url)
/** Weights are kept as whole numbers, so many times as large. */
export const fineness = 32

let weights: Weights | undefined

export function learned(): Weights {
  if (weights) return weights
  const all = Float32Array.from(new Int8Array(gunzipSync(readFileSync(learnedFile))), (weight) => weight / fineness)
  weights = { words: all.subarray(0, wordSigns * count), steps: all.subarray(wordSigns * count) }
  return weights
}

/** The words of a message, with what each of them is for. */
export function readWords(message: string): readonly ReadWord[] {
  const words = wordsOf(message)
  const roles = rolesOf(signsOf(words), learned())
  const clauses = runsOf(words, betweenClauses)
  const saysSheets = new Map(
    [...new Set(clauses)].map((clause) => {
      const [first, last] = [itemAt(words, clause.from), itemAt(words, clause.to - 1)]
      const text = message.slice(first.from, last.to)
      return [clause, says(text, ...sheets) && consistsOf(text, ...sheets)]
    }),
  )
  return words.map((word, place) => {
    const isTold = saysSheets.get(itemAt(clauses, place))
    return { ...word, role: (!isTold && roles[place]) || 'told' }
  })
}
