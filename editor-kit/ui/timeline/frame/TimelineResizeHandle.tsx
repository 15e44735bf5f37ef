/*
 * Turns pointer drags, arrow keys and double clicks on the upper edge into a manual timeline
 * height. Each wanted height is clamped between what must stay in sight and the limit passed in,
 * then written to the shared TimelineHeight. Clearing that value lets the panel return to its
 * automatic or configured height.
 */
import { clampBetween } from 'editor-kit/ui/design-rules'
import { ConditionalTooltip, isFocusInside, useKeyboardShortcuts } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type PointerEvent, type RefObject, useRef, useState } from 'react'
import type { TimelineHeight } from './TimelineHeight'
import styles from './TimelineResizeContainer.module.css'

interface Props {
  readonly height: TimelineHeight
  readonly panel: RefObject<HTMLElement>
  /** Pixels. */
  readonly largest: number
}

/**
 * Signed pixels, added to the height measured at the moment of the key press.
 */
const steps = [
  { keys: 'ArrowUp', by: 16, description: 'Increase the timeline height' },
  { keys: 'ArrowDown', by: -16, description: 'Decrease the timeline height' },
  { keys: 'Shift+ArrowUp', by: 64, description: 'Increase the timeline height by a larger step' },
  { keys: 'Shift+ArrowDown', by: -64, description: 'Decrease the timeline height by a larger step' },
]

/** What stays in sight however low the panel becomes: its bar, the ruler and the background. */
function smallestHeight(panel: HTMLElement): number {
  // Parts outside this component take part by carrying the data-timeline-fixed attribute; without
  // it they can be pulled out of sight.
  const fixed = [...panel.querySelectorAll<HTMLElement>('[data-timeline-fixed]')]
  const scroller = panel.querySelector<HTMLElement>('#timeline-scroll-container')
  // The difference between outer and inner height is the horizontal scrollbar plus any borders,
  // and zero where the scrollbar lies over the content.
  const scrollbar = scroller ? scroller.offsetHeight - scroller.clientHeight : 0
  // Starts with the scrollbar and the panel's own borders. Fixed parts of 40 and 24, a scrollbar
  // of 10 and borders of 2 make 76.
  return fixed.reduce(
    (sum, { offsetHeight }) => sum + offsetHeight,
    scrollbar + panel.offsetHeight - panel.clientHeight,
  )
}

/** The upper edge of the timeline, which is pulled up and down. */
export const TimelineResizeHandle = observer(function TimelineResizeHandle({ height, panel, largest }: Props) {
  const t = useTranslate()
  const handle = useRef<HTMLDivElement>(null)
  // Where the pointer went down and how high the panel was then; undefined while nobody pulls.
  const [press, setPress] = useState<{ readonly y: number; readonly height: number }>()
  const { isCollapsed, manual } = height
  const isManual = manual !== undefined && !isCollapsed

  const allowed = (wanted: number) => {
    const smallest = smallestHeight(panel.current)
    // In a small window the limit may fall below the smallest height. Raising it keeps the range
    // valid: 120 and 90 become 120 and 120.
    return clampBetween(wanted, smallest, Math.max(smallest, largest))
  }
  // Measured, since an automatic height has no stored number and the style's maxHeight may hold a
  // manual one down.
  const heightNow = () => panel.current.getBoundingClientRect().height
  const growWithRows = () => {
    if (isManual) height.setManual(undefined)
  }
  const when = () => isFocusInside(handle) && !isCollapsed
  useKeyboardShortcuts(
    steps.map(({ keys, by, description }) => ({
      keys,
      description,
      when,
      run() {
        const next = allowed(heightNow() + by)
        // At a limit nothing changes and nothing is written, so a key press there doesn't turn an
        // automatic height into a manual one.
        if (next !== heightNow()) height.setManual(next)
      },
    })),
  )

  const pull = ({ clientY }: PointerEvent) => {
    // Moves of a pixel or less are ignored, so a click or double click sets no height. Up means a
    // smaller clientY: pressed at 500 with a height of 200, a pointer at 450 asks for 250.
    if (press && Math.abs(clientY - press.y) > 1) height.setManual(allowed(press.height + press.y - clientY))
  }
  const release = () => setPress(undefined)
  const dynamic = t('component.timeline.resize.dynamicHeight.description')
  return (
    <ConditionalTooltip label={dynamic} showTooltip={isManual}>
      {/* biome-ignore lint/a11y/useSemanticElements: an edge is no button to look at */}
      <div
        ref={handle}
        role="button"
        tabIndex={isCollapsed ? -1 : 0}
        aria-disabled={isCollapsed}
        aria-label={isManual ? dynamic : t('action.resize')}
        data-resizing={press !== undefined}
        className={styles.resizeHandle}
        onPointerDown={(event) => {
          if (isCollapsed || event.button !== 0) return
          // Capture keeps the moves and the release coming to this thin edge after the pointer has
          // left it.
          event.currentTarget.setPointerCapture(event.pointerId)
          setPress({ y: event.clientY, height: heightNow() })
        }}
        onPointerMove={pull}
        onPointerUp={release}
        onPointerCancel={release}
        onDoubleClick={growWithRows}
        onKeyDown={({ key }) => {
          if (key === 'Enter' || key === ' ') growWithRows()
        }}
      />
    </ConditionalTooltip>
  )
})
