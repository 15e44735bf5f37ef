import { useTranslate } from 'editor-kit/ui/translations'
import { Button } from '../button'
import { classNames } from '../react/classNames'
import { Tooltip } from '../tooltip'
import type { StepDirection } from './editing/numberSpec'
import styles from './NumberField.module.css'
import { useNumberFieldContext } from './NumberFieldContext'

interface StepperProps {
  readonly label?: string
}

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

function NumberFieldStepperButton({ direction, label }: StepperProps & { readonly direction: StepDirection }) {
  const { part, name, icon, text, side } = looks[direction]
  const field = useNumberFieldContext(part)
  const t = useTranslate()
  const shownLabel = label ?? (field.propertyLabel && t(text, { property: field.propertyLabel }))
  const id = `${field.name?.replaceAll('/', '-')}-${name}`
  return (
    <Tooltip label={shownLabel}>
      <Button
        variant="plain"
        centered
        name={id}
        data-cy={id}
        // Arrow keys do the same from within the input.
        tabIndex={-1}
        icon={icon}
        aria-label={shownLabel}
        className={classNames(styles.stepperButton, side)}
        onMouseDown={(event) => event.preventDefault()}
        {...field.controller.getStepperProps(direction)}
      />
    </Tooltip>
  )
}

export const NumberFieldDecrement = (props: StepperProps) => <NumberFieldStepperButton direction={-1} {...props} />
export const NumberFieldIncrement = (props: StepperProps) => <NumberFieldStepperButton direction={1} {...props} />
