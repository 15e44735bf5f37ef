import type { ActionEntry, ActionFunction, ActionHandle, NativeEngine } from 'editor-kit/module'
import { bridgeAsJSON, toError } from './bridgeAsJSON'

type Settle = (value: unknown) => void

interface PendingRun {
  readonly promise: Promise<unknown>
  readonly reject: Settle
}

/**
 * Operations that any part can run by id, without knowing who does them. The registry lies in the engine, so its own actions
 * are among them; those registered here get their arguments as they are, the others through JSON.
 */
export class ActionsAPI {
  private readonly pending = new Set<PendingRun>()
  private readonly held = new WeakMap<ActionFunction, ActionHandle>()
  private readonly collected: FinalizationRegistry<ActionHandle> | undefined
  private disposed = false

  constructor(private readonly engine: NativeEngine) {
    if (typeof FinalizationRegistry === 'undefined') return
    this.collected = new FinalizationRegistry((handle) => {
      if (!this.disposed) engine.actionsRelease(handle)
    })
  }

  register(id: string, action: ActionFunction): void {
    const handle = this.held.get(action)
    if (handle !== undefined && this.engine.actionsRegisterHeld(id, handle)) return
    this.engine.actionsRegister(id, bridgeAsJSON(action), action)
  }

  /** The action as it is now: the function keeps running it when the id is registered anew, so an override can call it. */
  get(id: string): ActionFunction | undefined {
    return this.engine.actionsGetLocal(id) ?? this.hold(id)
  }

  run(id: string, ...given: unknown[]): Promise<unknown> {
    if (this.disposed) return Promise.reject(disposedError())
    const local = this.engine.actionsGetLocal(id)
    if (!local)
      return this.runInEngine((...callbacks) => this.engine.actionsRun(id, JSON.stringify(given), ...callbacks))
    return this.start(async (resolve, reject) => {
      try {
        resolve(await local(...given))
      } catch (error) {
        reject(toError(error))
      }
    })
  }

  has(id: string): boolean {
    return this.engine.actionsHas(id)
  }

  unregister(id: string): boolean {
    return this.engine.actionsUnregister(id)
  }

  /** `matcher` is a pattern with `*`. */
  list({ matcher }: { readonly matcher?: string } = {}): readonly ActionEntry[] {
    return this.engine.actionsList(matcher ?? null)
  }

  /** Ends whatever still runs. */
  dispose(): void {
    this.disposed = true
    const runs = [...this.pending]
    this.pending.clear()
    for (const { promise, reject } of runs) {
      // Callers that didn't wait for their run needn't hear of its end.
      promise.catch(() => {})
      reject(disposedError())
    }
  }

  private hold(id: string): ActionFunction | undefined {
    const handle = this.engine.actionsHold(id)
    if (handle === null || handle === undefined) return undefined
    const action = (...given: unknown[]) =>
      this.disposed
        ? Promise.reject(disposedError())
        : this.runInEngine((...callbacks) => this.engine.actionsRunHeld(handle, JSON.stringify(given), ...callbacks))
    this.held.set(action, handle)
    this.collected?.register(action, handle)
    return action
  }

  private runInEngine(
    run: (onResult: (json: string) => void, onError: (message: string) => void) => void,
  ): Promise<unknown> {
    return this.start((resolve, reject) =>
      run(
        (json) => {
          try {
            resolve(json === '' ? undefined : JSON.parse(json))
          } catch (error) {
            reject(error)
          }
        },
        (message) => reject(new Error(message)),
      ),
    )
  }

  /** A run is pending until it is settled. When it can't even start, the failure is thrown. */
  private start(begin: (resolve: Settle, reject: Settle) => unknown): Promise<unknown> {
    let resolve: Settle = () => {}
    let reject: Settle = () => {}
    const promise = new Promise((...settlers) => {
      ;[resolve, reject] = settlers
    })
    const run = { promise, reject }
    const ending = (settle: Settle) => (value: unknown) => {
      this.pending.delete(run)
      settle(value)
    }
    this.pending.add(run)
    try {
      begin(ending(resolve), ending(reject))
    } catch (error) {
      this.pending.delete(run)
      throw error
    }
    return promise
  }
}

const disposedError = () => new Error('Engine has been disposed.')
