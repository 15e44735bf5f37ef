/*
 * Swaps the picture of one block for a generated one and returns the callbacks that switch between
 * the two. The old picture is remembered before anything is written, and the checks and measuring
 * come before the first change, so a refusal there leaves the block untouched. From the first
 * change on, a failure or an abort puts the old picture back.
 */
import type { FinishedGeneration, StreamedGeneration } from '../../contract'
import { measureImageUri } from '../../media'
import { untilAborted } from '../../run'
import { type AppliedResult, appliedResult, type ResultTarget } from './AppliedResult'
import { keepPicture } from './keepPicture'

/** Greater differences between the proportions of two pictures make the old crop useless. */
const aspectTolerance = 0.001

/** Puts a picture in the place of the target's own, in the same crop where it has the same proportions. */
export async function applyImageResult(
  result: FinishedGeneration | StreamedGeneration,
  { blockIds, trelvo, abortSignal }: ResultTarget,
): Promise<AppliedResult> {
  const [id, ...others] = blockIds
  if (id === undefined || others.length > 0) throw new Error('Only one block is supported for image generation')
  const { engine } = trelvo
  const former = keepPicture(engine, id)
  if ((await untilAborted(engine.editor.getMimeType(former.uri), abortSignal)) === 'image/svg+xml')
    throw new Error('SVG images are not supported')
  if (result.type === 'async') throw new Error('Streaming generation is not supported yet from a panel')
  const { output } = result
  if (output.kind !== 'image' || typeof output.url !== 'string')
    throw new Error('Output kind from generation is not an image')

  const [before, after] = await untilAborted(
    Promise.all([measureImageUri(former.uri, engine), measureImageUri(output.url, engine)]),
    abortSignal,
  )
  const picture = { uri: output.url, ...after }
  // A 40 × 40 picture followed by 80 × 80 differs by 0 and keeps its crop; followed by 80 × 20 it
  // differs by 3 and gets Cover.
  const hasOtherAspect = Math.abs(before.width / before.height - after.width / after.height) > aspectTolerance
  const fitPicture = () => {
    if (hasOtherAspect) engine.block.setContentFillMode(id, 'Cover')
    else former.restoreCrop()
  }
  // The callbacks can run long after this function has ended, when the block may have been
  // deleted.
  const ifPresent = (change: () => void) => () => {
    if (engine.block.isValid(id)) change()
  }
  const onAfter = ifPresent(() => {
    former.replace(picture)
    fitPicture()
  })
  const onBefore = ifPresent(former.restore)
  try {
    former.replace(picture)
    await untilAborted(engine.block.forceLoadResources([former.fill]), abortSignal)
    fitPicture()
  } catch (error) {
    // Calls the bare restore, not `onCancel`, so a failed attempt adds no undo step.
    onBefore()
    throw error
  }
  return appliedResult(engine, onBefore, onAfter)
}
