import { localFiles } from '../host/localFiles'

const callbacks = new Set<() => void>()

const runAll = () => {
  for (const callback of callbacks) callback()
}

/**
 * For what somebody in a script may still wait for, when nothing else keeps that from ending. The returned function takes it back.
 * A worker of a page ends with that.
 */
export function beforeScriptEnds(callback: () => void): () => void {
  if (!localFiles) return () => {}
  if (callbacks.size === 0) process.on('beforeExit', runAll)
  callbacks.add(callback)
  return () => {
    callbacks.delete(callback)
    if (callbacks.size === 0) process.off('beforeExit', runAll)
  }
}
