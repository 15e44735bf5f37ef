import { clampBetween } from 'editor-kit/ui/design-rules'
import { shortestTrim } from './trimTarget'

/** The stretch of a medium that its clip plays, in seconds as they pass while it plays. */
export interface Trim {
  readonly total: number
  readonly offset: number
  readonly length: number
}

type Stretch = Pick<Trim, 'offset' | 'length'>

export const withLength = ({ total, offset }: Trim, length: number): Pick<Trim, 'length'> => ({
  length: clampBetween(length, shortestTrim, total - offset),
})

/** The end stays where it is. */
export function withStart({ total, offset, length }: Trim, start: number): Stretch {
  const next = clampBetween(start, 0, offset + length - shortestTrim)
  return { offset: next, length: clampBetween(length - (next - offset), shortestTrim, total - next) }
}

export const withEnd = ({ total, offset }: Trim, end: number): Stretch => ({
  offset,
  length: clampBetween(end, offset + shortestTrim, total) - offset,
})
