/** Decimal, as disks are sold. */
const bytesPerGigabyte = 1e9

/** A size in gigabytes, to the byte: 2.5 for 2.5e9. */
export const gigabyteText = (bytes: number): string => (bytes / bytesPerGigabyte).toFixed(9).replace(/\.?0+$/, '')

/**
 * The bytes that a typed number of gigabytes means; nothing where it means no size. 0 stands for no limit, so a size may not round
 * to it.
 */
export function bytesFromGigabytes(text: string): number | undefined {
  const size = text.trim() === '' ? Number.NaN : Number(text)
  const bytes = Math.round(size * bytesPerGigabyte)
  return Number.isFinite(bytes) && size >= 0 && (bytes > 0 || size === 0) ? bytes : undefined
}
