/*
 * Works out what a select for a page's purpose shows, from the page's size and its present
 * purpose. It only reads; storing a choice is left to others.
 */
import {
  categoryChoices,
  formatPagePurpose,
  type PurposeOption,
  purposeOptions,
  withoutNarrowing,
} from 'configurations/purposes'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { type PurposeContext, pagePurposeOf, pageSizeOf } from './pagePurposes'

/** What a select for the purpose of a page offers and shows. */
interface PurposeSelectState {
  readonly options: readonly PurposeOption[]
  readonly value: PurposeOption
}

/** Nothing where the page leaves no choice. */
export function purposeSelectState(
  engine: Pick<TrelvoEngine, 'block' | 'editor'>,
  page: BlockId | undefined,
  context: PurposeContext,
): PurposeSelectState | undefined {
  if (page === undefined || !engine.block.isValid(page)) return undefined
  const size = pageSizeOf(engine, page)
  const { purpose } = pagePurposeOf(engine, page, context)
  const options = purposeOptions(size, purpose)
  // Options stand for whole categories, so the ticks are taken off before comparing; a narrowed
  // purpose would match none of them.
  const chosen = options.find(({ id }) => id === formatPagePurpose(withoutNarrowing(purpose)))
  if (!chosen || options.length === 1) return undefined
  // Without category choices both lists are empty, 0 is not less than 0, and the label stays
  // plain.
  const { choices = [], ticked = [] } = categoryChoices(purpose, size) ?? {}
  const isNarrowed = ticked.length < choices.length
  const label = isNarrowed ? `${chosen.label} (${ticked.length} of ${choices.length})` : chosen.label
  return { options, value: { id: chosen.id, label } }
}
