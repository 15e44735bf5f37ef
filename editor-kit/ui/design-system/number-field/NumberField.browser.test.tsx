/*
 * Drives the number field with real keys, pointer and clipboard events, and checks what it shows
 * and which calls its owner gets, in which order. Most tests draw `Kept`, an owner with state that
 * writes each call into a shared `log`; `log.splice(0)` reads the calls so far and empties the
 * list, so that each expectation covers just the steps since the last one. `store` stands in for
 * the owner's decision: it can take the number, answer another one, answer late or throw.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement, KeyboardCommitContext } from '../keyboard'
import { NumberField, type NumberFieldProps, StepAnnouncementContext, StepperNumberField } from '.'

/**
 * May answer with a number at once, or with a promise, as the refusing owner below does.
 */
type Store = (value: number) => ReturnType<NumberFieldProps['onWrite']>

interface KeptProps extends Partial<NumberFieldProps> {
  readonly log: string[]
  readonly store?: Store
  readonly first?: number
}

/** An owner that keeps what it is given, or what `store` answers, and notes each call. */
function Kept({ log, store = (value) => value, first = 4, hasStepper = false, ...props }: KeptProps) {
  const [value, setValue] = useState(first)
  // Turns a callback into a log line, so `note('draft')` called with 12 adds "draft 12".
  const note = (name: string) => (given: unknown) => void log.push(`${name} ${given}`)
  const Field = hasStepper ? StepperNumberField : NumberField
  // The props of a test come after the notes and can replace or silence them, but `onWrite` comes
  // last, so each write is logged.
  return (
    <>
      <Field
        name="width"
        propertyLabel="width"
        value={value}
        onDraftChange={note('draft')}
        onCommit={note('commit')}
        onKeyboardCommit={note('key')}
        onChangeEnd={note('end')}
        onEditEnd={() => log.push('left')}
        inputProps={{ onBlur: () => log.push('blur'), 'aria-label': 'Width' }}
        {...props}
        onWrite={(requested) => {
          log.push(`write ${requested}`)
          const stored = store(requested)
          // A promise leaves the value as it was; its outcome reaches the field through the
          // returned answer.
          if (typeof stored === 'number') setValue(stored)
          return stored
        }}
      />
      <button type="button" onClick={() => setValue(30)}>
        Elsewhere
      </button>
    </>
  )
}

const input = () => page.getByRole('spinbutton')
const shown = () => (input().element() as HTMLInputElement).value
/**
 * Selects the whole text, so that the next key replaces the number instead of adding to it.
 */
const focusAll = async () => {
  await input().click()
  await userEvent.keyboard('{ControlOrMeta>}a{/ControlOrMeta}')
}
const isFocused = () => getDeepActiveElement() === input().element()

test('a typed number is a draft until Enter, and everyone hears of it in order', async () => {
  const log: string[] = []
  await showPart(<Kept log={log} />)
  await focusAll()
  await userEvent.keyboard('12')
  expect(log.splice(0)).toEqual(['draft 1', 'draft 12'])
  await userEvent.keyboard('{Enter}')
  // The owner hears of the stored number before the key, and of the change's end before the blur.
  // Although the blur is told, the input has the focus afterwards.
  expect(log.splice(0)).toEqual(['write 12', 'commit 12', 'key Enter', 'end 12', 'blur', 'left'])
  expect([shown(), isFocused()]).toEqual(['12', true])

  await focusAll()
  await userEvent.keyboard('99{Escape}')
  expect(log.splice(0).filter((call) => !call.startsWith('draft'))).toEqual(['key Escape', 'blur', 'left'])
  expect(shown()).toBe('12')

  await focusAll()
  // An emptied field has no number to write, so leaving it brings back 12 without a write.
  await userEvent.keyboard('{Delete}{Tab}')
  expect(log.splice(0).filter((call) => !call.startsWith('draft'))).toEqual(['blur', 'left'])
  expect(shown()).toBe('12')
})

test('after Enter the focus goes where the editor sends it', async () => {
  const log: string[] = []
  // The undefined `onKeyboardCommit` takes the place of the note, which leaves the Enter to the
  // context. Its callback moves the focus to the canvas button, and so the blur comes before the
  // end of the change here.
  await showPart(
    <KeyboardCommitContext value={() => page.getByRole('button', { name: 'Canvas' }).element().focus()}>
      <Kept log={log} onKeyboardCommit={undefined} />
      <button type="button">Canvas</button>
    </KeyboardCommitContext>,
  )
  await focusAll()
  await userEvent.keyboard('7{Enter}')
  expect(log.splice(0)).toEqual(['draft 7', 'write 7', 'commit 7', 'blur', 'end 7', 'left'])
  expect(getDeepActiveElement()?.textContent).toBe('Canvas')
})

test('what one types stays while the value changes outside, and is stored when the field goes away', async () => {
  const log: string[] = []
  const parts = await showPart(<Kept log={log} />)
  await focusAll()
  // The comma counts as a decimal sign: the text stays "1,5" while 1.5 is what gets written. The
  // click that follows is made by script, which moves no focus, so the owner's value becomes 30
  // with the draft still open.
  await userEvent.keyboard('1,5')
  ;(page.getByRole('button').element() as HTMLElement).click()
  await expect.poll(shown).toBe('1,5')
  log.splice(0)
  // Drawing nothing takes the field away with its draft unsaved, and the write has to happen on
  // the way out.
  parts.draw(null)
  expect(log.splice(0)).toEqual(['write 1.5', 'commit 1.5', 'end 1.5'])
})

test('an immediate field writes every keystroke within its limits and shows the stored number when left', async () => {
  const log: string[] = []
  await showPart(<Kept log={log} commitMode="immediate" spec={{ max: 100 }} />)
  await focusAll()
  await userEvent.keyboard('500')
  expect(shown()).toBe('500')
  // The text stays 500 while the write is clamped to the maximum of 100. Typing in this mode tells
  // of no commit, and the change ends once, when the field is left.
  expect(log.splice(0)).toEqual(['write 5', 'write 50', 'write 100'])
  await userEvent.keyboard('{Tab}')
  expect(log.splice(0)).toEqual(['blur', 'end 100', 'left'])
  expect(shown()).toBe('100')
})

test('only numbers get in, by key, paste and input method', async () => {
  await showPart(<Kept log={[]} />)
  await focusAll()
  // The plus, the letter and the second point are dropped, which leaves 1, point, 2 and 5.
  await userEvent.keyboard('{Delete}+1a.2.5')
  expect(shown()).toBe('1.25')

  const element = input().element() as HTMLInputElement
  const paste = (text: string) => {
    element.select()
    const clipboardData = new DataTransfer()
    clipboardData.setData('text/plain', text)
    element.dispatchEvent(
      new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true, composed: true }),
    )
  }
  // The spaces go and the typographic minus becomes a plain hyphen, while the comma stays as
  // pasted. A paste without a number leaves the text alone.
  paste(' \u22121,5 ')
  await expect.poll(shown).toBe('-1,5')
  paste('wide')
  expect(shown()).toBe('-1,5')

  // Imitates an input method: the text is inserted between the start and end of a composition.
  // `execCommand` fires real input events, which setting `value` would not.
  const compose = (text: string) => {
    element.select()
    element.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true, composed: true }))
    document.execCommand('insertText', false, text)
    element.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true, composed: true, data: text }))
  }
  // A full-width digit ends up as the plain one.
  compose('\uFF14')
  await expect.poll(shown).toBe('4')
})

test('arrow keys step at once, ten at a time with Shift, as one change', async () => {
  const log: string[] = []
  await showPart(<Kept log={log} first={1.3} spec={{ min: 0 }} />)
  await focusAll()
  // Ten stops up from 1.3 are the whole numbers 2 to 11, so the first write is 11 and not 11.3.
  // Each step commits by itself, but the change ends once, when the field is left.
  await userEvent.keyboard('{Shift>}{ArrowUp}{/Shift}{ArrowDown}')
  expect(log.splice(0)).toEqual(['write 11', 'commit 11', 'write 10', 'commit 10'])
  await userEvent.keyboard('{Tab}')
  expect(log.splice(0)).toEqual(['blur', 'end 10', 'left'])
})

/**
 * Presses without letting go, and gives back the release. That one goes to the window, as a
 * pointer may have left the button by then.
 */
async function hold(name: string) {
  const button = page.getByRole('button', { name }).element()
  button.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, composed: true, button: 0 }))
  return () => window.dispatchEvent(new PointerEvent('pointerup'))
}

test('a held stepper goes on until the limit, and its release ends the change and tells the value', async () => {
  const log: string[] = []
  const announce = vi.fn()
  await showPart(
    <StepAnnouncementContext value={announce}>
      <Kept log={log} hasStepper first={0} spec={{ max: 3 }} unit="px" />
    </StepAnnouncementContext>,
  )
  const release = await hold('Increase width')
  // The first step comes with the press itself; the steps to 2 and 3 follow while it is held.
  expect(log.splice(0)).toEqual(['write 1', 'commit 1'])
  await expect.poll(shown).toBe('3')
  await expect.element(page.getByRole('button', { name: 'Increase width' })).toBeDisabled()
  release()
  expect(log.splice(0)).toEqual(['write 2', 'commit 2', 'write 3', 'commit 3', 'end 3'])
  // The made-up press gives the input no focus, so the new value has to be announced, with its
  // unit.
  expect(announce).toHaveBeenCalledWith('3 px')
})

test('an owner that keeps its value ends a held step', async () => {
  const log: string[] = []
  await showPart(<Kept log={log} store={() => 4} hasStepper />)
  const release = await hold('Increase width')
  // The step to 5 is answered with the 4 from before, which ends the press. The button stays down
  // through this wait, so a repeat within it would show in the log.
  await new Promise((resolve) => setTimeout(resolve, 550))
  expect(log.splice(0)).toEqual(['write 5', 'commit 4'])
  expect(shown()).toBe('4')
  release()
})

test('undo takes back what one has typed, and never mixes it with older numbers', async () => {
  await showPart(<Kept log={[]} />)
  await focusAll()
  // The step starts from the 4 that was there before the text was emptied, and makes it 5.
  await userEvent.keyboard('{Delete}{ArrowUp}')
  expect(shown()).toBe('5')
  await focusAll()
  await userEvent.keyboard('77{ControlOrMeta>}z{/ControlOrMeta}')
  expect(shown()).toBe('5')
  // Further undos stop at 5; they reach neither the 4 nor the emptied text.
  await userEvent.keyboard('{ControlOrMeta>}zz{/ControlOrMeta}')
  expect(shown()).toBe('5')
})

test('the steppers of a disabled field take no press', async () => {
  const log: string[] = []
  await showPart(<Kept log={log} hasStepper isDisabled />)
  // `force` skips the wait for the button to be enabled, which would not end here.
  await page.getByRole('button', { name: 'Increase width' }).click({ force: true })
  expect([shown(), log]).toEqual(['4', []])
})

test('a refused write shows the stored value again', async () => {
  let refuseLate = () => {}
  // Keeps the promise's reject function, so that the test decides when the refusal comes.
  const refuse = vi.fn<Store>(() => new Promise((_, reject) => void (refuseLate = reject)))
  await showPart(<Kept log={[]} store={refuse} />)
  await focusAll()
  await userEvent.keyboard('50{Tab}')
  // While the answer is open, the field shows the number as if it had been stored.
  expect(shown()).toBe('50')
  refuseLate()
  await expect.poll(shown).toBe('4')

  // Counts the errors that reach the window, and marks them as handled.
  const errors = vi.fn((event: ErrorEvent) => event.preventDefault())
  window.addEventListener('error', errors)
  refuse.mockImplementation(() => {
    throw new Error('The block is locked.')
  })
  await focusAll()
  // Still in the field, one may try again.
  await userEvent.keyboard('50{Enter}')
  expect(shown()).toBe('50')
  // Leaving tries the write a second time, and now the refusal brings back the stored 4. With the
  // Enter before, that makes the two errors counted below.
  await userEvent.keyboard('{Tab}')
  expect(shown()).toBe('4')
  window.removeEventListener('error', errors)
  expect(errors).toHaveBeenCalledTimes(2)
})
