import type { UsageRow } from '../viewer/messages/viewerMessages'

export const contextPartLabels = {
  rules: 'Rules and skills',
  tools: 'Tools',
  conversation: 'Conversation and tool results',
  cached: 'Read from cache',
  new: 'New this request',
  input: 'Input',
} as const

type ContextPart = keyof typeof contextPartLabels

export const contextParts = Object.keys(contextPartLabels) as readonly ContextPart[]

/** Of all tokens that a request sent. */
interface Portion {
  readonly tokens: number
  readonly share: number
}

interface TokenSegment extends Portion {
  readonly key: ContextPart
  readonly label: string
}

interface TokenBreakdown {
  readonly total: number
  /** The fixed parts are known apart from the conversation. */
  readonly split: boolean
  readonly segments: readonly TokenSegment[]
  /** The fixed parts were said to be larger than the whole. */
  readonly clamped: boolean
  readonly fresh?: Portion
  readonly output?: number
  readonly reasoning?: number
  readonly window?: Portion
}

export function tokenSegments(row: UsageRow): TokenBreakdown | undefined {
  const { input = 0, cachedInput, cacheWrite = 0, output, reasoning, fixed } = row
  const fresh = input + cacheWrite
  const total = fresh + (cachedInput ?? 0)
  if (total <= 0) return undefined
  const segment = (key: ContextPart, tokens: number): TokenSegment => ({
    key,
    label: contextPartLabels[key],
    tokens,
    share: tokens / total,
  })
  const parts = fixedParts(row, total)
  return {
    total,
    split: !!parts,
    segments: parts
      ? [
          segment('rules', parts.rules),
          segment('tools', parts.tools),
          segment('conversation', total - parts.rules - parts.tools),
        ]
      : cachedInput === undefined
        ? [segment('input', total)]
        : [segment('cached', cachedInput), segment('new', fresh)],
    clamped: parts?.clamped ?? false,
    ...(cachedInput !== undefined && { fresh: { tokens: fresh, share: fresh / total } }),
    output,
    reasoning,
    ...(fixed?.window && { window: { tokens: fixed.window, share: total / fixed.window } }),
  }
}

/** Fixed parts are counted in letters; the turn's first request says how many tokens those are, and is never fixed parts alone. */
function fixedParts({ fixed }: UsageRow, total: number) {
  if (!fixed) return undefined
  const base = fixed.rules + fixed.skills + fixed.server
  const all = base + fixed.tools
  if (all <= 0 || fixed.first <= 0) return undefined
  const ratio = Math.min(fixed.first / all, 0.5)
  const rules = Math.round(base * ratio)
  const tools = Math.round(fixed.tools * ratio)
  if (rules + tools <= total) return { rules, tools, clamped: false }
  const clampedRules = Math.round((total * rules) / (rules + tools))
  return { rules: clampedRules, tools: total - clampedRules, clamped: true }
}

export interface ChartScale {
  readonly split: boolean
  readonly columns: readonly Pick<TokenBreakdown, 'total' | 'segments' | 'clamped'>[]
  readonly top: number
  readonly ticks: readonly number[]
  /** The model's context window, where the requests come near it. */
  readonly limit?: number
}

/** The requests of a turn as columns that can be compared: all split in the same way. */
export function tokenChartColumns(rows: readonly UsageRow[]): ChartScale {
  const breakdowns = rows.map(tokenSegments)
  const known = breakdowns.filter((breakdown) => breakdown !== undefined)
  const split = known.length > 0 && known.every((breakdown) => breakdown.split)
  const plain = ({ fixed: _, ...row }: UsageRow) => tokenSegments(row)
  const columns = (split ? breakdowns : rows.map(plain)).map(
    (breakdown) => breakdown ?? { total: 0, segments: [], clamped: false },
  )
  const largest = Math.max(0, ...columns.map(({ total }) => total))
  const window = known.find((breakdown) => breakdown.window)?.window?.tokens
  const limit = window && largest > window / 3 ? window : undefined
  const highest = Math.max(largest, limit ?? 0)
  const step = axisStep(highest)
  const top = Math.max(step, Math.ceil(highest / step) * step)
  const ticks = Array.from({ length: Math.round(top / step) }, (_, index) => (index + 1) * step)
  return { split, columns, top, ticks, limit }
}

/** A round number of which about four reach up to the value. */
export function axisStep(value: number): number {
  const quarter = value / 4
  const power = 10 ** Math.floor(Math.log10(Math.max(quarter, 1)))
  return power * ([1, 2, 5].find((factor) => factor * power >= quarter) ?? 10)
}

/** The places on an axis that are named: all while they are few, then about every fourth part of it and the last. */
export function axisTicks(count: number): readonly number[] {
  const all = Array.from({ length: count }, (_, index) => index)
  if (count <= 8) return all
  const step = Math.ceil((count - 1) / 4)
  return [...all.filter((index) => index % step === 0 && index < count - 1 - step / 2), count - 1]
}
