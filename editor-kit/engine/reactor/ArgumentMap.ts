/**
 * A map whose keys are argument lists. Two lists are the same key exactly when their JSON texts are, but plain values never
 * become text: tracked engine reads look here on every call.
 */
export class ArgumentMap<V> {
  private readonly root = new Entry<V>()

  /** The entry for these arguments, empty at first. */
  at(args: readonly unknown[]): Entry<V> {
    let entry = this.root
    for (let index = 0; index < args.length; index++) entry = entry.next(args[index])
    return entry
  }
}

type PlainValue = string | number | boolean | null

export class Entry<V> {
  value: V | undefined
  private byValue: Map<PlainValue, Entry<V>> | undefined
  private byText: Map<string, Entry<V>> | undefined

  constructor(private readonly leave?: () => void) {}

  next(argument: unknown): Entry<V> {
    if (typeof argument === 'object' && argument !== null) {
      this.byText ??= new Map()
      return this.child(this.byText, JSON.stringify(argument))
    }
    this.byValue ??= new Map()
    return this.child(this.byValue, plainValue(argument))
  }

  /** Takes the value out, with every branch that led only to it. */
  clear(): void {
    this.value = undefined
    if (!this.byValue?.size && !this.byText?.size) this.leave?.()
  }

  private child<K>(children: Map<K, Entry<V>>, key: K): Entry<V> {
    const known = children.get(key)
    if (known) return known
    const entry = new Entry<V>(() => {
      children.delete(key)
      if (this.value === undefined) this.clear()
    })
    children.set(key, entry)
    return entry
  }
}

/** What JSON makes of a value inside a list, where everything that has no text of its own is null. */
function plainValue(argument: unknown): PlainValue {
  if (typeof argument === 'string' || typeof argument === 'boolean') return argument
  return typeof argument === 'number' && Number.isFinite(argument) ? argument : null
}
