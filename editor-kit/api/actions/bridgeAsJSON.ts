import { parsedJson } from 'basics/records'
import type { ActionBridge, ActionFunction } from 'editor-kit/module'

/** How the engine calls an action that was registered here. */
export function bridgeAsJSON(action: ActionFunction): ActionBridge {
  return (jsonArguments) => {
    try {
      const result = action(...parseArguments(jsonArguments))
      return isThenable(result) ? Promise.resolve(result).then(toJSON) : toJSON(result)
    } catch (error) {
      return Promise.reject(toError(error))
    }
  }
}

/** A single value stands for itself; a text that is no JSON for nothing. */
function parseArguments(json: string): unknown[] {
  const value = parsedJson(json)
  return Array.isArray(value) ? value : value === undefined ? [] : [value]
}

const toJSON = (value: unknown): string => JSON.stringify(value ?? null) ?? 'null'

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | null | undefined)?.then === 'function'

export const toError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)))
