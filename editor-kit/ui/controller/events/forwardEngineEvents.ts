/*
 * Subscribes to the engine's block and history streams and passes both on to the editor's
 * emitters. Block events are held until the engine's post-update callback flushes them, while
 * history events are emitted as they arrive. The returned function ends all the subscriptions.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { BlockChange, HistoryEvents } from 'editor-kit/ui/editor-context'
import type { BatchedEventEmitter } from './BatchedEventEmitter'

const changes = ['DesignBlockAddedEvent', 'DesignBlockRemovedEvent', 'DesignBlockUpdatedEvent'] as const

/** Passes on what the engine tells: a load makes thousands of these events, which are told as one list after each update. */
export function forwardEngineEvents(
  engine: TrelvoEngine,
  blockEvents: BatchedEventEmitter<BlockId, BlockChange>,
  historyEvents: HistoryEvents,
): () => void {
  const { _legacyApi: internal } = engine
  // No batch size is given, so the count of held events never triggers a delivery and only flush
  // does.
  blockEvents.enableBatching({ conflateBatching: true })
  const endings = [
    engine.addPostUpdateCallback(() => blockEvents.flush()),
    internal.historyStream(() => historyEvents.emit('')),
    ...changes.map((lifecycleEvent) =>
      internal.designElementLifecycleStream(lifecycleEvent)(({ entity, typeName }) =>
        blockEvents.emit(entity, {
          lifecycleEvent,
          ...(lifecycleEvent === 'DesignBlockUpdatedEvent' && typeName && { componentType: typeName }),
        }),
      ),
    ),
  ]
  return () => {
    for (const end of endings) end()
  }
}
