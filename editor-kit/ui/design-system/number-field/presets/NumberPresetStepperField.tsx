/*
 * Puts a number input between two steppers and makes the input itself the trigger of the preset
 * list. A click opens the list but leaves the focus in the input, so typing goes on; Alt with the
 * down arrow turns the focus trap on and so leads into the list. Tab, a commit by keyboard and
 * disabling the field close it again. Two states work together here, isOpen and isTrapped, and
 * both are reset through open().
 */
import { classNames } from 'basics/react'
import { type KeyboardEvent, type Ref, useState } from 'react'
import { useKeyboardCommitHandler } from '../../keyboard'
import { Select } from '../../select'
import { NumberFieldGroup } from '../NumberFieldGroup'
import { NumberFieldInput } from '../NumberFieldInput'
import { NumberFieldRoot } from '../NumberFieldRoot'
import { NumberFieldDecrement, NumberFieldIncrement } from '../NumberFieldStepper'
import { NumberFieldPresets } from './NumberFieldPresets'
import type { NumberPresetFieldProps } from './NumberPresetField'
import styles from './NumberPresetField.module.css'

interface NumberPresetStepperFieldProps extends NumberPresetFieldProps {
  readonly decrementLabel?: string
  readonly incrementLabel?: string
}

/** A number between steppers, with a list of usual values below as soon as one is in the field. */
export function NumberPresetStepperField({
  ref,
  options,
  selected,
  onPick,
  tabularNums,
  optionsLabel,
  decrementLabel,
  incrementLabel,
  className,
  isDisabled = false,
  inputProps,
  onKeyboardCommit,
  ...root
}: NumberPresetStepperFieldProps) {
  // Taken out of the props for the root, so that the handler given there can close the list before
  // it passes the key on.
  const commit = useKeyboardCommitHandler(onKeyboardCommit)
  const [isOpen, setOpen] = useState(false)
  // Only who opened the list by the keyboard is led into it; others go on typing.
  const [isTrapped, setTrapped] = useState(false)
  // Closing also ends the trap. Were it left on, the next opening by a mere click would take the
  // focus out of the input.
  const open = (next: boolean) => {
    setOpen(next)
    if (!next) setTrapped(false)
  }
  if (isOpen && isDisabled) open(false)

  const reachList = (event: KeyboardEvent<HTMLInputElement>) => {
    // On a disabled field the keys do nothing here and go on to the caller's handler.
    if (event.key === 'ArrowDown' && event.altKey && !isDisabled) {
      event.preventDefault()
      setTrapped(true)
      // The input carries the trigger's ref, so a click on it is what opens the list. If the list
      // is open already, turning on the trap is enough.
      if (!isOpen) event.currentTarget.click()
    } else if (event.key === 'Tab') open(false)
    // The input's onKeyDown is set after inputProps are spread and would replace the caller's
    // handler, so that one is called from here, also for keys handled above.
    inputProps?.onKeyDown?.(event)
  }
  return (
    <NumberFieldRoot
      {...root}
      hasStepper
      isDisabled={isDisabled}
      onKeyboardCommit={(key) => {
        open(false)
        commit?.(key)
      }}
    >
      <div ref={ref} className={classNames(styles.block, className)}>
        <Select placement="bottom" doubleOffset open={isOpen} onOpenChange={open} disableFocusTrap={!isTrapped}>
          {(trigger) => (
            <NumberFieldGroup>
              <NumberFieldDecrement label={decrementLabel} />
              <NumberFieldInput
                aria-keyshortcuts="Alt+ArrowDown"
                aria-controls={isOpen ? trigger['aria-controls'] : undefined}
                {...inputProps}
                pausesTooltip={isOpen}
                ref={isDisabled ? undefined : (trigger.ref as Ref<HTMLElement> & Ref<HTMLInputElement>)}
                onKeyDown={reachList}
              />
              <NumberFieldIncrement label={incrementLabel} />
            </NumberFieldGroup>
          )}
          {() => (
            <NumberFieldPresets
              options={options}
              selected={selected}
              onPick={onPick}
              tabularNums={tabularNums}
              aria-label={optionsLabel}
              keepsFocus
            />
          )}
        </Select>
      </div>
    </NumberFieldRoot>
  )
}
