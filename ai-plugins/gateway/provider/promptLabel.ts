import type { GenerationInput } from 'ai-plugins/core'
import { truncateText } from './truncateText'

const longest = 25

/** What a result is called by: the beginning of the words it was made from. */
export function promptLabel({ prompt, text }: GenerationInput): string | undefined {
  const words = [prompt, text].find((value) => typeof value === 'string' && value !== '')
  return words === undefined ? undefined : truncateText(words as string, longest)
}
