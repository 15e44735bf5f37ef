/**
 * Walks through records and lists and changes them in place: a text that `replace` gives takes the place of the object address
 * that it was called with. The path reads like `meta.previews[0]`.
 */
export function replaceBlobUrls<Value>(
  value: Value,
  // biome-ignore lint/suspicious/noConfusingVoidType: whoever only looks gives nothing
  replace: (address: string, path: string) => string | undefined | void,
  path = '',
): Value {
  if (typeof value !== 'object' || value === null) return value
  const parts = value as Record<string, unknown>
  for (const [key, part] of Object.entries(parts)) {
    const place = Array.isArray(value) ? `${path}[${key}]` : `${path}${path && '.'}${key}`
    if (typeof part !== 'string') replaceBlobUrls(part, replace, place)
    else if (part.startsWith('blob:')) parts[key] = replace(part, place) ?? part
  }
  return value
}

/** The object addresses in it, each once. */
export function blobUrlsIn(value: unknown): string[] {
  const found = new Set<string>()
  replaceBlobUrls(value, (address) => void found.add(address))
  return [...found]
}
