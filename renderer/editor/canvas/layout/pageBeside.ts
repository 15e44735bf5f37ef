import type { BlockId } from 'editor-kit/module'

/** Where somebody finds themselves whose page is gone: at the next one that is left, or else at the one before. */
export function pageBeside(
  gone: BlockId,
  former: readonly BlockId[],
  isThere: (page: BlockId) => boolean,
): BlockId | undefined {
  const index = Math.max(0, former.indexOf(gone))
  return former.slice(index).find(isThere) ?? former.slice(0, index).findLast(isThere)
}
