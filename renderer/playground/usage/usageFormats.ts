import type { UsageRow } from '../viewer/messages/viewerMessages'

export const usageNumberFormat = new Intl.NumberFormat('en')
export const percentFormat = new Intl.NumberFormat('en', { style: 'percent', maximumFractionDigits: 1 })

/** 12.3k */
export const kiloLabel = (value: number): string => `${Math.round(value / 100) / 10}k`

/** What the requests say of one thing together; nothing when none knows of it. */
export function sumField(rows: readonly UsageRow[], field: Exclude<keyof UsageRow, 'fixed'>): number | undefined {
  const known = rows.flatMap((row) => row[field] ?? [])
  return known.length > 0 ? known.reduce((sum, value) => sum + value, 0) : undefined
}

export const inputTokens = ({ input = 0, cachedInput = 0, cacheWrite = 0 }: UsageRow): number =>
  input + cachedInput + cacheWrite
