/**
 * Named operations that the engine and its host run by id. Arguments and results cross as JSON text. A new registration
 * takes over its id; held handles keep the one they were taken from.
 */
export interface ActionOperations {
  /** `bridge` takes the JSON array of the arguments. */
  actionsRegister(id: string, bridge: ActionBridge, action: ActionFunction): void
  /** False when the handle is no longer held. */
  actionsRegisterHeld(id: string, handle: ActionHandle): boolean
  /** The very function that was registered; nothing for an action of the engine's own. */
  actionsGetLocal(id: string): ActionFunction | null | undefined
  actionsHold(id: string): ActionHandle | null | undefined
  actionsRelease(handle: ActionHandle): void
  actionsRun(id: string, jsonArguments: string, onResult: (json: string) => void, onError: ActionFailed): void
  actionsRunHeld(
    handle: ActionHandle,
    jsonArguments: string,
    onResult: (json: string) => void,
    onError: ActionFailed,
  ): void
  actionsHas(id: string): boolean
  actionsUnregister(id: string): boolean
  /** `matcher` is a pattern with `*`. */
  actionsList(matcher: string | null): readonly ActionEntry[]
}

// biome-ignore lint/suspicious/noExplicitAny: an action decides itself what it takes.
export type ActionFunction = (...parameters: any[]) => unknown
export type ActionBridge = (jsonArguments: string) => string | Promise<string>
export type ActionHandle = number
type ActionFailed = (message: string) => void

export interface ActionEntry {
  readonly id: string
}
