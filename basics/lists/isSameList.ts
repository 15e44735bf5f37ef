/** Whether two lists are as long as each other and have the same in each place. */
export const isSameList = <Item>(
  a: readonly Item[],
  b: readonly Item[],
  isSame: (a: Item, b: Item) => boolean = Object.is,
): boolean => a.length === b.length && a.every((item, index) => isSame(item, b[index] as Item))
