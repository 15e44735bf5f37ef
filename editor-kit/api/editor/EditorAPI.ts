/*
 * Joins the methods described in `editorMethods` with those that need code of their own:
 * subscriptions, settings by key, URI resolvers, insets and movement constraints. The handwritten
 * methods mostly check their arguments, call the engine and unwrap its result, which frees it and
 * turns a failure into a thrown `EngineError`. Resolvers are kept per engine in another module, so
 * the instance itself holds only its options and the capabilities it has warned about. The call at
 * the end marks handwritten methods as reads or writes, as the table does for its own.
 */
import type { BlockId, NativeEngine, Role } from 'editor-kit/module'
import { integer, optional, string } from 'superstruct'
import { toEngineError, unwrapResult } from '../frame/answers'
import { checkArgument } from '../frame/checkArgument'
import { markMethods } from '../frame/methods/Description'
import { type Unsubscribe, withMethods } from '../frame/methods/EngineAPI'
import { blockId } from '../values/schemas'
import type { Logger } from './Logger'
import { editorMethods } from './methods'
import {
  type ConstraintScope,
  constraintScopes,
  constraints,
  type MovementConstraint,
  toNativeScopes,
} from './movementConstraints'
import { normalizeSettingKey, readSetting, type SettingValue, writeSetting } from './settings'
import {
  type AsyncURIResolver,
  asyncResolverOf,
  installAsyncResolver,
  installResolver,
  resolverOf,
  type URIResolver,
} from './uriResolvers'

export type HistoryUpdate = 'Activated' | 'Updated'

export interface SafeAreaInsets {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

export interface EditorAPIOptions {
  readonly logger?: Logger
  /** Told after each change of the edit mode that is made here. */
  readonly onSetEditMode?: (mode: string) => void
}

/** What belongs to the editor as a whole rather than to a block or the scene. */
export class EditorAPI extends withMethods(editorMethods) {
  /**
   * Names that have had their warning, so that code asking again and again logs it once per
   * instance.
   */
  private readonly warnedCapabilities = new Set<string>()

  constructor(
    engine: NativeEngine,
    private readonly options: EditorAPIOptions = {},
  ) {
    super(engine)
  }

  /**
   * The subscriptions are arrow functions in fields, so they keep their `this` when passed around
   * on their own.
   */
  readonly onStateChanged = (callback: () => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToEditorState(callback))

  /**
   * The extra arrow keeps the kind from reaching a callback that was promised no argument.
   */
  readonly onHistoryUpdated = (callback: () => void): Unsubscribe => this.onHistoryUpdatedWithKind(() => callback())

  readonly onHistoryUpdatedWithKind = (callback: (update: HistoryUpdate) => void): Unsubscribe => {
    // Kind 1 is 'Activated'; any other number counts as 'Updated'.
    const subscription = this.engine.subscribeToHistoryWithKind((kind) =>
      callback(kind === 1 ? 'Activated' : 'Updated'),
    )
    return () => {
      // Unsubscribing after the engine is gone does nothing. The engine's answer is a native
      // object too and is freed unread.
      if (!this.engine.isDeleted()) this.engine.unsubscribe(subscription).delete()
    }
  }

  readonly onSettingsChanged = (callback: () => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToSettings(callback))

  readonly onRoleChanged = (callback: (role: Role) => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToRoleChange(callback))

  setEditMode(mode: string, baseMode?: string): void {
    checkArgument('mode', mode, string())
    checkArgument('baseMode', baseMode, optional(string()))
    this.engine.setEditMode(mode, baseMode ?? '')
    // Comes last, so the listener isn't told of a mode whose engine call threw.
    this.options.onSetEditMode?.(mode)
  }

  /** @deprecated `getCapabilityState` also says whether the capability has been measured yet. */
  isCapabilitySupported(name: string): boolean {
    checkArgument('name', name, string())
    if (unwrapResult(this.engine.isCapabilitySupported(name))) return true
    // Only a false that hasn't been measured deserves the warning; 'unsupported' is a real answer.
    // The set is asked first, which spares later calls the second engine query.
    if (this.warnedCapabilities.has(name) || this.getCapabilityState(name) === 'unsupported') return false
    this.warnedCapabilities.add(name)
    this.warn(
      `isCapabilitySupported('${name}') returned false, but this capability has not been measured yet, so false does not mean it is unsupported. Await checkCapabilities() before reading it, or use getCapabilityState('${name}'), which says whether it has been measured. isCapabilitySupported is deprecated.`,
    )
    return false
  }

  /** Resolves once every capability has been measured, or given up. */
  checkCapabilities(): Promise<void> {
    return new Promise((resolve) => {
      this.engine.checkCapabilities((result) => {
        // The result is freed without being looked at, so the promise resolves whatever it holds.
        result.delete()
        resolve()
      })
    })
  }

  /**
   * Inside the method the bare name means the imported function, so this doesn't call itself.
   */
  normalizeSettingKey(keypath: string): string {
    return normalizeSettingKey(keypath)
  }

  getSetting(keypath: string): SettingValue {
    checkArgument('keypath', keypath, string())
    return readSetting(this.engine, keypath)
  }

  setSetting(keypath: string, value: SettingValue): void {
    checkArgument('keypath', keypath, string())
    writeSetting(this.engine, keypath, value)
  }

  getURIResolver(): URIResolver | null {
    return resolverOf(this.engine)
  }

  getURIResolverAsync(): AsyncURIResolver | null {
    return asyncResolverOf(this.engine)
  }

  /**
   * Setting either kind of resolver drops the other, and null or nothing removes both. The default
   * resolver goes in an arrow function because a bare method reference would lose `this`.
   */
  setURIResolver(resolver?: URIResolver | null): void {
    installResolver(this.engine, resolver, (uri) => this.defaultURIResolver(uri), this.warn)
  }

  setURIResolverAsync(resolver?: AsyncURIResolver | null): void {
    installAsyncResolver(this.engine, resolver, (uri) => this.defaultURIResolver(uri), this.warn)
  }

  getBufferData(uri: string, offset: number, length: number): Uint8Array {
    checkArgument('offset', offset, integer())
    checkArgument('length', length, integer())
    const data = this.engine.getBufferData(uri, offset, length)
    // The answer is either the bytes or an object with an error, which `toEngineError` reads and
    // frees.
    if ('error' in data) throw toEngineError(data.error)
    return data
  }

  getSafeAreaInsets(): SafeAreaInsets {
    const [left, top, right, bottom] = unwrapResult(this.engine.getSafeAreaInsets())
    return { left, top, right, bottom }
  }

  /** Sides that are left out keep their insets. */
  setSafeAreaInsets(insets: Partial<SafeAreaInsets>): void {
    const now = this.getSafeAreaInsets()
    // The engine takes all four sides at once. A default fills in for undefined only, so 0 is
    // kept: { top: 20 } over insets of 10 sends 10, 20, 10, 10.
    const { left = now.left, top = now.top, right = now.right, bottom = now.bottom } = insets
    unwrapResult(this.engine.setSafeAreaInsets(left, top, right, bottom))
  }

  setMovementConstraint(rules: MovementConstraint | readonly MovementConstraint[]): void {
    const all = [rules].flat()
    checkArgument('rules', all, constraints)
    // The whole list was checked before the first rule is set, but rules go in one by one: if the
    // engine refuses the third, the first two stay.
    for (const rule of all) unwrapResult(this.engine.setMovementConstraint(toNativeScopes(rule), rule.overshoot))
  }

  getMovementConstraint(id: BlockId): { readonly overshoot: number } | null {
    checkArgument('id', id, blockId)
    const overshoot = unwrapResult(this.engine.getMovementConstraint(id))
    // A negative number means there is no rule, while 0 is a rule that allows no overshoot.
    return overshoot < 0 ? null : { overshoot }
  }

  /** Without scopes it removes the rule of all blocks. */
  removeMovementConstraint(scopes?: ConstraintScope | readonly ConstraintScope[]): void {
    const all = scopes === undefined ? [] : [scopes].flat()
    checkArgument('scopes', all, constraintScopes)
    // An empty list and no argument both end as [], which tells the engine to remove everything.
    // The test stops an empty list from doing that.
    if (scopes === undefined || all.length > 0) {
      unwrapResult(this.engine.removeMovementConstraint(all.flatMap(toNativeScopes)))
    }
  }

  /**
   * An arrow function in a field, because the resolver functions receive it without its object.
   * Without a logger, warnings are dropped.
   */
  private readonly warn = (warning: string) => this.options.logger?.(warning, 'Warning')
}

// Names are listed by hand, so a renamed or added method needs its entry here as well.
markMethods(EditorAPI, {
  reads: ['getSetting', 'getURIResolver', 'getURIResolverAsync', 'getMovementConstraint'],
  readsAlways: ['isCapabilitySupported', 'getSafeAreaInsets'],
  writes: [
    'setEditMode',
    'setSetting',
    'setURIResolver',
    'setURIResolverAsync',
    'setSafeAreaInsets',
    'setMovementConstraint',
    'removeMovementConstraint',
  ],
})
