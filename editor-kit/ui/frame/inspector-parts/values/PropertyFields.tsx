/*
 * Connects number inputs to a numeric property of a block. `useNumericProperty` looks the property
 * up and turns it into a value, a write and an end of change, which the stepper and the slider
 * both spread into their control. Where the block has no such property, neither draws anything.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { Field, LabeledSliderField, type NumberSpec, StepperNumberField } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { followsDesign } from '../family/followsDesign'
import { type NumericProperty, numericProperty } from './numericProperty'
import { useBlockEdit } from './useBlockEdit'

interface PropertyFieldProps {
  readonly block: BlockId
  /** The engine's path of a property that holds a number. */
  readonly property: string
  readonly label: string
  readonly isDisabled?: boolean
}

function useNumericProperty(engine: TrelvoEngine, { block, property }: PropertyFieldProps) {
  const number = numericProperty(engine, block, property)
  // Called before the check for a missing number, since a hook can't be skipped between renders.
  // That is why the getter is optional here.
  const edit = useBlockEdit(engine, block, 'action.property.update', () => ({ [property]: number?.get() }))
  if (!number) return undefined
  // Reads the number back after setting it, so the result is what the engine now holds and not
  // what was asked for.
  const store = ({ set, get }: NumericProperty, value: number) => {
    set(value)
    return get()
  }
  return {
    value: number.get(),
    // The write is passed as a function, which leaves it to the edit when to run it.
    onWrite: (value: number) => edit.write(() => store(number, value)),
    onChangeEnd: edit.end,
  }
}

/** A number of a block, typed or stepped. */
export const PropertyNumberInput = followsDesign<PropertyFieldProps & NumberSpec>(function PropertyNumberInput({
  engine,
  ...props
}) {
  // `block` is taken out under an unused name to keep it from ending up in `spec` with the
  // number's limits.
  const { block: _block, property, label, isDisabled, ...spec } = props
  const field = useNumericProperty(engine, props)
  if (!field) return null
  return (
    <Field name={property} label={label} isDisabled={isDisabled}>
      <StepperNumberField
        {...field}
        name={property}
        propertyLabel={label}
        spec={spec}
        isDisabled={isDisabled}
        inputProps={{ 'data-cy': property.replaceAll('/', '-') }}
      />
    </Field>
  )
})

interface PropertySliderProps extends PropertyFieldProps {
  /**
   * The limits go to the control as its `spec`; nothing here clamps a value to them.
   */
  readonly min: number
  readonly max: number
  readonly step?: number
  readonly defaultValue?: number
  readonly centered?: boolean
}

/** A number of a block that is dragged between its limits. */
export const PropertySlider = followsDesign<PropertySliderProps>(function PropertySlider({ engine, ...props }) {
  // `engine` and `block` aren't needed for drawing: the hook takes them from its arguments.
  const { property, label, min, max, step, defaultValue, centered, isDisabled } = props
  const t = useTranslate()
  const field = useNumericProperty(engine, props)
  if (!field) return null
  return (
    <LabeledSliderField
      {...field}
      name={property}
      label={label}
      toggleLabel={t('input.sliderInput.toggleNumberInput')}
      spec={{ min, max, step }}
      defaultValue={defaultValue}
      centered={centered}
      isDisabled={isDisabled}
    />
  )
})
