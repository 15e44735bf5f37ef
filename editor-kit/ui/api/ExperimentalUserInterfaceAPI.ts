/*
 * Shares values by string key through the store's globalState, writing in MobX actions and
 * unwrapping observables with toJS on the way out.
 */
import type { ExperimentalUserInterfaceStore } from 'editor-kit/ui/stores'
import { reaction, runInAction, toJS } from 'mobx'

/** Values that plugins and registered components share. */
export class ExperimentalUserInterfaceAPI {
  constructor(private readonly store: ExperimentalUserInterfaceStore) {}

  setGlobalStateValue(key: string, value: unknown): void {
    runInAction(() => this.store.globalState.set(key, value))
  }

  getGlobalStateValue<Value>(key: string, byDefault?: Value): Value | undefined {
    // A stored null gives way to the default like a missing key; false and 0 are returned as
    // stored.
    return toJS((this.store.globalState.get(key) ?? byDefault) as Value | undefined)
  }

  hasGlobalStateValue(key: string): boolean {
    return this.store.globalState.has(key)
  }

  onGlobalStateChanged(key: string, callback: (value: unknown) => void): () => void {
    // The first callback comes at a change, not at registration, and the returned function ends
    // the watching.
    return reaction(
      () => this.store.globalState.get(key),
      (value) => callback(toJS(value)),
    )
  }
}
