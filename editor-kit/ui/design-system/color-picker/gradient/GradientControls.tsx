/*
 * Puts the gradient bar above a row with the angle and the buttons for flipping, adding and
 * deleting. The stops go through one `useGradientStops`, whose result the bar and the buttons
 * share. The angle takes another way: it is kept nowhere here but worked out from the owner's
 * control points and written back as new ones. Each finished change is followed by a call that
 * lets the owner close an undo step.
 */
import { type GradientControlPoints, gradientAngle, gradientControlPointsFromAngle } from 'editor-kit/ui/design-rules'
import { Button, type ButtonProps } from '../../button'
import { ButtonGroup } from '../../groups'
import { NumberField } from '../../number-field'
import { SectionRow } from '../../section'
import { Tooltip } from '../../tooltip'
import { GradientBar, type StopDescription } from './GradientBar'
import styles from './GradientControls.module.css'
import { type GradientOwner, useGradientStops } from './useGradientStops'

export interface GradientControlsProps extends GradientOwner {
  /** Only linear gradients have an angle. */
  readonly controlPoints?: GradientControlPoints
  readonly onControlPointsChange?: (points: GradientControlPoints) => void
  /**
   * Called once a change of the angle is over, after the points were handed on.
   */
  readonly onAngleChangeEnd?: () => void
  /** Width to height of what the gradient fills. */
  readonly aspectRatio?: number
  readonly labels: {
    readonly angleLabel: string
    readonly rotateLabel: string
    /**
     * Without it there is no button to flip the gradient.
     */
    readonly flipLabel?: string
    readonly addStopLabel: string
    readonly deleteStopLabel: string
  }
  readonly getStopAriaLabel: (stop: StopDescription) => string
  readonly isBarClickInsertDisabled?: boolean
}

/** The colours of a gradient and where they lie. */
export function GradientControls({
  controlPoints,
  onControlPointsChange,
  onAngleChangeEnd,
  aspectRatio = 1,
  labels,
  getStopAriaLabel,
  isBarClickInsertDisabled = false,
  ...owner
}: GradientControlsProps) {
  const { activeStopId, isDisabled = false } = owner
  // Called once for bar and buttons together, as a second call would hold a working copy of its
  // own that knows nothing of a drag in the first.
  const gradient = useGradientStops(owner)
  // The angle's field and button stay in the row without control points, but disabled and showing
  // 0.
  const hasNoAngle = isDisabled || !controlPoints
  const angle = controlPoints ? gradientAngle(controlPoints, aspectRatio) : 0

  // Answers with the angle read back from the new points, which may be another name for the same
  // direction: the browser test writes 270 and finds -90.
  const turnTo = (next: number) => {
    // The old points go first, so whatever else they carry survives where the angle doesn't set
    // it.
    const points = { ...controlPoints, ...gradientControlPointsFromAngle(next, aspectRatio) }
    onControlPointsChange?.(points)
    return gradientAngle(points, aspectRatio)
  }

  return (
    <>
      <GradientBar
        gradient={gradient}
        activeStopId={activeStopId}
        getStopAriaLabel={getStopAriaLabel}
        isDisabled={isDisabled}
        isInsertDisabled={isBarClickInsertDisabled}
      />
      <SectionRow className={styles.angleRow}>
        <div className={styles.angle}>
          <NumberField
            name="gradient-angle"
            unit="°"
            tooltip={labels.angleLabel}
            spec={{ min: -360, max: 360 }}
            value={angle}
            isDisabled={hasNoAngle}
            onWrite={turnTo}
            onChangeEnd={onAngleChangeEnd}
            inputProps={{ id: 'gradient-angle', 'aria-label': labels.angleLabel }}
          />
        </div>
        <LabelledButton
          name="rotate-angle"
          aria-label={labels.rotateLabel}
          icon="@zelvan/RotateCW"
          isDisabled={hasNoAngle}
          onClick={() => {
            // From -90 this turns to -45. A press is a whole change in itself, so its end is told
            // at once.
            turnTo(angle + 45)
            onAngleChangeEnd?.()
          }}
        />
        {labels.flipLabel && (
          <LabelledButton
            name="flip-gradient"
            aria-label={labels.flipLabel}
            icon="@zelvan/ArrowsDirectionChange"
            isDisabled={isDisabled}
            onClick={gradient.flip}
          />
        )}
        <ButtonGroup className={styles.stopActionsGroup}>
          <LabelledButton
            name="add-stop"
            aria-label={labels.addStopLabel}
            icon="@zelvan/Plus"
            isDisabled={!gradient.addBesideActive}
            onClick={gradient.addBesideActive}
          />
          <LabelledButton
            name="delete-stop"
            aria-label={labels.deleteStopLabel}
            icon="@zelvan/Minus"
            isDisabled={!gradient.deleteActive}
            onClick={gradient.deleteActive}
          />
        </ButtonGroup>
      </SectionRow>
    </>
  )
}
GradientControls.displayName = 'designsystem/GradientControls'

/**
 * One text serves as the tooltip and as the accessible name, so `aria-label` has to be given.
 */
const LabelledButton = (props: ButtonProps) => (
  <Tooltip label={props['aria-label']}>
    <Button {...props} />
  </Tooltip>
)
