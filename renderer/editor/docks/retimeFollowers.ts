import type { BlockId } from 'editor-kit/module'

/** When a clip is seen, in seconds from the beginning of its page's time. */
export interface Span {
  readonly start: number
  readonly duration: number
  /** Its track places it after the clip before it. */
  readonly follows: boolean
}

export type Spans = ReadonlyMap<BlockId, Span>

export const isOtherTime = (one: number, other: number): boolean => Math.abs(one - other) > 1e-6

/** Whether the person has made the lead longer or shorter, and nothing else. */
export function onlyLeadRetimed(lead: BlockId, before: Spans, now: Spans): boolean {
  const [former, next] = [before.get(lead), now.get(lead)]
  if (before.size !== now.size || !former || !next || !isOtherTime(former.duration, next.duration)) return false
  return [...now].every(([clip, { start, duration, follows }]) => {
    const known = before.get(clip)
    if (!known) return false
    if (clip === lead) return true
    return !isOtherTime(known.duration, duration) && (follows || !isOtherTime(known.start, start))
  })
}

/** Where the other clips belong now: those beside the lead are stretched with it, those after it keep their distance. */
export function retimeFollowers(lead: BlockId, before: Spans, now: Spans): Spans {
  const [former, next] = [before.get(lead), now.get(lead)]
  if (!former || !next || former.duration <= 0) return new Map()
  const end = former.start + former.duration
  const later = next.start + next.duration - end
  const move = (time: number) => {
    if (time < former.start) return time
    if (time > end) return time + later
    return next.start + ((time - former.start) * next.duration) / former.duration
  }
  const followers = [...before].filter(([clip]) => clip !== lead)
  return new Map(
    followers.map(([clip, span]) => {
      const start = move(span.start)
      return [clip, { ...span, start, duration: Math.max(0, move(span.start + span.duration) - start) }]
    }),
  )
}
