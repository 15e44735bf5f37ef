/*
 * Passes switches and rules for features on to a store that holds them and gives the answers.
 * Calls that take several ids run in a single MobX action, so observers react once to the whole
 * list. Reads go straight to the store, and rules are asked with the engine as their context
 * unless the caller brings another.
 */
import { makerAddresses } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { FeatureContext, FeatureRule, FeatureStore, StoreLogger } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'

/** Switches the optional pieces of the editor on and off. */
export class FeatureAPI {
  constructor(
    private readonly store: FeatureStore,
    private readonly trelvo: EditorObject,
    private readonly log: StoreLogger,
  ) {
    store.setLogger(log)
  }

  enable(features: string | readonly string[], rule?: FeatureRule): void {
    if (rule === undefined) {
      this.each(features, (id) => this.store.enable(id))
      return
    }
    this.log(
      `[Trelvo] Passing a predicate to enable() is deprecated. Use trelvo.feature.set(featureId, predicate) instead. This signature will be removed in a future version. See migration guide: ${makerAddresses.featureMigration}`,
      'Warning',
    )
    // Still does the same as set() for each id; the store's enable isn't called on this path.
    this.each(features, (id) => this.store.set(id, rule))
  }

  disable(features: string | readonly string[]): void {
    this.each(features, (id) => this.store.disable(id))
  }

  /** Adds a rule that decides before those that the feature has. */
  set(feature: string, rule: FeatureRule): void {
    this.store.set(feature, rule)
  }

  get(feature: string): FeatureRule[] | undefined {
    return this.store.get(feature)
  }

  has(feature: string): boolean {
    return this.store.has(feature)
  }

  list({ matcher }: { matcher?: string } = {}): string[] {
    return this.store.list(matcher)
  }

  /**
   * A given context replaces the default whole; the engine isn't merged into it.
   */
  isEnabled(feature: string, context: FeatureContext = { engine: this.trelvo.engine }): boolean {
    return this.store.isEnabled(feature, context)
  }

  private each(features: string | readonly string[], change: (id: string) => void): void {
    runInAction(() => {
      // One id and a list take the same path: [['a', 'b']].flat() and ['a', 'b'].flat() both give
      // 'a', 'b'.
      for (const id of [features].flat()) change(id)
    })
  }
}
