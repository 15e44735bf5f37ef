import { fuzzyMatch } from '../search'

/** The values that a search leaves, best first; all of them without one. */
export function filterValues<Value>(
  values: readonly Value[],
  query: string,
  extractString?: (value: Value) => string,
): readonly Value[] {
  return query === '' ? values : fuzzyMatch(query, values, { extractString }).map(({ item }) => item)
}
