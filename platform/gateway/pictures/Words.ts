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
