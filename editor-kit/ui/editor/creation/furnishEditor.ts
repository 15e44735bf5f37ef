/*
 * Gives a newly made editor its defaults: feature predicates, panels, actions, engine settings,
 * library entries and bars, along with what older configurations ask for. The steps form an
 * ordered list of functions that take the same record, and one loop runs them inside a single MobX
 * action. Settings of the host are reapplied after the default features, layout and library
 * entries, so that they can replace these. A step that throws ends the loop, and those after it
 * don't run.
 */
import { applyMigrationFallbacks, collectMigrationWarnings } from 'editor-kit/engine'
import { registerDefaultActions } from 'editor-kit/ui/actions'
import { registerBars } from 'editor-kit/ui/bars'
import { usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import { Spacer } from 'editor-kit/ui/design-system'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { type FeatureConfiguration, setDefaultFeaturePredicates } from 'editor-kit/ui/features'
import { addDefaultAssetLibraryEntries } from 'editor-kit/ui/library'
import { applyDefaultPanelLayout } from 'editor-kit/ui/root'
import type { EditorConfiguration, EditorStores, FeatureStore } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import type { EditorOptions } from '../configuration/normalizeEditorConfig'
import { editorConfigMigrators } from '../legacy/migrations'
import { reapplyLegacyUserConfiguration } from '../legacy/reapplyLegacyUserConfiguration'

export type InterfaceStores = EditorStores & { readonly featureStore: FeatureStore }

interface NewEditor {
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
  readonly stores: InterfaceStores
  readonly config: EditorConfiguration
  /** As the host gave it. */
  readonly options: EditorOptions
}

/**
 * Written before the legacy configuration is reapplied, so a value which that step sets under the
 * same key wins.
 */
const engineSettings = {
  'features/transformEditsRetainCoverMode': true,
  'features/enforceAudioBeforeVideoBlocks': true,
  'grid/spacingX': 32,
  'grid/spacingY': 32,
}

/** What every editor begins with. Each may build on those before it. */
const furnishings: readonly ((made: NewEditor) => void)[] = [
  ({ trelvo, config, stores }) =>
    setDefaultFeaturePredicates(trelvo, config as FeatureConfiguration, stores.featureStore),
  ({ trelvo }) => applyDefaultPanelLayout(trelvo),
  ({ trelvo, facade, stores, config }) =>
    registerDefaultActions(trelvo, facade, stores.userInterfaceStore, usesLegacySceneModeChecks(config.featureFlags)),
  ({ trelvo }) => {
    for (const [key, value] of Object.entries(engineSettings)) trelvo.engine.editor.setSetting(key, value)
  },
  ({ trelvo }) => addDefaultAssetLibraryEntries(trelvo, trelvo.engine, trelvo.i18n.translate, trelvo.getBaseURL()),
  ({ trelvo, config }) => reapplyLegacyUserConfiguration(trelvo, config),
  ({ stores: { userInterfaceStore: store } }) => {
    store.registerComponent('zv.zelvan.separator', ({ builder }) => builder.Separator('zv.zelvan.separator'))
    store.unstable_registerViewComponent('zv.zelvan.spacer', Spacer)
  },
  ({ trelvo, facade, stores, config }) => registerBars({ trelvo, facade, store: stores.userInterfaceStore, config }),
  ({ options, config }) => {
    // The migrators are given the host's own options, whereas the logger is taken from the
    // configuration.
    for (const warning of collectMigrationWarnings(editorConfigMigrators, options)) config.logger(warning, 'Warning')
  },
  ({ trelvo, options }) => applyMigrationFallbacks(editorConfigMigrators, options, trelvo.engine),
]

/** Whoever follows the stores hears of all of it at once. */
export function furnishEditor(made: NewEditor): void {
  // The steps run synchronously. A promise returned by one would not be awaited, and what it
  // changed later would fall outside this action.
  runInAction(() => {
    for (const furnish of furnishings) furnish(made)
  })
}
