import { reportUncaughtError } from '../react/reportUncaughtError'
import type { FieldOwner } from './fieldRequests'

/** How a write went, as events for the machine that asked for it. */
export type WriteAnswer<Value> =
  { readonly type: 'write.answered'; readonly stored: Value } | { readonly type: 'write.threw' }

/** The answers of owners that may take their time. `edit` tells whether the person has gone on since. */
export type LateWriteAnswer<Value> =
  | { readonly type: 'write.deferred' }
  | { readonly type: 'write.settled'; readonly edit: number; readonly stored: Value | undefined }
  | { readonly type: 'write.failed'; readonly edit: number }

/** What an owner stored, as far as the field can show it; else what it was asked to store. */
export function checkOwnerAnswer<Value>(
  answer: unknown,
  requested: Value,
  isShowable: (answer: unknown) => answer is Value,
): Value {
  if (answer === undefined || answer === null) return requested
  if (isShowable(answer)) return answer
  const asked = JSON.stringify(requested)
  reportUncaughtError(
    new TypeError(
      `A field's owner answered the write of ${asked} with ${String(answer)}, which is not a value it can show`,
    ),
  )
  return requested
}

/** Has the owner store a value and tells the machine how that went. What the owner throws goes on to whoever caused the write. */
export function writeToOwner<Value>(
  value: Value,
  onWrite: FieldOwner<Value, unknown>['onWrite'],
  isShowable: (answer: unknown) => answer is Value,
  send: (answer: WriteAnswer<Value>) => void,
): void {
  const answer = askOwner(value, onWrite, send)
  send({ type: 'write.answered', stored: checkOwnerAnswer(answer, value, isShowable) })
}

/** As `writeToOwner`, for owners that may answer with a promise. `countEdits` is asked before and after it settles. */
export function writeToSlowOwner<Value>(
  value: Value,
  onWrite: FieldOwner<Value, unknown>['onWrite'],
  isShowable: (answer: unknown) => answer is Value,
  send: (answer: WriteAnswer<Value> | LateWriteAnswer<Value>) => void,
  countEdits: () => number,
): void {
  const answer = askOwner(value, onWrite, send)
  if (!isPromise(answer)) {
    send({ type: 'write.answered', stored: checkOwnerAnswer(answer, value, isShowable) })
    return
  }
  send({ type: 'write.deferred' })
  const edit = countEdits()
  answer.then(
    (late) => {
      const stored = late === undefined || late === null ? undefined : checkOwnerAnswer(late, value, isShowable)
      send({ type: 'write.settled', edit, stored })
    },
    () => send({ type: 'write.failed', edit }),
  )
}

function askOwner<Value>(
  value: Value,
  onWrite: FieldOwner<Value, unknown>['onWrite'],
  send: (answer: { type: 'write.threw' }) => void,
): unknown {
  try {
    return onWrite(value)
  } catch (error) {
    send({ type: 'write.threw' })
    throw error
  }
}

const isPromise = (answer: unknown): answer is PromiseLike<unknown> =>
  typeof (answer as PromiseLike<unknown> | undefined)?.then === 'function'
