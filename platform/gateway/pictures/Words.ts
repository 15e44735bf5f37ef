/** The words for a thing or a place, as parts of patterns. */
export interface Words {
  /** What it is called. What has no name is found by prompts alone. */
  readonly names?: string
  readonly inGerman?: string
  /** Whatever else speaks of it, in either language. */
  readonly words?: string
  /** What a prompt means by it as well: it asks for a picture, so nearly every word has to lead to one. */
  readonly inPrompts?: string
}

export const inPrompts = ({ names, words, inPrompts }: Words): RegExp =>
  new RegExp(`(?<![\\p{L}\\d])(?:${[names, words, inPrompts].filter(Boolean).join('|')})(?![\\p{L}\\d])`, 'iu')

/**
 * What a text speaks of, in its order. A hot dog is no dog; and where the same words stand for several things, the first of these is
 * meant.
 */
export function spokenOf<Thing>(text: string, things: readonly (readonly [Thing, RegExp])[]): readonly Thing[] {
  const found = things.flatMap(([thing, words]) => {
    const said = words.exec(text)
    return said ? { thing, from: said.index, length: said[0].length } : []
  })
  return found
    .filter(
      (one, place) =>
        !found.some(
          (other, index) =>
            other.from <= one.from &&
            other.from + other.length >= one.from + one.length &&
            (other.length > one.length || index < place),
        ),
    )
    .sort((a, b) => a.from - b.from)
    .map(({ thing }) => thing)
}
