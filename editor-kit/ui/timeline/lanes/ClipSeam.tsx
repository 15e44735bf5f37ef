/*
 * Draws the button between two neighbouring clips that opens or closes the transition panel.
 * Whether it shows depends on how closely the clips meet, what the engine allows, and the width of
 * the shorter clip on screen. A transition belongs to the earlier clip, so overlap, panel state
 * and selection are all asked of that one. While the panel is open, two spans also show how long
 * the clips overlap.
 */
import type { BlockId } from 'editor-kit/module'
import { touchTolerance } from 'editor-kit/transitions'
import { getTransitionOverlap } from 'editor-kit/ui/clips'
import { Icon, type TimelineSeamProps, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, isTransitionPanelOpenFor, transitionPanelId } from 'editor-kit/ui/frame'
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { compareStructural, computed } from 'mobx'
import { useRef, useState } from 'react'
import { useTimelineView } from '../view/TimelineView'
import styles from './ClipSeam.module.css'
import { useSeamRoom } from './useSeamRoom'

/** Where two clips meet: what leads from one to the other is chosen there. */
export const ClipSeam = followsDesign<Pick<TimelineSeamProps, 'before' | 'after'>>(function ClipSeam({
  engine,
  before,
  after,
}) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const { feature, ui } = trelvo
  const view = useTimelineView()
  const { timelineTransitionControlVisibility } = useConfigurationStore()
  const { block } = engine
  const [first, second] = [before.id as BlockId, after.id as BlockId]
  const button = useRef<HTMLButtonElement>(null)
  // True while the pointer is over the button or it has focus.
  const [isUsed, setUsed] = useState(false)
  // Overlapping clips give a negative gap and so count as touching: an end at 4 and a start at 3.5
  // give -0.5. Validity is tested before supportsTransition, so a block that is gone is not asked
  // about transitions.
  const isOffered =
    after.start - (before.start + before.duration) <= touchTolerance &&
    feature.isEnabled('zv.zelvan.transitions', { engine }) &&
    [first, second].every((clip) => block.isValid(clip) && block.supportsTransition(clip)) &&
    block.isAllowedByScope(first, 'appearance/animation')
  const isApplied = isOffered && getTransitionOverlap(engine, first) > 0
  const isOpen = isOffered && isTransitionPanelOpenFor(trelvo, engine, first)
  // The shorter clip limits the room for the button. Two seconds at 10 pixels each give 20: tight,
  // with a hit width of 20. Three seconds at 20 give 60: not tight, and the width stops at 24.
  const shorter = Math.min(before.duration, after.duration)
  // Nearly always the same, whatever the scale is.
  const { hitWidth, isTight } = computed(() => seamIn(shorter * view.pixelRatio), { equals: compareStructural }).get()
  // Has to stay above the early return, because a hook must run on each render; the flag says
  // whether room is wanted.
  useSeamRoom(button, !isTight && (isUsed || isApplied || isOpen), first, second)
  // A tight seam stays hidden unless it has a transition, its panel is open or it is in use, so it
  // doesn't vanish under the pointer when the scale shrinks.
  const isSeen = !isTight || isApplied || isOpen || isUsed
  if (!isOffered || !isSeen) return null
  const isAlways = timelineTransitionControlVisibility === 'always' && !isTight
  const label = t(`input.transitions.${isApplied ? 'editBetweenClips' : 'addBetweenClips'}`)
  return (
    <>
      {isOpen && <TransitionOverlap clip={first} />}
      <Tooltip label={label}>
        <button
          ref={button}
          type="button"
          data-cy={`transition-boundary-${first}`}
          data-seam-after={first}
          className={styles.seam}
          style={{ width: isApplied || isOpen || isAlways ? hitWidth : Math.min(14, hitWidth) }}
          tabIndex={isTight ? -1 : undefined}
          aria-label={label}
          aria-expanded={isOpen}
          data-applied={isApplied || undefined}
          data-tight={isTight || undefined}
          data-open={isOpen || undefined}
          data-always={isAlways || undefined}
          onPointerEnter={() => setUsed(true)}
          onPointerLeave={() => setUsed(false)}
          onFocus={() => setUsed(true)}
          onBlur={() => setUsed(false)}
          onClick={() => {
            if (isOpen) return ui.closePanel(transitionPanelId)
            // Selecting comes before opening, so the first clip is already the selected one when
            // the panel opens.
            block.select(first)
            ui.openPanel(transitionPanelId)
          }}
        >
          <span className={styles.disc}>
            <Icon icon={isApplied ? '@zelvan/TransitionIsSet' : '@zelvan/Plus'} />
          </span>
        </button>
      </Tooltip>
    </>
  )
})

/** By the pixels of the shorter clip. */
const seamIn = (room: number) => ({ hitWidth: Math.min(24, Math.max(room, 8)), isTight: room < 36 })

interface OverlapProps {
  readonly clip: BlockId
}

/** For how long both clips are seen together. */
const TransitionOverlap = followsDesign<OverlapProps>(function TransitionOverlap({ engine, clip }) {
  // Each span gets half of the overlap: one second at 50 pixels a second makes two spans of 25
  // pixels.
  const width = (getTransitionOverlap(engine, clip) * useTimelineView().pixelRatio) / 2
  if (width <= 0) return null
  return (
    <>
      <span className={styles.overlapOutgoing} style={{ width }} />
      <span className={styles.overlapIncoming} style={{ width }} />
    </>
  )
})
