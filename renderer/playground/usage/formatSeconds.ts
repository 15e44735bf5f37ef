/** Work in whole seconds, and minutes from sixty on: "1 min 05 s". */
export function formatWorkTime(ms: number): string {
  const seconds = Math.round(ms / 1000)
  if (seconds < 60) return `${seconds} s`
  return `${Math.floor(seconds / 60)} min ${String(seconds % 60).padStart(2, '0')} s`
}

/** As above, with tenths below a second. */
export const formatSeconds = (ms: number): string => (ms < 1000 ? `${(ms / 1000).toFixed(1)} s` : formatWorkTime(ms))
