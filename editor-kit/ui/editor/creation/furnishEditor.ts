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
  readonly editor: EditorObject
  readonly facade: EngineFacade
  readonly stores: InterfaceStores
  readonly config: EditorConfiguration
  /** As the host gave it. */
  readonly options: EditorOptions
}

const engineSettings = {
  'features/transformEditsRetainCoverMode': true,
  'features/enforceAudioBeforeVideoBlocks': true,
  'grid/spacingX': 32,
  'grid/spacingY': 32,
}

/** What every editor begins with. Each may build on those before it. */
const furnishings: readonly ((made: NewEditor) => void)[] = [
  ({ editor, config, stores }) =>
    setDefaultFeaturePredicates(editor, config as FeatureConfiguration, stores.featureStore),
  ({ editor }) => applyDefaultPanelLayout(editor),
  ({ editor, facade, stores, config }) =>
    registerDefaultActions(editor, facade, stores.userInterfaceStore, usesLegacySceneModeChecks(config.featureFlags)),
  ({ editor }) => {
    for (const [key, value] of Object.entries(engineSettings)) editor.engine.editor.setSetting(key, value)
  },
  ({ editor }) => addDefaultAssetLibraryEntries(editor, editor.engine, editor.i18n.translate, editor.getBaseURL()),
  ({ editor, config }) => reapplyLegacyUserConfiguration(editor, config),
  ({ stores: { userInterfaceStore: store } }) => {
    store.registerComponent('zv.zelvan.separator', ({ builder }) => builder.Separator('zv.zelvan.separator'))
    store.unstable_registerViewComponent('zv.zelvan.spacer', Spacer)
  },
  ({ editor, facade, stores, config }) => registerBars({ editor, facade, store: stores.userInterfaceStore, config }),
  ({ options, config }) => {
    for (const warning of collectMigrationWarnings(editorConfigMigrators, options)) config.logger(warning, 'Warning')
  },
  ({ editor, options }) => applyMigrationFallbacks(editorConfigMigrators, options, editor.engine),
]

/** Whoever follows the stores hears of all of it at once. */
export function furnishEditor(made: NewEditor): void {
  runInAction(() => {
    for (const furnish of furnishings) furnish(made)
  })
}
