import { readFileSync } from 'node:fs'
import { brotliDecompressSync } from 'node:zlib'
import type { Role } from '../rolesOf'
import { type Word, wordsOf } from '../wordsOf'

/** A brief of which is known what each word is for. */
export interface Lesson {
  readonly text: string
  readonly words: readonly Word[]
  readonly roles: readonly Role[]
}

/** All marked briefs, in sections that each begin with how often the reader sees them: those that it never does tell how well it reads. */
export const examplesFile = new URL('examples.br', import.meta.url)

export const packedExamples = (): string => brotliDecompressSync(readFileSync(examplesFile)).toString()

export const sectionsOf = (packed: string) =>
  packed.split('\f').map((section) => {
    const start = section.indexOf('\n')
    return { times: Number(section.slice(0, start)), examples: examplesIn(section.slice(start)) }
  })

/** A line with a mark in front goes on with the one above it. */
export const examplesIn = (text: string): readonly string[] => text.trim().split(/\n(?!\| |\|\n)/)

/** `{headline}`, `[phrase of the page]`, `‹wish for its form›`; what a page is about is a phrase wherever it is told. */
const opening: Readonly<Record<string, Role>> = { '{': 'headline', '[': 'begins', '‹': 'wished' }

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
  return { text, words, roles }
}
