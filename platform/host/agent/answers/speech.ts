import type { Language } from '../../design/plan/DesignPlan'

/** Sentences in the language of the message, with its own marks around what is quoted. */
export const speechIn = (language: Language) => {
  const say = (en: string, de: string) => (language === 'de' ? de : en)
  const quoted = (text: string) => say(`“${asWritten(text)}”`, `„${asWritten(text)}“`)
  const list = (words: readonly string[]) =>
    words.length > 1 ? `${words.slice(0, -1).join(', ')} ${say('and', 'und')} ${words.at(-1)}` : words.join()
  /** The first of them, each once. */
  const some = (words: Iterable<string>) => {
    const all = [...new Set(words)]
    return list(all.length > mostNamed ? [...all.slice(0, mostNamed), say('more', 'mehr')] : all)
  }
  /** The beginning of a text in quotation marks. */
  const short = (text: string) => quoted(text.length > 60 ? `${text.slice(0, 50).replace(/\s+\S*$/, '')} …` : text)
  return { say, quoted, list, some, short, named: (texts: Iterable<string>) => some([...texts].map(short)) }
}
export type Speech = ReturnType<typeof speechIn>

/** Answers are read as Markdown, what they quote isn’t. */
const asWritten = (text: string): string => text.replace(/[\\`*_~[\]<>]/g, '\\$&')

const mostNamed = 4
