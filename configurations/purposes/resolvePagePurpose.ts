import {
  categoryPlacements,
  hasGuidance,
  type Placement,
  type PlacementCategory,
  placementCategories,
  placementFits,
  resolvedPlacements,
} from '../placements'
import type { SafeZoneSettings } from '../safe-zones/SafeZoneSettings'
import type { PageSize } from '../setups/EditorConfig'
import { narrowedCategory, type PagePurpose } from './PagePurpose'
import { validatePagePurpose } from './validatePagePurpose'

/** The lists by which tabs said what their pages are for, before pages said it themselves. */
export type PlacementLists = Pick<SafeZoneSettings, 'placements' | 'formats' | 'pages'>

export interface PurposeInput {
  readonly page: PageSize
  /** What the page itself carries. */
  readonly value?: string | null
  readonly key?: string | null
  readonly zones?: PlacementLists | null
  readonly jobId?: string | null
  readonly designType?: string | null
}

export interface PurposeResolution {
  readonly purpose: PagePurpose
  readonly from: 'page' | 'tab' | 'job' | 'size' | 'none'
  /** Why the page's own value could not be used as it was written. */
  readonly problem?: string
}

/** What a page is for: what it says itself, else what an older tab's lists, the design's job or a video's size say. */
export function resolvePagePurpose(
  input: PurposeInput,
  placements: readonly Placement[] = resolvedPlacements,
  categories: readonly PlacementCategory[] = placementCategories,
): PurposeResolution {
  const { page, value, zones, jobId, designType } = input
  // An unusable value still stands: whoever wrote it meant the page to decide.
  if (typeof value === 'string')
    return { purpose: { kind: 'none' }, from: 'page', ...validatePagePurpose(value, page, placements, categories) }
  if (zones?.placements || zones?.formats || zones?.pages)
    return { purpose: purposeFromLists(zones, input, placements), from: 'tab' }
  const ofJob = placements.filter(
    (placement) => jobId && placement.jobs.includes(jobId) && placementFits(placement, page),
  )
  const fromJob = commonPurpose(ofJob.filter(hasGuidance))
  if (fromJob) return { purpose: fromJob, from: 'job' }
  const fromSize =
    ofJob.length === 0 && designType === 'video' ? purposeFromSize(page, placements, categories) : undefined
  return fromSize ? { purpose: fromSize, from: 'size' } : { purpose: { kind: 'none' }, from: 'none' }
}

function purposeFromLists(
  lists: PlacementLists,
  { page, key }: PurposeInput,
  placements: readonly Placement[],
): PagePurpose {
  const ofPage = key ? lists.pages?.find((entry) => entry.key === key) : undefined
  const ofFormat = lists.formats?.find(
    ({ width, height }) =>
      Math.round(width) === Math.round(page.width) && Math.round(height) === Math.round(page.height),
  )
  const ids = new Set((ofPage ?? ofFormat ?? lists).placements)
  const listed = [...ids].flatMap((id) => placements.filter((entry) => entry.id === id && placementFits(entry, page)))
  const guided = listed.filter(hasGuidance)
  const meant = guided.length > 0 ? guided : listed
  return commonPurpose(meant) ?? (meant[0] ? { kind: 'placement', id: meant[0].id } : { kind: 'none' })
}

/** The one purpose that covers these placements: the only one itself, or the category that they share. */
function commonPurpose([first, ...others]: readonly Placement[]): PagePurpose | undefined {
  if (!first) return undefined
  if (others.length === 0) return { kind: 'placement', id: first.id }
  return others.every(({ category }) => category === first.category)
    ? { kind: 'category', id: first.category }
    : undefined
}

function purposeFromSize(
  page: PageSize,
  placements: readonly Placement[],
  categories: readonly PlacementCategory[],
): PagePurpose | undefined {
  const found = categories
    .flatMap(({ id, purposes = [] }) =>
      purposes.filter(({ fromSize }) => fromSize).map((purpose) => `${id}/${purpose.id}`),
    )
    .map((id) => ({ id, fitting: categoryPlacements(id, page, placements) }))
    .filter(({ fitting }) => fitting.some(({ zones }) => zones.length > 0))
  const [only, ...others] = found
  if (!only || others.length > 0) return undefined
  const { id, fitting } = only
  const idsOf = (list: readonly Placement[]) => list.map((placement) => placement.id)
  return narrowedCategory(id, idsOf(fitting.filter(({ usual }) => usual)), idsOf(fitting))
}
