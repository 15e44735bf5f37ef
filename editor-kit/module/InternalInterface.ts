import type { NativeError, NativeResult } from './answers'
import type { BlockId } from './values'

/** Commands by name, and event streams: the way of canvas input, the camera and the editor's facade. */
export interface InternalInterface {
  /** The callback gets the command's answer; an unknown command fails both ways. */
  ozmExecute(command: string, parameters: unknown, done: (result: NativeResult<unknown>) => void): NativeResult
  getSelectedText(): NativeResult<string>
  hasComponent(block: BlockId, component: string): NativeResult<boolean>
  getValue(block: BlockId, component: string, property: string): NativeResult<unknown>
  /** Fatal errors only; true to receive them, false to stop. */
  setErrorCallback(callback: (error: NativeError) => void, enabled: boolean): void
  subscribeToEvent<Name extends keyof InternalEvents>(
    name: Name,
    callback: (event: InternalEvents[Name]) => void,
  ): EventHandle
  delete(): void
}

export interface InternalEvents {
  /** Type 0 information, 1 warning, 2 error. */
  NotificationEvent: { readonly type: number; readonly i18n: string }
  HistoryUpdatedEvent: unknown
  DesignBlockAddedEvent: BlockLifecycleEvent
  DesignBlockRemovedEvent: BlockLifecycleEvent
  DesignBlockUpdatedEvent: BlockLifecycleEvent
}

export interface BlockLifecycleEvent {
  readonly entity: BlockId
  /** The part that changed, such as `ozm/scene/Parent`; "" when none did. */
  readonly typeName: string
}

interface EventHandle {
  /** Ends the subscription. */
  dispose(): void
  delete(): void
}
