import type { ShownRow } from './Edit'
import { foundIn, type Reading, saidOf, wordsIn } from './Found'

const spelling =
  /(?:^it[’']?s|^es ist|name(?: is|[’']s| ist)|spelled|spelt|written|called|heißt|schreibt sich|geschrieben) (\p{Lu}[\p{L}’'-]*(?: \p{Lu}[\p{L}’'-]*)*)$/u

/** "Her name is Bela": the one word of a name that the design has in another spelling. */
export function misspelled(asked: string, rows: readonly ShownRow[]): Reading {
  const [, name = ''] = spelling.exec(asked) ?? []
  const [word = '', ...others] = name
    .split(' ')
    .filter((word) => !rows.some(({ text }) => wordsIn(text).includes(word.toLowerCase())))
  const found = others.length > 0 ? [] : rows.flatMap((row) => foundIn(row, /\p{Lu}[\p{L}’'-]*/gu))
  return [found.filter((each) => isMisspelled(saidOf(each), word)), word]
}

/** "Maria" for "Mariah": but for a letter or two in one place they are the same. */
function isMisspelled(old: string, word: string): boolean {
  const sharedStart = (a: string, b: string) => [...a, ''].findIndex((letter, at) => letter !== b[at])
  const start = sharedStart(old, word)
  const end = sharedStart([...old.slice(start)].reverse().join(''), [...word.slice(start)].reverse().join(''))
  return start > 0 && Math.max(old.length, word.length) - start - end < 3 && start + end > 1
}
