/** What a call gives that may be refused, as with a block that is gone or lacks what is asked for. */
export function tryOrUndefined<Value>(call: () => Value): Value | undefined {
  try {
    return call()
  } catch {
    return undefined
  }
}
