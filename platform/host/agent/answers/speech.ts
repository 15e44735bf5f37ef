import type { Language } from '../../design/plan/DesignPlan'

/** The same sentence in the language of the message, with marks of its own around what is quoted. */
export interface Speech {
  readonly say: (en: string, de: string) => string
  readonly quoted: (text: string) => string
  readonly list: (words: readonly string[]) => string
  /** The first of them, each once. */
  readonly some: (words: Iterable<string>) => string
  /** The beginning of a text in quotation marks. */
  readonly short: (text: string) => string
  readonly named: (texts: Iterable<string>) => string
}

export const speechIn = (language: Language): Speech => {
  const say = (en: string, de: string) => (language === 'de' ? de : en)
  const quoted = (text: string) => say(`“${text}”`, `„${text}“`)
  const list = (words: readonly string[]) =>
    words.length > 1 ? `${words.slice(0, -1).join(', ')} ${say('and', 'und')} ${words.at(-1)}` : words.join()
  const some = (words: Iterable<string>) => {
    const all = [...new Set(words)]
    return list(all.length > mostNamed ? [...all.slice(0, mostNamed), say('more', 'mehr')] : all)
  }
  const short = (text: string) => quoted(text.length > 60 ? `${text.slice(0, 50).replace(/\s+\S*$/, '')} …` : text)
  return { say, quoted, list, some, short, named: (texts) => some([...texts].map(short)) }
}

const mostNamed = 4
