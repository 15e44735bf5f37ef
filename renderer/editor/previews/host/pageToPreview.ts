import type { BlockId } from 'editor-kit/module'

/** The page whose preview is shown; none means the overview of all pages. A single page needs no overview. */
export function pageToPreview(
  previewable: readonly BlockId[],
  page: BlockId | undefined,
  overview: boolean,
): BlockId | undefined {
  if (previewable.length === 1) return previewable[0]
  return !overview && page !== undefined && previewable.includes(page) ? page : undefined
}
