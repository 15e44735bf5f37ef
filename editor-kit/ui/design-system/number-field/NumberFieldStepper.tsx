/*
 * Draws the two buttons that step a number down and up. Each reads the field's context, asks the
 * controller for the settings of its direction, and hands plain values and stable callbacks to a
 * memoized button. So a changed number redraws the outer part, while the button and its tooltip
 * are left alone until something they show changes.
 */
import { classNames, useStableCallback } from 'basics/react'
import { useTranslate } from 'editor-kit/ui/translations'
import { memo } from 'react'
import { Button } from '../button'
import { Tooltip } from '../tooltip'
import type { StepDirection } from './editing/numberSpec'
import type { NumberFieldController } from './editing/useNumberFieldController'
import styles from './NumberField.module.css'
import { useNumberFieldContext } from './NumberFieldContext'

interface StepperProps {
  readonly label?: string
}

/**
 * Keyed by the step direction itself, so that -1 or 1 finds its entry without a condition.
 */
const looks = {
  [-1]: {
    part: 'NumberField.Decrement',
    name: 'decrement',
    icon: '@zelvan/Minus',
    text: 'input.stepper.decrease',
    side: styles.stepperButtonLeading,
  },
  1: {
    part: 'NumberField.Increment',
    name: 'increment',
    icon: '@zelvan/Plus',
    text: 'input.stepper.increase',
    side: styles.stepperButtonTrailing,
  },
} as const

type StepperSettings = ReturnType<NumberFieldController['getStepperProps']>

/**
 * The context changes with each edit, and this part is drawn anew with it. `useStableCallback`
 * keeps the handlers the same from draw to draw, without which the memo below would have no
 * effect.
 */
function NumberFieldStepperButton({ direction, label }: StepperProps & { readonly direction: StepDirection }) {
  const field = useNumberFieldContext(looks[direction].part)
  const t = useTranslate()
  const { isDisabled, onPointerDown, onClick } = field.controller.getStepperProps(direction)
  // Slashes in the field's name become hyphens: `size/width` gives `size-width-increment`. A label
  // given by the caller wins over the translated one, which needs a `propertyLabel`.
  return (
    <StepperButton
      direction={direction}
      name={`${field.name?.replaceAll('/', '-')}-${looks[direction].name}`}
      label={label ?? (field.propertyLabel && t(looks[direction].text, { property: field.propertyLabel }))}
      isDisabled={isDisabled}
      onPointerDown={useStableCallback(onPointerDown)}
      onClick={useStableCallback(onClick)}
    />
  )
}

/**
 * Strings, a boolean, a direction and stable functions, which the memo's shallow comparison can
 * tell to be equal.
 */
interface StepperButtonProps extends StepperProps, StepperSettings {
  readonly direction: StepDirection
  readonly name: string
}

/** Stays as it is while the number changes. */
const StepperButton = memo(function StepperButton({ direction, name, label, ...settings }: StepperButtonProps) {
  const { icon, side } = looks[direction]
  // Preventing the default of `mousedown` leaves the focus where it is, so that a press doesn't
  // blur the input.
  return (
    <Tooltip label={label}>
      <Button
        {...settings}
        variant="plain"
        centered
        name={name}
        // Arrow keys do the same from within the input.
        tabIndex={-1}
        icon={icon}
        aria-label={label}
        className={classNames(styles.stepperButton, side)}
        onMouseDown={(event) => event.preventDefault()}
      />
    </Tooltip>
  )
})

export const NumberFieldDecrement = (props: StepperProps) => <NumberFieldStepperButton direction={-1} {...props} />
export const NumberFieldIncrement = (props: StepperProps) => <NumberFieldStepperButton direction={1} {...props} />
