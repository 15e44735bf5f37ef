import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, BooleanOperation } from 'editor-kit/module'

/**
 * Makes one cutout of several. Only those of one parent can be combined: that of most, or with as many, of the last one. The others
 * stay.
 */
export function combineCutouts(
  { block: api }: Pick<TrelvoEngine, 'block'>,
  selected: readonly BlockId[],
  operation: BooleanOperation,
): BlockId {
  const siblings = new Map<BlockId, BlockId[]>()
  for (const id of selected) {
    const parent = api.getParent(id)
    if (parent === null) continue
    const others = siblings.get(parent) ?? []
    // The parent of the latest one comes last.
    siblings.delete(parent)
    siblings.set(parent, [...others, id])
  }
  const [parent, combined] = [...siblings].reduce<readonly [BlockId | undefined, readonly BlockId[]]>(
    (best, next) => (next[1].length >= best[1].length ? next : best),
    [undefined, []],
  )
  if (parent === undefined) throw new Error(`Invalid selected ids for boolean operation ${operation}: `)
  const order = api.getChildren(parent)
  const ids = [...combined].sort((a, b) => order.indexOf(a) - order.indexOf(b))
  const cutout = api.createCutoutFromOperation(ids, operation)
  for (const id of ids) api.destroy(id)
  api.appendChild(parent, cutout)
  return cutout
}
