import type { EditorConfig } from 'configurations'
import { prepareEngine, TrelvoEngine } from 'editor-kit'
import { attachKeyboard } from 'editor-kit/ui'
import { EditorController } from '../controller/EditorController'
import { fetchEmojiFont } from '../resources/emojiFont'
import { guardEmptyCanvasDraws } from '../resources/guardEmptyCanvasDraws'
import { workspaceResourcesPlugin } from '../resources/workspaceResources'
import type { EditorSaveEnvelope } from '../surface/EditorSurfaceHandle'

const engineOptions = { baseURL: './assets/' }

/** Lets come what every editor needs. An editor that misses something asks for it again, and says what fails. */
export function prepareEditor(): void {
  for (const coming of [prepareEngine(engineOptions), fetchEmojiFont()]) coming.catch(() => {})
}

interface CreationOptions {
  /** Of the stored scene, where it has an archive. */
  readonly archiveUrl?: string | null
  readonly firstPageOnly?: boolean
  readonly showOutsidePage?: boolean
  /** Whose files the scene may use. */
  readonly designId?: string
}

/**
 * Builds the editor of one design tab inside an element: today the engine's canvas with its keyboard. Without a stored scene it
 * begins with an empty page.
 */
export async function createDesignEditor(
  host: HTMLElement,
  config: EditorConfig,
  saved?: Pick<EditorSaveEnvelope, 'config' | 'scene'>,
  { archiveUrl, firstPageOnly = false, showOutsidePage = false, designId }: CreationOptions = {},
): Promise<EditorController> {
  guardEmptyCanvasDraws()
  prepareEditor()
  const engine = await TrelvoEngine.init(engineOptions)
  const controller = new EditorController(engine, saved?.config ?? config)
  try {
    if (engine.element) host.append(engine.element)
    controller.registerCleanup(attachKeyboard(engine, host))
    await engine.addPlugin(workspaceResourcesPlugin(designId))
    Object.assign(controller.display, { firstPageOnly, showOutsidePage })
    await controller.open({ scene: saved?.scene, archiveUrl })
    for (const follow of [engine.editor.onHistoryUpdated, engine.block.onSelectionChanged])
      controller.registerCleanup(follow(controller.followPages))
    return controller
  } catch (error) {
    controller.dispose()
    throw error
  }
}
