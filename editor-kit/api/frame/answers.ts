import type { NativeError, NativeResult, NativeVector } from 'editor-kit/module'
import { EngineError } from './EngineError'

/** The value of a result, which is freed. A failure is thrown as an `EngineError`. */
export function unwrapResult<Value>(result: NativeResult<Value>): Value {
  if (result.isValid()) {
    const value = result.value()
    result.delete()
    return value
  }
  const error = toEngineError(result.error())
  result.delete()
  throw error
}

/** Reads and frees the engine's error. */
export function toEngineError(error: NativeError): EngineError {
  const record = {
    code: error.id(),
    category: error.category(),
    hint: error.hint(),
    docs: error.docs(),
    silent: error.isSilent(),
    args: error.args(),
    message: error.publicMessage().replace(/\n+$/, ''),
  }
  error.delete()
  return new EngineError(record)
}

export function vectorToArray<Element>(vector: NativeVector<Element>, deleteVector = true): Element[] {
  const elements: Element[] = []
  for (let index = 0, size = vector.size(); index < size; index++) elements.push(vector.get(index))
  if (deleteVector) vector.delete()
  return elements
}

/** What is left of an engine's answer once its result and its list have been read and freed. */
export type Received<Answer> = Answer extends NativeResult<infer Value> ? ReceivedValue<Value> : ReceivedValue<Answer>
type ReceivedValue<Value> = Value extends NativeVector<infer Element> ? Element[] : Value

/** Takes an answer in whichever form the engine gives it: plain, as a result, as a list or as the result of a list. */
export function receive<Answer>(answer: Answer): Received<Answer> {
  const value = isResult(answer) ? unwrapResult(answer) : answer
  return (isVector(value) ? vectorToArray(value) : value) as Received<Answer>
}

const isResult = (answer: unknown): answer is NativeResult<unknown> =>
  typeof answer === 'object' && answer !== null && typeof (answer as NativeResult).isValid === 'function'

const isVector = (value: unknown): value is NativeVector<unknown> =>
  typeof value === 'object' &&
  value !== null &&
  typeof (value as NativeVector<unknown>).size === 'function' &&
  typeof (value as NativeVector<unknown>).get === 'function'
