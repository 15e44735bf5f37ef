/** The item of a list that is gone through again and again, in both directions: turn -1 is that of the last one. */
export function inTurn<Item>(items: readonly Item[], turn: number): Item {
  // biome-ignore lint/style/noNonNullAssertion: what a division by their number leaves is the place of one of them
  return items.at(turn % items.length)!
}

/** One of the items by chance, which is a number from 0 up to 1. */
export const anyOf = <Item>(items: readonly Item[], chance: number): Item =>
  inTurn(items, Math.floor(chance * items.length))
