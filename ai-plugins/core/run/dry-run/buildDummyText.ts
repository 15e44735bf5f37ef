/*
 * Makes filler of a wanted length from a marker, a body chosen by type and as many continuations
 * as it takes, then cuts the surplus.
 */
import { ownValue } from 'basics/records'

const prefix = '[DRY RUN - Dummy Text] '

const bodies = {
  translation: 'Ceci est un texte fictif traduit qui maintient la longueur approximative.',
  professional: 'Enhanced professional content with improved clarity and structure.',
  casual: 'Relaxed, friendly text that keeps things simple and approachable.',
  formal: 'Refined formal documentation that preserves original structure.',
  humorous: 'Amusing content that brings lighthearted fun to the text.',
  improved: 'Enhanced text that demonstrates better clarity and readability.',
  custom: 'Customized content reflecting the requested modifications.',
  generated: 'AI-generated content maintaining original length and structure.',
}

const continuations = [
  ' Additional content continues with similar phrasing.',
  ' Further elaboration maintains the established tone.',
  ' Extended content preserves the original style.',
  ' Continued text follows the same pattern.',
].join('')

/** A text of exactly this length. Types without words of their own read as `generated`. */
export function buildDummyText(length: number, type: string): string {
  const body = ownValue(bodies, type) ?? bodies.generated
  // For 1000 letters of `improved`, 1000 - 23 - 63 leaves 914 missing, so five rounds of 192 are
  // added and the last 46 letters are cut. For 50 letters nothing is missing, and the cut falls
  // inside the body.
  const missing = Math.max(0, length - prefix.length - body.length)
  return (prefix + body + continuations.repeat(Math.ceil(missing / continuations.length))).slice(0, length)
}
