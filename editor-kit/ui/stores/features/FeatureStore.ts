/*
 * Keeps three things for each feature id: rules, a state from `enable` or `disable`, and a default
 * predicate. A question resolves an outdated id first, then finds the ids meant, and evaluates for
 * each the chain of its rules followed by its state. Rules and states are observable, so observers
 * that ask are told of changes. An id with neither is off, whatever its default says.
 */
import { matchesPattern } from 'editor-kit/api'
import { makerAddresses } from 'editor-kit/engine'
import { computed, makeObservable, observable, runInAction } from 'mobx'
import { deprecatedFeatureIds } from './deprecatedFeatureIds'
import {
  type DefaultFeaturePredicate,
  evaluateFeaturePredicates,
  type FeatureContext,
  type FeatureRule,
} from './FeatureRule'
import { filterByGlob } from './filterByGlob'

export type StoreLogger = (message: string, level: 'Info' | 'Warning' | 'Error') => void

/**
 * Which optional pieces of the interface are on. A feature is switched by its id, together with those below it (`zv.zelvan.crop`
 * and `zv.zelvan.crop.size`), and can be given rules that decide for an engine's state of the moment.
 */
export class FeatureStore {
  /** The rules of each feature, the newest first. */
  readonly features = observable.map<string, readonly FeatureRule[]>({}, { deep: false })
  /**
   * One value for each id, replaced by the next `enable` or `disable`, while rules pile up. It can
   * be a function, when a default was enabled.
   */
  readonly enableDisableState = observable.map<string, DefaultFeaturePredicate>({}, { deep: false })
  readonly defaultFeaturePredicates = observable.map<string, DefaultFeaturePredicate>({}, { deep: false })
  private readonly warned = new Set<string>()
  /**
   * Keyed by the rule, not the feature: a function that serves several features is reported once,
   * for the first that fails.
   */
  private readonly failed = new Set<FeatureRule>()
  private logger: StoreLogger | undefined

  /**
   * Kept alive so that the lists stay cached even when they are read outside of a reaction;
   * otherwise each such question would build them again.
   */
  constructor() {
    makeObservable<this, 'allFeatureIds' | 'childrenByFeatureId'>(this, {
      allFeatureIds: computed({ keepAlive: true }),
      childrenByFeatureId: computed({ keepAlive: true }),
    })
  }

  private get allFeatureIds(): readonly string[] {
    return [...new Set([...this.features.keys(), ...this.defaultFeaturePredicates.keys()])]
  }

  private get childrenByFeatureId(): ReadonlyMap<string, readonly string[]> {
    const children = new Map<string, string[]>()
    for (const id of this.allFeatureIds) {
      // Lists an id under each of its ancestors, not just the nearest: 'a.b.c' goes to 'a' and to
      // 'a.b'. The id is never listed under itself.
      for (let dot = id.indexOf('.'); dot >= 0; dot = id.indexOf('.', dot + 1)) {
        const parent = id.slice(0, dot)
        const listed = children.get(parent)
        if (listed) listed.push(id)
        else children.set(parent, [id])
      }
    }
    return children
  }

  setLogger(logger: StoreLogger): void {
    this.logger = logger
  }

  setDefaultPredicates(id: string, predicate: DefaultFeaturePredicate): void {
    runInAction(() => this.defaultFeaturePredicates.set(id, predicate))
  }

  getDefaultPredicate(id: string): DefaultFeaturePredicate | undefined {
    return this.defaultFeaturePredicates.get(id)
  }

  enable(idOrPattern: string): void {
    // Enabling stores the default, not `true`: a default that is a function goes on deciding, and
    // an id without a default gets `false`.
    this.switch(idOrPattern, (id) => this.getDefaultPredicate(id) ?? false)
  }

  disable(idOrPattern: string): void {
    this.switch(idOrPattern, () => false)
  }

  private switch(idOrPattern: string, state: (id: string) => DefaultFeaturePredicate): void {
    // One action for all ids, so reactions see them switched together.
    runInAction(() => {
      for (const id of this.matchFeatureIdsWithChildren(this.resolveAlias(idOrPattern))) {
        this.enableDisableState.set(id, state(id))
        // An empty list makes the id known, so that `list` and later patterns find it.
        if (!this.features.has(id)) this.features.set(id, [])
      }
    })
  }

  /** Puts a rule before those that a feature has. */
  set(idOrPattern: string, rule: FeatureRule): void {
    runInAction(() => {
      // Unlike `enable` and `disable`, a plain id reaches only itself here, not the ids below it.
      // A pattern reaches the ids known by now, not those that are added later.
      for (const id of this.matchFeatureIds(this.resolveAlias(idOrPattern)))
        this.features.set(id, [rule, ...(this.features.get(id) ?? [])])
    })
  }

  isEnabled(idOrPattern: string, context: FeatureContext): boolean {
    const asked = this.resolveAlias(idOrPattern)
    const isOn = (id: string) => {
      const chain = this.get(id)
      return !!chain && this.answer(id, chain, context)
    }
    const ids = this.matchFeatureIdsWithChildren(asked)
    // A pattern asks for all its matches, and is also on when there are none. A plain id is on as
    // soon as it or one below it is: 'a' is on if only 'a.b' is.
    return isPattern(asked) ? ids.every(isOn) : ids.some(isOn)
  }

  /** What a feature's rules and state of another moment say now. */
  isEnabledWith(
    id: string,
    rules: readonly FeatureRule[],
    state: DefaultFeaturePredicate | undefined,
    context: FeatureContext,
  ): boolean {
    // Rules and state are those handed in, but the default is the current one.
    return this.answer(id, chainOf(rules, state), context)
  }

  private answer(id: string, chain: readonly FeatureRule[], context: FeatureContext): boolean {
    return !!evaluateFeaturePredicates(chain, this.getDefaultPredicate(id), context, (rule, error) => {
      // Rules are asked with every picture.
      if (this.failed.has(rule)) return
      this.failed.add(rule)
      this.logger?.(`A rule of the feature '${id}' failed: ${error}`, 'Error')
    })
  }

  has(id: string): boolean {
    // Asks the state alone and no rules; a function counts as on without being called.
    const state = this.enableDisableState.get(this.resolveAlias(id))
    return state !== undefined && state !== false
  }

  /** The rules that decide about a feature, the newest first; nothing for one that was never switched. */
  get(id: string): FeatureRule[] | undefined {
    const known = this.resolveAlias(id)
    // The state comes last, so it is heard only if there are no rules or a rule asks those below
    // it.
    const chain = chainOf(this.features.get(known) ?? [], this.enableDisableState.get(known))
    return chain.length > 0 ? chain : undefined
  }

  list(matcher?: string): string[] {
    const ids = [...this.features.keys()].sort()
    return matcher === undefined ? ids : ids.filter((id) => matchesPattern(id, matcher))
  }

  matchFeatureIds(idOrPattern: string): readonly string[] {
    // A plain id comes back even if nobody knows it yet, which lets `set` and `enable` introduce
    // new features.
    return isPattern(idOrPattern) ? filterByGlob(this.allFeatureIds, idOrPattern) : [idOrPattern]
  }

  matchFeatureIdsWithChildren(idOrPattern: string): readonly string[] {
    if (isPattern(idOrPattern)) return this.matchFeatureIds(idOrPattern)
    return [idOrPattern, ...(this.childrenByFeatureId.get(idOrPattern) ?? [])]
  }

  resolveAlias(id: string): string {
    const current = deprecatedFeatureIds.get(id)
    if (!current) return id
    // The warning comes once for each old id, since ids are resolved with every question.
    if (!this.warned.has(id)) {
      this.warned.add(id)
      this.logger?.(
        `[Trelvo] Feature ID "${id}" is deprecated and will be removed in a future version. Please use "${current}" instead. See migration guide: ${makerAddresses.featureMigration}`,
        'Warning',
      )
    }
    return current
  }
}

const isPattern = (text: string) => text.includes('*')

/** What was said by `enable` and `disable` is heard after all rules. A default that was enabled answers as a rule does. */
const chainOf = (rules: readonly FeatureRule[], state: DefaultFeaturePredicate | undefined): FeatureRule[] =>
  state === undefined ? [...rules] : [...rules, state]
