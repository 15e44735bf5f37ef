/** "1 image", "4 images". */
const pluralize = (count: number, singular: string, plural: string): string =>
  `${count} ${count === 1 ? singular : plural}`

/** As `pluralize`, for counts that the host may leave out. */
export const countLabel = (count: number | null | undefined, singular: string, plural = `${singular}s`): string =>
  pluralize(count ?? 0, singular, plural)

/** 950, 1.2k, 12k, 1.2M. The limits keep a rounded number from reading "10.0k" or "1000k". */
export function compactCount(count: number): string {
  if (count < 1_000) return String(Math.round(count))
  if (count < 9_950) return `${(count / 1_000).toFixed(1)}k`
  if (count < 999_500) return `${Math.round(count / 1_000)}k`
  return `${(count / 1_000_000).toFixed(1)}M`
}

/** 45s, 1m 5s. */
export function shortDuration(milliseconds: number): string {
  const seconds = Math.max(0, Math.floor(milliseconds / 1000))
  return seconds < 60 ? `${seconds}s` : `${Math.floor(seconds / 60)}m ${seconds % 60}s`
}

/** A balance written short: 1.234 cr. */
export const formatCredits = (credits: number): string =>
  `${String(Math.floor(credits)).replace(/\B(?=(\d{3})+$)/g, '.')} cr`

/** A balance said in words, for a screen reader. */
export const creditsLabel = (credits: number): string => countLabel(Math.floor(credits), 'credit')

export const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value)
