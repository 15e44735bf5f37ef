import { GenerationFailure } from '../GenerationFailure'
import type { ModelInput } from '../requests'
import { changeTextTo } from './changeTextTo'
import { changeTone } from './changeTone'
import { correct } from './correct'
import { improve } from './improve'
import { lengthen } from './lengthen'
import { shorten } from './shorten'
import { translate } from './translate'

/** Answers the last message as a language model would: with the new text alone. */
export function answerMessages({ messages }: ModelInput): string {
  const last = Array.isArray(messages) ? messages.at(-1)?.content : undefined
  if (typeof last !== 'string' || !last.trim())
    throw new GenerationFailure('invalid_request', 'The request holds no message.')
  return answerPrompt(last)
}

type Rewrite = (text: string, wish: string) => string

/** Prompts say what they want by the marks around their parts. */
const byMark: readonly (readonly [mark: string, rewrite: Rewrite])[] = [
  ['desired_tone', changeTone],
  ['target_language', translate],
  ['change_text_to', changeTextTo],
]

/** Prompts without such marks say it in their first sentence. */
const bySentence: readonly (readonly [words: RegExp, rewrite: Rewrite])[] = [
  [/shorten/i, shorten],
  [/expand|longer/i, lengthen],
  [/spelling|grammar/i, correct],
  [/improv/i, improve],
]

function answerPrompt(prompt: string): string {
  const text = between(prompt, 'original_text') ?? between(prompt, 'source_text')
  // Somebody speaks to the model without a text to change.
  if (text === undefined) return changeTextTo('', prompt.trim())
  const marked = byMark.find(([mark]) => between(prompt, mark) !== undefined)
  if (marked) return marked[1](text, between(prompt, marked[0])!)
  const introduction = prompt.slice(0, prompt.indexOf('<original_text>'))
  const [, rewrite] = bySentence.find(([words]) => words.test(introduction)) ?? []
  return rewrite ? rewrite(text, '') : text
}

/** The text itself may hold anything, marks too: the last end counts. */
function between(prompt: string, mark: string): string | undefined {
  const start = prompt.indexOf(`<${mark}>\n`)
  const end = prompt.lastIndexOf(`\n</${mark}>`)
  return start < 0 || end < 0
    ? undefined
    : prompt.slice(start + mark.length + 3, Math.max(end, start + mark.length + 3))
}

/** The text as a model says it: a few words at a time. */
export const inPieces = (text: string): readonly string[] => text.match(/(?:\s*\S+(?!\S)){1,3}(?:\s*$)?|\s+/g) ?? []
