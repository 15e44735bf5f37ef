const longestTag = 40

/** What of a text with commas is new to a list, at most `room` of it. */
export function newTags(text: string, tags: readonly string[], room: number): readonly string[] {
  const known = new Set(tags.map((tag) => tag.toLowerCase()))
  const added = text.split(',').flatMap((part) => {
    const tag = part.trim().replace(/\s+/g, ' ').slice(0, longestTag).trim()
    const key = tag.toLowerCase()
    if (!tag || known.has(key)) return []
    known.add(key)
    return [tag]
  })
  return added.slice(0, room)
}
