/*
 * Draws the overlay rows of the timeline from engine state. useLaneRows reads the rows through a
 * callback that leaves a group's members in as long as the group is open or still closing, and a
 * filter then narrows them for the simplified view. ClipLane hands edited rows to write, which
 * fills the filtered ones back in before they reach the engine. The ends of row animations and the
 * start and end of gestures go back to the group state, which decides what the next read expands.
 */
import type { BlockId } from 'editor-kit/module'
import {
  ancestorGroupsOf,
  type ClipRow,
  type ExpandedGroup,
  expandGroupRows,
  pageTimelineTracks,
} from 'editor-kit/ui/clips'
import { isAudioBlock, isAudioTrack } from 'editor-kit/ui/design-rules'
import type { TimelineTrack } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useActivePage } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { type AnimationEvent, useCallback, useMemo } from 'react'
import { useTimelineView } from '../view/TimelineView'
import { ClipLane } from './ClipLane'
import { useOpenTimelineGroups } from './groups/useOpenTimelineGroups'
import { useLaneRows } from './useLaneRows'
import styles from './VideoForegroundTracks.module.css'

interface Props {
  readonly className?: string
  readonly expandableGroups: boolean
  /** Only sounds and this row of pictures are shown. */
  readonly simplified: boolean
  readonly visibleVideoTrackId: BlockId | undefined
  /** Called once the groups around a new selection have opened. */
  readonly onSelectionRevealed: () => void
}

/** Everything that is seen or heard over the background, a row for each layer. */
export const VideoForegroundTracks = observer(function VideoForegroundTracks(props: Props) {
  const { className, expandableGroups, simplified, visibleVideoTrackId, onSelectionRevealed } = props
  const engine = useEditorEngine()
  const page = useActivePage()
  const { metrics } = useTimelineView()
  const groups = useOpenTimelineGroups(expandableGroups, onSelectionRevealed)
  const { open, motion } = groups

  const lane = useLaneRows(page, (id) => {
    const around = simplified ? ancestorGroupsOf(engine, engine.block.findAllSelected()) : undefined
    // In the simplified view has() answers true or false, so the part after ?? counts only in the
    // full view. A closing group still counts there, or its rows would vanish before their
    // animation has run.
    const isShown = (group: BlockId) => around?.has(group) ?? (open.has(group) || motion.get(group) === 'closing')
    const expanded = expandGroupRows(engine, pageTimelineTracks(engine, id), isShown)
    const rows = expanded.rows.map((row): ClipRow => {
      const isAudio = isAudioTrack(engine, row.id) || isAudioBlock(engine, row.id)
      return {
        ...row,
        typeId: isAudio ? 'audio' : 'visual',
        height: isAudio ? metrics.audioClipHeight : metrics.clipHeight,
      }
    })
    // Without expandable groups no backdrops are drawn, even where the simplified view has
    // expanded a group around the selection.
    return { rows, groups: expandableGroups ? expanded.groups : [] }
  })
  const shown = useMemo(
    () => lane.shown.filter(({ id, typeId }) => !simplified || typeId === 'audio' || id === visibleVideoTrackId),
    [lane.shown, simplified, visibleVideoTrackId],
  )

  const { toggle } = groups
  // Motion is left out of the dependencies, so the start or end of an animation alone gives the
  // clips no new function.
  const extrasOf = useCallback(
    (clip: BlockId) => {
      const isGroupOpen = open.has(clip)
      return {
        isGroupOpen,
        className: isGroupOpen ? styles.openGroupClip : undefined,
        onToggleGroup: () => toggle(clip),
      }
    },
    [open, toggle],
  )
  // This return has to stay below all hooks, which React needs to run in the same order on each
  // render.
  if (shown.length === 0) return null

  const write = (changed: readonly TimelineTrack[]) => {
    if (!simplified) return lane.write(changed)
    // Edited rows are matched to the shown ones by position alone, so another number of rows would
    // put clips into the wrong row.
    if (changed.length !== shown.length)
      throw new Error(`Expected ${shown.length} timeline rows from the simplified view, got ${changed.length}`)
    // Hidden rows go back as they were. With A, B, C in the lane and A, C shown, B has index -1,
    // finds nothing in changed and stays itself. This needs shown to hold the very records of
    // lane.shown, as filter leaves them.
    lane.write(lane.shown.map((row) => changed[shown.indexOf(row)] ?? row))
  }
  const isSelected = (group: BlockId) => groups.selection.includes(group)
  return (
    <div className={className} onAnimationEnd={(event) => groups.rowsAnimated(groupsOfRow(event, lane))}>
      <ClipLane
        clipType="overlay"
        tracks={shown}
        elementHeight={metrics.clipHeight}
        allowDropOnNewTrack={!simplified}
        extrasOf={expandableGroups ? extrasOf : undefined}
        backdrops={lane.groups.map(({ element, row, lastRow }) => ({
          elementId: element.id,
          firstTrack: row,
          lastTrack: lastRow,
          className: styles.groupBody,
          overlayClassName: isSelected(element.id) ? styles.groupOutline : undefined,
        }))}
        getTrackClassName={({ id }) => {
          // A row inside several moving groups takes its class from the first of them in the
          // lane's order.
          const moving = groupsAround(lane, id as BlockId).find((group) => motion.has(group))
          if (moving === undefined) return undefined
          return motion.get(moving) === 'opening' ? styles.childRowOpening : styles.childRowClosing
        }}
        onChange={write}
        onActionChange={(action) => groups.editChanged(action !== 'idle')}
      />
    </div>
  )
})

interface Lane {
  readonly shown: readonly ClipRow[]
  readonly groups: readonly ExpandedGroup[]
}

/** The open groups among whose members' rows a row is, from the outermost to the innermost. */
function groupsAround({ shown, groups }: Lane, row: BlockId): readonly BlockId[] {
  // A row that isn't shown has index -1 and so lies in no group. With firstChildRow 2 and lastRow
  // 4, the rows 2, 3 and 4 are inside.
  const index = shown.findIndex(({ id }) => id === row)
  return groups
    .filter(({ firstChildRow, lastRow }) => index >= firstChildRow && index <= lastRow)
    .map(({ element }) => element.id)
}

/**
 * Animation events bubble up from anything inside the rows, so only a target that itself carries a
 * track id counts. The others give an empty list, which ends no motion.
 */
function groupsOfRow({ target }: AnimationEvent, lane: Lane): readonly BlockId[] {
  const { trackId } = (target as HTMLElement).dataset
  return trackId === undefined ? [] : groupsAround(lane, Number(trackId))
}
