import type { BlockId, SceneMode } from 'editor-kit/module'
import {
  convertBlockColorsToColorMode,
  isDesignCapableMode,
  isLegacyVideoMode,
  isVideoCapableMode,
  usesLegacySceneModeChecks,
} from 'editor-kit/ui/design-rules'
import type { EngineFacade, PageFormat } from 'editor-kit/ui/editor-context'
import { documentFocusId } from 'editor-kit/ui/stores'
import { builtInPageFormat } from './pageFormats'
import { applyPageFormat, spacePages } from './sceneSetup'

/** Opens a new design of one empty page. */
export async function initializeEmptyScene(
  editor: EngineFacade,
  mode: SceneMode | null,
  preset?: PageFormat['preset'],
): Promise<BlockId> {
  const { engine, configuration, configurationStore } = editor
  const { block, scene } = engine
  const legacyChecks = usesLegacySceneModeChecks(configuration.featureFlags)
  const root = scene.create('Free')
  if (mode) scene.setMode(mode)
  const hasStack = isDesignCapableMode(mode, legacyChecks)
  if (hasStack) scene.setLayout('VerticalStack')
  applyPageFormat(editor, root, preset ? { preset } : await choosePageFormat(editor, mode))
  if (hasStack) spacePages(editor, 48)
  else engine.editor.setSetting('page/title/show', false)

  const page = editor.addPage()
  if (isLegacyVideoMode(mode, legacyChecks)) {
    block.setColor(block.getFill(page), 'fill/color/value', { r: 0, g: 0, b: 0, a: 1 })
    convertBlockColorsToColorMode(page, engine, configurationStore.colorPickerColorMode)
  }
  if (isVideoCapableMode(mode, legacyChecks)) {
    block.setDuration(page, 0)
    if (!configuration.featureFlags?.usePageAsClip) block.removePageDurationSource(page)
  }
  editor.getUndoManager().reset()
  await editor.waitForCanvas()
  await editor.trelvo?.actions.run('zoom.toPage', { page: 'first', autoFit: true })
  editor.engineStore.setActiveFocusRegion('canvas')
  editor.requestFocus(block.findAllSelected()[0] ?? documentFocusId)
  return root
}

async function choosePageFormat(editor: EngineFacade, mode: SceneMode | null): Promise<PageFormat> {
  const { engine, trelvo } = editor
  const given = trelvo?.ui.getAssetLibraryEntry('zv.zelvan.pagePresets')?.sourceIds ?? []
  const sources = typeof given !== 'function' ? given : trelvo ? given({ engine, trelvo, currentIds: [] }) : []
  const found = await editor.getDefaultPageFormatFromAssetSource(sources)
  if (found) return found
  editor.log(
    [
      'No default page format could be found.',
      `Make sure the asset sources listed in the config (${sources}) are available before creating the scene.`,
      'If you are using `addDefaultAssetSources`, make sure to `await` the call before initializing the scene.',
      'await trelvo.addDefaultAssetSources();',
    ].join('\n\n'),
    'Warning',
  )
  return builtInPageFormat(editor, mode)
}
