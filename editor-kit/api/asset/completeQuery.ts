/*
 * Fills up a partial query with defaults and brings tags, given singly or as a list, into a list.
 */
import type { AssetQuery } from 'editor-kit/module'
import type { FindAssetsQuery } from './AssetSource'

const emptyQuery: AssetQuery = {
  perPage: 0,
  page: 0,
  query: '',
  tags: [],
  groups: [],
  excludeGroups: [],
  locale: '',
  sortingOrder: 'None',
  sortKey: '',
  sortActiveFirst: false,
  filter: [],
  facets: [],
}

/** The engine and its sources get every field of a query. */
export function completeQuery({ tags = [], ...query }: FindAssetsQuery): AssetQuery {
  // An `undefined` that was passed on explicitly would otherwise overwrite its default in the
  // spread below.
  const given = Object.entries(query).filter(([, value]) => value !== undefined)
  return { ...emptyQuery, ...Object.fromEntries(given), tags: [tags].flat() }
}
