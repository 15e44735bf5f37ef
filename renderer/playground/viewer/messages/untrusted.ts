/** The viewer's page is built from what agents and tools have said, so nothing that it sends is taken as it is. */
export type Untrusted = Readonly<Record<string, unknown>>

export const asRecord = (value: unknown): Untrusted =>
  typeof value === 'object' && value !== null ? (value as Untrusted) : {}

export const isNonNegativeNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0

export const isCount = (value: unknown): value is number => isNonNegativeNumber(value) && Number.isInteger(value)

export const amount = (value: unknown): number => (isNonNegativeNumber(value) ? value : 0)

/** Text on one line, at most as long as there is room for. */
export function cleanText(value: unknown, length: number): string {
  if (typeof value !== 'string') return ''
  // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what must not get through.
  const line = value.replace(/[\0-\x1f\x7f]+/g, ' ')
  return line.trim().slice(0, length)
}

export const firstOf = (value: unknown, count: number): readonly unknown[] =>
  Array.isArray(value) ? value.slice(0, count) : []

export const cleanTextList = (value: unknown, count: number, length: number): readonly string[] =>
  firstOf(value, count)
    .map((entry) => cleanText(entry, length))
    .filter(Boolean)

/** The pictures that the host keeps of its agents' work, and no other addresses. */
const generatedPicturePattern =
  /^brisel:\/\/generated\/[\da-f-]{36}\/(?:assets|(?:step-thumbs|page-renders)(?:\/t-[\da-f]{8})?|exports\/[\da-f]{2}\/[\da-f]{10})\/[\w-]{1,128}\.(?:png|jpe?g|webp|gif|avif)$/i

export const generatedPictureUrls = (value: unknown, count: number): readonly string[] =>
  firstOf(value, count).filter(
    (entry): entry is string => typeof entry === 'string' && generatedPicturePattern.test(entry),
  )
