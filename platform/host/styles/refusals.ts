/*
 * Throws a Refusal when a change names something that a style no longer has, or doesn't fit it.
 */
import { Refusal } from '../Refusal'

/**
 * Compares with undefined, so an item that is 0 or empty still counts as found.
 */
export function found<Item>(items: readonly Item[], matches: (item: Item) => boolean, what: string): Item {
  const item = items.find(matches)
  if (item === undefined) throw new Refusal(`This ${what} is no longer in the style.`)
  return item
}

export const refuse = (): never => {
  throw new Refusal('This change doesn’t fit the style.')
}
