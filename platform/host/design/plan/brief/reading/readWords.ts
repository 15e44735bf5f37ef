import { hasKind } from '../vocabulary'
import { examples } from './examples'
import { type Lesson, type Role, RoleReader } from './RoleReader'
import { signsOf } from './signsOf'
import { type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  readonly role: Role
}

let reader: RoleReader | undefined

/** The words of a message, with what each of them is for. */
export function readWords(message: string): readonly ReadWord[] {
  reader ??= new RoleReader(
    examples
      .trim()
      .split(/\n(?!\| |\|\n)/)
      .map(lessonOf),
  )
  const words = wordsOf(message)
  const roles = reader.read(signsIn(words))
  return words.map((word, place) => ({ ...word, role: roles[place] ?? 'told' }))
}

const signsIn = (words: readonly Word[]) => signsOf(words, ({ text }) => hasKind(text))

const opening: Readonly<Record<string, Role>> = { '{': 'headline', '[': 'begins', '‹': 'leftOut' }

/** A brief with its marks taken off, and with the roles that they gave its words. */
export function lessonOf(example: string): Lesson {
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
  return { roles, ...signsIn(words) }
}
