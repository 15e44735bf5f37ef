import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { SharedRecords } from './SharedRecords'
import { inEditor, windowStore } from './windowStore'

/** What can be done with the result of a quick action that waits to be applied. */
export interface ApplyCallbacks {
  /** Shows the block as it was. */
  readonly onBefore: () => void
  /** Shows the result. */
  readonly onAfter: () => void
  /** Back to how it was, for good. */
  readonly onCancel: () => void
  /** Keeps the result, as a step that can be undone. */
  readonly onApply: () => void
}

export interface BlockCallbacks {
  readonly onCancelGeneration?: () => void
  readonly applyCallbacks?: ApplyCallbacks
}

/** How the canvas menu reaches the quick actions that are under way, by their blocks. */
export class CallbacksRegistry {
  constructor(
    private readonly callbacks = new SharedRecords<BlockId, BlockCallbacks>(),
    private readonly engine?: TrelvoEngine,
  ) {}

  /** All of the window, whose editors number their blocks alike. */
  static get(): CallbacksRegistry {
    return windowStore('__zelvan_callbacks_registry__', () => new CallbacksRegistry())
  }
  static of(trelvo: { readonly engine: TrelvoEngine }): CallbacksRegistry {
    return inEditor(CallbacksRegistry.get(), trelvo)
  }
  in(engine: TrelvoEngine): CallbacksRegistry {
    return new CallbacksRegistry(this.callbacks, engine)
  }

  /** What isn't given stays. */
  register(block: BlockId, callbacks: BlockCallbacks): void {
    this.callbacks.set(block, { ...this.get(block), ...callbacks }, this.engine)
  }

  get(block: BlockId): BlockCallbacks {
    return this.callbacks.in(this.engine).get(block) ?? {}
  }
}
