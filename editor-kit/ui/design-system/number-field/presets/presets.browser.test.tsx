/*
 * Tests the two preset fields in a real browser, through roles and names as a person would find
 * them. Kept holds the value and writes each finished number and each pick into a log that the
 * test owns, so the order of events can be compared at the end. Opening and closing are polled,
 * since the list may come and go a moment after the action.
 */
import { showPart } from 'editor-kit/ui/testing'
import { type ComponentType, useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { NumberPresetField, type NumberPresetFieldProps, NumberPresetStepperField } from '..'

/**
 * 144 lies above the maximum of 100 that Kept sets, and "auto" is no number: the two cases in
 * which a preset differs from typed text.
 */
const options = [{ value: 'auto', label: 'Auto', separate: true }, { value: 12 }, { value: 144 }]

interface KeptProps {
  readonly field: ComponentType<NumberPresetFieldProps>
  readonly log: string[]
  readonly isDisabled?: boolean
}

function Kept({ field: Field, log, isDisabled }: KeptProps) {
  const [value, setValue] = useState(10)
  return (
    <Field
      name="size"
      value={value}
      spec={{ max: 100 }}
      isDisabled={isDisabled}
      options={options}
      optionsLabel="Size presets"
      inputProps={{ 'aria-label': 'Size' }}
      onWrite={setValue}
      onChangeEnd={(size) => log.push(`end ${size}`)}
      onPick={(preset) => log.push(`pick ${preset.value}`)}
    />
  )
}

const input = () => page.getByRole('spinbutton', { name: 'Size' })
/**
 * Counting the elements gives false, not an error, while there is no list, so both opening and
 * closing can be awaited.
 */
const isOpen = () => page.getByRole('listbox', { name: 'Size presets' }).elements().length > 0

test('a preset is stored also beyond the limits, and one that is no number goes to its owner', async () => {
  const log: string[] = []
  const parts = await showPart(<Kept field={NumberPresetField} log={log} />)
  const open = () => page.getByRole('button', { name: 'Size presets' }).click()
  await open()
  await page.getByRole('option', { name: '144' }).click()
  await expect.element(input()).toHaveValue('144')
  await expect.poll(isOpen).toBe(false)
  // The 7 is typed without Enter. The log still expects it to end before "auto" is picked, so
  // opening the list mustn't lose it.
  await input().fill('7')
  await open()
  await page.getByRole('option', { name: 'Auto' }).click()
  expect(log).toEqual(['end 144', 'end 7', 'pick auto'])
  await open()
  await expect.poll(isOpen).toBe(true)
  // Draws the same component again, so the open state survives and the field has to close its list
  // itself.
  parts.draw(<Kept field={NumberPresetField} log={log} isDisabled />)
  await expect.poll(isOpen).toBe(false)
})

test('with steppers one types on below an open list, and Alt with the arrow leads into it', async () => {
  const log: string[] = []
  await showPart(<Kept field={NumberPresetStepperField} log={log} />)
  await input().click()
  await expect.poll(isOpen).toBe(true)
  // Types while the list is open, which works only if the focus has stayed in the input. Enter
  // then closes the list.
  await userEvent.keyboard('{ControlOrMeta>}a{/ControlOrMeta}25{Enter}')
  await expect.poll(isOpen).toBe(false)
  await expect.element(input()).toHaveValue('25')

  await userEvent.keyboard('{Alt>}{ArrowDown}{/Alt}')
  await expect.poll(() => page.getByRole('listbox').element().matches(':focus')).toBe(true)
  // Neither 25 nor a selected option stands in the list, so the first arrow reaches "Auto" and the
  // second 12. A number isn't told to onPick, hence "end 12" in the log and no "pick".
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  await expect.element(input()).toHaveValue('12')
  await expect.poll(isOpen).toBe(false)
  expect(log).toEqual(['end 25', 'end 12'])
})
