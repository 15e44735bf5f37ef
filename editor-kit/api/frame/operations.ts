import type { Completion, NativeEngine, NativeResult, OperationHandle } from 'editor-kit/module'
import { type Received, receive } from './answers'

/** A signal of the platform, or anything that works like one. */
export type AbortSignalLike = Pick<AbortSignal, 'aborted' | 'addEventListener'> &
  Partial<Pick<AbortSignal, 'removeEventListener'>>

export interface AbortOptions {
  readonly abortSignal?: AbortSignalLike
}

type Canceller = Pick<NativeEngine, 'isDeleted' | 'cancelAsyncOperation'>

export const abortError = (): Error => new Error('AbortSignal received')

/** An operation of the engine that the signal can end. What the engine still reports after that changes nothing. */
export function runAbortable<Value>(
  engine: Canceller,
  signal: AbortSignalLike | null | undefined,
  start: (resolve: (value: Value | PromiseLike<Value>) => void, reject: (reason: unknown) => void) => OperationHandle,
): Promise<Value> {
  if (signal?.aborted) return Promise.reject(abortError())
  return new Promise((resolve, reject) => {
    let settled = false
    let operation: OperationHandle
    const abort = () => {
      settle(reject)(abortError())
      if (!engine.isDeleted()) engine.cancelAsyncOperation(operation)
    }
    const settle =
      <Outcome>(settlePromise: (outcome: Outcome) => void) =>
      (outcome: Outcome) => {
        // A failure that comes after the abort has nobody left to hear it.
        if (settled) return void Promise.resolve(outcome).catch(() => {})
        settled = true
        signal?.removeEventListener?.('abort', abort)
        settlePromise(outcome)
      }
    operation = start(settle(resolve), settle(reject))
    if (settled || !signal) return
    if (signal.aborted) abort()
    else signal.addEventListener('abort', abort, { once: true })
  })
}

/** The same for operations that complete with a result. */
export function runAbortableResult<Value>(
  engine: Canceller,
  signal: AbortSignalLike | null | undefined,
  start: (done: Completion<Value>) => OperationHandle,
): Promise<Received<NativeResult<Value>>> {
  return runAbortable<Received<NativeResult<Value>>>(engine, signal, (resolve, reject) =>
    start(settleWith<Value>(resolve, reject)),
  )
}

/** The value with which an operation completes that nobody can cancel. */
export function promiseFromResult<Value>(
  start: (done: Completion<Value>) => unknown,
): Promise<Received<NativeResult<Value>>> {
  return new Promise((resolve, reject) => void start(settleWith<Value>(resolve, reject)))
}

function settleWith<Value>(
  resolve: (value: Received<NativeResult<Value>>) => void,
  reject: (reason: unknown) => void,
): Completion<Value> {
  return (result) => {
    try {
      resolve(receive(result))
    } catch (error) {
      reject(error)
    }
  }
}
