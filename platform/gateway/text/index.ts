import { GenerationFailure } from '../GenerationFailure'
import type { ModelInput } from '../requests'
import { mended } from './mended'
import { rewritten } from './rewritten'

/** Answers the last message as a language model would: with the new text alone. What would need understanding is refused. */
export function answerMessages({ messages }: ModelInput): string {
  const prompt = Array.isArray(messages) ? messages.at(-1)?.content : undefined
  if (typeof prompt !== 'string' || !prompt.trim())
    throw new GenerationFailure('invalid_request', 'The request holds no message.')
  const text = between(prompt, 'original_text') ?? between(prompt, 'source_text')
  if (text === undefined) return rewritten('', prompt)
  const introduction = prompt.slice(0, prompt.search(/<(?:original|source)_text>/))
  const request = prompt.slice(prompt.lastIndexOf('_text>'))
  const wish = between(request, 'change_text_to')
  if (wish !== undefined) return rewritten(text, wish)
  const [, needed] = beyondRules.find(([words]) => words.test(introduction) || words.test(request)) ?? []
  if (needed)
    throw new GenerationFailure(
      'declined',
      `${needed} needs a model that understands texts. The local one only mends mistakes.`,
    )
  const better = mended(text)
  if (better === text)
    throw new GenerationFailure('declined', 'Nothing was found that is surely wrong. The text stays as it is.')
  return better
}

/** What prompts ask for, by their own words before or behind the text. */
const beyondRules: readonly (readonly [words: RegExp, needed: string])[] = [
  [/<target_language>/, 'Translating'],
  [/<desired_tone>/, 'Another tone'],
  [/\bshorten/, 'Shortening'],
  [/\bexpand/, 'Writing more'],
]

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
