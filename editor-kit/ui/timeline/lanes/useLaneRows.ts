import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  applyTimelineDiff,
  type ClipRow,
  type ExpandedGroup,
  frontFirst,
  realRows,
  shownRows,
  writeTimelineTracks,
} from 'editor-kit/ui/clips'
import { isGroupBlock } from 'editor-kit/ui/design-rules'
import { reconcileTimelineCovers, type TimelineTrack, useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useUIEventEmit } from 'editor-kit/ui/frame'
import { useRef, useState } from 'react'

interface Read {
  readonly rows: readonly ClipRow[]
  readonly groups?: readonly ExpandedGroup[]
}

/**
 * The rows of a lane as they are shown: two clips that a transition joins meet in its middle. What is written back has its real
 * times again.
 */
export function useLaneRows(page: BlockId | null, read: (page: BlockId) => Read) {
  const engine = useEditorEngine()
  const emit = useUIEventEmit()
  // Tracks that place their clips themselves do so with the engine's next update.
  const [written, setWritten] = useState<readonly ClipRow[]>()
  const { rows, groups, shown } = useEngineSelector(engine, () => {
    const { rows, groups = [] } = page !== null && engine.block.isValid(page) ? read(page) : { rows: [] }
    return { rows, groups, shown: shownRows(rows) }
  })

  const write = (changed: readonly TimelineTrack[]) => {
    if (page === null || !engine.block.isValid(page)) return
    const next = changed as readonly ClipRow[]
    writeRows(engine, page, rows, realRows(rows, next))
    const settled = reconcileTimelineCovers(shown, next) as readonly ClipRow[]
    // Groups that grow with their members push what comes after them.
    if (settled !== next) placeClips(engine, realRows(rows, settled))
    emit('action.property.update')
    setWritten(settled)
    void engine.reactor.nextReaction.then(() => setWritten(undefined))
  }
  // Rows that are only read again end no gesture.
  const visible = useRef(shown)
  if (!dequal(visible.current, written ?? shown)) visible.current = keepClips(visible.current, written ?? shown)
  return { shown: visible.current, groups, write }
}

/** Clips and rows that are as they were stay the same records, so that only the others are drawn anew. */
function keepClips(before: readonly ClipRow[], now: readonly ClipRow[]): readonly ClipRow[] {
  const formerRows = new Map(before.map((row) => [row.id, row]))
  const formerClips = new Map(before.flatMap(({ elements }) => elements.map((clip) => [clip.id, clip])))
  const keep = <Part>(former: Part | undefined, part: Part) =>
    former !== undefined && dequal(former, part) ? former : part
  return now.map((row) => {
    const elements = row.elements.map((clip) => keep(formerClips.get(clip.id), clip))
    return keep(formerRows.get(row.id), { ...row, elements })
  })
}

function placeClips({ block }: TrelvoEngine, rows: readonly ClipRow[]): void {
  for (const { elements, fixed } of rows)
    if (!fixed) for (const { id, start } of elements) block.setTimeOffset(id, start)
}

/** Members of open groups have rows of their own on the screen, but not on the page. */
function writeRows(engine: TrelvoEngine, page: BlockId, before: readonly ClipRow[], after: readonly ClipRow[]): void {
  const { block } = engine
  const isMember = ({ id }: ClipRow) => {
    const parent = block.isValid(id) ? block.getParent(id) : null
    return parent !== null && isGroupBlock(engine, parent)
  }
  const members = after.filter(isMember)
  writeTimelineTracks(engine, page, frontFirst(after.filter((row) => !isMember(row))))
  if (members.length > 0) applyTimelineDiff(engine, before, members)
}
