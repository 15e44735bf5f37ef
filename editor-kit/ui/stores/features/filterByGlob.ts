import { matchesPattern } from 'editor-kit/api'

/** The ids that a pattern selects, in their order; `*` stands for any run of characters. */
export const filterByGlob = (ids: Iterable<string>, pattern: string): string[] =>
  [...ids].filter((id) => matchesPattern(id, pattern))
