/** What a reactor must know of an API method: whether it reads engine state or changes it. */
export type MethodMark =
  | {
      readonly type: 'getter'
      /** Edit modes in which the value isn't read again. */
      readonly disabledInModes?: readonly string[]
    }
  | { readonly type: 'setter' }

const mark = Symbol('PROXY')

function attach(value: MethodMark) {
  return <Method extends (...given: never[]) => unknown>(method: Method): Method =>
    Object.defineProperty(method, mark, { value, writable: false, configurable: true })
}

/** Marks a method as a read whose value may be followed and kept. */
export const getter = (options: { disabledInModes?: readonly string[] } = {}) => attach({ type: 'getter', ...options })

/** Marks a method as a change: every kept value may be stale after it. */
export const setter = () => attach({ type: 'setter' })

export const markOf = (value: unknown): MethodMark | undefined =>
  typeof value === 'function' ? (value as { [mark]?: MethodMark })[mark] : undefined
