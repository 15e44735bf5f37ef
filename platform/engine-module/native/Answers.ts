import type {
  ByteCompletion,
  Completion,
  NativeEngine,
  NativeError,
  NativeFailure,
  NativeResult,
  NativeVector,
} from 'editor-kit/module'
import { Failure } from './Failure'
import { errorAnswer, failed, List, Result, type Tally } from './Result'

/** What an operation's own code looks like: it returns the bare value, or throws a `Failure`. */
type Bare<Operation> = Operation extends (...parameters: infer Parameters) => NativeResult<infer Value>
  ? (...parameters: Parameters) => Value extends NativeVector<infer Element> ? readonly Element[] : Value
  : Operation extends (...parameters: infer Parameters) => NativeVector<infer Element>
    ? (...parameters: Parameters) => readonly Element[]
    : never

type NamesOf<Form> = {
  [Name in keyof NativeEngine]: NativeEngine[Name] extends (...parameters: never[]) => infer Answer
    ? Answer extends Form
      ? Name
      : never
    : never
}[keyof NativeEngine]

type ListName = NamesOf<NativeResult<NativeVector<unknown>>>
type ResultName = Exclude<NamesOf<NativeResult<unknown>>, ListName>
type VectorName = NamesOf<NativeVector<unknown>>
type Bares<Name extends keyof NativeEngine> = { readonly [N in Name]: Bare<NativeEngine[N]> }

type Operation = (...parameters: unknown[]) => unknown

/**
 * Gives operations written as plain functions the forms in which the engine answers, and counts every answer that its
 * receiver has not deleted yet.
 */
export class Answers {
  private readonly tallies = new Map<string, Tally>()

  /** `R`: a result that may have failed. */
  results = <Name extends ResultName>(operations: Bares<Name>): Pick<NativeEngine, Name> =>
    this.wrap(operations, (name) => {
      const results = this.tally(name, 'result')
      const errors = this.tally(name, 'error')
      return {
        valid: (value) => new Result(results, errors, value),
        refused: (failure) => new Result(results, errors, undefined, failure),
      }
    })

  /** `RL`: a result whose value is a list. */
  resultLists = <Name extends ListName>(operations: Bares<Name>): Pick<NativeEngine, Name> =>
    this.wrap(operations, (name) => {
      const results = this.tally(name, 'result')
      const errors = this.tally(name, 'error')
      const lists = this.tally(name, 'list')
      return {
        valid: (value) => new Result(results, errors, new List(lists, value as readonly unknown[])),
        refused: (failure) => new Result(results, errors, undefined, failure),
      }
    })

  /** `L`: a list that can't fail. */
  lists = <Name extends VectorName>(operations: Bares<Name>): Pick<NativeEngine, Name> =>
    this.wrap(operations, (name) => {
      const lists = this.tally(name, 'list')
      return { valid: (value) => new List(lists, value as readonly unknown[]) }
    })

  /** A list for a callback, counted under the callback's name. */
  list<Element>(name: string, elements: readonly Element[]): NativeVector<Element> {
    return new List(this.tally(name, 'list'), elements)
  }

  /** For the few answers that don't come from an operation in a table. */
  answer<Value>(name: string, read: () => Value): NativeResult<Value> {
    try {
      return this.valid(name, read())
    } catch (error) {
      if (!(error instanceof Failure)) throw error
      return new Result<Value>(this.tally(name, 'result'), this.tally(name, 'error'), undefined, error)
    }
  }

  valid<Value>(name: string, value: Value): NativeResult<Value> {
    return new Result(this.tally(name, 'result'), this.tally(name, 'error'), value)
  }

  complete<Value>(name: string, done: Completion<Value>, value: Value): void {
    done(this.valid(name, value))
  }

  refuse(name: string, done: Completion<never>, failure: Failure): void {
    done(new Result<never>(this.tally(name, 'result'), this.tally(name, 'error'), undefined, failure))
  }

  refuseBytes(name: string, done: ByteCompletion, failure: Failure): void {
    done(this.failure(name, failure))
  }

  failure(name: string, failure: Failure): NativeFailure {
    return failed(this.tally(name, 'error'), failure)
  }

  error(name: string, failure: Failure): NativeError {
    return errorAnswer(this.tally(name, 'error'), failure)
  }

  /** Anything else that is handed out to be deleted, such as event handles. */
  tally(name: string, kind: string): Tally {
    const key = `${name} ${kind}`
    const known = this.tallies.get(key)
    if (known) return known
    const tally: Tally = { open: 0 }
    this.tallies.set(key, tally)
    return tally
  }

  /** Answers that nobody has deleted, by operation and kind: `{ 'getFill result': 2 }`. */
  undeleted(): Readonly<Record<string, number>> {
    return Object.fromEntries(
      [...this.tallies].filter(([, { open }]) => open > 0).map(([name, { open }]) => [name, open]),
    )
  }

  private wrap<Name extends keyof NativeEngine>(
    operations: Bares<Name>,
    formOf: (name: string) => Form,
  ): Pick<NativeEngine, Name> {
    const wrapped = Object.entries<Operation>(operations as Readonly<Record<string, Operation>>).map(
      ([name, operation]) => [name, this.answering(operation, formOf(name))],
    )
    return Object.fromEntries(wrapped) as Pick<NativeEngine, Name>
  }

  /** Reads are called by the thousand in a frame: those of up to two parameters get along without a parameter list. */
  private answering(operation: Operation, { valid, refused }: Form): Operation {
    const refuse = (error: unknown) => {
      if (error instanceof Failure && refused) return refused(error)
      throw error
    }
    if (operation.length > 2)
      return (...parameters) => {
        try {
          return valid(operation(...parameters))
        } catch (error) {
          return refuse(error)
        }
      }
    return (first, second) => {
      try {
        return valid(operation(first, second))
      } catch (error) {
        return refuse(error)
      }
    }
  }
}

interface Form {
  readonly valid: (value: unknown) => unknown
  readonly refused?: (failure: Failure) => unknown
}
