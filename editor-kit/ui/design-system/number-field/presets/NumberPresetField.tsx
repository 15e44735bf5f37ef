/*
 * Puts a number input and a button that opens a list of presets into one field. The root holds
 * both, because the list takes the field's controller from the context around it: a number goes to
 * that controller, anything else drops the draft and goes to onPick. Whether the list is open is
 * kept here and handed to the Select, so that the field can also close it by itself. What isn't
 * used here goes on to the root.
 */
import { classNames } from 'basics/react'
import { type Ref, useContext, useState } from 'react'
import { Button } from '../../button'
import { Select } from '../../select'
import { ThemeContext } from '../../theme'
import { Tooltip } from '../../tooltip'
import { NumberFieldGroup } from '../NumberFieldGroup'
import { NumberFieldInput, type NumberFieldInputProps } from '../NumberFieldInput'
import { NumberFieldRoot, type NumberFieldRootProps } from '../NumberFieldRoot'
import { NumberFieldPresets, type PresetChoice } from './NumberFieldPresets'
import styles from './NumberPresetField.module.css'

export interface NumberPresetFieldProps extends Omit<NumberFieldRootProps, 'children' | 'hasStepper'>, PresetChoice {
  readonly ref?: Ref<HTMLDivElement>
  /** Names the list of presets. */
  readonly optionsLabel?: string
  readonly className?: string
  /**
   * Its aria-label also serves as the field's tooltip when no tooltip is given, and its className
   * is added to the field's own instead of replacing it.
   */
  readonly inputProps?: NumberFieldInputProps
}

/** A number that is typed or chosen from a list. */
export function NumberPresetField({
  ref,
  options,
  selected,
  onPick,
  tabularNums,
  optionsLabel,
  tooltip,
  className,
  isDisabled = false,
  inputProps,
  ...root
}: NumberPresetFieldProps) {
  const { scale } = useContext(ThemeContext)
  const [isOpen, setOpen] = useState(false)
  // Closes the list when the field is disabled while it is open. Setting state during render makes
  // React render again at once, and the condition keeps that from looping: the next pass finds
  // isOpen false.
  if (isOpen && isDisabled) setOpen(false)
  return (
    <NumberFieldRoot
      {...root}
      isDisabled={isDisabled}
      tooltip={tooltip ?? inputProps?.['aria-label']}
      unitWithButtonSpace
    >
      <div ref={ref} className={classNames(styles.block, className)}>
        <NumberFieldGroup>
          <NumberFieldInput {...inputProps} className={classNames(styles.numberInput, inputProps?.className)} />
        </NumberFieldGroup>
        <Select placement="bottom" doubleOffset open={isOpen} onOpenChange={setOpen}>
          {(trigger) => (
            <Tooltip label={optionsLabel}>
              <Button
                {...trigger}
                variant="plain"
                centered
                name="numberSelectInputReference"
                className={classNames(styles.numberSelectInputReference, scale === 'modern' && styles.modern)}
                isDisabled={isDisabled}
                aria-label={optionsLabel}
                aria-controls={isOpen ? trigger['aria-controls'] : undefined}
                icon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
              />
            </Tooltip>
          )}
          {() => (
            <NumberFieldPresets
              options={options}
              selected={selected}
              onPick={onPick}
              tabularNums={tabularNums}
              aria-label={optionsLabel}
            />
          )}
        </Select>
      </div>
    </NumberFieldRoot>
  )
}
