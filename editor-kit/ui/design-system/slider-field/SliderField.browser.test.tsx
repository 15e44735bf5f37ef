import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { LabeledSliderField, type SliderInputProps } from '.'

interface KeptProps extends Partial<SliderInputProps> {
  readonly log: string[]
  readonly first: number
}

function Kept({ log, first, ...props }: KeptProps) {
  const [value, setValue] = useState(first)
  return (
    <LabeledSliderField
      name="amount"
      label="Amount"
      toggleLabel="Type it"
      spec={{ min: 0, max: 100 }}
      {...props}
      value={value}
      onWrite={(next) => {
        log.push(`write ${next}`)
        setValue(next)
      }}
      onChangeEnd={(last) => log.push(`end ${last}`)}
      onEditEnd={() => log.push('left')}
    />
  )
}

const range = () => page.getByRole('slider').element() as HTMLInputElement

/** Meanwhile Shift is pressed for a moment. */
function drag(...values: readonly number[]) {
  const input = range()
  input.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, composed: true }))
  const native = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!
  for (const value of values) {
    native.set!.call(input, String(value))
    input.dispatchEvent(new Event('input', { bubbles: true, composed: true }))
    for (const type of ['keydown', 'keyup'])
      input.dispatchEvent(new KeyboardEvent(type, { key: 'Shift', bubbles: true, composed: true }))
  }
  input.dispatchEvent(new Event('change', { bubbles: true }))
  input.dispatchEvent(new MouseEvent('mouseup', { bubbles: true, composed: true }))
}

test('a drag is one change, and each key press another, which steps across the default', async () => {
  const log: string[] = []
  await showPart(<Kept log={log} first={40} defaultValue={50} />)
  drag(47, 52, 53, 51)
  expect(log.splice(0)).toEqual(['write 47', 'write 50', 'write 50', 'write 50', 'end 50', 'left'])
  range().focus()
  await userEvent.keyboard('{ArrowRight}{ArrowLeft}')
  expect(log).toEqual(['write 51', 'end 51', 'left', 'write 50', 'end 50', 'left'])
})

test('Enter turns the slider into a field for its exact value and back', async () => {
  const log: string[] = []
  await showPart(
    <div style={{ paddingInlineStart: 40 }}>
      <Kept log={log} first={0.5} spec={{ min: 0, max: 1, step: 0.1 }} />
    </div>,
  )
  await expect.element(page.getByRole('slider', { name: 'Amount' })).toHaveAttribute('aria-valuetext', '50%')
  range().focus()
  await userEvent.keyboard('{Enter}')
  const typed = page.getByRole('spinbutton', { name: 'Amount' })
  await expect.poll(() => getDeepActiveElement()).toBe(typed.element())
  await userEvent.keyboard('55{Enter}')
  await expect.poll(() => getDeepActiveElement()).toBe(range())
  expect(log.splice(0)).toEqual(['write 0.6', 'end 0.6', 'left'])

  // The pen beside it does the same, also while something is typed.
  await page.getByRole('button', { name: 'Type it' }).click()
  await expect.element(page.getByRole('spinbutton')).toHaveValue('60')
  await userEvent.keyboard('20{Tab}')
  await expect.poll(() => getDeepActiveElement()).toBe(range())
  expect(log).toEqual(['write 0.2', 'end 0.2', 'left'])
})

test('a slider without a range is disabled, and what was typed is stored when it goes away', async () => {
  const log: string[] = []
  const parts = await showPart(<Kept log={log} first={1} spec={{ min: 1, max: 1 }} />)
  await expect.element(page.getByRole('slider')).toBeDisabled()
  expect(page.getByRole('button').elements()).toEqual([])
  parts.draw(<Kept key="other" log={log} first={1} />)
  range().focus()
  await userEvent.keyboard('{Enter}7')
  parts.draw(null)
  await expect.poll(() => log).toEqual(['write 7', 'end 7', 'left'])
})

test('keys that come faster than the owner draws all count', async () => {
  const written: number[] = []
  await showPart(
    <LabeledSliderField
      name="amount"
      label="Amount"
      spec={{ min: 0, max: 100 }}
      value={50}
      onWrite={(next) => written.push(next) && next}
    />,
  )
  range().focus()
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}{ArrowLeft}')
  expect(written).toEqual([49, 48, 47])
})

test('an owner that takes its time doesn’t pull the slider back', async () => {
  const answers: (() => void)[] = []
  await showPart(
    <LabeledSliderField
      name="amount"
      label="Amount"
      spec={{ min: 0, max: 100 }}
      value={50}
      onWrite={(next) => new Promise<number>((resolve) => answers.push(() => resolve(next)))}
    />,
  )
  range().focus()
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}')
  answers[0]!()
  await userEvent.keyboard('{ArrowLeft}')
  expect(range().value).toBe('47')
  answers[1]!()
  answers[2]!()
  await expect.poll(() => range().value).toBe('47')
})
