import { lateChangesOf } from 'editor-kit/api'
import { newId } from 'editor-kit/ids'
import type { FinishedGeneration, ImageOutput, StreamedGeneration } from '../../contract'
import { addToHistory } from '../../history'
import { hasImageFill, measureImageUri } from '../../media'
import { createResultAsset } from '../../results'
import { untilAborted } from '../../run'
import { type ResultTarget, type ShownResult, standInsOf } from './ResultTarget'
import { pictureUri, replacePicture } from './replacePicture'

/** Greater differences between the proportions of two pictures make the old crop useless. */
const aspectTolerance = 0.001

/** Shows a picture in the place of the target's own, in the same crop where it has the same proportions. */
export async function showPicture(
  result: FinishedGeneration | StreamedGeneration,
  target: ResultTarget,
): Promise<ShownResult> {
  const { engine, blockIds, abortSignal } = target
  if (blockIds.length !== 1) throw new Error('Only one block is supported for image generation')
  if (result.type === 'async') throw new Error('Streaming generation is not supported yet from a panel')
  const { output } = result
  if (output.kind !== 'image' || typeof output.url !== 'string')
    throw new Error('Output kind from generation is not an image')

  // An abort ends the wait but not the work: the picture can still reach the history afterwards.
  const picture = await untilAborted(keepPicture(output, target), abortSignal)
  const [standIn] = standInsOf(engine, blockIds)
  if (standIn === undefined) return { output, accept() {} }
  const former = pictureUri(engine, standIn)
  if ((await untilAborted(engine.editor.getMimeType(former), abortSignal)) === 'image/svg+xml')
    throw new Error('SVG images are not supported')
  const before = await untilAborted(measureImageUri(former, engine), abortSignal)
  // Old 40 × 40 and new 80 × 20 give |1 − 4| = 3, so the old crop is dropped. `accept` uses the
  // same decision for the block.
  const hasOtherAspect = Math.abs(before.width / before.height - picture.width / picture.height) > aspectTolerance

  const layIn = lateChangesOf(engine).write(standIn, () => replacePicture(engine, standIn, picture, hasOtherAspect))
  await untilAborted(engine.block.forceLoadResources([engine.block.getFill(standIn)]), abortSignal)
  layIn()
  return {
    output,
    accept(block) {
      // By the time of acceptance the block may no longer have an image fill.
      if (hasImageFill(engine, block)) replacePicture(engine, block, picture, hasOtherAspect)()
    },
  }
}

/** It is paid for, whatever becomes of it. */
async function keepPicture(output: ImageOutput, { engine, historyAssetSourceId }: ResultTarget) {
  const size = await measureImageUri(output.url, engine)
  // Without a history source the picture is just measured.
  if (historyAssetSourceId)
    addToHistory(
      engine,
      historyAssetSourceId,
      await createResultAsset(engine, newId(), 'image', { image: size }, output),
    )
  return { uri: output.url, ...size }
}
