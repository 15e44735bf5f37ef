/*
 * Drives a running engine with the same keyboard, mouse and composition messages that the page
 * sends, then compares the text and its caret as one readable string. The setup gives each test a
 * fresh engine with one text open for editing; the tests send input through `press` or `send` and
 * mostly read the outcome through `seen`. Time is faked, so bursts of typing end only when a test
 * advances the clock or does something that closes them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { send, startEngine, type TestEngine } from '../../testing'

let engine: TestEngine
let text: number

const codes = { left: 36, right: 37, up: 38, down: 39, backspace: 40, enter: 41, delete: 44, tab: 45 }

/** Presses keys as the page sends them: `shift+option+left` by name, everything else as typed characters. */
function press(...keys: readonly string[]): void {
  for (const key of keys) {
    const held = key.split('+')
    // Only the part after the last plus is looked up. A name that isn't in the table gives
    // undefined, so the key goes out as 255 with the whole string as its characters: `{{who}}`
    // arrives in one message.
    const code = codes[held.at(-1) as keyof typeof codes]
    send(engine, 'ozm/inputs/keyboardkey', {
      key: code ?? 255,
      characters: code === codes.enter ? '\n' : code === undefined ? key : '',
      shiftIsHeld: held.includes('shift'),
      commandIsHeld: held.includes('command'),
      optionIsHeld: held.includes('option'),
      timestamp: 0,
    })
  }
}

/** The text with its caret as a bar, or its selection in brackets. */
function seen(): string {
  const { run } = engine
  // The cursor range is applied to code points, not UTF-16 units: the astronaut takes three
  // entries here, though its string length is five.
  const points = [...run.getString(text, 'text/text')]
  const { from, to } = run.getTextCursorRange()
  const marks = from === to ? ['|', ''] : ['[', ']']
  return [points.slice(0, from), marks[0], points.slice(from, to), marks[1], points.slice(to)].flat().join('')
}

beforeEach(async () => {
  // The undo step parts this text from what a test types, so undoing the typing comes back to it.
  // Entering the mode without a click selects the whole text, anchor at 0 and caret at 18; a test
  // that types at once therefore replaces everything.
  engine = await startEngine()
  vi.useFakeTimers()
  const { run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  text = run.create('text')
  run.appendChild(page, text)
  run.replaceText(text, 'Fly me\nto the moon', -1, -1)
  run.addUndoStep()
  run.select(text)
  run.setEditMode('Text', '')
})
afterEach(() => {
  vi.useRealTimers()
  engine.native.delete()
})

test('keys move, select, type and delete as in a text editor', () => {
  // The first `left` collapses the full selection to its start instead of stepping back from 18,
  // and the backspace after it finds nothing before 0 to take away.
  const steps: readonly (readonly [key: string, seen: string])[] = [
    ['left', '|Fly me\nto the moon'],
    ['backspace', '|Fly me\nto the moon'],
    ['option+right', 'Fly| me\nto the moon'],
    ['shift+option+right', 'Fly[ me]\nto the moon'],
    ['!', 'Fly!|\nto the moon'],
    ['command+down', 'Fly!\nto the moon|'],
    ['right', 'Fly!\nto the moon|'],
    ['command+left', 'Fly!\n|to the moon'],
    ['up', '|Fly!\nto the moon'],
    ['down', 'Fly!\n|to the moon'],
    ['backspace', 'Fly!|to the moon'],
    ['enter', 'Fly!\n|to the moon'],
    ['option+delete', 'Fly!\n| the moon'],
    ['👩‍🚀', 'Fly!\n👩‍🚀| the moon'],
    ['left', 'Fly!\n|👩‍🚀 the moon'],
    ['right', 'Fly!\n👩‍🚀| the moon'],
    ['backspace', 'Fly!\n| the moon'],
  ]
  // The rows share one engine, so each starts from the text and caret that the row before it left.
  for (const [key, expected] of steps) {
    press(key)
    expect(seen(), key).toBe(expected)
  }
  // Selecting everything leaves the caret at the end. The `down` that follows finds no lower line,
  // so it drops the selection there, and enter opens the empty line.
  send(engine, 'ozm/text/selectAllText')
  expect(seen()).toBe('[Fly!\n the moon]')
  // The caret is seen in an empty last line, too.
  press('down', 'enter')
  expect(engine.run.getTextCursorPositionInScreenSpaceX()).toBe(0)
  // Spaces that have no room on their line don't take it out of the frame.
  engine.run.setWidth(text, 40, false)
  press('Fly', ' ', ' ', ' ', ' ', ' ', ' ')
  // With a precision of 0 the caret may differ from the frame's width by less than half a pixel.
  expect(engine.run.getTextCursorPositionInScreenSpaceX()).toBeCloseTo(40, 0)
})

test('the caret passes the value of a variable that goes on over several lines', () => {
  const { run } = engine
  run.setVariableString('who', 'the first engineer of Houston')
  run.replaceText(text, 'Fly {{who}} to the moon', -1, -1)
  run.setWidth(text, 90, false)
  run.setTextCursorRange({ from: 0, to: 0 })
  // Lines below are tried in turn until the place found on one really lies lower than the caret's
  // line. That is 11 here, right behind the seven characters of `{{who}}` that begin at 4.
  press('down')
  expect(seen()).toBe('Fly {{who}}| to the moon')
})

test('the pointer sets the caret, drags a selection, and takes words and paragraphs by several clicks', () => {
  const { run } = engine
  run.replaceText(text, 'Fly me\n\nto the moon', -1, -1)
  run.setTextFontSize(text, 20, -1, -1)
  // `button` reads this at the time of each call. Clicks at one spot with an unchanged timestamp
  // count up as one row; a later time and a new spot begin another.
  let timestamp = 0
  const button = (state: 0 | 1, x: number, y: number) => {
    const keys = { shiftIsHeld: false, commandIsHeld: false, altIsHeld: false }
    const position = { x, y }
    send(engine, 'ozm/inputs/mousebutton', {
      position,
      isTouch: false,
      timestamp,
      button: 0,
      state,
      cancelled: false,
      ...keys,
    })
  }
  const click = (x: number, y: number) => {
    button(1, x, y)
    button(0, x, y)
    return seen()
  }
  expect(click(4, 36)).toBe('Fly me\n|\nto the moon')
  timestamp = 1000
  expect(click(45, 60)).toBe('Fly me\n\nto th|e moon')
  expect(click(45, 60)).toBe('Fly me\n\nto [the] moon')
  expect(click(45, 60)).toBe('Fly me\n\n[to the moon]')
  // The right half of a last letter belongs to its word, too; an empty paragraph has none.
  timestamp = 1500
  click(66, 12)
  // The place is 6, behind the last letter, so the word is looked up at 5 and runs from 4 to 6.
  expect(click(66, 12)).toBe('Fly [me]\n\nto the moon')
  timestamp = 1900
  click(4, 36)
  expect(click(4, 36)).toBe('Fly me\n|\nto the moon')
  timestamp = 3000
  // The press anchors at 0 and the move reaches 8, the start of the third paragraph, so both line
  // breaks are selected.
  button(1, 1, 12)
  send(engine, 'ozm/inputs/mousemove', { position: { x: 2, y: 60 }, isTouch: false, timestamp })
  run.update()
  button(0, 2, 60)
  expect(seen()).toBe('[Fly me\n\n]to the moon')
  timestamp = 4000
  // This point is farther from the text than the tolerated edge, so the typing input declines the
  // press and the text mode ends.
  click(300, 300)
  expect(run.getEditMode()).toBe('Transform')
})

test('styles without a range go to the selected word, and its variables are one character', () => {
  const { run } = engine
  run.setVariableString('who', 'Ada')
  run.setTextCursorRange({ from: 4, to: 6 })
  press('{{who}}')
  expect(seen()).toBe('Fly {{who}}|\nto the moon')
  // One character back from 11 is 10, inside the variable's name, so the caret is carried on to
  // the reference's start at 4.
  press('shift+left')
  expect(seen()).toBe('Fly [{{who}}]\nto the moon')
  run.setTextFontSize(text, 30, -1, -1)
  expect(run.getTextFontSizes(text, -1, -1)).toEqual([30])
  // The 16 beside the 30 shows that the size went to the selection alone.
  expect(run.getTextFontSizes(text, 0, 20)).toEqual([16, 30])
  press('delete')
  expect(seen()).toBe('Fly |\nto the moon')
})

test('what an input method composes is replaced until it is done', () => {
  const { native, run } = engine
  // Composing begins with the selected ` me`, so the first update replaces 3 to 6 and the second
  // replaces only 3 to 4, the accent just written. The undo step waits for the end.
  run.setTextCursorRange({ from: 3, to: 6 })
  send(engine, 'ozm/text/compositionStart')
  send(engine, 'ozm/text/compositionUpdate', { value: '´', cursorPosition: 1 })
  expect(native.unstable_getCompositionRange()).toEqual({ start: 3, end: 4 })
  send(engine, 'ozm/text/compositionUpdate', { value: 'é', cursorPosition: 1 })
  expect(native.unstable_isTextCursorInCompositionRange()).toBe(true)
  send(engine, 'ozm/text/compositionEnd')
  expect(seen()).toBe('Flyé|\nto the moon')
  expect(native.unstable_isTextCursorInCompositionRange()).toBe(false)
})

test('typing is undone by bursts, and the caret stays where the text changes', () => {
  const { run } = engine
  run.setTextCursorRange({ from: 3, to: 3 })
  press('i', 'n', 'g')
  expect(run.canUndo()).toBe(true)
  // This pause ends the burst, so `ing` and `!?` are undone separately. Each undo or redo puts the
  // caret at the end of the changed stretch: 6, then 3, then 6 again.
  vi.advanceTimersByTime(1100)
  press('!', '?')
  run.undo()
  expect(seen()).toBe('Flying| me\nto the moon')
  run.undo()
  expect(seen()).toBe('Fly| me\nto the moon')
  run.redo()
  expect(seen()).toBe('Flying| me\nto the moon')
  press('x')
  // Leaving the text mode closes the burst, so the undo takes back just the `x`.
  run.setEditMode('Transform', '')
  run.undo()
  expect(run.getString(text, 'text/text')).toBe('Flying me\nto the moon')
  run.setEditMode('Text', '')
  // Once the edited text is no longer selected, the mode falls back by itself.
  run.select(run.getParent(text))
  expect(run.getEditMode()).toBe('Transform')
})

test('what is made right after typing is undone alone', () => {
  const { run } = engine
  press('s')
  // No time passes after the `s`, yet the new page must get a step of its own: the first undo
  // removes the page and keeps the `s`, the second restores the text that the `s` replaced.
  run.appendChild(run.getParent(run.getParent(text)), run.create('page'))
  run.addUndoStep()
  run.undo()
  expect([run.findByType('page').length, run.getString(text, 'text/text')]).toEqual([1, 's'])
  run.undo()
  expect(run.getString(text, 'text/text')).toBe('Fly me\nto the moon')
})
