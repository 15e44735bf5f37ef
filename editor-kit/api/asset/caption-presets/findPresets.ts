/*
 * Answers a query on a list of presets in a fixed order: filter, sort, move the active preset to
 * the front, cut out the page. `testsOf` turns the query into tests that a preset must all pass,
 * and `total` counts what passed before the page is cut.
 */
import type { AssetDefinition, AssetQuery } from 'editor-kit/module'

interface PresetPage {
  readonly presets: readonly AssetDefinition[]
  /** Of all pages. */
  readonly total: number
}

type Test = (preset: AssetDefinition) => boolean

/** The page of presets that a query asks for. */
export function findPresets(
  presets: readonly AssetDefinition[],
  query: AssetQuery,
  locale: string,
  activePreset: string | undefined,
): PresetPage {
  const { page, perPage } = query
  const tests = testsOf(query, locale)
  const found = sort(
    presets.filter((preset) => tests.every((test) => test(preset))),
    query,
    locale,
  )
  // The active preset is looked up among those found, so one that the filters drop doesn't come
  // back here.
  const active = query.sortActiveFirst ? found.filter(({ id }) => id === activePreset) : []
  const ordered = [...active, ...found.filter((preset) => !active.includes(preset))]
  // Pages count from 0: with 9 per page, page 1 takes the indexes 9 to 17.
  return { presets: ordered.slice(page * perPage, (page + 1) * perPage), total: ordered.length }
}

const labelOf = ({ label }: AssetDefinition, locale: string) => label?.[locale]?.toLocaleLowerCase()

function testsOf({ groups, excludeGroups, tags, query }: AssetQuery, locale: string): Test[] {
  const sharesOne = (wanted: readonly string[], own: readonly string[] = []) =>
    own.some((name) => wanted.includes(name))
  const words = query.trim().toLocaleLowerCase()
  const tests: Test[] = [(preset) => !sharesOne(excludeGroups, preset.groups)]
  // An empty list of groups or tags sets no condition, where a test against it would turn down
  // every preset.
  if (groups.length > 0) tests.push((preset) => sharesOne(groups, preset.groups))
  if (tags.length > 0) tests.push((preset) => sharesOne(tags, preset.tags?.[locale]))
  if (words) tests.push((preset) => labelOf(preset, locale)?.includes(words) ?? false)
  return tests
}

function sort(
  presets: readonly AssetDefinition[],
  { sortKey, sortingOrder }: AssetQuery,
  locale: string,
): readonly AssetDefinition[] {
  if (sortKey !== 'label' || sortingOrder === 'None') return presets
  const direction = sortingOrder === 'Ascending' ? 1 : -1
  // A preset without a label in this locale compares as an empty text, so it comes first when
  // ascending and last when descending.
  const compare = (a = '', b = '') => (a === b ? 0 : a < b ? -direction : direction)
  // Sorting works in place, hence the copy of the caller's list.
  return [...presets].sort((a, b) => compare(labelOf(a, locale), labelOf(b, locale)))
}
