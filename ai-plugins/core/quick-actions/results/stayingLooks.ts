/** A stretch of a text of one look, with positions in code points. */
export interface Stretch {
  readonly from: number
  readonly to: number
  readonly text: string
}

interface Word {
  /** Its first character's place in the whole text. */
  readonly from: number
  readonly letters: number
  /** With the gap behind it. */
  readonly length: number
  /** By which it is known again, also once it begins a sentence. */
  readonly key: string
}

/** More pairs of words are too many to compare while one waits: then only a text's beginning and end are known again. */
const mostPairs = 1_000_000

/** What the stretches of a text become in its next version: the words that stay keep their looks, and those in their places take them on. */
export function stayingLooks<Look extends Stretch>(looks: readonly Look[], text: string): readonly Look[] {
  const lookAt = looks.flatMap((look) => [...look.text].map(() => look))
  const [was, is] = [wordsIn(looks.map((look) => look.text).join('')), wordsIn(text)]
  const next: (Look | undefined)[] = [...text].map(() => undefined)
  const dress = ({ from, letters, length }: Word, old: Word) => {
    const gap = Math.min(old.letters, old.length - 1)
    for (let index = 0; index < length; index++)
      next[from + index] = lookAt[old.from + (index < letters ? Math.min(index, old.letters - 1) : gap)]
  }
  let [wasFrom, isFrom] = [0, 0]
  for (const [before, now] of [...commonWords(was, is), [was.length, is.length] as const]) {
    const [left, come] = [was.slice(wasFrom, before), is.slice(isFrom, now)]
    const isOfOneLook = new Set(left.map(({ from }) => lookAt[from])).size === 1
    for (const [index, word] of come.entries()) {
      const old = left.length === come.length ? left[index] : isOfOneLook ? left[0] : undefined
      if (old) dress(word, old)
    }
    const [old, word] = [was[before], is[now]]
    if (old && word) dress(word, old)
    wasFrom = before + 1
    isFrom = now + 1
  }
  return stretchesOf([...text], next)
}

function wordsIn(text: string): readonly Word[] {
  let from = 0
  return (text.match(/^\s+|(?:[\p{L}\p{M}\p{N}'’]+|\S)\s*/gu) ?? []).map((part) => {
    const key = part.trim().toLowerCase()
    const word = { from, letters: [...part.trim()].length || 1, length: [...part].length, key }
    from += word.length
    return word
  })
}

/** The places of the longest row of words that both texts have. */
function commonWords(was: readonly Word[], is: readonly Word[]): readonly (readonly [was: number, is: number])[] {
  const isSame = (before: number, now: number) => was[before]?.key === is[now]?.key
  const shorter = Math.min(was.length, is.length)
  let start = 0
  while (start < shorter && isSame(start, start)) start++
  let end = 0
  while (end < shorter - start && isSame(was.length - 1 - end, is.length - 1 - end)) end++
  const [rows, columns] = [was.length - end - start, is.length - end - start]
  const pairs = Array.from({ length: start }, (_, place) => [place, place] as const)
  if (rows * columns <= mostPairs) {
    const longest = new Uint32Array((rows + 1) * (columns + 1))
    const at = (row: number, column: number) => longest[row * (columns + 1) + column] ?? 0
    for (let row = rows - 1; row >= 0; row--)
      for (let column = columns - 1; column >= 0; column--)
        longest[row * (columns + 1) + column] = isSame(start + row, start + column)
          ? at(row + 1, column + 1) + 1
          : Math.max(at(row + 1, column), at(row, column + 1))
    for (let row = 0, column = 0; row < rows && column < columns; )
      if (isSame(start + row, start + column)) pairs.push([start + row++, start + column++])
      else if (at(row + 1, column) >= at(row, column + 1)) row++
      else column++
  }
  for (; end > 0; end--) pairs.push([was.length - end, is.length - end])
  return pairs
}

function stretchesOf<Look extends Stretch>(
  characters: readonly string[],
  looks: readonly (Look | undefined)[],
): readonly Look[] {
  const stretches: Look[] = []
  for (const [from, look] of looks.entries()) {
    if (!look || look === looks[from - 1]) continue
    const end = looks.findIndex((each, place) => place > from && each !== look)
    const to = end < 0 ? looks.length : end
    stretches.push({ ...look, from, to, text: characters.slice(from, to).join('') })
  }
  return stretches
}
