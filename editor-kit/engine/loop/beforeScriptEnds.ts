const callbacks = new Set<() => void>()

const runAll = () => {
  for (const callback of callbacks) callback()
}

/** For what somebody in a script may still wait for, when nothing else keeps that from ending. The returned function takes it back. */
export function beforeScriptEnds(callback: () => void): () => void {
  if (callbacks.size === 0) process.on('beforeExit', runAll)
  callbacks.add(callback)
  return () => {
    callbacks.delete(callback)
    if (callbacks.size === 0) process.off('beforeExit', runAll)
  }
}
