import type { ApplyToBlockMiddleware } from 'editor-kit/api'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import { refitEnclosingGroups } from 'editor-kit/ui/clips'
import {
  getPageDurationSourceTrack,
  isCaptionBlock,
  isPageBlock,
  isTextBlock,
  isVideoCapableMode,
  usesLegacySceneModeChecks,
} from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { transitionsId } from 'editor-kit/ui/frame'
import { isLoopingAsset, setMediaLooping, trimMediaToClip } from './clipMedia'

const shapePrefix = '//zv.zelvan.ozm/shape/'
const pictureFills: readonly string[] = ['//zv.zelvan.ozm/fill/image', '//zv.zelvan.ozm/fill/video']

/** A block that takes a shape keeps everything else that it has. */
export const replaceShape =
  ({ engine: { block } }: Pick<EngineFacade, 'engine'>): ApplyToBlockMiddleware =>
  async (sourceId, asset, target, next) => {
    const { shapeType, fillType, vectorPath, width, height } = asset.meta ?? {}
    // Pictures say in which shape they are placed, and change only what is seen in it.
    const isPicture = fillType !== undefined && pictureFills.includes(fillType)
    if (!shapeType || isPicture || !block.supportsShape(target)) return next(sourceId, asset, target)
    const type = shapeType.startsWith(shapePrefix) ? shapeType.slice(shapePrefix.length) : shapeType
    const shape = block.createShape(type)
    try {
      if (type === 'vector_path' && vectorPath) {
        block.setString(shape, 'shape/vector_path/path', vectorPath)
        block.setFloat(shape, 'shape/vector_path/width', Number(width ?? 0))
        block.setFloat(shape, 'shape/vector_path/height', Number(height ?? 0))
      }
      block.setShape(target, shape)
    } catch (error) {
      block.destroy(shape)
      throw error
    }
  }

/** A clip that takes another medium never lasts longer than that. */
export const fitMedia =
  (facade: EngineFacade): ApplyToBlockMiddleware =>
  async (sourceId, asset, target, next) => {
    await next(sourceId, asset, target)
    const { engine, configuration } = facade
    // A format cuts what is there, a caption takes over a style, a transition leads to the next clip: none has another content.
    if (asset.payload?.transformPreset || sourceId === transitionsId || isCaptionBlock(engine, target)) return
    const { block, scene } = engine
    if (isVideoCapableMode(scene.getMode(), usesLegacySceneModeChecks(configuration.featureFlags))) {
      setMediaLooping(engine, target, isLoopingAsset(asset.meta))
      fitDuration(facade, target, asset)
      await trimMediaToClip(engine, target, 0)
    }
    if (asset.label && !isTextBlock(engine, target)) block.setMetadata(target, 'fallback-name', asset.label)
    block.setKind(target, asset.meta?.kind ?? '')
  }

function fitDuration({ engine }: EngineFacade, target: BlockId, { meta }: ResultAsset): void {
  const { block } = engine
  const duration = Number.parseFloat(String(meta?.duration))
  if (Number.isNaN(duration)) return
  if (isPageBlock(engine, target)) {
    const isItsOwnSource = !getPageDurationSourceTrack(engine, target) || block.isPageDurationSource(target)
    if (isItsOwnSource) block.setDuration(target, duration)
  } else if (block.supportsDuration(target) && duration < block.getDuration(target)) {
    block.setDuration(target, duration)
    refitEnclosingGroups(engine, target)
  }
}
