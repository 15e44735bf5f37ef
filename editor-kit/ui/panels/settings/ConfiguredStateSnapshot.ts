/*
 * Remembers the host's configuration of the editor and can bring it back after the person has
 * changed settings. Capturing reads settings, features, role, view, panel layouts, page titles and
 * page mode from the stores and the engine into one object. The comparison and the restoring walk
 * through that same object, so a setting added to one has to be added to the others. Nothing is
 * compared or restored until something has been captured, and a reset of the configuration store
 * discards the note.
 */
import type { SettingValue } from 'editor-kit/api'
import type { BlockId, Role } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import type {
  DefaultFeaturePredicate,
  FeatureRule,
  FeatureStore,
  PanelLayout,
  PanelSettings,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { actionBound, makeObservable, observableRef } from 'mobx'
import { createContext, useContext } from 'react'
import { featureSettingsGroups } from '../features'

/** Features that a setting gives rules, besides switching them. */
const ruledFeatures = ['zv.zelvan.page.resize', 'zv.zelvan.preview']
const panels = ['assetLibrary', 'assetLibrary.replace', 'inspector'].map((name) => `//zv.zelvan.panel/${name}`)
const pageTitleSettings = ['show', 'showPageTitleTemplate', 'appendPageName', 'showOnSinglePage'].map(
  (name) => `page/title/${name}`,
)

/**
 * What capture writes down. An undefined enable state means that none was set for the feature,
 * which restoring treats differently from a state that was set.
 */
interface ConfiguredState {
  readonly settings: PanelSettings
  readonly enableStates: ReadonlyMap<string, DefaultFeaturePredicate | undefined>
  readonly ruledFeatures: ReadonlyMap<string, readonly FeatureRule[]>
  readonly role: Role
  readonly view: UserInterfaceStore['viewStyle']
  readonly panels: ReadonlyMap<string, PanelLayout>
  readonly pageTitle: ReadonlyMap<string, SettingValue>
  readonly singlePageMode: boolean
  /** In single-page mode. */
  readonly shownPage: BlockId | undefined
}

/**
 * Reads each key right away, so the map holds the values of that moment. Duplicate keys collapse
 * into one entry.
 */
const mapOf = <Value>(keys: Iterable<string>, read: (key: string) => Value): ReadonlyMap<string, Value> =>
  new Map(Array.from(keys, (key) => [key, read(key)]))

const some = <Value>(entries: ReadonlyMap<string, Value>, test: (key: string, value: Value) => boolean) =>
  [...entries].some(([key, value]) => test(key, value))

/**
 * Positions and floating flags may be given as functions. They are called at the time of
 * comparison, so the answer can change with the editor's situation.
 */
const resolveMaybeFunction = <Value extends string | boolean>(setting: Value | (() => Value)): Value =>
  typeof setting === 'function' ? setting() : setting

/** The editor as its host has configured it, noted before the person changes any setting, and the way back there. */
export class ConfiguredStateSnapshot {
  snapshot: ConfiguredState | undefined

  constructor(
    private readonly facade: EngineFacade,
    private readonly userInterfaceStore: UserInterfaceStore,
    private readonly featureStore: FeatureStore,
  ) {
    // The bound actions can be handed over without their object, as the settings panel does with
    // capture and restore. Only replacing the snapshot is observed, and its contents stay the
    // plain values and functions that were read.
    makeObservable(this, { snapshot: observableRef, capture: actionBound, clear: actionBound, restore: actionBound })
    // Has to follow makeObservable, which binds clear to this instance; an unbound method would
    // lose its object when the store calls it.
    facade.configurationStore.resetCallbacks.add(this.clear)
  }

  /** Keeps what is noted already. */
  capture(): void {
    // Without this, opening the settings a second time would note the person's own changes as the
    // host's configuration.
    if (this.snapshot) return
    const { facade, featureStore, userInterfaceStore } = this
    const { engine, configurationStore } = facade
    // The settings table names features by key, and each key is widened to the matching features
    // and their children, so that switching a parent can be undone for all of them.
    const features = featureSettingsGroups.flatMap((group) =>
      group.features.flatMap(({ key }) => featureStore.matchFeatureIdsWithChildren(key)),
    )
    const { singlePageMode } = facade.getPageManager()
    this.snapshot = {
      settings: configurationStore.capturePanelSettings(),
      enableStates: mapOf(features, (id) => featureStore.enableDisableState.get(id)),
      ruledFeatures: mapOf(ruledFeatures, (id) => [...(featureStore.features.get(id) ?? [])]),
      role: this.role,
      view: userInterfaceStore.viewStyle,
      panels: mapOf(panels, (id) => userInterfaceStore.panels.getPanelLayout(id)),
      pageTitle: mapOf(pageTitleSettings, (key) => engine.editor.getSetting(key)),
      singlePageMode,
      shownPage: singlePageMode ? this.shownPage : undefined,
    }
  }

  clear(): void {
    this.snapshot = undefined
  }

  /**
   * Reads the live state on each call, stopping at the first difference. Without a snapshot there
   * is nothing to go back to, so the answer is false.
   */
  isDifferent(): boolean {
    const { snapshot, facade, featureStore, userInterfaceStore } = this
    if (!snapshot) return false
    const { engine, configurationStore } = facade
    return (
      configurationStore.panelSettingsDifferFrom(snapshot.settings) ||
      some(snapshot.enableStates, (id, state) =>
        state === undefined ? featureStore.has(id) : featureStore.enableDisableState.get(id) !== state,
      ) ||
      some(snapshot.ruledFeatures, (id, rules) => {
        // Compares what the rules answer and not the lists themselves. Capture copies each list,
        // so comparing the arrays would report a difference right after capturing.
        const answer = (given: readonly FeatureRule[], state: DefaultFeaturePredicate | undefined) =>
          featureStore.isEnabledWith(id, given, state, { engine })
        return (
          answer(featureStore.features.get(id) ?? [], featureStore.enableDisableState.get(id)) !==
          answer(rules, snapshot.enableStates.get(id))
        )
      }) ||
      this.role !== snapshot.role ||
      userInterfaceStore.viewStyle !== snapshot.view ||
      some(snapshot.panels, (id, { position, floating }) => {
        // A position given as a function that now answers 'left' equals a plain 'left', so only a
        // visible difference counts.
        const present = userInterfaceStore.panels.getPanelLayout(id)
        return (
          resolveMaybeFunction(present.position) !== resolveMaybeFunction(position) ||
          resolveMaybeFunction(present.floating) !== resolveMaybeFunction(floating)
        )
      }) ||
      some(snapshot.pageTitle, (key, value) => engine.editor.getSetting(key) !== value) ||
      facade.getPageManager().singlePageMode !== snapshot.singlePageMode ||
      (this.canShow(snapshot.shownPage) && this.shownPage !== snapshot.shownPage)
    )
  }

  /** Also what was configured by functions is that again, not only what they answered. */
  restore(): void {
    const { snapshot, facade, featureStore, userInterfaceStore } = this
    if (!snapshot) return
    const { engine, configurationStore, roles } = facade
    configurationStore.restorePanelSettings(snapshot.settings)
    for (const [id, state] of snapshot.enableStates) {
      // No state was set at capture, so the entry is deleted; setting it to undefined would leave
      // the key in the map.
      if (state === undefined) {
        featureStore.enableDisableState.delete(id)
        continue
      }
      featureStore.enableDisableState.set(id, state)
      // A feature with a state also needs an entry among the features. Rules that are there
      // already are left alone.
      if (!featureStore.features.has(id)) featureStore.features.set(id, [])
    }
    // Hands over copies, so that later changes to the store's lists can't reach the snapshot,
    // which stays in place and may be restored again.
    for (const [id, rules] of snapshot.ruledFeatures) featureStore.features.set(id, [...rules])
    if (this.role !== snapshot.role) {
      // While a preview role is set, only the regular role's field is written. Otherwise the
      // change goes through setRegularRole.
      if (roles.previewRole === null) roles.setRegularRole(snapshot.role)
      else roles.regularRole = snapshot.role
    }
    userInterfaceStore.viewStyle = snapshot.view
    for (const [id, layout] of snapshot.panels) userInterfaceStore.panels.setPanelLayout(id, layout)
    for (const [key, value] of snapshot.pageTitle) engine.editor.setSetting(key, value)
    const pages = facade.getPageManager()
    // Has to come before the page is chosen, because canShow asks for single-page mode. If the
    // host had single-page mode and the person left it, checking first would skip the remembered
    // page.
    if (pages.singlePageMode !== snapshot.singlePageMode) pages.singlePageMode = snapshot.singlePageMode
    // If the remembered page has been deleted, the current one stays.
    if (this.canShow(snapshot.shownPage)) pages.setCurrentPage(snapshot.shownPage)
  }

  /**
   * Prefers the regular role and asks the engine only if none is set, so that a preview role
   * doesn't pass for a change of setting.
   */
  private get role(): Role {
    const { roles, engine } = this.facade
    return roles.regularRole ?? engine.editor.getRole()
  }

  /**
   * Undefined if the scene reports no current page.
   */
  private get shownPage(): BlockId | undefined {
    return this.facade.engine.scene.getCurrentPages()[0]
  }

  /** The page may be gone, or all pages be shown by now. */
  private canShow(page: BlockId | undefined): page is BlockId {
    const { facade } = this
    return page !== undefined && facade.getPageManager().singlePageMode && facade.engine.block.isValid(page)
  }
}

export const ConfiguredStateContext = createContext<ConfiguredStateSnapshot | undefined>(undefined)

/**
 * Needs a provider of ConfiguredStateContext further up. The context's default is undefined, so
 * its absence fails here at once.
 */
export function useConfiguredState(): ConfiguredStateSnapshot {
  const state = useContext(ConfiguredStateContext)
  if (!state) throw new Error('No configured state found in context')
  return state
}
