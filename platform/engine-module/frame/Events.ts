/*
 * Collects what happens in the engine and hands it to listeners once per update. Other code
 * announces into the channels, where events wait, while changes to blocks gather in `changes`
 * until `deliver` turns them into events. An observer on the blocks feeds the selection, zoom and
 * block state channels directly.
 */
import type { BlockEvent, BlockId, Role, SubscriptionHandle } from 'editor-kit/module'
import { type Blocks, slotGroups } from '../document'
import { Failure } from '../native/Failure'
import { BlockChanges, type LifecycleEvent } from './BlockChanges'
import { Channel, type Listener } from './Channel'

/** An `Information` notice of the engine: `i18n` is the key of its text. */
interface Notice {
  readonly type: 'Information' | 'Warning' | 'Error'
  readonly i18n: string
}

/** All that the engine tells, in the order in which one update delivers it. */
export class Events {
  readonly activeScene = new Channel()
  readonly lifecycle = new Channel<LifecycleEvent>()
  readonly blocks = new Channel<BlockEvent>()
  /**
   * May hold the same id several times in one batch; listeners that care have to drop the repeats.
   */
  readonly blockState = new Channel<BlockId>()
  readonly selection = new Channel()
  readonly clicks = new Channel<BlockId>()
  /** Edit mode, cursor, caret, text selection, vector editing. */
  readonly editorState = new Channel()
  readonly zoomLevel = new Channel()
  readonly settings = new Channel()
  readonly role = new Channel<Role>()
  readonly assetSourceAdded = new Channel<string>()
  readonly assetSourceRemoved = new Channel<string>()
  readonly assetSourceUpdated = new Channel<string>()
  readonly history = new Channel<'Activated' | 'Updated'>()
  readonly notices = new Channel<Notice>()

  readonly changes: BlockChanges
  private readonly subscriptions = new Map<SubscriptionHandle, () => void>()
  /**
   * Counted up before use, so handles start at 1 and are not given out twice. An old handle cannot
   * end a newer subscription.
   */
  private lastHandle = 0

  constructor(blocks: Blocks) {
    this.changes = new BlockChanges(blocks)
    // An id without a block counts as ready, so an empty slot does not make its block look as if
    // it were waiting.
    const isUnready = (id: unknown) => (blocks.get(id as BlockId)?.values.state.type ?? 'Ready') !== 'Ready'
    blocks.observe({
      // Whoever waits for one hears when it is there.
      hearsOfHelpers: true,
      // For slots the former value counts as well as the new one: replacing a part that is still
      // loading by a ready one announces the block, while swapping two ready parts does not.
      // `flat` lets a slot hold one id or a list.
      changed: (block, field, before) => {
        if (field === 'selection') this.selection.announce()
        if (field === 'zoomLevel') this.zoomLevel.announce()
        // A block waits and fails with its parts.
        if (field === 'state') {
          this.blockState.announce(block.id)
          if (blocks.get(block.values.host)) this.blockState.announce(block.values.host)
        } else if (Object.hasOwn(slotGroups, field) && [before, block.values[field]].flat().some(isUnready))
          this.blockState.announce(block.id)
      },
    })
  }

  subscribe<Event>(channel: Channel<Event>, listener: Listener<Event>): SubscriptionHandle {
    const handle = ++this.lastHandle
    this.subscriptions.set(handle, channel.listen(listener))
    return handle
  }

  unsubscribe(handle: SubscriptionHandle): void {
    const end = this.subscriptions.get(handle)
    if (!end) throw new Failure(`There is no subscription ${handle}.`)
    // Forgotten at once, so ending the same subscription twice fails with the message above.
    this.subscriptions.delete(handle)
    end()
  }

  deliver(onError: (error: unknown) => void): void {
    // Has to come first: it fills two of the channels below, whose events would otherwise wait for
    // the next update.
    this.changes.announce(this.lifecycle, this.blocks)
    // The order matters to listeners. What one of them announces into a later channel is still
    // delivered in this pass; for its own or an earlier channel it waits until the next.
    for (const channel of [
      this.activeScene,
      this.lifecycle,
      this.blocks,
      this.blockState,
      this.selection,
      this.clicks,
      this.editorState,
      this.zoomLevel,
      this.settings,
      this.role,
      this.assetSourceAdded,
      this.assetSourceRemoved,
      this.assetSourceUpdated,
      this.history,
      this.notices,
    ])
      channel.deliver(onError)
  }
}
