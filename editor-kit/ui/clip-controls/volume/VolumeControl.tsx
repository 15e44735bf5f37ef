/*
 * Shows and changes how loud the medium of the selected clip is. The subject is found anew from
 * the selection and pairs the medium, which is read and written, with the clip that holds it. In a
 * bar the control is a popover whose button sums up the state; elsewhere its row of slider and
 * mute button stands there directly. Button and row share one test for silence, so icon, label and
 * the disabled slider agree.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { mayChangeMedium, mediumOf } from 'editor-kit/ui/clips'
import { LabeledSliderField, SectionRow } from 'editor-kit/ui/design-system'
import {
  BarPopover,
  type BlockSubject,
  type ControlProps,
  followsDesign,
  selectionControl,
  useBlockEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { RowButton } from '../RowButton'

interface VolumeSubject extends BlockSubject {
  /**
   * Kept beside the medium because permission to change it is asked of the clip, not of its fill.
   */
  readonly clip: BlockId
}

/** How loud the selected sound or video is. */
export const VolumeControl = selectionControl<VolumeSubject>({
  findSubject({ engine, isEnabled }) {
    // Only the first of several selected blocks counts.
    const [clip] = engine.block.findAllSelected()
    if (clip === undefined || !isEnabled('zv.zelvan.volume')) return undefined
    const block = mediumOf(engine, clip)
    return engine.block.supportsPlaybackControl(block) ? { block, clip } : undefined
  },
  isAllowed: (api, { clip }) => mayChangeMedium(api, clip),
  Control: followsDesign<VolumeSubject & ControlProps>(function VolumeControl({ engine, inBar, ...props }) {
    const t = useTranslate()
    if (!inBar) return <VolumeRow {...props} />
    const isSilent = isSilenced(engine, props.block)
    return (
      <BarPopover
        name="volume"
        icon={isSilent ? '@zelvan/VolumeMute' : '@zelvan/Volume'}
        label={t('input.volume')}
        value={isSilent ? t('action.mute') : `${Math.round(engine.block.getVolume(props.block) * 100)}%`}
        iconOnly={isSilent}
        isDisabled={props.isDisabled}
      >
        {() => <VolumeRow {...props} />}
      </BarPopover>
    )
  }),
})

/**
 * Two flags can silence a medium: the one that the mute button switches, and a forced one, under
 * which that button is disabled.
 */
const isSilenced = ({ block }: TrelvoEngine, medium: BlockId): boolean =>
  block.isMuted(medium) || block.isForceMuted(medium)

const VolumeRow = followsDesign<VolumeSubject & Pick<ControlProps, 'isDisabled'>>(function VolumeRow({
  engine,
  block,
  isDisabled,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const api = engine.block
  const edit = useBlockEdit(engine, block, 'action.property.update', () => ({
    'playback/volume': api.getVolume(block),
  }))
  const isSilent = isSilenced(engine, block)
  return (
    <SectionRow>
      <LabeledSliderField
        name="volume"
        label={t('input.volume')}
        toggleLabel={t('input.sliderInput.toggleNumberInput')}
        spec={{ min: 0, max: 1, step: 0.01 }}
        value={api.getVolume(block)}
        onWrite={(volume) =>
          edit.write(() => {
            // The volume is read back after the write, so the edit gets the engine's value and not
            // the slider's number.
            api.setVolume(block, volume)
            return api.getVolume(block)
          })
        }
        onChangeEnd={edit.end}
        isDisabled={isDisabled || isSilent}
      />
      <RowButton
        name="toggle-mute"
        data-cy="toggle-mute"
        label={t(isSilent ? 'action.unmute' : 'action.mute')}
        icon={isSilent ? '@zelvan/VolumeMute' : '@zelvan/Volume'}
        isDisabled={isDisabled || api.isForceMuted(block)}
        onClick={() => {
          // Inverts the plain flag alone. That matches the label, since without force muting,
          // where the button is enabled, silence and this flag are the same.
          api.setMuted(block, !api.isMuted(block))
          emit('action.property.update')
        }}
      />
    </SectionRow>
  )
})
