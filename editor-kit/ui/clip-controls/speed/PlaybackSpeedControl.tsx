/*
 * Offers the speed of the selected sound or video, as a button with a popover in a bar and as
 * plain fields elsewhere. Both forms show the same fields, which read speed and duration from the
 * engine and write through `useSpeedEdit`. Speed and duration are two views of one value: the
 * stretch of the medium stays the same, so a faster speed means a shorter clip. The presets supply
 * the options as well as the limits of both fields.
 */
import { mayChangeMedium, mediumOf } from 'editor-kit/ui/clips'
import { Field, NumberField, NumberPresetField, SectionRow } from 'editor-kit/ui/design-system'
import { BarPopover, type BlockSubject, type ControlProps, followsDesign, selectionControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { RowButton } from '../RowButton'
import { formatSpeed, speedPresetsOf } from './speedPresets'
import { useSpeedEdit } from './useSpeedEdit'

/** How fast the selected sound or video plays. */
export const PlaybackSpeedControl = selectionControl<BlockSubject>({
  findSubject({ engine, isEnabled }) {
    // With several blocks selected, the first one alone decides and is the one that is edited. An
    // empty selection gives `undefined`, and so no subject.
    const [block] = engine.block.findAllSelected()
    if (block === undefined || !isEnabled('zv.zelvan.playbackSpeed')) return undefined
    // The medium is asked for playback control, but the subject holds the selected block, so later
    // code has to call `mediumOf` again to reach the speed.
    return engine.block.supportsPlaybackControl(mediumOf(engine, block)) ? { block } : undefined
  },
  isAllowed: (api, { block }) => mayChangeMedium(api, block),
  Control: followsDesign<BlockSubject & ControlProps>(function PlaybackSpeedControl({ engine, inBar, ...props }) {
    const t = useTranslate()
    if (!inBar) return <SpeedControls {...props} />
    return (
      <BarPopover
        name="speed-controls-popover"
        icon="@zelvan/DurationSpeed"
        label={t('property.speed')}
        tooltip={t('input.speed.tooltip')}
        value={formatSpeed(engine.block.getPlaybackSpeed(mediumOf(engine, props.block)))}
        isDisabled={props.isDisabled}
      >
        {() => <SpeedControls {...props} />}
      </BarPopover>
    )
  }),
})

const SpeedControls = followsDesign<BlockSubject & Pick<ControlProps, 'isDisabled'>>(function SpeedControls({
  engine,
  block,
  isDisabled,
}) {
  const t = useTranslate()
  const [showsDuration, setShowsDuration] = useState(false)
  const edit = useSpeedEdit(engine, block)
  // The speed belongs to the medium and the duration to the clip, which are different blocks where
  // a video fills the clip.
  const speed = engine.block.getPlaybackSpeed(mediumOf(engine, block))
  const duration = engine.block.getDuration(block)
  const presets = speedPresetsOf(engine, block)
  const speeds = presets.map(({ value }) => value)
  // The duration limits below follow from these, with the fastest speed giving the shortest time.
  // A sound of 6 s at 2× lasts 12 s at 1×, so with speeds from 0.25 to 3 its duration may run from
  // 12 / 3 = 4 s to 12 / 0.25 = 48 s. A typed speed between presets, such as 1.25, is valid but
  // marks no option as selected.
  const [min, max] = [Math.min(...speeds), Math.max(...speeds)]
  const label = t('property.speed')
  return (
    <>
      <SectionRow>
        <Field name="speed-control" label={label} isDisabled={isDisabled}>
          <NumberPresetField
            {...edit.speed}
            name="speed"
            unit="×"
            tabularNums
            tooltip={t('input.speed.tooltip')}
            optionsLabel={t('input.presets', { which: label })}
            spec={{ min, max, step: 0.01 }}
            value={speed}
            options={presets}
            selected={presets.find(({ value }) => value === speed)}
            isDisabled={isDisabled}
            inputProps={{ 'aria-label': t('input.speed.select') }}
          />
        </Field>
        <RowButton
          name="toggle-duration"
          data-cy="toggle-speed-duration"
          icon="@zelvan/DurationSpeed"
          label={t('input.speed.duration.toggle')}
          tooltip={t('input.speed.duration.toggle.tooltip')}
          aria-pressed={showsDuration}
          isActive={showsDuration}
          isDisabled={isDisabled}
          onClick={() => setShowsDuration(!showsDuration)}
        />
      </SectionRow>
      {showsDuration && (
        <SectionRow>
          <Field name="speed-duration" label={t('property.speed.duration')} isDisabled={isDisabled}>
            <NumberField
              {...edit.duration}
              name="speed-duration"
              unit="s"
              tooltip={t('input.speed.duration.tooltip')}
              spec={{ min: (duration * speed) / max, max: (duration * speed) / min, step: 0.1 }}
              value={duration}
              isDisabled={isDisabled}
              inputProps={{ 'data-cy': 'speed-duration', 'aria-label': t('input.speed.duration') }}
            />
          </Field>
        </SectionRow>
      )}
    </>
  )
})
