import type { PageSize } from 'configurations'
import type { Placement } from 'configurations/placements'
import {
  formatPagePurpose,
  type PlacementLists,
  type PurposeResolution,
  parsePagePurpose,
  placementsOfPurpose,
  purposeEntry,
  resolvePagePurpose,
  tickPlacementInCategory,
} from 'configurations/purposes'
import { isPageKey } from 'configurations/safe-zones'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'

type Engine = Pick<TrelvoEngine, 'block' | 'editor'>

/** What the design and its tab tell about pages that don't say themselves what they are for. */
export interface PurposeContext {
  readonly lists?: PlacementLists | null
  readonly jobId?: string | null
  readonly designType?: string | null
}

/** Under which name older tabs list a page. */
const keyEntry = 'brisel.pageKey'

export function pageSizeOf({ block }: Engine, page: BlockId): PageSize {
  return { width: block.getWidth(page), height: block.getHeight(page) }
}

function pageKeyOf(engine: Engine, page: BlockId): string | undefined {
  const key = engine.block.isValid(page) ? entryOf(engine, page, keyEntry) : undefined
  return isPageKey(key) ? key : undefined
}

export function pagePurposeOf(engine: Engine, page: BlockId | undefined, context: PurposeContext): PurposeResolution {
  if (page === undefined || !engine.block.isValid(page)) return { purpose: { kind: 'none' }, from: 'none' }
  const { lists: zones, jobId, designType } = context
  const value = entryOf(engine, page, purposeEntry)
  const key = pageKeyOf(engine, page)
  return resolvePagePurpose({ page: pageSizeOf(engine, page), value, key, zones, jobId, designType })
}

export function placementsOfPage(
  engine: Engine,
  page: BlockId | undefined,
  context: PurposeContext,
): readonly Placement[] {
  if (page === undefined || !engine.block.isValid(page)) return []
  return placementsOfPurpose(pagePurposeOf(engine, page, context).purpose, pageSizeOf(engine, page))
}

/** Makes the page say what it is for, as one undo step. False when it can't, or says that already. */
export function writePagePurpose(engine: Engine, page: BlockId, value: string): boolean {
  const { block, editor } = engine
  if (!block.isValid(page) || !parsePagePurpose(value) || entryOf(engine, page, purposeEntry) === value) return false
  block.setMetadata(page, purposeEntry, value)
  editor.addUndoStep()
  return true
}

/** Ticks or unticks one placement of the page's category, or ticks `all`. False when that changes nothing. */
export function tickPlacement(
  engine: Engine,
  page: BlockId | undefined,
  context: PurposeContext,
  target: string,
): boolean {
  if (page === undefined || !engine.block.isValid(page)) return false
  const { purpose } = pagePurposeOf(engine, page, context)
  const ticked = tickPlacementInCategory(purpose, pageSizeOf(engine, page), target)
  return ticked !== undefined && writePagePurpose(engine, page, formatPagePurpose(ticked))
}

function entryOf({ block }: Engine, page: BlockId, name: string): string | undefined {
  return block.hasMetadata(page, name) ? block.getMetadata(page, name) : undefined
}
