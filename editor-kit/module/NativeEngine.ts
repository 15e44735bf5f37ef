import type { ActionOperations } from './actions'
import type { NativeResult, NativeVector, OperationHandle, SubscriptionHandle } from './answers'
import type { AppearanceOperations } from './appearance'
import type { AssetOperations } from './assets'
import type { BlockOperations } from './blocks'
import type { EditorOperations, VariableOperations } from './editor'
import type { FileOperations } from './files'
import type { InternalInterface } from './InternalInterface'
import type { PlacementOperations } from './placement'
import type { PropertyOperations } from './properties'
import type { SceneOperations } from './scene'
import type { TextOperations } from './text'
import type { TimeOperations } from './time'
import type { BlockId, Role, Vec2 } from './values'

/**
 * One engine, with every operation it has. Getters are cheap and without side effects: an interface calls hundreds of them
 * after each update. Nothing may be called after `delete`, but `isDeleted`.
 */
export interface NativeEngine
  extends BlockOperations,
    PropertyOperations,
    PlacementOperations,
    AppearanceOperations,
    TextOperations,
    TimeOperations,
    SceneOperations,
    FileOperations,
    EditorOperations,
    VariableOperations,
    AssetOperations,
    ActionOperations,
    CanvasOperations,
    Subscriptions {
  /** Delivers what happened, lays out and draws. True while more work waits. */
  update(): boolean
  isDeleted(): boolean
  delete(): void
  getInternalAPI(): InternalInterface
  /** Lets go of the canvas (""), or takes it back. */
  setContext(target: '' | '!canvas'): NativeResult
  /** A completion that still comes is harmless. */
  cancelAsyncOperation(operation: OperationHandle): void
}

/** What the canvas asks and tells beside the commands of the internal interface. */
export interface CanvasOperations {
  /** True when the engine has used it. */
  mouseWheel(event: WheelRecord): boolean
  /** The block whose picture is being dragged out of its frame. */
  getDragPreviewSource(): { readonly block: BlockId } | null | undefined
  getPendingLongPressBlock(): BlockId | null | undefined
  cancelDragToSwapFills(): void
  unstable_isTextCursorInCompositionRange(): boolean
  /** In code points. */
  unstable_getCursorPosition(): CodePointRange
  unstable_getCompositionRange(): CodePointRange
}

export interface WheelRecord {
  /** In device pixels relative to the canvas. */
  readonly position: Vec2
  readonly isTouch: boolean
  readonly timestamp: number
  readonly deltaX: number
  readonly deltaY: number
  readonly deltaMode: number
  readonly shiftIsHeld: boolean
  readonly ctrlOrMetaIsHeld: boolean
}

export interface CodePointRange {
  readonly start: number
  readonly end: number
}

/** Callbacks come within an update, never from within the call that caused them. */
export interface Subscriptions {
  unsubscribe(subscription: SubscriptionHandle): NativeResult
  /** No blocks: every block. */
  subscribe(blocks: readonly BlockId[], callback: (events: NativeVector<BlockEvent>) => void): SubscriptionHandle
  subscribeToBlockState(ids: readonly BlockId[], callback: (ids: NativeVector<BlockId>) => void): SubscriptionHandle
  subscribeToSelectionChange(callback: () => void): SubscriptionHandle
  subscribeToBlockClicked(callback: (id: BlockId) => void): SubscriptionHandle
  subscribeToZoomLevel(callback: () => void): SubscriptionHandle
  subscribeToActiveSceneChange(callback: () => void): SubscriptionHandle
  subscribeToEditorState(callback: () => void): SubscriptionHandle
  /** Kind 1: another history became active; any other: its steps changed. */
  subscribeToHistoryWithKind(callback: (kind: number) => void): SubscriptionHandle
  subscribeToSettings(callback: () => void): SubscriptionHandle
  subscribeToRoleChange(callback: (role: Role) => void): SubscriptionHandle
  subscribeToAssetSourceAdded(callback: (sourceId: string) => void): SubscriptionHandle
  subscribeToAssetSourceRemoved(callback: (sourceId: string) => void): SubscriptionHandle
  subscribeToAssetSourceUpdated(callback: (sourceId: string) => void): SubscriptionHandle
}

export interface BlockEvent {
  readonly type: 'Created' | 'Updated' | 'Destroyed'
  readonly block: BlockId
}
