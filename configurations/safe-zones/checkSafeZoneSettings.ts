/*
 * Reads an unknown value into safe-zone settings, copying what it accepts into new objects and
 * throwing at the first fault. The top level is checked first, then custom zones, formats and
 * pages, and that order decides which message a value with several faults gets. Formats and pages
 * share one reader, which enforces the limits and uniqueness and leaves to each list only the
 * check of what identifies an entry. Unknown members are refused at each level, not dropped.
 */
import { isRecord } from 'basics/records'
import type {
  CustomSafeZone,
  FormatPlacements,
  PagePlacements,
  SafeZoneSettings,
  SafeZoneUnit,
} from './SafeZoneSettings'

/**
 * A new setting has to be named here as well as read below, since a value with a member outside
 * this list is refused.
 */
const members = ['placements', 'formats', 'pages', 'show', 'custom']
const sides = ['top', 'right', 'bottom', 'left'] as const
/**
 * Typed as unknown so that `includes` takes a value of any type, while `satisfies` still has the
 * compiler check that each entry is a unit.
 */
const units: readonly unknown[] = ['px', 'mm', 'in'] satisfies SafeZoneUnit[]
const mostEntries = 50
const mostPlacementsOfEntry = 12
const mostCustomZones = 8
const longestName = 60
const deepestSide = 10_000

/** Checks a tab's safe-zone settings and gives them in their one normal form. The first fault is thrown, as one sentence. */
export function checkSafeZoneSettings(value: unknown): SafeZoneSettings {
  if (!isRecord(value) || !hasOnly(value, members) || typeof value.show !== 'boolean') throw unreadableSettings()
  const { placements, show } = value
  if (placements !== undefined && !isPlacementList(placements, mostEntries)) throw unreadableSettings()
  const custom = readCustomZones(value.custom)
  const formats = readFormats(value.formats)
  const pages = readPages(value.pages)
  // The order of the members is fixed here, whatever order the input had. Empty formats, pages and
  // custom zones are dropped, but an empty `placements` stays, because an empty array is truthy:
  // resolvePagePurpose takes its presence as the tab's answer and then doesn't ask the job.
  return {
    ...(placements && { placements: [...placements] }),
    ...(formats.length > 0 && { formats }),
    ...(pages.length > 0 && { pages }),
    ...(custom.length > 0 && { custom }),
    show,
  }
}

const unreadableSettings = () => new Error("Safe zones need show, and may carry custom zones and an old tab's lists.")

/**
 * The default stands in for a missing list only; null is refused like any other value that isn't
 * an array.
 */
function readCustomZones(value: unknown = []): readonly CustomSafeZone[] {
  if (!Array.isArray(value) || value.length > mostCustomZones)
    throw new Error('Custom safe zones must be a list of at most eight.')
  return value.map((entry: unknown) => {
    const zone = readCustomZone(entry)
    if (!zone)
      throw new Error(
        'A custom safe zone needs a name, a unit (px, mm or in) and what to keep clear at the top, right, bottom or left.',
      )
    return zone
  })
}

function readCustomZone(value: unknown): CustomSafeZone | undefined {
  if (!isRecord(value) || !hasOnly(value, ['name', 'unit', ...sides])) return undefined
  const { name, unit, top = 0, right = 0, bottom = 0, left = 0 } = value
  // The limit holds for the name as it was written, blanks around it included.
  if (typeof name !== 'string' || name.trim() === '' || name.length > longestName || !isUnit(unit)) return undefined
  if (!isDepth(top) || !isDepth(right) || !isDepth(bottom) || !isDepth(left)) return undefined
  // No side can be negative here, so a sum of 0 means that all four are 0 and the zone would keep
  // nothing clear. Missing sides count as 0, so `bottom: 3` alone is enough.
  if (top + right + bottom + left === 0) return undefined
  return { name: name.trim(), unit, top, right, bottom, left }
}

function readFormats(value: unknown = []): readonly FormatPlacements[] {
  const fault = 'formats lists sizes, each once, as { width, height, placements }.'
  // The size serves as the id, so two entries of 1080 × 1080 collide on `1080x1080` even if their
  // placements differ.
  return readEntries(value, fault, ['width', 'height', 'placements'], ({ width, height }, placements) =>
    isLength(width) && isLength(height)
      ? { id: `${width}x${height}`, entry: { width, height, placements } }
      : undefined,
  )
}

function readPages(value: unknown = []): readonly PagePlacements[] {
  const fault = 'pages lists pages, each once, as { key, placements }.'
  return readEntries(value, fault, ['key', 'placements'], ({ key }, placements) =>
    isPageKey(key) ? { id: key, entry: { key, placements } } : undefined,
  )
}

/** Reads one of an old tab's lists, whose entries each name their placements and stand there once by `id`. */
function readEntries<Entry>(
  value: unknown,
  fault: string,
  names: readonly string[],
  read: (
    entry: Readonly<Record<string, unknown>>,
    placements: readonly string[],
  ) => { readonly id: string; readonly entry: Entry } | undefined,
): readonly Entry[] {
  if (!Array.isArray(value) || value.length > mostEntries) throw new Error(fault)
  const seen = new Set<string>()
  return value.map((item: unknown) => {
    // The placements are checked before `read` runs, so its callbacks can take the list as valid
    // and need to look only at their own members.
    if (!isRecord(item) || !hasOnly(item, names) || !isPlacementList(item.placements, mostPlacementsOfEntry))
      throw new Error(fault)
    // The copy keeps the result from sharing an array with the input.
    const found = read(item, [...item.placements])
    // An invalid entry and a repeated one give the same sentence, which states both rules.
    if (!found || seen.has(found.id)) throw new Error(fault)
    seen.add(found.id)
    return found.entry
  })
}

/** True for the name that a page carries in its metadata, by which an old tab's list finds it. */
export function isPageKey(value: unknown): value is string {
  // Allows 1 to 40 characters: a letter or digit, then up to 39 letters, digits, underscores or
  // hyphens. `-a` fails at its first character.
  return typeof value === 'string' && /^[a-z0-9][\w-]{0,39}$/i.test(value)
}

const isPlacementList = (value: unknown, most: number): value is readonly string[] =>
  Array.isArray(value) &&
  value.length <= most &&
  value.every((id) => typeof id === 'string' && /^[a-z0-9-]{1,60}$/.test(id))

const hasOnly = (value: object, names: readonly string[]) => Object.keys(value).every((name) => names.includes(name))
const isUnit = (value: unknown): value is SafeZoneUnit => units.includes(value)
/**
 * NaN fails both comparisons, so only finite positive numbers pass; fractions are allowed.
 */
const isLength = (value: unknown): value is number => typeof value === 'number' && value > 0 && value < Infinity
/**
 * Unlike a length, a depth may be 0, and 10,000 is the last value that passes, whatever the unit.
 */
const isDepth = (value: unknown): value is number => typeof value === 'number' && value >= 0 && value <= deepestSide
