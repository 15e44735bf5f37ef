/**
 * Methods of the engine API say whether they read or change engine state. The reactor follows marked reads, and asks the
 * engine again after a marked change; unmarked methods (exports, subscriptions) it leaves alone.
 */
export type MethodMark =
  | {
      readonly type: 'getter'
      /** Edit modes in which the value is not read again, such as "Playback", where every frame would change it. */
      readonly disabledInModes?: readonly string[]
    }
  | { readonly type: 'setter' }

const markKey = Symbol('PROXY')

type Method = (...args: never[]) => unknown

/** Marks a method as a read that the reactor may follow and cache. */
export const getter =
  (options: { readonly disabledInModes?: readonly string[] } = {}) =>
  <M extends Method>(method: M): M =>
    mark(method, { type: 'getter', ...options })

/** Marks a method as a change, after which every cached read is stale. */
export const setter =
  () =>
  <M extends Method>(method: M): M =>
    mark(method, { type: 'setter' })

function mark<M extends Method>(method: M, value: MethodMark): M {
  return Object.defineProperty(method, markKey, { value, writable: false, configurable: true })
}

export function markOf(value: unknown): MethodMark | undefined {
  return typeof value === 'function' ? (value as { readonly [markKey]?: MethodMark })[markKey] : undefined
}

export const isMarkedMethod = (value: unknown): boolean => markOf(value) !== undefined
