/** Seconds as people read them (1:05, 1:02:05.3), and as time elements name them for machines (PT0H1M5S). */
export function formatDuration(seconds: number, withTenths = false): { timeString: string; periodString: string } {
  const tenths = withTenths ? Math.round(10 * seconds) : 10 * Math.floor(seconds)
  const whole = Math.floor(tenths / 10)
  const [h, m, s] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60]
  const twoDigits = (part: number) => String(part).padStart(2, '0')
  const clock = h > 0 ? `${h}:${twoDigits(m)}:${twoDigits(s)}` : `${m}:${twoDigits(s)}`
  return { timeString: withTenths ? `${clock}.${tenths % 10}` : clock, periodString: `PT${h}H${m}M${s}S` }
}
