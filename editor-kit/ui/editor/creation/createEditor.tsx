/*
 * Brings an editor to life on an element of the page and knows how to take it down again. The
 * options are migrated, completed with defaults and put into stores; the interface is rendered
 * early, and the engine, its facade and the editor object follow. Each part that needs cleaning up
 * leaves its undo step in `undoing`, which both `dispose` and the failure path run. One React root
 * serves throughout and is rendered again as the state changes.
 */
import { engineRevision, makerAddresses, migrateConfiguration, normalizeBaseURL, TrelvoEngine } from 'editor-kit/engine'
import { engineVersion } from 'editor-kit/module'
import { addTypingShortcuts } from 'editor-kit/ui/bare-canvas'
import { EngineFacade, forgetTimelineActionBridge } from 'editor-kit/ui/controller'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { cleanupOpfsUploads } from 'editor-kit/ui/files'
import { ConfiguredStateSnapshot } from 'editor-kit/ui/panels'
import { EditorRoot, type EditorRootProps } from 'editor-kit/ui/root'
import {
  ConfigurationStore,
  type EditorConfiguration,
  EngineStore,
  ExperimentalUserInterfaceStore,
  FeatureStore,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { createTranslator } from 'editor-kit/ui/translations'
import { createRoot } from 'react-dom/client'
import { type EditorOptions, normalizeEditorConfig } from '../configuration/normalizeEditorConfig'
import { editorConfigMigrators } from '../legacy/migrations'
import { applyThemeOnceReadable } from './applyThemeOnceReadable'
import { assertBrowser } from './assertBrowser'
import { furnishEditor, type InterfaceStores } from './furnishEditor'
import { mountEditorContainer } from './mountEditorContainer'
import { runStaticCalls } from './staticCalls'
import { Undoing } from './Undoing'
import { warnWithoutScene } from './warnWithoutScene'
import { watchContainerRemoval } from './watchContainerRemoval'

/** What the editor object is made of. */
export interface EditorInternals {
  readonly facade: EngineFacade
  readonly stores: InterfaceStores
  readonly config: EditorConfiguration
  readonly baseURL: string
  /** The element around the whole interface. */
  readonly interfaceElement: HTMLElement
  disableNoSceneWarning(): void
  /** Takes the whole editor down. */
  dispose(): void
}

/** Builds an editor step by step. What fails shows its reason in the editor's place, until the host takes that away. */
export async function createEditor<Editor extends EditorObject>(
  container: string | Element,
  options: EditorOptions,
  construct: (internals: EditorInternals) => Editor,
): Promise<Editor> {
  assertBrowser(options)
  console.log(`[Trelvo] v${engineVersion} Revision ${engineRevision}`)
  const baseURL = normalizeBaseURL(options.baseURL ?? makerAddresses.assets)
  // Migration comes before the defaults, so that settings in former terms are translated before
  // gaps are filled. When it yields nothing, the options are used as given.
  const migrated = migrateConfiguration(editorConfigMigrators, options) ?? options
  const config = normalizeEditorConfig(migrated, baseURL)
  const place = mountEditorContainer(container, config)
  const { internalRenderTarget: interfaceElement } = place

  const stores: InterfaceStores = {
    engineStore: new EngineStore(),
    configurationStore: new ConfigurationStore(config),
    userInterfaceStore: new UserInterfaceStore(),
    experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore(),
    featureStore: new FeatureStore(),
  }
  const i18n = await createTranslator()
  const root = createRoot(interfaceElement)
  // The state tells the phase: empty while the engine starts, with `trelvo` once the editor is
  // ready, with `initError` after a failure.
  const render = (state: Pick<EditorRootProps, 'trelvo' | 'facade' | 'configuredState' | 'initError'>) =>
    root.render(<EditorRoot {...stores} {...place} config={config} i18n={i18n} {...state} />)

  // A step is added right after its part exists, so a failure halfway undoes just what has been
  // set up. The latest goes first, which puts the facade before the engine it was built on.
  const undoing = new Undoing()
  try {
    runStaticCalls({ ...stores, i18n })
    render({})
    const engine = await TrelvoEngine.init({ ...migrated })
    undoing.add(() => engine.dispose())
    engine._restWhileIdle()
    const facade = new EngineFacade(engine, { ...stores, configuration: config, i18n })
    undoing.add(() => facade.dispose())
    // Neither needs the other, so they run side by side. `sweepUploads` catches a failed cleanup,
    // whereas a theme that stays unreadable ends the creation.
    await Promise.all([sweepUploads(options), applyThemeOnceReadable(engine, interfaceElement)])
    undoing.add(addTypingShortcuts(engine, 'zv.zelvan.scope.canvas'))
    // The same function goes to the host and into the undo steps, so it may be called more than
    // once.
    const disableNoSceneWarning = warnWithoutScene(engine, config.logger)
    undoing.add(disableNoSceneWarning)
    // The interface is unmounted while engine and facade still exist, as its components may use
    // them until then. The container goes after the undo steps.
    const dispose = () => {
      root.unmount()
      undoing.run()
      place.remove()
      // React holds whatever its latest event went to, and through it the editor, until there is another.
      document.dispatchEvent(new Event('selectionchange'))
    }
    const trelvo = construct({ facade, stores, config, baseURL, interfaceElement, disableNoSceneWarning, dispose })
    undoing.add(() => forgetTimelineActionBridge(trelvo))
    // Can't be set earlier, because the editor object is itself constructed from the facade.
    facade.trelvo = trelvo
    furnishEditor({ trelvo, facade, stores, config, options })
    const configuredState = new ConfiguredStateSnapshot(facade, stores.userInterfaceStore, stores.featureStore)
    render({ trelvo, facade, configuredState })
    return trelvo
  } catch (error) {
    // Unlike `dispose`, this leaves the root and the container in place, as both are needed to
    // show the error. They go when the container is removed, and the caller's promise rejects
    // without waiting for that.
    undoing.run()
    render({ initError: error })
    watchContainerRemoval(place.publicStylingContainer, () => {
      root.unmount()
      place.remove()
    })
    throw error
  }
}

/** Old uploads only take room: an editor works without their going. */
async function sweepUploads({ logger }: EditorOptions): Promise<void> {
  // Uses the logger from the host's own options, so without one a failed cleanup goes unreported.
  try {
    await cleanupOpfsUploads()
  } catch (error) {
    logger?.(error instanceof Error ? error.message : 'OPFS cleanup failed', 'Error')
  }
}
