/*
 * Draws the zoom buttons of the timeline and the button that collapses or expands it. Both
 * controls take their handlers from useTimelineHandles and show nothing where the handler is
 * absent or the feature is disabled for the engine. The zoom state and the collapsed state live
 * with whoever provides those handlers.
 */
import { Button, ButtonGroup, GenericLabel, Icon, joinLabels, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useIsNarrow, useTimelineHandles } from './TimelineControlsContext'
import styles from './VideoTimelineControls.module.css'

/** How many seconds the timeline shows at once. */
export const TimelineZoom = followsDesign(function TimelineZoom({ engine }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const { zoomIn, zoomOut, zoomToFit } = useTimelineHandles()
  const isNarrow = useIsNarrow()
  // The presence of zoomIn stands for all three handlers, so whoever provides it has to provide
  // zoomOut and zoomToFit too. The hooks stay above this return because React needs them in the
  // same order on each render.
  if (!zoomIn || !feature.isEnabled('zv.zelvan.video.timeline.controls.timelineZoom', { engine })) return null
  // Each name is the React key, the end of the button's name and part of the translation keys, so
  // renaming one needs new translations. What remains of a step is spread onto the Button.
  const steps = [
    { name: 'down', icon: '@zelvan/Minus', onClick: zoomOut },
    { name: 'up', icon: '@zelvan/Plus', onClick: zoomIn },
  ] as const
  const fit = t('component.timeline.scale.fit')
  return (
    <div className={styles.zoomControls}>
      {!isNarrow && <GenericLabel>{t('component.timeline.scale.label')}</GenericLabel>}
      <ButtonGroup>
        {steps.map(({ name, ...button }) => (
          <Tooltip key={name} label={t(`component.timeline.scale.${name}`)}>
            <Button
              {...button}
              name={`timeline-scale-${name}`}
              aria-label={t(`component.timeline.scale.${name}.description`)}
            />
          </Tooltip>
        ))}
      </ButtonGroup>
      <Button
        name="timeline-scale-fit"
        aria-label={joinLabels(fit, t('component.timeline.scale.fit.description'))}
        onClick={zoomToFit}
      >
        {fit}
      </Button>
    </div>
  )
})

export const TimelineToggle = followsDesign(function TimelineToggle({ engine }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const { isExplicitlyCollapsed, toggleExpanded } = useTimelineHandles()
  if (!toggleExpanded || !feature.isEnabled('zv.zelvan.video.timeline.controls.toggle', { engine })) return null
  // Names what a click will do, not the present state: a collapsed timeline reads
  // "component.timeline.expand".
  const label = t(`component.timeline.${isExplicitlyCollapsed ? 'expand' : 'collapse'}`)
  return (
    <Tooltip label={label}>
      <Button
        name="expand-timeline"
        data-cy="expand-timeline"
        className={styles.expandButton}
        icon="@zelvan/Timeline"
        aria-label={label}
        onClick={toggleExpanded}
      >
        <Icon icon={isExplicitlyCollapsed ? '@zelvan/ChevronUp' : '@zelvan/ChevronDown'} />
      </Button>
    </Tooltip>
  )
})
