/**
 * Provides values that can be read now and listened to later, all told through one kind of
 * emitter. A change passes an equality check before it reaches the listeners of a value. Derived
 * and combined values read their sources anew and listen to them only while somebody listens here,
 * so a subscription counts until its remover is called.
 */
type Equality<T> = (next: T, held: T) => boolean
type Unsubscribe = () => void

/** A function that takes a listener and returns its remover. */
export type EventSource<T = void> = (listener: (value: T) => void) => Unsubscribe

/** A value that others can read now and hear about later. */
export interface ReadableValue<T> {
  value(): T
  subscribe: EventSource<T>
}

export interface Observable<T> extends ReadableValue<T> {
  update(value: T): void
}

interface Emitter<T> extends EventSource<T> {
  emit(value: T): void
}

/**
 * Listeners sit in a set: the same function added twice is called once, and either remover takes
 * it out.
 */
export function createEmitter<T = void>(): Emitter<T> {
  const listeners = new Set<(value: T) => void>()
  const subscribe: EventSource<T> = (listener) => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  }
  return Object.assign(subscribe, {
    emit(value: T) {
      for (const listener of listeners) listener(value)
    },
  })
}

export function createObservable<T>(
  initial: T,
  { equals = Object.is, emitOnSubscribe = false }: { equals?: Equality<T>; emitOnSubscribe?: boolean } = {},
): Observable<T> {
  const changes = createEmitter<T>()
  let held = initial
  return {
    value: () => held,
    subscribe(listener) {
      const unsubscribe = changes(listener)
      if (emitOnSubscribe) listener(held)
      return unsubscribe
    },
    update(value) {
      if (equals(value, held)) return
      // Held before it is told, so that a listener reading `value()` gets the new one.
      held = value
      changes.emit(value)
    },
  }
}

/** A value that lives elsewhere. Its source is listened to only while somebody listens here. */
export function createDerivedObservable<T>(
  read: () => T,
  write: (value: T) => void,
  source: EventSource,
  { equals = Object.is }: { equals?: Equality<T> } = {},
): Observable<T> {
  const changes = createEmitter<T>()
  let listening: { readonly stop: Unsubscribe; last: T } | undefined
  let listeners = 0
  const check = () => {
    if (!listening) return
    const value = read()
    if (equals(value, listening.last)) return
    listening.last = value
    changes.emit(value)
  }
  return {
    value: read,
    update: write,
    subscribe(listener) {
      // `last` is read first; a source that emits while being subscribed to finds `listening`
      // unset, and `check` ignores it.
      listening ??= { last: read(), stop: source(check) }
      listeners++
      const unsubscribe = changes(listener)
      // A remover that counted twice would cut off the source while another listener still needs
      // it.
      return once(() => {
        unsubscribe()
        if (--listeners > 0) return
        listening?.stop()
        listening = undefined
      })
    },
  }
}

/** One value made of several. An equal result keeps its identity. */
export function combineObservables<S extends readonly unknown[], T>(
  sources: { readonly [K in keyof S]: ReadableValue<S[K]> },
  combine: (...values: S) => T,
  equals: Equality<T> = Object.is,
): ReadableValue<T> {
  let held: { readonly value: T } | undefined
  const read = () => {
    const value = combine(...(sources.map((source) => source.value()) as unknown as S))
    if (!held || !equals(value, held.value)) held = { value }
    return held.value
  }
  // `read` returns the held object for an equal result, so the default `Object.is` is enough here.
  // `subscribe` is taken off its source and must work without `this`.
  return createDerivedObservable(read, () => {}, combineSubscriptions(...sources.map(({ subscribe }) => subscribe)))
}

/** Listens to several sources as if they were one. */
export function combineSubscriptions(...sources: readonly ((listener: () => void) => Unsubscribe)[]): EventSource {
  return (listener) => {
    // A wrapper for each source keeps an emitter that is given twice from folding both into one
    // entry of its set.
    const unsubscribe = sources.map((source) => source(() => listener()))
    return () => {
      for (const stop of unsubscribe) stop()
    }
  }
}

function once(run: () => void): Unsubscribe {
  let done = false
  return () => {
    if (done) return
    done = true
    run()
  }
}
