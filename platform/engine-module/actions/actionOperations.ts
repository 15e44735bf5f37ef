import { escaped, messageOf } from 'basics/words'
import type { ActionBridge, ActionFunction, ActionHandle, ActionOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'

interface Action {
  /** Takes and gives JSON text. */
  readonly bridge: ActionBridge
  /** Missing for the engine's own actions. */
  readonly local?: ActionFunction
}

/** Named operations of the host and of the engine. A held one stays what it was when another takes its id. */
export function actionOperations(engine: Engine): ActionOperations {
  const { actions } = engine
  const held = new Map<ActionHandle, Action>()
  let lastHandle = 0

  const run = (
    action: Action | undefined,
    missing: string,
    jsonArguments: string,
    onResult: (json: string) => void,
    onError: (message: string) => void,
  ) => {
    if (!action) return onError(missing)
    // Started at once, so that the action still runs within the key press or click that asked for it.
    const start = async () => action.bridge(jsonArguments)
    start().then(onResult, (error: unknown) => onError(messageOf(error)))
  }

  return {
    actionsRegister: (id, bridge, local) => void actions.set(id, { bridge, local }),
    actionsRegisterHeld: (id, handle) => {
      const action = held.get(handle)
      if (action) actions.set(id, action)
      return action !== undefined
    },
    actionsGetLocal: (id) => actions.get(id)?.local,
    actionsHold: (id) => {
      const action = actions.get(id)
      if (!action) return undefined
      held.set(++lastHandle, action)
      return lastHandle
    },
    actionsRelease: (handle) => void held.delete(handle),
    actionsRun: (id, json, onResult, onError) =>
      run(actions.get(id), `There is no action "${id}".`, json, onResult, onError),
    actionsRunHeld: (handle, json, onResult, onError) =>
      run(held.get(handle), 'This action is no longer there.', json, onResult, onError),
    actionsHas: (id) => actions.has(id),
    actionsUnregister: (id) => actions.delete(id),
    actionsList: (matcher) => {
      const matches = matcher === null ? undefined : pattern(matcher)
      return [...actions.keys()].filter((id) => !matches || matches.test(id)).map((id) => ({ id }))
    },
  }
}

export type Actions = Map<string, Action>

/** An action that the engine brings along. */
export const ownAction = (action: (parameters: never) => unknown): Action => ({
  bridge: async (json) => JSON.stringify((await action((JSON.parse(json) as readonly unknown[])[0] as never)) ?? null),
})

/** `*` stands for any text; every other character for itself. */
export const pattern = (matcher: string): RegExp => new RegExp(`^${matcher.split('*').map(escaped).join('.*')}$`)
