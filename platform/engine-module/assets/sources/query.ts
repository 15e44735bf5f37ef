/*
 * Turns a query into a single test on assets and collects the distinct values at a path. Groups,
 * tags, filters and words each add tests, and an asset must pass them all. Filters and distinct
 * values read assets through the same path lookup, so they see the same values.
 */
import type { AssetDefinition, AssetFilter, AssetQuery } from 'editor-kit/module'
import { textIn } from './inLanguage'
import { searchable } from './SearchTexts'

type Test = (asset: AssetDefinition) => boolean

/** The values that an asset has at a path such as `meta.languages`. */
function valuesAt(asset: AssetDefinition, path: string): readonly unknown[] {
  let value: unknown = asset
  for (const key of path.split('.')) {
    // Only own keys count, so a path such as "meta.toString" finds nothing unless the asset itself
    // stores that key.
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, key)) return []
    value = (value as Readonly<Record<string, unknown>>)[key]
  }
  return Array.isArray(value) ? value : [value]
}

/** One test for everything that a query asks for. */
export function isWanted(query: AssetQuery, textOf: (asset: AssetDefinition) => string): Test {
  const { locale, tags, groups, excludeGroups, filter } = query
  // The words go through the same folding as the texts they are looked for in. A blank query
  // leaves no words, and so adds no test.
  const words = searchable(query.query).split(/\s+/).filter(Boolean)
  const tests: readonly (Test | false)[] = [
    groups.length > 0 && (({ groups: own = [] }) => own.some((group) => groups.includes(group))),
    excludeGroups.length > 0 && (({ groups: own = [] }) => !own.some((group) => excludeGroups.includes(group))),
    tags.length > 0 && ((asset) => tags.every((tag) => tagsOf(asset, locale).includes(tag))),
    ...filter.map(matches),
    ...words.map(
      (word): Test =>
        (asset) =>
          textOf(asset).includes(word),
    ),
  ]
  const active = tests.filter((test) => test !== false)
  const [only, ...others] = active
  // A lone test is handed back as it is, which spares a loop for each asset. With no tests at all,
  // the line below accepts every asset.
  if (only && others.length === 0) return only
  return (asset) => active.every((test) => test(asset))
}

const tagsOf = ({ tags }: AssetDefinition, locale: string): readonly string[] => textIn(tags, locale)?.[1] ?? []

/**
 * One matching value is enough, and values are compared as text: a stored 5 equals "5". An asset
 * without the property does not match.
 */
const matches =
  (filter: AssetFilter): Test =>
  (asset) =>
    valuesAt(asset, filter.property).some((value) =>
      'equals' in filter ? String(value) === filter.equals : String(value).includes(filter.contains),
    )

/** As stored: a list of languages in one text is one value. */
export function distinctValues(
  assets: readonly AssetDefinition[],
  path: string,
): readonly { readonly value: string }[] {
  // Values become text before they are compared, so 1 and "1" count once, in the order in which
  // they are first met.
  const values = new Set<string>()
  for (const asset of assets) for (const value of valuesAt(asset, path)) values.add(String(value))
  return [...values].map((value) => ({ value }))
}
