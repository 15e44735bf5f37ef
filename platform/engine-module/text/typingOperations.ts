/*
 * Connects keys, input methods and callers to the one typing state of the engine. Setting it up
 * registers the input of the Text mode and the commands, and returns the operations that read or
 * set the selection. Positions are units of the string inside and code points outside, so they are
 * converted on every way in and out.
 */
import type { EditorOperations, NativeEngine, TextOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { mapPoint } from '../geometry'
import type { Stretch } from './content/paragraphs'
import { codePointsOf, unitsOf } from './content/positions'
import { changeListLevel } from './editing/changeListLevel'
import type { Direction, Reach } from './editing/movement'
import { typingInput } from './editing/typingInput'
import { placeInBlock } from './textInFrame'

export type TypingOperations = Pick<TextOperations, 'getTextCursorRange' | 'setTextCursorRange'> &
  Pick<EditorOperations, 'getTextCursorPositionInScreenSpaceX' | 'getTextCursorPositionInScreenSpaceY'> &
  Pick<
    NativeEngine,
    'unstable_isTextCursorInCompositionRange' | 'unstable_getCursorPosition' | 'unstable_getCompositionRange'
  >

interface KeyRecord {
  readonly key: number
  readonly characters: string
  readonly shiftIsHeld: boolean
  readonly commandIsHeld: boolean
  readonly optionIsHeld: boolean
}

/** The codes of keys that edit or move instead of typing their characters. */
const keys = { backspace: 40, enter: 41, escape: 43, delete: 44, tab: 45, control: 46, alt: 47, shift: 48 }
const arrows: Readonly<Record<number, Direction>> = { 36: 'left', 37: 'right', 38: 'up', 39: 'down' }

const nowhere = { x: 0, y: 0 }

/** Keys, input methods and the caret of the text that is edited. */
export function typingOperations(engine: Engine): TypingOperations {
  const { answers, commands, hands, typing } = engine
  hands.modes.set('Text', typingInput(engine))
  const text = () => typing.block?.values['text/text'] ?? ''
  // An end below zero counts as zero before it is converted. After a letter and an emoji of two
  // units, the position is 3 inside and 2 outside.
  const outside = ({ from, to }: Stretch) => ({
    start: codePointsOf(text(), Math.max(0, from)),
    end: codePointsOf(text(), Math.max(0, to)),
  })
  // The top of the caret goes from the layout to the block, along the path if there is one, and
  // then to the canvas. Without a block, a caret or a place on the path, the result is the origin.
  const caretOnCanvas = () => {
    const { block, caret } = typing
    if (!block || !caret) return nowhere
    const framed = engine.texts.inFrame(block)
    const { x, top } = framed.layout.caretAt(caret)
    const place = placeInBlock(framed, { x, y: top })
    return place ? mapPoint(typing.toCanvas(block), place) : nowhere
  }

  // The cursor position of a composition counts within the composed value, not within the whole
  // text, so it is converted against that value.
  commands.add({
    'ozm/inputs/keyboardkey': (record: KeyRecord) => pressKey(engine, record),
    'ozm/text/selectAllText': () => typing.selectAll(),
    'ozm/text/compositionStart': () => typing.startComposition(),
    'ozm/text/compositionUpdate': ({ value, cursorPosition }: { value: string; cursorPosition: number }) =>
      typing.compose(value, unitsOf(value, cursorPosition)),
    'ozm/text/compositionEnd': () => typing.endComposition(),
  })

  return {
    unstable_isTextCursorInCompositionRange: () => {
      const { composed, selection } = typing
      // Both ends belong to the range: with 2 to 5 composed, a caret at 5 is inside, but a
      // selection from 4 to 6 is not.
      return composed !== undefined && selection.from >= composed.from && selection.to <= composed.to
    },
    unstable_getCursorPosition: () => outside(typing.selection),
    unstable_getCompositionRange: () => outside(typing.composed ?? typing.selection),
    getTextCursorPositionInScreenSpaceX: () => caretOnCanvas().x,
    getTextCursorPositionInScreenSpaceY: () => caretOnCanvas().y,
    ...answers.results({
      getTextCursorRange: () => {
        // Tells callers that no text is edited, which 0 to 0 would not, as that is a caret at the
        // start.
        if (!typing.block) return { from: -1, to: -1 }
        const { start, end } = outside(typing.selection)
        return { from: start, to: end }
      },
      setTextCursorRange: ({ from, to }) => typing.select({ from: unitsOf(text(), from), to: unitsOf(text(), to) }),
    }),
  }
}

/**
 * The order of the cases matters: arrows and editing keys come first, and only what is left types
 * its characters. Enter outside of title typing is among these. Command outweighs Option for the
 * reach, and keeps characters from being typed.
 */
function pressKey(engine: Engine, record: KeyRecord): void {
  const { titleTyping, typing } = engine
  const { key, characters, shiftIsHeld, commandIsHeld, optionIsHeld } = record
  if (!typing.block) return
  const reach: Reach = commandIsHeld ? 'end' : optionIsHeld ? 'word' : 'step'
  const direction = arrows[key]
  if (direction) typing.move(direction, reach, shiftIsHeld)
  else if (key === keys.enter && titleTyping.page) {
    // While an input method is at work, Enter takes what it offers.
    if (!typing.composed) engine.modes.set('Transform')
  } else if (key === keys.backspace) typing.delete(false, reach)
  else if (key === keys.delete) typing.delete(true, reach)
  else if (key === keys.tab) {
    // The list level is tried first, and a tab is typed only if that changed nothing. With Shift
    // held, nothing is ever typed.
    if (!changeListLevel(engine, shiftIsHeld ? -1 : 1) && !shiftIsHeld) typing.insert('\t')
  } else if (characters && !commandIsHeld) typing.insert(characters)
}
