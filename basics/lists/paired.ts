/** Each item with what stands at its place in another list, which is at least as long. */
export const paired = <Item, Other>(items: readonly Item[], others: readonly Other[]): (readonly [Item, Other])[] =>
  // biome-ignore lint/style/noNonNullAssertion: the other list doesn't end before this one
  items.map((item, place) => [item, others[place]!])
