import type { TrelvoEngine } from 'editor-kit/engine'

interface Entry<Id, Item> {
  readonly id: Id
  readonly item: Item
  readonly engine?: TrelvoEngine
}

/** What AI plugins share, by ids: each item is for one editor, or for all of the window where nobody named one. */
export class SharedRecords<Id, Item> {
  private entries: readonly Entry<Id, Item>[] = []
  private readonly engines = new Set<TrelvoEngine>()

  /** What it gives takes the item away while it is still this one, and answers whether it was. */
  set(id: Id, item: Item, engine?: TrelvoEngine): () => boolean {
    const entry = { id, item, engine }
    this.keep((other) => other.id !== id || other.engine !== engine)
    this.entries = [...this.entries, entry]
    if (engine && !this.engines.has(engine)) {
      this.engines.add(engine)
      engine._onDispose(() => this.forget(engine))
    }
    return () => {
      const isPresent = this.entries.includes(entry)
      this.keep((other) => other !== entry)
      return isPresent
    }
  }

  /** What counts in an editor, or anywhere in the window. Of several under one id the latest does. */
  in(engine?: TrelvoEngine): ReadonlyMap<Id, Item> {
    const counting = this.entries.filter((entry) => !engine || !entry.engine || entry.engine === engine)
    return new Map(counting.map(({ id, item }) => [id, item]))
  }

  private forget(engine: TrelvoEngine): void {
    this.engines.delete(engine)
    this.keep((entry) => entry.engine !== engine)
  }
  private keep(isKept: (entry: Entry<Id, Item>) => boolean): void {
    this.entries = this.entries.filter(isKept)
  }
}
