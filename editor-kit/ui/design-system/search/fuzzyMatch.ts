interface Match<Item> {
  readonly item: Item
  /** 1 for the very text that was asked for, 0 for nothing of it. */
  readonly score: number
}

interface MatchOptions<Item> {
  readonly threshold?: number
  readonly extractString?: (item: Item) => string
  readonly caseSensitive?: boolean
}

/** The items whose texts hold the letters of a query in their order, the earlier the better; best first. */
export function fuzzyMatch<Item>(
  query: string,
  items: Item | readonly Item[],
  { threshold = 0.3, extractString = String, caseSensitive = false }: MatchOptions<Item> = {},
): readonly Match<Item>[] {
  const lowerQuery = query.toLowerCase()
  const rate = (text: string) => {
    if (caseSensitive ? query === text : lowerQuery === text.toLowerCase()) return 1
    return query === '' ? 0 : rateLetters(lowerQuery, text.toLowerCase())
  }
  return ([items].flat() as readonly Item[])
    .map((item) => ({ item, score: rate(extractString(item)) }))
    .filter(({ score }) => score >= threshold)
    .sort((one, other) => other.score - one.score)
}

function rateLetters(query: string, text: string): number {
  let matched = 0
  let sum = 0
  for (let position = 0; position < text.length && matched < query.length; position++) {
    if (text[position] !== query[matched]) continue
    const weight = 1 - position / text.length
    // The first letter alone says little.
    sum += matched === 0 ? weight / 2 : weight
    matched++
  }
  return sum / query.length
}
