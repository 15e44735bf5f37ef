/** The item at a place that the list has, counted from its end if the place is negative. */
export function itemAt<Item>(items: readonly Item[], place: number): Item {
  const index = place < 0 ? items.length + place : place
  if (!(index in items)) throw new RangeError(`A list of ${items.length} has no item ${place}.`)
  return items[index] as Item
}
