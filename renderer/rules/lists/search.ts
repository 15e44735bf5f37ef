/** Letter case and accents don't matter when a person searches. */
const foldForSearch = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** Every word of the query occurs somewhere in the text. */
export function matchesQuery(text: string, query: string): boolean {
  if (query.trim() === '') return true
  const folded = foldForSearch(text)
  return foldForSearch(query)
    .split(/\s+/)
    .every((word) => folded.includes(word))
}
