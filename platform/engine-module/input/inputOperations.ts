/*
 * Sets up the input of one engine and gives back the operations a caller may use on it. Touch,
 * mouse move and button commands are registered here and passed on to `fingers` or `hands`. The
 * transform mode and the returned operations hold the same movement rules and the same picture
 * swap, so both work on one state.
 */
import type { EditorOperations, NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'
import type { ButtonRecord, PointerRecord } from './Hands'
import { MovementRules } from './MovementRules'
import { selectPageWhenEmpty } from './selectPageWhenEmpty'
import { TouchGestures } from './TouchGestures'
import { PictureSwap } from './transform/PictureSwap'
import { TransformInput } from './transform/TransformInput'
import { wheelInput } from './wheelInput'

export type InputOperations = Pick<
  NativeEngine,
  'mouseWheel' | 'getDragPreviewSource' | 'getPendingLongPressBlock' | 'cancelDragToSwapFills'
> &
  Pick<
    EditorOperations,
    | 'getCursorType'
    | 'getCursorRotation'
    | 'unstable_isInteractionHappening'
    | 'setMovementConstraint'
    | 'getMovementConstraint'
    | 'removeMovementConstraint'
  >

export function inputOperations(engine: Engine): InputOperations {
  const { answers, blocks, commands, hands, typing } = engine
  const rules = new MovementRules(engine)
  const swap = new PictureSwap(engine)
  const transform = new TransformInput(engine, hands, hands.feedback, rules, swap)
  // One object serves all three modes, so selecting works alike in each; only its handles depend
  // on the canvas mode.
  for (const mode of ['Transform', 'Trim', 'None'] as const) hands.modes.set(mode, transform)

  const fingers = new TouchGestures(engine)
  selectPageWhenEmpty(engine)
  // A button record with state 1 is a press, and any other state counts as a release.
  commands.add({
    'ozm/inputs/touchpan': (record: Parameters<TouchGestures['pan']>[0]) => fingers.pan(record),
    'ozm/inputs/touchpinch': (record: Parameters<TouchGestures['pinch']>[0]) => fingers.pinch(record),
    'ozm/inputs/touchrotate': (record: Parameters<TouchGestures['rotate']>[0]) => fingers.rotate(record),
    'ozm/inputs/mousemove': (record: PointerRecord) => hands.move(record),
    'ozm/inputs/mousebutton': (record: ButtonRecord) =>
      record.state === 1 ? hands.press(record) : hands.release(record),
  })

  return {
    mouseWheel: wheelInput(engine),
    getDragPreviewSource: () => swap.lifted && { block: swap.lifted.id },
    getPendingLongPressBlock: () => swap.pressed?.id,
    // Without a pressed or lifted picture nothing is cancelled, so an ordinary drag goes on.
    cancelDragToSwapFills: () => {
      if (swap.pressed || swap.lifted) hands.cancel()
    },
    getCursorType: () => hands.cursor.type,
    getCursorRotation: () => hands.cursor.rotation,
    ...answers.results({
      unstable_isInteractionHappening: () => hands.isBusy || typing.composed !== undefined,
      setMovementConstraint: (scopes, overshoot) => rules.set(scopes, overshoot),
      // −1 means that no overshoot is set; an overshoot of 0 stays 0.
      getMovementConstraint: (id) => rules.overshootOf(blocks.need(id)) ?? -1,
      removeMovementConstraint: (scopes) => rules.remove(scopes),
    }),
  }
}
