import type { TrelvoEngine } from 'editor-kit/engine'
import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { addToHistory } from '../history'
import { createPlaceholderAsset, createResultAsset } from '../results'
import { untilAborted } from '../run'
import { applyTemporaryAsset } from './applyTemporaryAsset'
import type { GenerationFlow, GenerationFlowOptions } from './createGenerationFlow'
import { askProvider, brokenOff, refuseStream } from './flowSteps'
import { Placeholder } from './Placeholder'

/** The result has its place in the design before it is there. */
export const placeholderFlow =
  (options: GenerationFlowOptions): GenerationFlow =>
  async (input) => {
    const { kind, historyAssetSourceId, getBlockInput, abortSignal, trelvo, debug } = options
    const { engine } = trelvo
    let placeholder: Placeholder | undefined
    try {
      const blockInput = await untilAborted(getBlockInput(input), abortSignal)
      const id = newId()
      const placed = await applyTemporaryAsset(trelvo, createPlaceholderAsset(id, kind, blockInput))
      if (placed === undefined) throw new Error('Could not create placeholder block')
      placeholder = new Placeholder(engine, kind === 'video' ? replaceByCopy(engine, placed) : placed)

      const result = await askProvider(input, options, [placeholder.block])
      if (result.status !== 'success') {
        if (result.status === 'aborted' || result.middlewareOptions?.defaultPrevented()) placeholder.remove()
        else placeholder.fail()
        return result
      }
      const output = refuseStream(result)
      const asset = await untilAborted(createResultAsset(engine, id, kind, blockInput, output), abortSignal)
      if (debug) console.log('Updating placeholder in scene:', JSON.stringify(asset, null, 2))
      // Before it stands in the design: it is paid for, and the window may end while it loads.
      if (historyAssetSourceId && placeholder.isThere) addToHistory(engine, historyAssetSourceId, asset)
      await placeholder.fill(asset)
      abortSignal.throwIfAborted()
      if (!placeholder.isThere)
        return { status: 'aborted', message: 'Placeholder block was destroyed before generation completed.' }
      return result
    } catch (error) {
      const end = brokenOff(error, options)
      if (end.status === 'aborted') placeholder?.remove()
      else placeholder?.fail()
      return end
    }
  }

function replaceByCopy({ block }: TrelvoEngine, placed: BlockId): BlockId {
  const copy = block.duplicate(placed)
  block.setPositionX(copy, block.getPositionX(placed))
  block.setPositionY(copy, block.getPositionY(placed))
  if (block.isSelected(placed)) block.select(copy)
  block.destroy(placed)
  return copy
}
