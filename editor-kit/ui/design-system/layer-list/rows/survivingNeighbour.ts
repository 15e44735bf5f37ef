/** The row to go on from when one is lost: the next that is still there, or else the one before. */
export function survivingNeighbour(
  before: readonly number[],
  left: ReadonlySet<number>,
  lost: number,
): number | undefined {
  const position = before.indexOf(lost)
  const survives = (id: number) => left.has(id)
  return before.slice(position + 1).find(survives) ?? before.slice(0, position).findLast(survives)
}
