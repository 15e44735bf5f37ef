/*
 * Checks the inline text input against a fake host in a real browser. Keys, inserted text and
 * compositions go to the hidden text area, whose session turns them into commands; the host's
 * execute notes each as a short word, and key commands also as full records. These lists, the mode
 * and the selected text are module variables that the setup resets, so a test starts in text mode
 * with nothing noted. Changing the mode runs the listener that attaches or ends the session.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cdp, userEvent } from 'vitest/browser'
import type { KeyRecord } from '../internal/toEngineKeyEvent'
import { attachInlineTextInput, type InlineTextInput } from './attachInlineTextInput'

let page: HTMLElement
let target: HTMLElement
let input: InlineTextInput
let commands: string[]
let records: KeyRecord[]
let mode: string
let changed: () => void
let selected: string

/** What the commands do to a text, in one short word each. */
function word(
  command: string,
  record?: { key?: number; characters?: string; value?: string; cursorPosition?: number },
) {
  const name = command.split('/').at(-1)
  // An empty string must fall through to the number too: sendKey leaves the characters empty when
  // a cut deletes, which gives #44.
  if (name === 'keyboardkey') return record?.characters || `#${record?.key}`
  return name === 'compositionUpdate' ? `${record?.value}|${record?.cursorPosition}` : name
}

beforeEach(() => {
  commands = []
  records = []
  mode = 'Transform'
  selected = ''
  page = document.createElement('div')
  target = page.appendChild(document.createElement('div'))
  Object.assign(target.style, { width: '200px', height: '200px' })
  document.body.append(page)
  const setMode = (next: string) => {
    // The listener asks getEditMode, so the new mode has to be in place before it runs.
    mode = next
    changed()
  }
  input = attachInlineTextInput({
    target,
    internal: {
      execute: ((...command: Parameters<typeof word>) => {
        commands.push(word(...command) ?? '')
        if (command[0] === 'ozm/inputs/keyboardkey') records.push(command[1] as KeyRecord)
        return Promise.resolve()
      }) as never,
      getSelectedText: () => selected,
    },
    engine: {
      // With false, endIfCaretLeft would end a composition at its next key or input.
      unstable_isTextCursorInCompositionRange: () => true,
      unstable_getCursorPosition: () => ({ start: 0, end: 0 }),
      unstable_getCompositionRange: () => ({ start: 0, end: 0 }),
    },
    editor: {
      onStateChanged: (callback: () => void) => {
        changed = callback
        return () => {}
      },
      getEditMode: () => mode,
      setEditMode: setMode,
      getTextCursorPositionInScreenSpaceX: () => 30,
      getTextCursorPositionInScreenSpaceY: () => 40,
    } as never,
    update: () => {},
  })
  // No session exists yet, so the label has to be kept until the mode change below creates the
  // text area.
  input.setLabel('Headline')
  setMode('Text')
})
afterEach(() => {
  // The session also listens on the document, which outlives the page element.
  input.dispose()
  page.remove()
})

/** The browser's own input, for what has no key of its own. */
const session = () => cdp() as unknown as { send(method: string, parameters: object): Promise<void> }

test('where there is no command key, Control goes by words, and Home and End to the ends', async () => {
  const moves: readonly (readonly [keys: string, key: number, reach: string])[] = [
    ['{ArrowLeft}', 36, 'step'],
    ['{Control>}{ArrowLeft}{/Control}', 36, 'word'],
    ['{Control>}{Backspace}{/Control}', 40, 'word'],
    ['{Control>}{Delete}{/Control}', 44, 'word'],
    ['{Home}', 36, 'end'],
    ['{Control>}{End}{/Control}', 39, 'end'],
  ]
  for (const [keys] of moves) await userEvent.keyboard(keys)
  expect(
    records.map(({ key, commandIsHeld, optionIsHeld }) => [
      key,
      commandIsHeld ? 'end' : optionIsHeld ? 'word' : 'step',
    ]),
  ).toEqual(moves.map(([, key, reach]) => [key, reach]))
})

const area = () => document.querySelector('textarea')

test('typed text, keys and emoji reach the engine; escape ends the typing', async () => {
  expect(document.activeElement).toBe(area())
  expect(area()?.ariaLabel).toBe('Headline')
  await userEvent.keyboard('Hi ')
  // This inserts without a key press, so the emoji takes the path through beforeinput and arrives
  // whole, as one key command.
  await session().send('Input.insertText', { text: '👋' })
  await userEvent.keyboard('{Enter}{Backspace}{Tab}{Control>}A{/Control}')
  // A is where a Russian keyboard has its Ф.
  area()?.dispatchEvent(new KeyboardEvent('keydown', { key: 'ф', code: 'KeyA', ctrlKey: true }))
  expect(commands).toEqual(['H', 'i', ' ', '👋', '\n', '#40', '#45', 'selectAllText', 'selectAllText'])
  await userEvent.keyboard('{Escape}')
  expect([mode, area()]).toEqual(['Transform', null])
})

test('a composed character is shown while it grows and stays at its end', async () => {
  await session().send('Input.imeSetComposition', { text: '´', selectionStart: 1, selectionEnd: 1 })
  await session().send('Input.imeSetComposition', { text: 'é', selectionStart: 1, selectionEnd: 1 })
  // Inserting text while a composition is open commits it, so a last update comes before the end.
  await session().send('Input.insertText', { text: 'é' })
  await vi.waitFor(() => expect(commands.at(-1)).toBe('compositionEnd'))
  expect(commands[0]).toBe('compositionStart')
  expect(commands).toContain('´|1')
  expect(commands.at(-2)).toBe('é|1')
  commands.length = 0
  await userEvent.keyboard('a')
  // No #40 comes before the letter: the text area was emptied at the end, so nothing composed is
  // left to replace.
  expect(commands).toEqual(['a'])
})

test('the keys of an input method are its own while it is at work', async () => {
  await session().send('Input.imeSetComposition', { text: 'にほ', selectionStart: 2, selectionEnd: 2 })
  commands.length = 0
  // With key code 229 during a composition, keyDown returns before it handles Escape or makes a
  // record; otherwise Escape would leave text mode.
  for (const key of ['Backspace', 'ArrowLeft', 'Escape', 'Enter'])
    await session().send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key, windowsVirtualKeyCode: 229 })
  expect([mode, commands]).toEqual(['Text', []])
  await session().send('Input.insertText', { text: '日本' })
  await userEvent.keyboard('{Enter}')
  // The commit closed the composition, so this Enter is an ordinary key again and gives a line
  // feed.
  expect(commands.slice(-2)).toEqual(['compositionEnd', '\n'])
})

test('copying takes the text that is selected on the canvas, cutting removes it there', () => {
  const fire = (type: string) => {
    const event = new ClipboardEvent(type, { clipboardData: new DataTransfer(), cancelable: true })
    area()?.dispatchEvent(event)
    return event.clipboardData?.getData('text/plain')
  }
  // With nothing selected, copy returns false before it writes, and the cut sends no delete key.
  expect([fire('cut'), commands.length]).toEqual(['', 0])
  selected = 'Sale'
  expect([fire('copy'), commands.length]).toEqual(['Sale', 0])
  expect([fire('cut'), commands]).toEqual(['Sale', ['#44']])
})

test('another text field may take the focus, a button gives it back', () => {
  const button = page.appendChild(document.createElement('button'))
  const search = page.appendChild(Object.assign(document.createElement('input'), { type: 'search' }))
  // The focusout handler runs inside this call and nobody cancels the refocus event, so the check
  // needs no waiting.
  button.focus()
  expect(document.activeElement).toBe(area())
  // A search field passes takesText, and as no listener cancels the blur event, the session lets
  // the focus go.
  search.focus()
  expect(document.activeElement).toBe(search)
})
