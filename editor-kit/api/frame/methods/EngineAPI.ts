import type { NativeEngine, SubscriptionHandle } from 'editor-kit/module'
import { unwrapResult } from '../answers'
import type { Description } from './Description'
import { makeMethod } from './makeMethod'
import type { MethodsOf, Sound } from './signatures'

/** One face of the API. It lives as long as its engine and keeps no engine state. */
export abstract class EngineAPI {
  constructor(protected readonly engine: NativeEngine) {}

  /** Whether the engine has an operation that not every engine needs to have. */
  _canDo(operation: keyof NativeEngine): boolean {
    return typeof this.engine[operation] === 'function'
  }

  /** The function that ends a subscription. It does nothing once the engine is gone. */
  protected unsubscriber(subscription: SubscriptionHandle): Unsubscribe {
    return () => {
      if (!this.engine.isDeleted()) unwrapResult(this.engine.unsubscribe(subscription))
    }
  }
}

export type Unsubscribe = () => void

type Table = Readonly<Record<string, Description>>

/** A table of methods. A row that doesn't fit the engine's operation is a type error. */
export const describeMethods = <Described extends Table>(table: Described & Sound<Described>): Described => table

/** The class from which an API inherits the methods that a table describes. */
export function withMethods<Described extends Table>(
  table: Described,
): abstract new (
  engine: NativeEngine,
) => EngineAPI & MethodsOf<Described> {
  abstract class Methods extends EngineAPI {}
  for (const [name, description] of Object.entries(table)) {
    const value = makeMethod(name, description)
    Object.defineProperty(Methods.prototype, name, { value, writable: true, configurable: true })
  }
  return Methods as never
}
