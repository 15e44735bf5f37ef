const usualSeconds = 8

/** Models name lengths as numbers or as texts such as "8s". */
export function parseDurationSeconds(value: unknown): number {
  if (typeof value === 'number') return value
  if (typeof value !== 'string') return usualSeconds
  const seconds = Number.parseInt(value, 10)
  return Number.isNaN(seconds) ? usualSeconds : seconds
}
