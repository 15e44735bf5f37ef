/*
 * Lays out the timeline region: a header that stays, a body that folds away, and a handle for
 * pulling the upper edge. The height comes from the shared TimelineHeight, which the handle writes
 * and this component observes. Configuration and the size of the surrounding container supply the
 * limit and the starting height.
 */
import { useDrawnElement } from 'basics/react'
import { useContainerSize, useThemePixelToken } from 'editor-kit/ui/design-system'
import { ShortcutScope, useFocusActions } from 'editor-kit/ui/frame'
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { AnimatePresence, motion } from 'motion/react'
import type { ReactNode } from 'react'
import type { TimelineHeight } from './TimelineHeight'
import styles from './TimelineResizeContainer.module.css'
import { TimelineResizeHandle } from './TimelineResizeHandle'

interface Props {
  readonly height: TimelineHeight
  readonly header?: ReactNode
  readonly disableResize: boolean
  /** Only the header shows for now. */
  readonly givesWay: boolean
  readonly children: ReactNode
}

/** The region of the timeline. It is as high as its rows need, within limits, until somebody pulls at its edge. */
export const TimelineResizeContainer = observer(function TimelineResizeContainer(props: Props) {
  const { height, header, disableResize, givesWay, children } = props
  const t = useTranslate()
  const panel = useDrawnElement<HTMLDivElement>()
  const { timelineAutoGrow, timelineHeight, timelineMaxHeight } = useConfigurationStore()
  const { setActiveFocusRegion, clearFocusRegion } = useFocusActions()
  const available = useContainerSize().height
  const margin = useThemePixelToken('--ozm-margin-m', 8)
  // Unless configured, the limit leaves the rest of the editor 40 percent of the room, but at
  // least 200 pixels. With 1000 available and a margin of 8 it is 592; with 400 available it is
  // 192.
  const largest = timelineMaxHeight ?? available - Math.max(0.4 * available, 200) - margin
  // A low panel gets no explicit height, so it shrinks to its content, while height.manual is kept
  // for later. Collapsing unmounts the body after its exit animation; giving way only hides it at
  // zero height, so its children keep their state.
  const isLow = height.isCollapsed || givesWay
  // Undefined lets the rows decide, up to the limit. A height pulled by hand takes precedence over
  // this one.
  const initial = timelineAutoGrow ? undefined : (timelineHeight ?? 0.3 * available)
  return (
    <ShortcutScope
      scope="zv.zelvan.scope.videoTimeline"
      role="region"
      aria-label={t('editor.scope.videoTimeline')}
      data-ozm-focus-region="timeline"
      className={styles.region}
      onFocus={() => setActiveFocusRegion('timeline')}
      onBlur={({ currentTarget, relatedTarget }) => {
        // React's blur bubbles, so it also arrives when focus moves between children. Without a
        // relatedTarget, as when the window loses focus, the region stays active.
        if (relatedTarget && !currentTarget.contains(relatedTarget)) clearFocusRegion()
      }}
    >
      {!disableResize && !givesWay && <TimelineResizeHandle height={height} panel={panel} largest={largest} />}
      <div
        ref={panel}
        className={styles.panel}
        style={{ maxHeight: largest, height: isLow ? undefined : (height.manual ?? initial) }}
      >
        <div data-timeline-fixed>{header}</div>
        <AnimatePresence initial={false}>
          {!height.isCollapsed && (
            <motion.div
              className={styles.body}
              style={{ visibility: givesWay ? 'hidden' : undefined }}
              initial={{ height: 0 }}
              animate={{ height: givesWay ? 0 : 'auto' }}
              exit={{ height: 0 }}
              transition={{ duration: 0.1 }}
            >
              {children}
            </motion.div>
          )}
        </AnimatePresence>
      </div>
    </ShortcutScope>
  )
})
