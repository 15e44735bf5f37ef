import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import { Separator } from '../../layout'
import { Select } from '../../select'
import { useNumberFieldContext } from '../NumberFieldContext'
import styles from './NumberPresetField.module.css'

export interface NumberPreset {
  /** A number goes into the field; anything else, such as "auto", to whoever owns the choice. */
  readonly value: unknown
  /** Shown instead of the value. */
  readonly label?: ReactNode
  /** Draws a line below. */
  readonly separate?: boolean
}

export interface PresetChoice {
  readonly options: readonly NumberPreset[]
  readonly selected?: NumberPreset
  /** Told of a choice that isn't a number. */
  readonly onPick?: (preset: NumberPreset) => void
  /** Figures of one width, one below the other. */
  readonly tabularNums?: boolean
}

interface NumberFieldPresetsProps extends PresetChoice {
  readonly 'aria-label'?: string
  /** Leaves the focus in the field while one chooses. */
  readonly keepsFocus?: boolean
}

/** A list of usual values for the field around it. */
export function NumberFieldPresets({
  options,
  selected,
  onPick,
  tabularNums = false,
  keepsFocus = false,
  ...labels
}: NumberFieldPresetsProps) {
  const { controller, isDisabled } = useNumberFieldContext('NumberField.Presets')
  const pick = (preset: NumberPreset | undefined) => {
    if (!preset || isDisabled) return
    if (typeof preset.value === 'number') return controller.pick(preset.value)
    controller.discardDraft()
    onPick?.(preset)
  }
  return (
    <Select.Options
      {...labels}
      value={selected}
      onChange={pick}
      onMouseDown={keepsFocus ? (event) => event.preventDefault() : undefined}
    >
      {options.flatMap((preset) => {
        const key = String(preset.value)
        return [
          <Select.Option
            key={key}
            value={preset}
            className={classNames(
              styles.numberSelectOption,
              tabularNums && styles.tabularNums,
              tabularNums && styles.alignRight,
            )}
          >
            {preset.label ?? key}
          </Select.Option>,
          ...(preset.separate ? [<Separator key={`separator-${key}`} />] : []),
        ]
      })}
    </Select.Options>
  )
}
