import { essenceOf } from '../essenceOf'
import { GenerationFailure } from '../GenerationFailure'

const inLines = (text: string, change: (line: string, index: number) => string): string =>
  text
    .split('\n')
    .filter((line) => line.trim())
    .map(change)
    .join('\n')

/** What can be done to a text without understanding it, by the words that ask for it. */
const wishes: Readonly<Record<string, (text: string) => string>> = {
  'upper case|uppercase|capitals|capital letters|caps|großbuchstaben': (text) => text.toUpperCase(),
  'lower case|lowercase|small letters|kleinbuchstaben': (text) => text.toLowerCase(),
  'list|bullet list|bulleted list|bullets|bullet points|list bullet points|liste|aufzählung': (text) =>
    inLines(text, (line) => `• ${line.trim()}`),
  'numbered list|numbers|nummerierte liste': (text) => inLines(text, (line, index) => `${index + 1}. ${line.trim()}`),
  'one line|single line|eine zeile|einer zeile': (text) => inLines(text, (line) => line.trim()).replaceAll('\n', ' '),
}

/** The new words themselves, if that is all that the wish holds beside how it begins. */
const given = /^[\p{L}\s:]*["“„«]([^"“”„«»]+)["“”»][.!]?$/u

/** Changes a text as a person asks in free words, as far as that needs no understanding. */
export function rewritten(text: string, wish: string): string {
  const words = given.exec(wish.trim())?.[1]
  if (words) return words
  const essence = essenceOf(wish)
  const [, rewrite] = Object.entries(wishes).find(([names]) => names.split('|').includes(essence)) ?? []
  if (rewrite) return rewrite(text)
  throw new GenerationFailure(
    'declined',
    'This needs a model that understands texts. The local one makes capitals, small letters and lists, and puts in words that stand in quotation marks.',
  )
}
