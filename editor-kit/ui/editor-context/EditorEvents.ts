import type { BlockId, ResultAsset } from 'editor-kit/module'

export interface EditorEvent<Id, Options> {
  readonly event: Id
  readonly options?: Options
}

/** One channel of an editor's events: each goes to the listeners of its id, then, in a list, to the global ones. */
export interface EventChannel<Id extends string | number, Options> {
  on(event: Id, listener: (event: EditorEvent<Id, Options>) => void): () => void
  off(event: Id, listener: (event: EditorEvent<Id, Options>) => void): this
  addGlobalListener(listener: (events: readonly EditorEvent<Id, Options>[]) => void): () => void
  emit(event: Id, options?: Options): this
}

export interface InterfaceEventOptions {
  readonly element?: BlockId
  readonly elements?: readonly BlockId[]
  /** Undoing the step that the event makes brings the camera back too. */
  readonly resyncCameraFromSnapshot?: boolean
  /** Whose property was set. */
  readonly assetContext?: { readonly sourceId: string; readonly asset: ResultAsset }
}

/** What a person did. Every event but `element.register` and `element.group.change` becomes an undo step with its name. */
export type InterfaceEvents = EventChannel<string, InterfaceEventOptions>

export interface BlockChange {
  readonly lifecycleEvent: 'DesignBlockAddedEvent' | 'DesignBlockRemovedEvent' | 'DesignBlockUpdatedEvent'
  /** What changed, with updates. */
  readonly componentType?: string
}

/** Blocks that came, went or changed, by their ids; one list after each update of the engine. */
export type BlockEvents = EventChannel<BlockId, BlockChange>

/** '' with every change of the history, `undo` and `redo` when the restored state can be read. */
export type HistoryEvents = EventChannel<'' | 'undo' | 'redo', undefined>
