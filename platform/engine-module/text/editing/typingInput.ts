import type { Engine } from '../../Engine'
import { cursor, type ModeInput } from '../../input'

/** The pointer in an edited text: presses set the caret, drags select. A press beside the text is none of it. */
export const typingInput = ({ typing }: Engine): ModeInput => ({
  press({ place, clicks, keys }) {
    if (!typing.isOver(place)) return undefined
    typing.press(place, { clicks, extends: keys.shift })
    return { isHandle: true, drag: () => ({ move: (pointer) => typing.drag(pointer.place) }) }
  },
  hover: (pointer) => cursor(pointer && typing.isOver(pointer.place) ? 'Text' : 'Arrow'),
  enter: ({ place }) => typing.press(place),
})
