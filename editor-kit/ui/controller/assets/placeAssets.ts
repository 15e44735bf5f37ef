import type { ApplyMiddleware } from 'editor-kit/api'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import {
  convertBlockColorsToColorMode,
  createBackgroundTrack,
  getPageDurationSourceTrack,
  insertAfterLeadingAudio,
  isAudioBlock,
  isTextBlock,
  isVideoCapableMode,
  stopAllPagePlayback,
  usesLegacySceneModeChecks,
} from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { documentFocusId } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import { isLoopingAsset, setMediaLooping, trimMediaToClip } from './clipMedia'

/** Assets that take the place of the whole design. */
const sceneTypes: readonly unknown[] = [
  'application/ozm-template-string',
  'application/ozm-scene-string',
  'application/ozm-scene-archive',
  'scene/zip',
]

/** What holds for every asset that becomes a block, whoever places it: its colours, its frame, and its time on the page. */
export const placeAssets =
  (facade: EngineFacade): ApplyMiddleware =>
  async (sourceId, asset, next, { clipType }) => {
    const isScene = sceneTypes.includes(asset.meta?.mimeType)
    if (isScene) endPreview(facade)
    const placed = await next(sourceId, asset)
    if (isScene) await showScene(facade)
    else if (placed !== undefined) finishBlock(facade, placed, asset, clipType)
    return placed
  }

function endPreview(facade: EngineFacade): void {
  if (facade.roles.previewRole === null) return
  runInAction(() => {
    facade.getUndoManager().deactivatePreviewUndoStack()
    facade.roles.setPreviewRole(null)
  })
}

async function showScene(facade: EngineFacade): Promise<void> {
  facade.engineStore.setActiveFocusRegion('canvas')
  facade.requestFocus(facade.engine.block.findAllSelected()[0] ?? documentFocusId)
  await facade.trelvo?.actions.run('zoom.toPage', { page: 'first', autoFit: true, animate: false })
}

function finishBlock(facade: EngineFacade, id: BlockId, asset: ResultAsset, clipType: string | undefined): void {
  const { engine, configuration, configurationStore } = facade
  const { block, scene } = engine
  convertBlockColorsToColorMode(id, engine, configurationStore.colorPickerColorMode)
  if (isTextBlock(engine, id)) {
    if (block.getTextOnPath(id) === null) {
      block.setWidthMode(id, 'Auto')
      block.setHeightMode(id, 'Auto')
    }
    block.setBool(id, 'text/clipLinesOutsideOfFrame', true)
  } else if (asset.label) block.setMetadata(id, 'fallback-name', asset.label)

  const page = facade.getParentPageOfDesignElement(id)
  const hasTime = block.supportsDuration(id) && block.supportsTimeOffset(id)
  const isVideo = isVideoCapableMode(scene.getMode(), usesLegacySceneModeChecks(configuration.featureFlags))
  if (page === null || !hasTime || !isVideo) return
  if (isLoopingAsset(asset.meta)) setMediaLooping(engine, id, true)
  stopAllPagePlayback(engine)
  if (clipType === 'clip' && !configuration.featureFlags?.usePageAsClip) {
    block.fillParent(id)
    block.appendChild(getPageDurationSourceTrack(engine, page) ?? createBackgroundTrack(engine, page), id)
  } else placeInTime(facade, page, id)
  void trimMediaToClip(engine, id)
  if (isAudioBlock(engine, id)) insertAfterLeadingAudio(id, engine)
}

/** At the playhead for as long as the page goes on, a little earlier where hardly anything of it is left. */
function placeInTime({ engine: { block } }: EngineFacade, page: BlockId, id: BlockId): void {
  const pageDuration = block.getDuration(page)
  // A page without a length has no time yet, and would leave the block none.
  if (pageDuration === 0) return
  const playhead = block.getPlaybackTime(page)
  const rest = pageDuration - playhead
  const duration = Math.max(Math.min(1, pageDuration), Math.min(rest, block.getDuration(id)))
  block.setTimeOffset(id, playhead - Math.max(0, duration - rest))
  block.setDuration(id, duration)
}
