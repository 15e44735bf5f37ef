/*
 * Controls that straighten, turn and mirror a picture inside its frame. The rotation stays in the
 * engine; it is converted to degrees, and cropRotation gives the part of it that the slider shows.
 * The slider writes through useCropEdit, which treats a run of changes as one edit until
 * onChangeEnd, while a button makes a single change and emits the same event itself.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, Field, LabeledSliderField, SliderField, Tooltip } from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  captureIfValid,
  cropStateSnapshot,
  followsDesign,
  useRecordedEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './Crop.module.css'
import { rotateCrop } from './cropEdits'
import { cropRotation, straightened, toDegrees, turned } from './cropRotation'

interface Props extends BlockSubject {
  readonly inBar?: boolean
  readonly isDisabled: boolean
}

/** One gesture on the crop of a block. */
export function useCropEdit(engine: TrelvoEngine, block: BlockSubject['block']) {
  const emit = useUIEventEmit()
  return useRecordedEdit(engine, {
    capture: () => captureIfValid(engine, [block], () => cropStateSnapshot(engine, block)),
    record: () => emit('action.image.crop'),
  })
}

export const StraightenSlider = followsDesign<Props>(function StraightenSlider({ engine, block, inBar, isDisabled }) {
  const t = useTranslate()
  const edit = useCropEdit(engine, block)
  // A function rather than a value, because onWrite needs the rotation both before and after its
  // own change.
  const readDegrees = () => toDegrees(engine.block.getCropRotation(block))
  const label = t('property.crop.straighten')
  const slider = {
    name: 'crop/straighten',
    spec: { min: -45, max: 45, step: 1, precision: 0 },
    value: cropRotation(readDegrees()).straighten,
    centered: true,
    isDisabled,
    rangeProps: { 'data-cy': 'crop-straighten' },
    onWrite: (typed: number) =>
      edit.write(() => {
        // The typed angle isn't the new rotation by itself: straightened works that out from the
        // present rotation and the angle.
        rotateCrop(engine, block, straightened(readDegrees(), typed))
        return cropRotation(readDegrees()).straighten
      }),
    onChangeEnd: edit.end,
  }
  // Both layouts share the slider's props and differ in the wrapper and in the text of the toggle.
  // In a bar the toggle carries the slider's own label.
  if (!inBar)
    return <LabeledSliderField {...slider} label={label} toggleLabel={t('input.sliderInput.toggleNumberInput')} />
  return (
    <Field name="crop/straighten" label={label} isDisabled={isDisabled}>
      <div className={styles.straighten}>
        <SliderField {...slider} toggleLabel={label} />
      </div>
    </Field>
  )
})

/**
 * The keys are the values of the edit prop and become part of the button's name, such as
 * crop/turn. A new entry also needs a function of the same key in run.
 */
const edits = {
  turn: { icon: '@zelvan/RotateCCW90', label: 'action.crop.turn' },
  mirrorX: { icon: '@zelvan/FlipHorizontal', label: 'action.crop.mirrorX' },
  mirrorY: { icon: '@zelvan/FlipVertical', label: 'action.crop.mirrorY' },
} as const

/** Turns the picture in its frame by a quarter, or mirrors it. */
export const CropEditButton = followsDesign<Props & { readonly edit: keyof typeof edits }>(function CropEditButton({
  engine,
  block,
  edit,
  inBar,
  isDisabled,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { icon, label } = edits[edit]
  const { block: api } = engine
  // Functions, so that the rotation is read at the click and not at the render; a second turn
  // therefore starts from the result of the first.
  const run = {
    turn: () => rotateCrop(engine, block, turned(toDegrees(api.getCropRotation(block)))),
    mirrorX: () => api.flipCropHorizontal(block),
    mirrorY: () => api.flipCropVertical(block),
  }
  return (
    <Tooltip label={t(label)}>
      <Button
        name={`crop/${edit}`}
        data-cy={`crop/${edit}`}
        aria-label={t(label)}
        icon={icon}
        variant={inBar ? 'plain' : 'regular'}
        centered
        isDisabled={isDisabled}
        onClick={() => {
          run[edit]()
          emit('action.image.crop')
        }}
      />
    </Tooltip>
  )
})
