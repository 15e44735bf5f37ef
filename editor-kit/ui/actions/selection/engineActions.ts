/*
 * Builds a table of commands on top of what the engine has registered. Nudges are made from
 * directions and distances, cropping and rotating steps are wrapped so that an event follows them,
 * and the rest call the engine directly. The wrapped actions are looked up while the table is
 * built, so they must be registered by then.
 */
import type { ActionFunction } from 'editor-kit/module'
import { documentFocusId } from 'editor-kit/ui/stores'
import type { ActionTable, EditingHost } from '../EditingHost'

const directions = { Up: [0, -1], Down: [0, 1], Left: [-1, 0], Right: [1, 0] } as const
const turns = ['CW', 'CCW']

/** What the engine itself does to a selection without an undo step, by the event that makes one. */
const unrecorded: Readonly<Record<string, readonly string[]>> = {
  'action.image.crop': Object.keys(directions).map((direction) => `crop.nudge${direction}`),
  'action.block.rotate': turns.map((turn) => `selection.rotate${turn}`),
}

/** The engine's own actions as a person runs them. */
export function engineActions({ facade }: EditingHost): ActionTable {
  const { actions, block, editor } = facade.engine

  // Up with the Extended entry gives dx 0 and dy -10. A refused nudge is swallowed, since nobody
  // awaits it.
  const nudges = Object.entries(directions).flatMap(([direction, [dx, dy]]) =>
    Object.entries({ '': 1, Extended: 10 }).map(([extent, by]) => [
      `selection.nudge${direction}${extent}`,
      () => void actions.run('nudge', { dx: dx * by, dy: dy * by }).catch(() => {}),
    ]),
  )
  const recorded = Object.entries(unrecorded).flatMap(([event, ids]) =>
    ids
      .flatMap((id) => [id, `${id}Extended`])
      .flatMap((id) => {
        // Taken now, before the wrapper can be registered under the same id; looked up on each
        // run, it would find itself and never end. Ids without an action are left out.
        const run = actions.get(id)
        if (!run) return []
        const record: ActionFunction = (...given) => {
          const result = run(...given)
          facade.getUIEventEmitter().emit(event)
          return result
        }
        return [[id, record]]
      }),
  )
  return {
    ...Object.fromEntries([...nudges, ...recorded]),
    async 'group.enterOrExit'() {
      await actions.run('group.enter')
      facade.requestFocus(block.findAllSelected()[0] ?? documentFocusId)
    },
    'vectorPath.deleteNodeOrPoint'() {
      if (editor.hasSelectedVectorNode()) editor.deleteVectorNode()
      else if (editor.hasSelectedVectorControlPoint()) editor.deleteSelectedVectorControlPoints()
    },
  }
}
