import type { EditorEvent, EventChannel } from 'editor-kit/ui/editor-context'

type Listener<Given> = (given: Given) => void

interface BatchingOptions {
  /** Delivers by itself when this many are held; without it only `flush` does. */
  readonly batchSize?: number
  /** Delivers all that are held as one list. */
  readonly conflateBatching?: boolean
}

const unlimited = -1

/** Tells events at once, or holds them until somebody asks for them. */
export class BatchedEventEmitter<Id extends string | number, Options> implements EventChannel<Id, Options> {
  private readonly listeners = new Map<Id, Listener<EditorEvent<Id, Options>>[]>()
  private globalListeners: Listener<readonly EditorEvent<Id, Options>[]>[] = []
  private held: EditorEvent<Id, Options>[] = []
  /** How many are held at most; 0 while events go out at once. */
  private batching = 0
  private conflates = false

  constructor(readonly id: string) {}

  toString(): string {
    return this.id
  }

  on(event: Id, listener: Listener<EditorEvent<Id, Options>>): () => void {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener])
    return () => void this.off(event, listener)
  }

  off(event: Id, listener: Listener<EditorEvent<Id, Options>>): this {
    this.listeners.set(event, withoutLast(this.listeners.get(event) ?? [], listener))
    return this
  }

  addGlobalListener(listener: Listener<readonly EditorEvent<Id, Options>[]>): () => void {
    this.globalListeners = [...this.globalListeners, listener]
    return () => void this.removeGlobalListener(listener)
  }

  removeGlobalListener(listener: Listener<readonly EditorEvent<Id, Options>[]>): this {
    this.globalListeners = withoutLast(this.globalListeners, listener)
    return this
  }

  removeAllListeners(): this {
    this.listeners.clear()
    this.globalListeners = []
    return this
  }

  emit(event: Id, options?: Options): this {
    const told = options === undefined ? { event } : { event, options }
    if (!this.isBatching()) {
      this.deliver([told])
      return this
    }
    this.held.push(told)
    if (this.held.length === this.batching) this.flush()
    return this
  }

  enableBatching({ batchSize = unlimited, conflateBatching = this.conflates }: BatchingOptions = {}): void {
    this.batching = batchSize
    this.conflates = conflateBatching
  }

  /** What is held stays so until the next flush. */
  disableBatching(): void {
    this.batching = 0
  }

  isBatching(): boolean {
    return this.batching !== 0
  }

  flush(): void {
    const events = this.held
    this.held = []
    if (events.length === 0) return
    if (this.conflates) this.deliver(events)
    else for (const event of events) this.deliver([event])
  }

  private deliver(events: readonly EditorEvent<Id, Options>[]): void {
    for (const event of events) for (const listener of this.listeners.get(event.event) ?? []) listener(event)
    for (const listener of this.globalListeners) listener(events)
  }
}

/** A new list, since the former one may just be called. */
const withoutLast = <Entry>(entries: readonly Entry[], entry: Entry): Entry[] => {
  const index = entries.lastIndexOf(entry)
  return index < 0 ? [...entries] : entries.toSpliced(index, 1)
}
