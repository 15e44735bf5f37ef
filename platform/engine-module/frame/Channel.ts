/** Something that listeners hear about once an update, in a batch, never from within the call that caused it. */
export class Channel<Event = void> {
  private waiting: Event[] = []
  private readonly listeners = new Set<Listener<Event>>()

  /** Kept also while nobody listens: some callers begin to listen right after what they wait for. */
  announce(event: Event): void {
    this.waiting.push(event)
  }

  listen(listener: Listener<Event>): () => void {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** One listener's exception keeps nothing from the others. */
  deliver(onError: (error: unknown) => void): void {
    if (this.waiting.length === 0) return
    const events = this.waiting
    this.waiting = []
    for (const listener of [...this.listeners]) {
      try {
        if (this.listeners.has(listener)) listener(events)
      } catch (error) {
        onError(error)
      }
    }
  }
}

export type Listener<Event> = (events: readonly Event[]) => void
