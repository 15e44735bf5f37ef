/*
 * Offers the engine's lifetime, its update and the subscriptions to callers outside. Most
 * subscriptions wrap a channel with one of two helpers, which differ in whether the callback runs
 * per event or per batch. Those for blocks, block states and history first sort the batch
 * themselves.
 */
import type { NativeEngine, Subscriptions } from 'editor-kit/module'
import type { Engine } from '../Engine'
import type { Channel } from './Channel'
import { internalInterface } from './internalInterface'

type Core = Pick<
  NativeEngine,
  'update' | 'isDeleted' | 'delete' | 'getInternalAPI' | 'cancelAsyncOperation' | keyof Subscriptions
>

/** The engine's own life, its updates and its subscriptions. */
export function coreOperations(engine: Engine): Core {
  const { answers, events, frame, tasks } = engine

  // Calls back for each event of the batch in order. If the callback throws, it misses the rest of
  // that batch, while other listeners still get theirs.
  const each =
    <Event>(channel: Channel<Event>) =>
    (callback: (event: Event) => void) =>
      events.subscribe(channel, (batch) => batch.forEach((event) => void callback(event)))
  // One call per update, however often the channel was announced into.
  const once = (channel: Channel) => (callback: () => void) => events.subscribe(channel, () => callback())

  return {
    // True tells the caller that more work waits and the next update should come at once.
    update: () => frame.update(),
    isDeleted: () => false,
    delete: () => engine.end(),
    getInternalAPI: () => internalInterface(engine),
    cancelAsyncOperation: (handle) => tasks.cancel(handle),
    ...answers.results({ unsubscribe: (handle) => events.unsubscribe(handle) }),

    subscribe: (ids, callback) => {
      // An empty list of ids means all blocks. The ids are copied, so later changes to the
      // caller's list have no effect.
      const wanted = new Set(ids)
      return events.subscribe(events.blocks, (batch) => {
        const heard = wanted.size === 0 ? batch : batch.filter(({ block }) => wanted.has(block))
        // No call at all when none of the wanted blocks is in the batch.
        if (heard.length > 0) callback(answers.list('subscribe', heard))
      })
    },
    subscribeToBlockState: (ids, callback) => {
      const wanted = new Set(ids)
      return events.subscribe(events.blockState, (batch) => {
        // A block can be announced several times within one update, for itself and for its parts;
        // the set leaves one entry at the place of the first.
        const heard = [...new Set(batch)].filter((id) => wanted.size === 0 || wanted.has(id))
        if (heard.length > 0) callback(answers.list('subscribeToBlockState', heard))
      })
    },
    // Two updates of one kind within a frame would end gestures that wait for just one.
    subscribeToHistoryWithKind: (callback) =>
      events.subscribe(events.history, (batch) => {
        // A batch of two updates and one activation gives exactly two calls, 1 and then 0,
        // whatever their order in the batch.
        if (batch.includes('Activated')) callback(1)
        if (batch.includes('Updated')) callback(0)
      }),
    subscribeToSelectionChange: once(events.selection),
    subscribeToBlockClicked: each(events.clicks),
    subscribeToZoomLevel: once(events.zoomLevel),
    subscribeToActiveSceneChange: once(events.activeScene),
    subscribeToEditorState: once(events.editorState),
    subscribeToSettings: once(events.settings),
    subscribeToRoleChange: each(events.role),
    subscribeToAssetSourceAdded: each(events.assetSourceAdded),
    subscribeToAssetSourceRemoved: each(events.assetSourceRemoved),
    subscribeToAssetSourceUpdated: each(events.assetSourceUpdated),
  }
}
