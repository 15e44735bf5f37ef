import type { ReactNode } from 'react'
import { Field } from '../field'
import styles from './LabeledSliderField.module.css'
import { SliderField, type SliderFieldProps } from './SliderField'
import { roundToThousandths, SliderMath } from './sliderValues'

export interface SliderInputProps extends Omit<SliderFieldProps, 'snap'> {
  /** How near the default value a drag sticks to it. */
  readonly snapOffset?: number
}

/** A slider whose steps and whose hold on the default value follow from its limits. */
export function SliderInput({ spec, defaultValue, snapOffset, name, rangeProps, ...rest }: SliderInputProps) {
  const { min, max, precision, step = SliderMath.stepFromMinMax(min, max) } = spec
  return (
    <div className={styles.block} data-cy="slider-input">
      <SliderField
        {...rest}
        name={name}
        spec={{
          min: roundToThousandths(min),
          max: roundToThousandths(max),
          step: roundToThousandths(step),
          precision,
        }}
        defaultValue={roundToThousandths(defaultValue ?? 0)}
        snap={defaultValue === undefined ? undefined : { to: defaultValue, within: snapOffset ?? max / 20 }}
        rangeProps={{ 'data-cy': name?.replaceAll('/', '-'), ...rangeProps }}
      />
    </div>
  )
}

interface LabeledSliderFieldProps extends SliderInputProps {
  readonly name: string
  readonly label: ReactNode
}

export function LabeledSliderField({ name, label, isDisabled, ...rest }: LabeledSliderFieldProps) {
  return (
    <Field name={name} label={label} isDisabled={isDisabled}>
      <SliderInput {...rest} name={name} isDisabled={isDisabled} />
    </Field>
  )
}

/** A slider that is marked while it differs from its default, yet runs freely past it. */
export const FreeSliderField = (props: Omit<SliderFieldProps, 'snap'>) => <SliderField {...props} />
