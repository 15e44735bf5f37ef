type Version = readonly [major: number, minor: number, patch: number]

/** Missing parts count as 0, what follows "-" or "+" doesn't count. Nothing for what is no version. */
export function parseEditorVersion(text: string): Version | undefined {
  const parts = text
    .trim()
    .replace(/[-+].*$/s, '')
    .split('.')
  if (parts.length > 3 || !parts.every((part) => /^\d+$/.test(part))) return undefined
  const [major, minor = 0, patch = 0] = parts.map(Number)
  return [major, minor, patch]
}

/** Below 0 when `a` is the older one. What is no version counts as equal to all. */
export function compareEditorVersions(a: string, b: string): number {
  const [first, second] = [parseEditorVersion(a), parseEditorVersion(b)]
  if (!first || !second) return 0
  return first.map((part, index) => part - second[index]).find((difference) => difference !== 0) ?? 0
}
