import { clamp } from 'basics/numbers'
import type { CSSProperties } from 'react'
import { usageNumberFormat } from '../usage/usageFormats'

/** Filled to a share of 0 to 1. */
export const ShareBar = ({ share }: { readonly share: number }) => (
  <span className="overview-bar" aria-hidden="true">
    <span style={{ width: `${clamp(share, 0, 1) * 100}%` }} />
  </span>
)

/** How warm a pill is, 8 to 90 percent. The counts lie far apart, so their logarithms are compared. */
const heatOf = (count: number, most: number): number =>
  most > 0 ? Math.round(8 + (82 * Math.log(count + 1)) / Math.log(most + 1)) : 8

interface HeatPillProperties {
  readonly name: string
  readonly count: number
  readonly most: number
  readonly note?: string
}

export function HeatPill({ name, count, most, note }: HeatPillProperties) {
  const heat = heatOf(count, most)
  const calls = `${usageNumberFormat.format(count)} calls`
  return (
    <span
      className="overview-pill"
      data-strong={heat > 52}
      style={{ '--heat': `${heat}%` } as CSSProperties}
      title={note ? `${calls}, ${note}` : calls}
    >
      {name} <b className="tabular">{usageNumberFormat.format(count)}</b>
    </span>
  )
}
