import { resolveFlowSettings } from '../flow/flowFile'
import type { FlowSettings } from '../flow/flowSettings'
import type { EditorConfig } from './EditorConfig'
import editorCatalog from './editor-catalog.json'
import { resolveConfig } from './resolveConfig'
import { setupIdOf } from './setupFacts'
import { configurationFile, type EditorSetup, type SetupPages, validateEditorCatalog } from './validateEditorCatalog'

/** The setups that the window knows. A fault in their files is a fault of the build, so it stops the application here. */
export const editorSetups: readonly EditorSetup[] = validateEditorCatalog(editorCatalog).setups

/** A new configuration, the caller's own, for the setup that an id or a letter code names. */
export function configForSetup(value: string): EditorConfig {
  return resolveConfig(configurationFile(editorSetup(setupIdOf(value) ?? value).configurationFile))
}

export function setupPages(id: string): SetupPages {
  return editorSetup(id).pages
}

export function flowSettingsForSetup(id: string): FlowSettings {
  return resolveFlowSettings(configurationFile(editorSetup(id).configurationFile))
}

function editorSetup(id: string): EditorSetup {
  const setup = editorSetups.find((entry) => entry.id === id)
  if (!setup) throw new Error(`Unknown editor setup: ${id}`)
  return setup
}
