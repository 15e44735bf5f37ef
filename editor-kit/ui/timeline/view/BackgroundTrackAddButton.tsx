/*
 * Offers the adding of a clip behind the last background clip when the feature, the configuration
 * and the library entries allow it. A hidden sentinel with the same icon and label takes the room
 * of the full button, and an observer on the scroll container tells how much of it is in sight.
 * That share alone decides whether the real button is drawn in its sticky form, so changing the
 * button's shape can't feed back into the measurement.
 */
import { classNames } from 'basics/react'
import { Button, Icon, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useEditorConfig, useFeature } from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import styles from './BackgroundTrackAddButton.module.css'
import { useTimelineView } from './TimelineView'

/** How wide the whole button is can be read from its element also while that is small. */
export const addButtonSentinelId = 'add-clip-button-sentinel'

/** Adds a clip to the background. At the edge of the view it waits as a small button for the end of the clips to come. */
export const BackgroundTrackAddButton = observer(function BackgroundTrackAddButton() {
  const t = useTranslate()
  const { actions } = useEditorSDK()
  const { featureFlags } = useEditorConfig()
  const { backgroundTrackLibraryEntries } = useUserInterfaceStore()
  const { scrollContainer, isStretched } = useTimelineView()
  const isOffered =
    useFeature('zv.zelvan.video.timeline.addClip') &&
    !featureFlags?.usePageAsClip &&
    backgroundTrackLibraryEntries.length > 0
  const sentinel = useRef<HTMLSpanElement>(null)
  const [isSticky, setSticky] = useState(false)
  useEffect(() => {
    // The sentinel exists only while the button is offered, so isOffered has to be a dependency,
    // or the observer would miss a sentinel that appears later. During stretching nothing is
    // observed and the last form stays.
    if (!isOffered || isStretched || !sentinel.current) return
    const observer = new IntersectionObserver(
      (reports) => {
        // A root without height shows nothing of the sentinel, which says nothing about scrolling,
        // so that report is passed over. Otherwise a share of 0.94 makes the button sticky and
        // 0.95 does not.
        for (const { intersectionRatio, rootBounds } of reports)
          if (rootBounds?.height !== 0) setSticky(intersectionRatio < 0.95)
      },
      { root: scrollContainer, threshold: 0.95 },
    )
    observer.observe(sentinel.current)
    return () => observer.disconnect()
  }, [isOffered, isStretched, scrollContainer])
  // Stays below the hooks, which must run in the same order on each render.
  if (!isOffered) return null
  const label = t('action.clip.add')
  return (
    <>
      <span className={styles.end} aria-hidden="true">
        <span ref={sentinel} id={addButtonSentinelId} className={styles.addClipStickySentinel}>
          <Icon icon="@zelvan/Plus" />
          {label}
        </span>
      </span>
      <div className={classNames(styles.place, isSticky && styles.isSticky)}>
        <Tooltip label={t('action.backgroundClip.add')}>
          <Button
            name="add-background-clips"
            variant="plain"
            color="accent"
            icon="@zelvan/Plus"
            aria-label={label}
            className={styles.button}
            onClick={() => void actions.run('addClip')}
          >
            <span className={styles.label}>{label}</span>
          </Button>
        </Tooltip>
      </div>
    </>
  )
})
