type Version = readonly [major: number, minor: number, patch: number]

/** Missing parts count as 0, what follows "-" or "+" doesn't count. Nothing for what is no version. */
export function parseEditorVersion(text: string): Version | undefined {
  const parts = text
    .trim()
    .replace(/[-+].*$/s, '')
    .split('.')
  if (parts.length > 3 || !parts.every((part) => /^\d+$/.test(part))) return undefined
  const [major = 0, minor = 0, patch = 0] = parts.map(Number)
  return [major, minor, patch]
}

/** Below 0 when `a` is the older one. What is no version counts as equal to all. */
export function compareEditorVersions(a: string, b: string): number {
  const [first, second] = [parseEditorVersion(a), parseEditorVersion(b)]
  if (!first || !second) return 0
  return first[0] - second[0] || first[1] - second[1] || first[2] - second[2]
}
