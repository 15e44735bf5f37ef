import type { StreamedOutput } from '../../contract'
import { pause } from './pause'

const slices = 20
const msBetween = 100

/** The text as a model writes it: each item holds all of it so far. */
export async function* streamDummyText(text: string, signal: AbortSignal | undefined): StreamedOutput {
  const step = Math.max(1, Math.ceil(text.length / slices))
  for (let end = step; end - step < text.length; end += step) {
    if (signal?.aborted) return undefined
    yield { kind: 'text', text: text.slice(0, end) }
    if (end < text.length) await pause(msBetween)
  }
  return text
}
