/*
 * Turns the words of a message into an ordered list of motifs for its pictures. Things named
 * outright come before broader subjects, and the headline's motifs before the message's. The
 * remaining motifs follow, turned by the seed, and whatever the message refuses is left out.
 */
import type { Motif } from '../../motifs'
import { thingsIn } from '../../things'
import { allMotifs } from './drawings'

/** What goes with a subject that no single thing stands for. */
const subjects: readonly (readonly [words: RegExp, motif: Motif])[] = [
  [/christmas|xmas|winter|snow|advent\b|weihnacht|schnee|tanne|\bfirs?\b/i, 'firs'],
  [/swim|sea\b|water|pool|boat|spa\b|yoga|calm|sleep|meer|wasser|schwimm/i, 'ripples'],
  [/garden|plant|flower|tulip|bouquet|farm|garten|blume|strauß|pflanze/i, 'leaves'],
  [/ceramic|pottery|kitchen|menu|soup|honey|soap|candle|keramik|töpfer|suppe|honig|seife|kerze/i, 'vessels'],
  [/summer|spring|market|sommer|frühling|markt/i, 'leaves'],
  [/hill|landscape|travel|outdoor|camp|run\b|sunset|weekend|climate|reise/i, 'hills'],
  [/museum|gallery|architect|wedding|hotel|history|hochzeit|architekt/i, 'arches'],
  [/music|tech|app\b|conference|film|design|\bart\b|workshop|abstract|shapes|musik/i, 'blocks'],
  [/shop|laden/i, 'vessels'],
]

export const motifsIn = (message: string): readonly Motif[] => [
  ...thingsIn(message),
  ...subjects.flatMap(([words, motif]) => (words.test(message) ? [motif] : [])),
]

/** "Keine Trauben-Cliparts" */
const denied = /(?<=(?<!\p{L})(?:no|not|without|kein\p{L}*|nicht|ohne) )[\p{L}-]+/giu

/** The subject's own picture first; what follows differs from it. */
export function motifsFor(message: string, headline: string, seed: number): readonly Motif[] {
  const start = seed % allMotifs.length
  const others = [...allMotifs.slice(start), ...allMotifs.slice(0, start)]
  // Refused words go through the same tables, so "no snow" drops the firs even where "winter" is
  // said too.
  const unwanted = motifsIn((message.match(denied) ?? []).join(' '))
  const wanted = [...motifsIn(headline), ...motifsIn(message), ...others].filter((motif) => !unwanted.includes(motif))
  // The set keeps the first place of each motif. If all were refused, the refusal is ignored
  // rather than leaving no motif.
  return [...new Set(wanted.length > 0 ? wanted : others)]
}
