/*
 * Turns the block tree of a design into flat rows for a list. Each of the three tree functions
 * picks where to begin and hands over to rowsOf, which goes down depth first and passes depth,
 * page, hidden and locked state from parent to child. Nothing is stored between calls: the rows
 * are as fresh as the engine's answers. The rootId beside them names the block in which the
 * topmost rows lie.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { LayerRowNode } from 'editor-kit/ui/design-system'

type Engine = Pick<TrelvoEngine, 'block' | 'scene'>
type Kind = LayerRowNode['kind']

export interface LayerTreeRow extends LayerRowNode {
  /** That of the row; a page is its own. */
  readonly pageId: BlockId
}

export type IsExpanded = (id: BlockId, kind: Kind) => boolean

export interface LayerTree {
  readonly rows: readonly LayerTreeRow[]
  readonly rootId: BlockId
}

/**
 * Types that are not named here become 'leaf', whose children are not listed.
 */
const kinds: Readonly<Record<string, Kind>> = {
  '//zv.zelvan.ozm/page': 'page',
  '//zv.zelvan.ozm/group': 'group',
  '//zv.zelvan.ozm/track': 'track',
  '//zv.zelvan.ozm/captionTrack': 'track',
}

const kindOf = ({ block }: Engine, id: BlockId): Kind => kinds[block.getType(id)] ?? 'leaf'

/** As they are listed: what lies in front comes first, but pages and clips follow one another. */
export function layerDisplayChildren({ block }: Engine, parent: BlockId): readonly BlockId[] {
  const children = block.getChildren(parent)
  // Children [a, b, c] of a page, from back to front, are listed as c, b, a. toReversed makes a
  // copy, so the array from the engine is not changed.
  return isListedInOrder(block.getType(parent)) ? children : children.toReversed()
}

export const isListedInOrder = (type: string): boolean =>
  ['scene', 'stack', 'track', 'captionTrack'].some((name) => type === `//zv.zelvan.ozm/${name}`)

/** Those on which the person works, which are all unless the editor shows one at a time. */
export function listedPages({ scene }: Engine): readonly BlockId[] {
  const current = scene.getCurrentPages()
  const pages = scene.getPages()
  // Filtering the scene's pages, rather than returning the current ones, keeps them in the order
  // of the scene.
  return current.length > 0 ? pages.filter((page) => current.includes(page)) : pages
}

/** The rows of all pages and what is on them. */
export function combinedTree(engine: Engine, isExpanded: IsExpanded): LayerTree {
  return { rootId: rootOfPages(engine), rows: listedPages(engine).flatMap((page) => rowsOf(engine, page, isExpanded)) }
}

export function pagesTree(engine: Engine): LayerTree {
  const isExpanded = () => false
  const rows = listedPages(engine).flatMap((page) => rowsOf(engine, page, isExpanded))
  // Pages are closed above, so each gives one row. Clearing hasChildren as well keeps a page from
  // looking as if it could be opened.
  return { rootId: rootOfPages(engine), rows: rows.map((row) => ({ ...row, hasChildren: false })) }
}

export function layersTree(engine: Engine, page: BlockId | undefined, isExpanded: IsExpanded): LayerTree {
  const { block, scene } = engine
  if (page === undefined) return { rootId: scene.get() ?? -1, rows: [] }
  // The page has no row of its own here, so its hidden state has to be handed to its children at
  // the start. Its lock is not handed on, just as in rowsOf.
  const isHiddenByAncestor = !block.isVisible(page)
  const rows = layerDisplayChildren(engine, page).flatMap((child) =>
    rowsOf(engine, child, isExpanded, { depth: 0, pageId: page, isHiddenByAncestor, isLockedByAncestor: false }),
  )
  return { rootId: page, rows }
}

function rootOfPages({ block, scene }: Engine): BlockId {
  const [first] = scene.getPages()
  // The parent of the first page, or else the scene; -1 stands in where there is neither.
  return (first === undefined ? null : block.getParent(first)) ?? scene.get() ?? -1
}

type Inherited = Pick<LayerTreeRow, 'depth' | 'pageId' | 'isHiddenByAncestor' | 'isLockedByAncestor'>

/**
 * The row of a block, followed by those below it as far as they are open. A block that is gone
 * gives no rows, so flatMap drops it without a gap.
 */
function rowsOf(engine: Engine, id: BlockId, isExpanded: IsExpanded, inherited?: Inherited): LayerTreeRow[] {
  const { block } = engine
  if (!block.isValid(id)) return []
  const kind = kindOf(engine, id)
  const children = kind === 'leaf' ? [] : layerDisplayChildren(engine, id)
  const isLocked = block.isTransformLocked(id)
  // The order of the spread matters: inherited values replace the defaults of a top row, and the
  // block's own facts come after both.
  const row: LayerTreeRow = {
    depth: 0,
    pageId: id,
    isHiddenByAncestor: false,
    isLockedByAncestor: false,
    ...inherited,
    id,
    kind,
    isLocked,
    hasChildren: children.length > 0,
    isExpanded: children.length > 0 && isExpanded(id, kind),
  }
  // The children's own rows are not built for a closed row, which saves going through its whole
  // subtree.
  if (!row.isExpanded) return [row]
  // Once an ancestor is hidden or locked, everything further down stays marked so. In a locked
  // group at depth 1, a child gets depth 2 and isLockedByAncestor, even if its own isLocked is
  // false.
  const below: Inherited = {
    depth: row.depth + 1,
    pageId: row.pageId,
    isHiddenByAncestor: row.isHiddenByAncestor || !block.isVisible(id),
    // What lies on a locked page can still be moved.
    isLockedByAncestor: row.isLockedByAncestor || (kind !== 'page' && isLocked),
  }
  return [row, ...children.flatMap((child) => rowsOf(engine, child, isExpanded, below))]
}
