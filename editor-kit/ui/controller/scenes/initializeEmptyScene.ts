/*
 * Builds a scene with one page and hands it over ready for work. The mode decides on layout,
 * titles, background and duration, while the page format comes from the given preset, an asset
 * source or the built-in choice. The format is applied before the page is added, because a new
 * page can take its size from it. Zoom and focus come last, once the canvas is there.
 */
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
  facade: EngineFacade,
  mode: SceneMode | null,
  preset?: PageFormat['preset'],
): Promise<BlockId> {
  const { engine, configuration, configurationStore } = facade
  const { block, scene } = engine
  const legacyChecks = usesLegacySceneModeChecks(configuration.featureFlags)
  const root = scene.create('Free')
  if (mode) scene.setMode(mode)
  const hasStack = isDesignCapableMode(mode, legacyChecks)
  // Needed before addPage runs, which puts pages into a stack only if the layout isn't 'Free'.
  if (hasStack) scene.setLayout('VerticalStack')
  applyPageFormat(facade, root, preset ? { preset } : await choosePageFormat(facade, mode))
  if (hasStack) spacePages(facade, 48)
  else engine.editor.setSetting('page/title/show', false)

  const page = facade.addPage()
  if (isLegacyVideoMode(mode, legacyChecks)) {
    block.setColor(block.getFill(page), 'fill/color/value', { r: 0, g: 0, b: 0, a: 1 })
    // addPage has already converted the page's colours, so the black written after it needs a
    // conversion of its own.
    convertBlockColorsToColorMode(page, engine, configurationStore.colorPickerColorMode)
  }
  if (isVideoCapableMode(mode, legacyChecks)) {
    block.setDuration(page, 0)
    if (!configuration.featureFlags?.usePageAsClip) block.removePageDurationSource(page)
  }
  // Comes after the set-up, so that undo doesn't take the first page apart.
  facade.getUndoManager().reset()
  await facade.waitForCanvas()
  await facade.trelvo?.actions.run('zoom.toPage', { page: 'first', autoFit: true })
  facade.engineStore.setActiveFocusRegion('canvas')
  // addPage selected the page, so the focus goes there, or to the document if nothing is selected.
  facade.requestFocus(block.findAllSelected()[0] ?? documentFocusId)
  return root
}

async function choosePageFormat(facade: EngineFacade, mode: SceneMode | null): Promise<PageFormat> {
  const { engine, trelvo } = facade
  const given = trelvo?.ui.getAssetLibraryEntry('zv.zelvan.pagePresets')?.sourceIds ?? []
  // The configured ids may be a list or a function that computes one; the function needs trelvo to
  // be called.
  const sources = typeof given !== 'function' ? given : trelvo ? given({ engine, trelvo, currentIds: [] }) : []
  const found = await facade.getDefaultPageFormatFromAssetSource(sources)
  if (found) return found
  facade.log(
    [
      'No default page format could be found.',
      `Make sure the asset sources listed in the config (${sources}) are available before creating the scene.`,
      'If you are using `addDefaultAssetSources`, make sure to `await` the call before initializing the scene.',
      'await trelvo.addDefaultAssetSources();',
    ].join('\n\n'),
    'Warning',
  )
  return builtInPageFormat(facade, mode)
}
