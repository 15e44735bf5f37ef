import { hasKind } from '../vocabulary'
import { examples } from './examples'
import { type Lesson, type Role, RoleReader } from './RoleReader'
import { signsOf } from './signsOf'
import { type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  readonly role: Role
}

interface Learned {
  readonly byHeart: ReadonlyMap<string, readonly Role[]>
  readonly reader: RoleReader
}

function* learn(): Generator<undefined, Learned> {
  const lessons: MarkedBrief[] = []
  for (const marked of briefsIn(examples)) {
    lessons.push(lessonOf(marked))
    yield
  }
  const reader = yield* RoleReader.taught(lessons)
  return { byHeart: new Map(lessons.map(({ text, roles }) => [text, roles])), reader }
}

const learning = learn()
let learned: Learned | undefined

/** Has everything done at once that comes in pieces. */
export function atOnce<Result>(pieces: Generator<undefined, Result>): Result {
  let piece = pieces.next()
  while (!piece.done) piece = pieces.next()
  return piece.value
}

/** By then a window that opens has what it needs. */
const startMs = 2000
const turnMs = 8

/** Learns beside other work, since the first brief would hold up everything until all is learned. Gives what ends it. */
export function learnBeforehand(): () => void {
  let next = setTimeout(goOn, startMs).unref()
  function goOn(): void {
    const end = performance.now() + turnMs
    while (!learned && performance.now() < end) {
      const piece = learning.next()
      if (piece.done) learned = piece.value
    }
    if (!learned) next = setTimeout(goOn, turnMs).unref()
  }
  return () => clearTimeout(next)
}

/** The words of a message, with what each of them is for. */
export function readWords(message: string): readonly ReadWord[] {
  const { byHeart, reader } = (learned ??= atOnce(learning))
  const words = wordsOf(message)
  const roles = byHeart.get(message) ?? reader.read(signsIn(words))
  return words.map((word, place) => ({ ...word, role: roles[place] ?? 'told' }))
}

interface MarkedBrief extends Lesson {
  readonly text: string
}

/** A line with a mark in front goes on with the one above it. */
const briefsIn = (marked: string): readonly string[] => marked.trim().split(/\n(?!\| |\|\n)/)

export const lessonsIn = (marked: string): readonly MarkedBrief[] => briefsIn(marked).map(lessonOf)

const signsIn = (words: readonly Word[]) => signsOf(words, ({ text }) => hasKind(text))

const opening: Readonly<Record<string, Role>> = { '{': 'headline', '[': 'begins', '‹': 'leftOut' }

/** A brief with its marks taken off, and with the roles that they gave its words. */
export function lessonOf(example: string): MarkedBrief {
  const begun: { readonly from: number; readonly role: Role }[] = []
  let text = ''
  for (const sign of example.replace(/\n\| ?/g, '\n')) {
    const role = /[}\]›]/.test(sign) ? 'told' : opening[sign]
    if (role) begun.push({ from: text.length, role })
    else text += sign
  }
  const words = wordsOf(text)
  let last = -1
  const roles = words.map(({ from }): Role => {
    const place = begun.findLastIndex((mark) => mark.from <= from)
    const role = begun[place]?.role ?? 'told'
    const isNext = role === 'begins' && place === last
    last = place
    return isNext ? 'goesOn' : role
  })
  return { text, roles, ...signsIn(words) }
}
