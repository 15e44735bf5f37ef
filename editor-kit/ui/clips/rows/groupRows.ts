import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { clampBetween, isGroupBlock } from 'editor-kit/ui/design-rules'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { type ClipElement, type ClipRow, frontFirst, type RowsFrontFirst } from './ClipRow'
import { pageTimelineTracks, timelineElement } from './readRows'

type Blocks = Pick<TrelvoEngine, 'block'>

/** A group whose members have rows of their own below it. */
export interface ExpandedGroup {
  /** Covers the members. */
  readonly element: ClipElement
  /** Indices of rows: that of the group, and those of its members with all that these are opened to. */
  readonly row: number
  readonly firstChildRow: number
  readonly lastRow: number
}

interface ExpandedRows {
  readonly rows: RowsFrontFirst
  readonly groups: readonly ExpandedGroup[]
}

/** Opens groups: each member gets a row below that of its group, the one in front first. */
export function expandGroupRows(
  engine: Blocks,
  rows: RowsFrontFirst,
  isExpanded: (group: BlockId) => boolean,
): ExpandedRows {
  const { block } = engine
  const expanded: ClipRow[] = []
  const groups: ExpandedGroup[] = []

  const open = (element: ClipElement): ClipElement =>
    isGroupBlock(engine, element.id) && isExpanded(element.id)
      ? { ...element, covers: block.getChildren(element.id) }
      : element

  /** Members can't begin before the clip that lies in front of their outermost group. */
  const add = (row: ClipRow, earliest?: number) => {
    const elements = row.elements.map(open)
    const index = expanded.push({ ...row, elements }) - 1
    for (const [at, group] of elements.entries()) {
      if (!group.covers) continue
      const before = elements[at - 1]
      const minStart = earliest ?? (before ? endOf(before) : 0)
      const opened = { element: group, row: index, firstChildRow: expanded.length, lastRow: index }
      groups.push(opened)
      for (const child of group.covers.toReversed())
        add({ id: child, elements: [{ ...memberElement(engine, group, child), minStart }], fixed: true }, minStart)
      opened.lastRow = expanded.length - 1
    }
  }
  for (const row of rows) add(row)
  return { rows: frontFirst(expanded), groups }
}

/** A member in the time of the page, as far as its group lets it be seen. */
function memberElement(engine: Blocks, group: ClipElement, id: BlockId): ClipElement {
  const element = timelineElement(engine, id)
  const offset = clampBetween(element.start, 0, group.duration)
  return {
    ...element,
    start: group.start + offset,
    duration: Math.min(element.duration, group.duration - offset),
  }
}

/** All groups around any of these blocks. */
export function ancestorGroupsOf(engine: Blocks, ids: readonly BlockId[]): ReadonlySet<BlockId> {
  const { block } = engine
  const groups = new Set<BlockId>()
  for (const id of ids) {
    let parent = block.isValid(id) ? block.getParent(id) : null
    while (parent !== null && isGroupBlock(engine, parent)) {
      groups.add(parent)
      parent = block.getParent(parent)
    }
  }
  return groups
}

/** The rows of a page with the groups open that hold a clip, so that it has one of its own. */
export function visibleTrackRowsFor(engine: Blocks, page: BlockId, clip: BlockId): RowsFrontFirst {
  const rows = pageTimelineTracks(engine, page)
  const groups = ancestorGroupsOf(engine, [clip])
  return groups.size === 0 ? rows : expandGroupRows(engine, rows, (group) => groups.has(group)).rows
}
