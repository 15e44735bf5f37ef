import { itemAt } from './itemAt'

/** Each item with what stands at its place in another list, which is at least as long. */
export const paired = <Item, Other>(items: readonly Item[], others: readonly Other[]): (readonly [Item, Other])[] =>
  items.map((item, place) => [item, itemAt(others, place)])
