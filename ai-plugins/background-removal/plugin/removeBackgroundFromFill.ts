import type { BlockId, SourceSetEntry } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import {
  applyForegroundMask,
  type BackgroundRemovalConfiguration,
  createForegroundMask,
  removeImageBackground,
  supportsShaderF16,
} from '../library'
import type { FillProcessingStateStore, ProcessedFill } from '../processing/FillProcessingStateStore'
import { runFillProcessing } from '../processing/runFillProcessing'
import { pluginVersion } from './identity'
import { chooseSourceForProcessing, smallestOf, toProcessableImage, uploadProcessedFill } from './pictureSources'

type ProcessSourceSet = (sources: readonly SourceSetEntry[]) => Promise<readonly SourceSetEntry[] | undefined>
type ProcessImageFile = (address: string) => Promise<string | undefined>

export type BackgroundRemovalProvider =
  | { readonly type: '@zelvan/background-removal'; readonly configuration?: BackgroundRemovalConfiguration }
  | {
      readonly type: 'custom'
      readonly processSourceSet: ProcessSourceSet
      readonly processImageFileURI: ProcessImageFile
    }

const progressPauseMs = 100

/** Begins a run for the block. */
export async function removeBackgroundFromFill(
  editor: TrelvoEditorSDK,
  block: BlockId,
  store: FillProcessingStateStore,
  provider: BackgroundRemovalProvider,
): Promise<void> {
  const { block: blocks } = editor.engine
  if (!blocks.hasFill(block)) throw new Error('Block does not support fill')
  const { initialSourceSet, initialImageFileURI } = store.readPicture(blocks.getFill(block))
  const hasSources = initialSourceSet.length > 0
  if (!hasSources && !initialImageFileURI) throw new Error('No source or image file URI found')
  switch (provider.type) {
    case '@zelvan/background-removal': {
      const configuration = {
        publicPath: editor.getBaseURL(),
        ...provider.configuration,
        device: provider.configuration?.device ?? ((await supportsShaderF16()) ? 'gpu' : 'cpu'),
        progress: reportProgress(block, store, provider.configuration?.progress),
      }
      return hasSources
        ? processSourceSetFill(block, editor, store, configuration)
        : processImageFileFill(block, editor, store, configuration)
    }
    case 'custom':
      return hasSources
        ? processSourceSetFill(block, editor, store, {}, provider.processSourceSet)
        : processImageFileFill(block, editor, store, {}, provider.processImageFileURI)
    default:
      throw new Error('Unknown background removal provider')
  }
}

/** One mask serves all sizes of a picture. */
function processSourceSetFill(
  block: BlockId,
  editor: TrelvoEditorSDK,
  store: FillProcessingStateStore,
  configuration: BackgroundRemovalConfiguration,
  processSourceSet?: ProcessSourceSet,
): Promise<void> {
  const cutOutAll: ProcessSourceSet = async (sources) => {
    const chosen = chooseSourceForProcessing(sources)
    if (!chosen) throw new Error('No source found')
    const mask = await createForegroundMask(await toProcessableImage(chosen.uri, editor), configuration)
    return Promise.all(
      sources.map(async (source) => {
        const picture = await applyForegroundMask(await toProcessableImage(source.uri, editor), mask, configuration)
        return { ...source, uri: await uploadProcessedFill(picture, source.uri, editor) }
      }),
    )
  }
  const process = processSourceSet ?? cutOutAll
  const processor = {
    processFill: ({ initialSourceSet }: ProcessedFill) => process(initialSourceSet),
    commitProcessing(sources: readonly SourceSetEntry[], { fillId }: ProcessedFill) {
      const { block: blocks } = editor.engine
      blocks.setSourceSet(fillId, 'fill/image/sourceSet', [...sources])
      const smallest = smallestOf(sources)
      if (smallest) blocks.setString(fillId, 'fill/image/previewFileURI', smallest.uri)
    },
  }
  return runFillProcessing(block, editor, store, processor, pluginVersion)
}

function processImageFileFill(
  block: BlockId,
  editor: TrelvoEditorSDK,
  store: FillProcessingStateStore,
  configuration: BackgroundRemovalConfiguration,
  processImageFile?: ProcessImageFile,
): Promise<void> {
  const cutOut: ProcessImageFile = async (address) => {
    const picture = await removeImageBackground(await toProcessableImage(address, editor), configuration)
    return uploadProcessedFill(picture, address, editor)
  }
  const process = processImageFile ?? cutOut
  const processor = {
    processFill: ({ initialImageFileURI }: ProcessedFill) => process(initialImageFileURI),
    commitProcessing(address: string, { fillId }: ProcessedFill) {
      const { block: blocks } = editor.engine
      blocks.setString(fillId, 'fill/image/imageFileURI', address)
      blocks.setString(fillId, 'fill/image/previewFileURI', '')
    },
  }
  return runFillProcessing(block, editor, store, processor, pluginVersion)
}

/** Each report changes the block, so they come with pauses. */
function reportProgress(
  block: BlockId,
  store: FillProcessingStateStore,
  tell: BackgroundRemovalConfiguration['progress'],
): NonNullable<BackgroundRemovalConfiguration['progress']> {
  let lastMs = Number.NEGATIVE_INFINITY
  return (key, current, total) => {
    const nowMs = performance.now()
    if (nowMs - lastMs < progressPauseMs) return
    lastMs = nowMs
    const state = store.get(block)
    if (state.status !== 'PROCESSING' || !store.isConsistent(block)) return
    tell?.(key, current, total)
    store.set(block, { ...state, progress: { key, current, total } })
  }
}
