/*
 * Puts promises, plain values and unsubscribe functions in front of the engine's native internal
 * interface. Commands, key presses and layout changes among them, go through execute, while reads
 * unwrap the native result directly and throw when it holds an error. The class owns the native
 * object from construction until dispose deletes it, after which its methods must not be called.
 */
import { getter, promiseFromResult, unwrapResult } from 'editor-kit/api'
import type {
  BlockId,
  BlockLifecycleEvent,
  InternalEvents,
  InternalInterface,
  NativeEngine,
  NativeError,
  NativeResult,
  SceneLayout,
} from 'editor-kit/module'
import { type InternalCommands, sceneLayoutNumbers } from './InternalCommands'
import { toEngineKeyEvent } from './toEngineKeyEvent'

type Unsubscribe = () => void

/**
 * The engine sends a notification's type as an index into this list, so the order matters: 1 is
 * 'Warning'.
 */
const notificationTypes = ['Information', 'Warning', 'Error'] as const

export interface EngineNotification {
  readonly type: (typeof notificationTypes)[number]
  /** Names the notification's translation. */
  readonly i18n: string
}

/** Asked for with every update; they change nothing by themselves. */
const pictures: readonly string[] = ['ozm/render', 'trelvo/clampCameraAndRender']

/** The engine's commands by name and its event streams, which canvas input and the editor's facade go through. */
export class InternalAPI {
  private readonly ozmel: InternalInterface

  /** @param onCommand Told of every command but those that only ask for a picture. */
  constructor(
    engine: Pick<NativeEngine, 'getInternalAPI'>,
    private readonly onCommand: () => void,
  ) {
    this.ozmel = engine.getInternalAPI()
  }

  /** Throws at once when the engine refuses the command; a failure while it runs rejects. */
  execute<Command extends keyof InternalCommands>(
    command: Command,
    ...[parameters]: Parameters<InternalCommands[Command]>
  ): Promise<ReturnType<InternalCommands[Command]>> {
    // Told before the engine is asked, so a command that is then refused counts as well.
    if (!pictures.includes(command)) this.onCommand()
    // The native call answers twice: this immediate result says whether the command was accepted,
    // and the callback settles the promise.
    let started: NativeResult | undefined
    const answer = promiseFromResult((done) => {
      started = this.ozmel.ozmExecute(command, parameters, done)
    })
    try {
      if (started) unwrapResult(started)
    } catch (refusal) {
      // The callback reports the refusal too.
      answer.catch(() => {})
      // Since the caller gets this error instead of the promise, nobody else could handle the
      // promise's rejection; the empty catch keeps it from being reported as unhandled.
      throw refusal
    }
    return answer as Promise<ReturnType<InternalCommands[Command]>>
  }

  sendKey(event: KeyboardEvent): Promise<void> {
    return this.execute('ozm/inputs/keyboardkey', toEngineKeyEvent(event))
  }

  changeSceneLayout(
    scene: BlockId,
    layout: SceneLayout,
    spacing: number,
    spacingInScreenSpace: boolean,
  ): Promise<void> {
    return this.execute('ozm/scene/changeLayout', [scene, sceneLayoutNumbers[layout], spacing, spacingInScreenSpace])
  }

  getSelectedText(): string {
    return unwrapResult(this.ozmel.getSelectedText())
  }

  hasComponent(block: BlockId, component: string): boolean {
    return unwrapResult(this.ozmel.hasComponent(block, component))
  }

  getValue(block: BlockId, component: string, property: string): unknown {
    return unwrapResult(this.ozmel.getValue(block, component, property))
  }

  setErrorCallback(callback: (error: NativeError) => void, enabled: boolean): void {
    this.ozmel.setErrorCallback(callback, enabled)
  }

  notificationStream(callback: (notification: EngineNotification) => void): Unsubscribe {
    return this.subscribe('NotificationEvent', ({ type, i18n }) => {
      // A number beyond the list, such as 3, is passed on as 'Information'.
      callback({ type: notificationTypes[type] ?? 'Information', i18n })
    })
  }

  historyStream(callback: () => void): Unsubscribe {
    // The wrapper drops the event, so the callback is called without arguments.
    return this.subscribe('HistoryUpdatedEvent', () => callback())
  }

  designElementLifecycleStream(
    name: 'DesignBlockAddedEvent' | 'DesignBlockRemovedEvent' | 'DesignBlockUpdatedEvent',
  ): (callback: (event: BlockLifecycleEvent) => void) => Unsubscribe {
    // Naming the event first gives a ready-made stream function that can be handed on without the
    // name.
    return (callback) => this.subscribe(name, callback)
  }

  dispose(): void {
    this.ozmel.delete()
  }

  private subscribe<Name extends keyof InternalEvents>(
    name: Name,
    callback: (event: InternalEvents[Name]) => void,
  ): Unsubscribe {
    // The native handle lives until the returned function disposes and deletes it; call that
    // function once, because the handle is unusable afterwards.
    const handle = this.ozmel.subscribeToEvent(name, callback)
    return () => {
      handle.dispose()
      handle.delete()
    }
  }
}

/**
 * The results of these calls are ignored, so getter has to work on the method's function object
 * itself. A new read that needs the same treatment needs a line of its own here.
 */
const trackedRead = getter({ disabledInModes: ['Playback'] })
trackedRead(InternalAPI.prototype.getSelectedText)
trackedRead(InternalAPI.prototype.hasComponent)
trackedRead(InternalAPI.prototype.getValue)
