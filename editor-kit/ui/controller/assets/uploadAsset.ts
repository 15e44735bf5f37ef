import type { AssetDefinition, AssetMeta, ResultAsset } from 'editor-kit/module'
import { isVideoCapableMode, usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import type {
  EngineFacade,
  UploadHandler,
  UploadOptions,
  UploadPlace,
  UploadProgress,
} from 'editor-kit/ui/editor-context'
import { detectMimeType, takeInFile } from 'editor-kit/ui/files'
import { measureMediaFile } from '../media/measureMediaFile'
import { createAssetSourceHandle } from './createAssetSourceHandle'
import { replacementEvent } from './replacementEvent'

/** Stores a file of the person's, completes what is known of it, and adds and applies it where that is asked for. */
export async function uploadAsset(
  facade: EngineFacade,
  given: File,
  onProgress: UploadProgress,
  upload: UploadHandler | undefined,
  options: UploadOptions = {},
): Promise<AssetDefinition> {
  if (!upload) throw new Error('No upload handler configured')
  const file = await takeInFile(given)
  const mimeType = await detectMimeType(file)
  if (!mimeType) throw new Error('No mime type found')
  try {
    const stored = await upload(file, onProgress, options.addToAssetSource)
    const asset = { ...stored, meta: await completeMeta(facade, file, mimeType, stored.meta ?? {}, options) }
    if (!options.addToAssetSource) return asset
    await options.after
    return await register(facade, { ...asset, meta: { mimeType, ...asset.meta } }, options.addToAssetSource, options)
  } catch (error) {
    console.error(error)
    throw error
  }
}

/** What moves has a duration, what is seen a size. The handler's own word comes first, then the caller's; else the file is measured. */
async function completeMeta(
  { engine, configuration }: EngineFacade,
  file: File,
  mimeType: string,
  meta: AssetMeta,
  { size, duration: givenDuration }: UploadOptions,
): Promise<AssetMeta> {
  const isVideo = isVideoCapableMode(engine.scene.getMode(), usesLegacySceneModeChecks(configuration.featureFlags))
  const isAnimated = isVideo && (mimeType === 'image/gif' || mimeType === 'image/apng')
  const { width = size?.width, height = size?.height, duration = givenDuration } = meta
  const withDuration = async (): Promise<AssetMeta> => {
    const known = { ...meta, ...(width !== undefined && { width }), ...(height !== undefined && { height }) }
    if (duration !== undefined) return { ...known, duration: String(duration) }
    const measured = await measureMediaFile(file)
    return { width: measured.width, height: measured.height, ...known, duration: String(measured.duration) }
  }

  if (isAnimated) {
    const kind = mimeType === 'image/apng' ? 'apng' : 'gif'
    return { ...(await withDuration()), kind, looping: true, fillType: '//zv.zelvan.ozm/fill/video' }
  }
  if (mimeType.startsWith('video/') || mimeType === 'application/json') return withDuration()
  if (mimeType.startsWith('audio/')) {
    return { ...meta, duration: String(duration ?? (await measureMediaFile(file)).duration) }
  }
  if (!mimeType.startsWith('image/')) return meta
  if (width !== undefined && height !== undefined) return { ...meta, width, height }
  const measured = await measureMediaFile(file)
  return { ...meta, width: measured.width, height: measured.height }
}

async function register(
  facade: EngineFacade,
  given: AssetDefinition,
  { sourceId, group }: UploadPlace,
  { skipRegister, applyAssetAfterUpload, applyAssetTarget }: UploadOptions,
): Promise<AssetDefinition> {
  const source = createAssetSourceHandle(sourceId, facade.engine)
  const groups = given.groups ?? [group ?? (await source.getGroups())[0]].filter((name) => name !== undefined)
  const asset = { ...given, groups }
  if (!skipRegister) {
    source.addAsset(asset)
    facade.engine.asset.assetSourceContentsChanged(sourceId)
    facade.getUIEventEmitter().emit('element.register')
  }
  if (applyAssetAfterUpload) {
    const { label, tags: _, ...facts } = asset
    const text = typeof label === 'object' ? label[facade.configurationStore.locale] : label
    const applied: ResultAsset = { ...facts, ...(text && { label: text }), context: { sourceId }, active: false }
    if (applyAssetTarget === 'replace') await replaceSelected(facade, sourceId, applied)
    else {
      await source.applyAsset(applied)
      facade.getUIEventEmitter().emit('action.block.add')
    }
  }
  return asset
}

async function replaceSelected(facade: EngineFacade, sourceId: string, asset: ResultAsset): Promise<void> {
  const { asset: assets, block } = facade.engine
  const [selected] = block.findAllSelected()
  // The person has turned away while the file was stored. It is in its source.
  if (selected === undefined) return
  const event = replacementEvent(facade, selected)
  await assets.applyToBlock(sourceId, asset, selected)
  if (event) facade.getUIEventEmitter().emit(event)
}
