interface CreationOrder {
  readonly visible: boolean
  readonly viewedAt?: number
}

interface Waiting {
  order: CreationOrder
  readonly start: () => void
}

export interface QueuedCreation<Editor> {
  readonly editor: Promise<Editor>
  reorder(order: CreationOrder): void
  /** Withdraws the creation. One that runs goes on, but no longer holds up the next. */
  cancel(): void
}

/** Builds one editor at a time, the one that the person looks at first: an editor takes the whole machine for a moment. */
export class EditorCreationQueue {
  private running: Waiting | null = null
  private readonly waiting: Waiting[] = []

  enqueue<Editor>(create: () => Promise<Editor>, order: CreationOrder): QueuedCreation<Editor> {
    let entry: Waiting
    const editor = new Promise<Editor>((resolve, reject) => {
      const start = async () => {
        try {
          resolve(await create())
        } catch (error) {
          reject(error)
        }
        this.release(entry)
      }
      entry = { order, start }
      this.waiting.push(entry)
    })
    this.startNext()
    return {
      editor,
      reorder: (next) => {
        entry.order = next
        this.startNext()
      },
      cancel: () => {
        const index = this.waiting.indexOf(entry)
        if (index >= 0) this.waiting.splice(index, 1)
        this.release(entry)
      },
    }
  }

  private startNext(): void {
    if (this.running || this.waiting.length === 0) return
    const next = this.waiting.reduce((first, other) => (comesBefore(other.order, first.order) ? other : first))
    this.waiting.splice(this.waiting.indexOf(next), 1)
    this.running = next
    next.start()
  }

  private release(entry: Waiting): void {
    if (this.running !== entry) return
    this.running = null
    this.startNext()
  }
}

const comesBefore = (one: CreationOrder, other: CreationOrder): boolean =>
  one.visible === other.visible ? (one.viewedAt ?? 0) > (other.viewedAt ?? 0) : one.visible

/** Shared by every editor of the window. */
export const editorCreationQueue = new EditorCreationQueue()
