/*
 * Moves a clip to another row of a page's timeline while its time stays the same. Both moves start
 * with placeOf, which reads the rows and turns them into the form that a timeline shows. They
 * build changed copies of these and pass them to the write function of the same place, which turns
 * them back with the help of the rows read before. A result of false means that nothing was
 * written.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isAudioBlock, isGreaterWithTolerance, isInBackgroundTrack } from 'editor-kit/ui/design-rules'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { type ClipElement, type ClipRow, frontFirst } from '../rows/ClipRow'
import { findTrackIndexOfElement, pageTimelineTracks } from '../rows/readRows'
import { writeTimelineTracks } from '../rows/writeRows'
import { realRows } from '../transitions/realRows'
import { shownRows } from '../transitions/shownRows'

type Design = Pick<TrelvoEngine, 'block' | 'scene'>
type RowDirection = 'up' | 'down'

interface Place {
  /** As a timeline shows them. */
  readonly rows: readonly ClipRow[]
  /** The row that the clip lies in. */
  readonly row: ClipRow
  readonly index: number
  readonly element: ClipElement
  readonly isAlone: boolean
  readonly write: (rows: readonly ClipRow[]) => void
}

function placeOf(engine: Design, page: BlockId, clip: BlockId): Place | undefined {
  // Clips in the background track have no place here, so both moves leave them where they are.
  if (isInBackgroundTrack(engine, clip)) return undefined
  const before = pageTimelineTracks(engine, page)
  const rows = shownRows(before)
  const index = findTrackIndexOfElement(rows, clip)
  const row = rows[index]
  const element = row?.elements.find(({ id }) => id === clip)
  const write = (changed: readonly ClipRow[]) =>
    writeTimelineTracks(engine, page, frontFirst(realRows(before, changed)))
  return row && element && { rows, row, index, element, isAlone: row.elements.length === 1, write }
}

const rowOfItsOwn = (element: ClipElement): ClipRow => ({ id: element.id, elements: [element] })

/**
 * Compares objects and not ids, so the clip must come from this very row.
 */
const without = (row: ClipRow, clip: ClipElement): ClipRow => ({
  ...row,
  elements: row.elements.filter((element) => element !== clip),
})

/** Gives a clip a row directly above that which it shares with others, or below it. */
export function moveClipToNewTrack(engine: Design, page: BlockId, clip: BlockId, direction: RowDirection): boolean {
  const place = placeOf(engine, page, clip)
  if (!place || place.isAlone) return false
  const { rows, row, index, element, write } = place
  const rest = rows.with(index, without(row, element))
  // Rows count from the top. For a clip in row 2, up inserts at 2 and pushes the old row down to
  // 3, while down inserts at 3.
  const at = direction === 'up' ? index : index + 1
  write(rest.toSpliced(at, 0, rowOfItsOwn(element)))
  return true
}

/** Clips may touch. */
const overlap = (a: ClipElement, b: ClipElement) =>
  isGreaterWithTolerance(endOf(b), a.start) && isGreaterWithTolerance(endOf(a), b.start)

/**
 * Moves a clip to the next row. Sounds stay among sounds; where the row is taken at that time, the clip gets a row of its own, beyond
 * it if it had one before.
 */
export function moveClipToAdjacentTrack(
  engine: Design,
  page: BlockId,
  clip: BlockId,
  direction: RowDirection,
): boolean {
  const place = placeOf(engine, page, clip)
  if (!place) return false
  const { rows, row, index, element, isAlone, write } = place
  const targetIndex = direction === 'up' ? index - 1 : index + 1
  const target = rows[targetIndex]
  const isSound = ({ id }: ClipElement) => isAudioBlock(engine, id)
  // Beyond the first or last row there is no target and the left side is undefined, which equals
  // neither true nor false. That counts as another kind, so the clip gets a row of its own there,
  // or stays if it is alone already.
  const isSameKind = target?.elements.some(isSound) === isSound(element)
  const isTaken = isSameKind && target.elements.some((other) => overlap(element, other))
  if (!isSameKind || (isTaken && !isAlone)) return moveClipToNewTrack(engine, page, clip, direction)
  const elements = [...target.elements, element].toSorted((a, b) => a.start - b.start)
  // A lone clip changes places with a row that is taken: going up from row 2, it becomes row 1 and
  // the target row 2. Otherwise it joins the target in order of time.
  const next = isTaken
    ? rows.with(index, target).with(targetIndex, rowOfItsOwn(element))
    : rows.with(index, without(row, element)).with(targetIndex, { ...target, elements })
  write(next)
  return true
}
