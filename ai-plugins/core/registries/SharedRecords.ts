import type { TrelvoEngine } from 'editor-kit/engine'

interface Entry<Id, Item> {
  readonly id: Id
  readonly item: Item
  readonly editor?: TrelvoEngine
}

/** What AI plugins share, by ids: each item is for one editor, or for all of the window where nobody named one. */
export class SharedRecords<Id, Item> {
  private entries: readonly Entry<Id, Item>[] = []
  private readonly editors = new Set<TrelvoEngine>()

  /** What it gives takes the item away while it is still this one, and answers whether it was. */
  set(id: Id, item: Item, editor?: TrelvoEngine): () => boolean {
    const entry = { id, item, editor }
    this.keep((other) => other.id !== id || other.editor !== editor)
    this.entries = [...this.entries, entry]
    if (editor && !this.editors.has(editor)) {
      this.editors.add(editor)
      editor._onDispose(() => this.forget(editor))
    }
    return () => {
      const isPresent = this.entries.includes(entry)
      this.keep((other) => other !== entry)
      return isPresent
    }
  }

  /** What counts in an editor, or anywhere in the window. Of several under one id the latest does. */
  in(editor?: TrelvoEngine): ReadonlyMap<Id, Item> {
    const counting = this.entries.filter((entry) => !editor || !entry.editor || entry.editor === editor)
    return new Map(counting.map(({ id, item }) => [id, item]))
  }

  private forget(editor: TrelvoEngine): void {
    this.editors.delete(editor)
    this.keep((entry) => entry.editor !== editor)
  }
  private keep(isKept: (entry: Entry<Id, Item>) => boolean): void {
    this.entries = this.entries.filter(isKept)
  }
}
