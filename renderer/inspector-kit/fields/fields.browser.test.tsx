/*
 * Checks in a browser what the text field, slider and stepper commit, and what they show
 * afterwards. Most owners here only record calls and leave the value as it is, so a new number or
 * text on screen is the field's own preview. The last two tests redraw a field while somebody is
 * typing into it.
 */
import { useState } from 'react'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IkField, IkSlider, IkStepper } from '../index'

/**
 * An exact name keeps a field apart from others whose names merely contain it. The slider's range
 * has another role and isn't found here.
 */
const field = (name: string) => page.getByRole('textbox', { name, exact: true })

// Each row starts from 1.6 with a step of 0.1 and a limit of 1.8. Three steps up commit only
// twice, since the third is held at 1.8, which is already shown.
test.each<[what: string, keys: string, committed: number[], shown: string]>([
  ['steps without binary dust', '{ArrowUp}', [1.7], '1.7'],
  ['stops at its limit', '{ArrowUp}{ArrowUp}{ArrowUp}', [1.7, 1.8], '1.8'],
  ['reads a decimal comma', '1,5{Enter}', [1.5], '1.5'],
  ['keeps a typed number within its limits', '9{Enter}', [1.8], '1.8'],
  ['passes over what is no number', 'wide{Enter}', [], '1.6'],
  ['passes over an empty field', '{Delete}{Tab}', [], '1.6'],
  ['forgets what was typed on Escape', '1.2{Escape}', [], '1.6'],
])('a stepper %s', async (_, keys, committed, shown) => {
  const onCommit = vi.fn()
  show(<IkStepper label="Size" value={1.6} step={0.1} max={1.8} onCommit={onCommit} />)
  // Focus selects the digits, so typed keys replace them and Delete empties the field.
  await userEvent.tab()
  await userEvent.keyboard(keys)
  expect(onCommit.mock.calls.flat()).toEqual(committed)
  await expect.element(field('Size')).toHaveValue(shown)
})

test('a stepper without a value starts where it is told, and one that was only looked at keeps its digits', async () => {
  const onCommit = vi.fn()
  show(
    <>
      <IkStepper label="Empty" value={null} step={0.1} start={1} onCommit={onCommit} />
      <IkStepper label="Exact" value={1.23456} step={0.1} onCommit={onCommit} />
    </>,
  )
  // Without a value the step counts from start: 1 + 0.1 gives 1.1.
  await page.getByRole('button', { name: 'Increase Empty' }).click()
  // The buttons are out of the tab order, so the first Tab enters the Exact field and the second
  // leaves it. Its 1.23456 is shown as 1.23 and mustn't be committed that way.
  await userEvent.tab()
  await userEvent.tab()
  expect(onCommit.mock.calls).toEqual([[1.1]])
})

/**
 * Applies what is committed, so that each later edit is compared with the last one, and writes
 * both kinds of call into one list to show their order.
 */
function HeightSlider({ onCall }: { readonly onCall: (call: string) => void }) {
  const [value, setValue] = useState(1)
  const commit = (next: number) => {
    onCall(`commit ${next}`)
    setValue(next)
  }
  const preview = (next: number) => onCall(`preview ${next}`)
  return <IkSlider label="Height" value={value} min={0} max={4} step={0.5} onPreview={preview} onCommit={commit} />
}

test('a slider previews every move and commits where it is let go; typed numbers go to the nearest step', async () => {
  const calls: string[] = []
  show(
    <div className="ik">
      <HeightSlider onCall={(call) => calls.push(call)} />
    </div>,
  )
  const range = page.getByRole('slider')
  const { width } = range.element().getBoundingClientRect()
  // Starts near 1, a quarter of the way from 0 to 4, and ends just inside the right edge. The
  // steps between make the pointer pass 2.5.
  await userEvent.dragAndDrop(range, range, {
    sourcePosition: { x: width / 4, y: 8 },
    targetPosition: { x: width - 2, y: 8 },
    steps: 12,
  })
  await expect.poll(() => calls).toContain('commit 4')
  // Taking the calls out empties the list for the typed numbers below.
  const dragged = calls.splice(0)
  // However many moves there were, letting go commits once.
  expect(dragged.filter((call) => call.startsWith('commit'))).toEqual(['commit 4'])
  expect(dragged).toContain('preview 2.5')
  // 2.3 / 0.5 is 4.6, which rounds to 5 steps or 2.5; -3 is raised to the minimum 0.
  for (const [typed, taken] of [
    ['2.3', 2.5],
    ['-3', 0],
  ]) {
    await field('Height value').fill(`${typed}`)
    await userEvent.keyboard('{Enter}')
    // A typed number is previewed too, before its commit.
    expect(calls.splice(0)).toEqual([`preview ${taken}`, `commit ${taken}`])
  }
})

// Each row starts from Old. An empty list means that nothing was committed, while a list with an
// empty text means that emptying was.
test.each<[what: string, allowEmpty: boolean, keys: string, committed: string[], shown: string]>([
  ['hands over its text without the space around it', false, ' New {Enter}', ['New'], 'New'],
  ['comes back from being emptied', false, '{Delete}{Tab}', [], 'Old'],
  ['may be emptied where that means something', true, '{Delete}{Tab}', [''], ''],
  ['takes back what was typed on Escape', true, 'New{Escape}', [], 'Old'],
])('a text field %s', async (_, allowEmpty, keys, committed, shown) => {
  const onCommit = vi.fn()
  const onEscape = vi.fn()
  show(
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for the panel around the field
    <div onKeyDown={({ key }) => key === 'Escape' && onEscape()}>
      <IkField label="Name" value="Old" allowEmpty={allowEmpty} onCommit={onCommit} />
    </div>,
  )
  await userEvent.tab()
  // Tab has selected the old text, so these keys replace it.
  await userEvent.keyboard(keys)
  expect(onCommit.mock.calls.flat()).toEqual(committed)
  await expect.element(field('Name')).toHaveValue(shown)
  // Only an unchanged field leaves the key to the panel, which closes by it.
  expect(onEscape).not.toHaveBeenCalled()
  // The field is entered again without typing, so there is nothing for Escape to take back.
  await userEvent.click(field('Name'))
  await userEvent.keyboard('{Escape}')
  expect(onEscape).toHaveBeenCalledOnce()
})

test('a field that is closed or held up while one types loses nothing', async () => {
  const onCommit = vi.fn()
  const fields = (disabled: boolean) => (
    <>
      <IkField label="Name" value="Old" disabled={disabled} onCommit={onCommit} />
      <IkStepper label="Size" value={1} step={0.1} disabled={disabled} onCommit={onCommit} />
    </>
  )
  const draw = show(fields(false))
  await userEvent.tab()
  await userEvent.keyboard('New')
  // An entry has begun, so the field stays enabled and takes the next letters.
  draw(fields(true))
  await userEvent.keyboard('er')
  // Removing the fields ends the entry, which hands over the whole text once.
  draw(null)
  expect(onCommit.mock.calls).toEqual([['Newer']])

  draw(fields(false))
  await userEvent.click(field('Size'))
  // Replaces the selected 1. The stepper gives its number up in the same way when it is removed.
  await userEvent.keyboard('2')
  draw(null)
  expect(onCommit.mock.lastCall).toEqual([2])
})

test('what is being typed stays when somebody else changes the text', async () => {
  const onCommit = vi.fn()
  const fieldOf = (value: string) => <IkField label="Name" value={value} onCommit={onCommit} />
  const draw = show(fieldOf('Old'))
  await userEvent.tab()
  await userEvent.keyboard('My')
  // A text field doesn't tie its entry to the value, so the new text neither replaces nor ends
  // what is being typed.
  draw(fieldOf('Theirs'))
  await userEvent.keyboard(' own{Enter}')
  expect(onCommit.mock.calls).toEqual([['My own']])
})
