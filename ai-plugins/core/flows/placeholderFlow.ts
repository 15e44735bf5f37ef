/*
 * Places a placeholder block first, then asks the provider and fills that block with the result.
 * The block is registered with Places, and the run id it answers is what later removes, fails or
 * fills it. An aborted run, or one whose default a middleware prevented, takes the block away,
 * while other failures leave it marked as failed.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { addToHistory } from '../history'
import { Places } from '../places/Places'
import { createPlaceholderAsset, createResultAsset } from '../results'
import { isClosed, untilAborted } from '../run'
import { applyTemporaryAsset } from './applyTemporaryAsset'
import type { GenerationFlow, GenerationFlowOptions } from './createGenerationFlow'
import { askProvider, brokenOff, refuseStream } from './flowSteps'

/** The result has its place in the design before it is there. */
export const placeholderFlow =
  (options: GenerationFlowOptions): GenerationFlow =>
  async (input) => {
    const { kind, historyAssetSourceId, getBlockInput, abortSignal, trelvo, debug } = options
    const { engine } = trelvo
    const places = Places.of(engine)
    const isThere = (block: BlockId) => !isClosed(engine) && engine.block.isValid(block)
    // Stays undefined until the block is registered, which tells the catch below whether there is
    // a place to remove or fail.
    let run: string | undefined
    try {
      const blockInput = await untilAborted(getBlockInput(input), abortSignal)
      const id = newId()
      const placed = await applyTemporaryAsset(trelvo, createPlaceholderAsset(id, kind, blockInput))
      if (placed === undefined) throw new Error('Could not create placeholder block')
      // For a video the placed block is destroyed in the swap, so only the returned id may be used
      // from here on.
      const block = kind === 'video' ? replaceByCopy(engine, placed) : placed
      engine.editor.addUndoStep()
      run = places.begin(block)

      const result = await askProvider(input, options, [block])
      if (result.status !== 'success') {
        if (result.status === 'aborted' || result.middlewareOptions?.defaultPrevented()) places.remove(run)
        else places.fail(run)
        return result
      }
      const output = refuseStream(result)
      const asset = await untilAborted(createResultAsset(engine, id, kind, blockInput, output), abortSignal)
      if (debug) console.log('Updating placeholder in scene:', JSON.stringify(asset, null, 2))
      // It is paid for, though its place may have been undone by now, or the window may end while it loads.
      if (historyAssetSourceId && !isClosed(engine)) addToHistory(engine, historyAssetSourceId, asset)
      await places.fill(run, (place) => engine.asset.defaultApplyAssetToBlock(asset, place))
      // Cancelling while the place is being filled ends in the catch, although the history may
      // already hold the asset.
      abortSignal.throwIfAborted()
      // A block that has vanished in the meantime turns the finished run into an aborted one, so
      // runFromPanel shows no success notice for it.
      if (!isThere(block))
        return { status: 'aborted', message: 'Placeholder block was destroyed before generation completed.' }
      return result
    } catch (error) {
      const end = brokenOff(error, options)
      if (run === undefined) return end
      if (end.status === 'aborted') places.remove(run)
      else places.fail(run)
      return end
    }
  }

/**
 * Position and selection are carried over before the original is destroyed, because they can't be
 * read from it afterwards. The caller gets a new block id.
 */
function replaceByCopy({ block }: TrelvoEngine, placed: BlockId): BlockId {
  const copy = block.duplicate(placed)
  block.setPositionX(copy, block.getPositionX(placed))
  block.setPositionY(copy, block.getPositionY(placed))
  if (block.isSelected(placed)) block.select(copy)
  block.destroy(placed)
  return copy
}
