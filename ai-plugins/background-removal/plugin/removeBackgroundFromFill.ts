/*
 * Replaces the picture of a block's image fill with one whose background has been removed. A fill
 * with a source set takes one path and a fill with a single image file the other; each gives
 * runFillProcessing a step that makes the new picture and a step that writes it. The making step
 * asks processOf for either the custom process or the one from cutOut, which works with the
 * library. The fill is written only after the whole result exists.
 */
import type { BlockId, SourceSetEntry } from 'editor-kit/module'
import { engineVersion } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import {
  applyForegroundMask,
  type BackgroundRemovalConfiguration,
  createForegroundMask,
  removeImageBackground,
  supportsShaderF16,
} from '../library'
import { type Report, readFill, runFillProcessing } from '../processing/runFillProcessing'
import { pluginId } from './identity'
import { chooseSourceForProcessing, smallestOf, toProcessableImage, uploadProcessedFill } from './pictureSources'

/** Makes new pictures of old ones. */
interface PictureProcess {
  /**
   * An answer of undefined ends the run without a commit, and removeBackgroundFromFill then gives
   * false.
   */
  processSourceSet(sources: readonly SourceSetEntry[]): Promise<readonly SourceSetEntry[] | undefined>
  processImageFileURI(address: string): Promise<string | undefined>
}

export type BackgroundRemovalProvider =
  | { readonly type: '@zelvan/background-removal'; readonly configuration?: BackgroundRemovalConfiguration }
  | ({ readonly type: 'custom' } & PictureProcess)

const progressPauseMs = 100

/** Cuts out the picture of a block, in all its sizes where it has several. Answers whether it is cut out. */
export async function removeBackgroundFromFill(
  trelvo: TrelvoEditorSDK,
  blockId: BlockId,
  provider: BackgroundRemovalProvider,
): Promise<boolean> {
  const { block } = trelvo.engine
  const plugin = { pluginId, version: engineVersion }
  const { fillId, initialSourceSet, initialImageFileURI } = readFill(trelvo, blockId)
  // A source set wins over a single image file, whose address stays untouched on this path.
  if (initialSourceSet.length > 0) {
    // The provider is resolved inside the run, so an unknown type makes the run answer false
    // instead of rejecting.
    const processFill = async (report: Report) => processOf(provider, trelvo, report).processSourceSet(initialSourceSet)
    const commitProcessing = (sources: readonly SourceSetEntry[]) => {
      block.setSourceSet(fillId, 'fill/image/sourceSet', [...sources])
      const smallest = smallestOf(sources)
      if (smallest) block.setString(fillId, 'fill/image/previewFileURI', smallest.uri)
    }
    return runFillProcessing(blockId, trelvo, { processFill, commitProcessing }, plugin)
  }
  if (!initialImageFileURI) throw new Error('No source or image file URI found')
  const processFill = async (report: Report) =>
    processOf(provider, trelvo, report).processImageFileURI(initialImageFileURI)
  const commitProcessing = (address: string) => {
    block.setString(fillId, 'fill/image/imageFileURI', address)
    block.setString(fillId, 'fill/image/previewFileURI', '')
  }
  return runFillProcessing(blockId, trelvo, { processFill, commitProcessing }, plugin)
}

function processOf(provider: BackgroundRemovalProvider, trelvo: TrelvoEditorSDK, report: Report): PictureProcess {
  switch (provider.type) {
    case '@zelvan/background-removal':
      return cutOut(trelvo, provider.configuration, report)
    case 'custom':
      // A custom process never receives `report`, so the block's progress stays at the 0 it began
      // with.
      return provider
    default:
      throw new Error('Unknown background removal provider')
  }
}

/** On the person's own machine. */
function cutOut(
  trelvo: TrelvoEditorSDK,
  given: BackgroundRemovalConfiguration | undefined,
  report: Report,
): PictureProcess {
  // The order of the spread matters: a given `publicPath` replaces the default above it, while
  // `device` and `progress` below it have the last word. Shader support is only asked for when no
  // device is given.
  const configure = async (): Promise<BackgroundRemovalConfiguration> => ({
    publicPath: trelvo.getBaseURL(),
    ...given,
    device: given?.device ?? ((await supportsShaderF16()) ? 'gpu' : 'cpu'),
    progress: withPauses((key, current, total) => {
      // 30 of 120 is reported as 0.25. Once the run is no longer wanted, `report` answers false
      // and the caller's own callback stays silent, though the work itself goes on.
      if (report(current / total)) given?.progress?.(key, current, total)
    }),
  })
  return {
    /** One mask serves all sizes. */
    async processSourceSet(sources) {
      const chosen = chooseSourceForProcessing(sources)
      if (!chosen) throw new Error('No source found')
      const configuration = await configure()
      const mask = await createForegroundMask(await toProcessableImage(chosen.uri, trelvo), configuration)
      // The results keep the order of the sources, and one failure rejects them all, so a partly
      // processed set is never committed.
      return Promise.all(
        sources.map(async (source) => {
          const picture = await applyForegroundMask(await toProcessableImage(source.uri, trelvo), mask, configuration)
          return { ...source, uri: await uploadProcessedFill(picture, source.uri, trelvo) }
        }),
      )
    },
    async processImageFileURI(address) {
      const picture = await removeImageBackground(await toProcessableImage(address, trelvo), await configure())
      return uploadProcessedFill(picture, address, trelvo)
    },
  }
}

/** Each report draws the block anew. */
function withPauses(
  tell: NonNullable<BackgroundRemovalConfiguration['progress']>,
): NonNullable<BackgroundRemovalConfiguration['progress']> {
  let lastMs = Number.NEGATIVE_INFINITY
  return (key, current, total) => {
    const nowMs = performance.now()
    // Calls that come too early are dropped, not delayed, and don't move `lastMs`: of calls at 0,
    // 60 and 120 ms, the first and third pass. Negative infinity lets the very first one through.
    if (nowMs - lastMs < progressPauseMs) return
    lastMs = nowMs
    tell(key, current, total)
  }
}
