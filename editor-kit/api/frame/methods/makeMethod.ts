import type { Completion, NativeEngine, OperationHandle } from 'editor-kit/module'
import { abortOptions } from '../../values/schemas'
import { receive } from '../answers'
import { checkArgument } from '../checkArgument'
import { type AbortOptions, promiseFromResult, runAbortableResult } from '../operations'
import type { Description } from './Description'
import type { Parameter } from './Parameter'

type Operation = (...given: unknown[]) => unknown
type Method = (this: { readonly engine: NativeEngine }, ...given: unknown[]) => unknown

/** Makes the call that a description stands for: check everything, ask the engine once, free and convert its answer. */
export function makeMethod(name: string, description: Description): Method {
  const operation = (description.operation ?? name) as keyof NativeEngine
  const method = description.waits === 'no' ? direct(operation, description) : waiting(operation, description)
  Object.defineProperty(method, 'name', { value: name })
  description.mark?.(method)
  return method
}

function direct(operation: keyof NativeEngine, { parameters, convert }: Description): Method {
  const prepare = preparation(parameters)
  return function (...given) {
    const answer = receive((this.engine[operation] as Operation)(...prepare(given, this.engine)))
    return convert ? convert(answer as never) : answer
  }
}

function waiting(operation: keyof NativeEngine, { parameters, convert, waits }: Description): Method {
  const prepare = preparation(parameters)
  return async function (...given) {
    const [options] = given.splice(parameters.length) as [AbortOptions?]
    const sent = prepare(given, this.engine)
    if (waits === 'abortable') checkArgument('options', options, abortOptions)
    const start = (done: Completion<unknown>) => (this.engine[operation] as Operation)(...sent, done) as OperationHandle
    const value = await (waits === 'abortable'
      ? runAbortableResult(this.engine, options?.abortSignal, start)
      : promiseFromResult(start))
    return convert ? convert(value as never) : value
  }
}

/** From what the caller gives to what the engine gets. Every engine read passes here, so the plain case does no more than check. */
function preparation(parameters: readonly Parameter[]): (given: unknown[], engine: NativeEngine) => unknown[] {
  const check = (given: unknown[]) => {
    // Callers that hand a method to `map` give it more than it takes.
    if (given.length > parameters.length) given.length = parameters.length
    let index = 0
    for (const parameter of parameters) {
      if (given[index] === undefined) given[index] = parameter.fallback
      if (!parameter.passes(given[index])) parameter.refuse(given[index])
      index++
    }
    return given
  }
  if (!parameters.some(({ convert }) => convert)) return check
  const [first] = parameters
  return (given, engine) => {
    const checked = check(first?.implied ? [undefined, ...given] : given)
    return parameters.map(({ convert }, index) => (convert ? convert(checked[index] as never, engine) : checked[index]))
  }
}
