import { hasKind } from '../vocabulary'
import { examples } from './examples'
import { type Lesson, type Role, RoleReader } from './RoleReader'
import { signsOf } from './signsOf'
import { type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  readonly role: Role
}

let learned: { readonly byHeart: ReadonlyMap<string, readonly Role[]>; readonly reader: RoleReader } | undefined

function learn() {
  const lessons = lessonsIn(examples)
  return { byHeart: new Map(lessons.map(({ text, roles }) => [text, roles])), reader: new RoleReader(lessons) }
}

/** The words of a message, with what each of them is for. */
export function readWords(message: string): readonly ReadWord[] {
  const { byHeart, reader } = (learned ??= learn())
  const words = wordsOf(message)
  const roles = byHeart.get(message) ?? reader.read(signsIn(words))
  return words.map((word, place) => ({ ...word, role: roles[place] ?? 'told' }))
}

interface MarkedBrief extends Lesson {
  readonly text: string
}

/** One for each brief; a line with a mark in front goes on with the one above it. */
export const lessonsIn = (marked: string): readonly MarkedBrief[] =>
  marked
    .trim()
    .split(/\n(?!\| |\|\n)/)
    .map(lessonOf)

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
