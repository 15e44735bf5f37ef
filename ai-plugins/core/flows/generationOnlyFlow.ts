/*
 * Runs a generation without placing a block of its own: it resolves the block input, asks the
 * provider and files a successful result in the history source if one is set. Any other outcome is
 * returned unchanged, and whatever is thrown on the way goes through brokenOff to become the
 * flow's result.
 */
import { newId } from 'editor-kit/ids'
import { addToHistory } from '../history'
import { createResultAsset } from '../results'
import { untilAborted } from '../run'
import type { GenerationFlow, GenerationFlowOptions } from './createGenerationFlow'
import { askProvider, brokenOff, refuseStream } from './flowSteps'

/** The design stays as it is: the person takes the result from the history. */
export const generationOnlyFlow =
  (options: GenerationFlowOptions): GenerationFlow =>
  async (input) => {
    const { kind, historyAssetSourceId, getBlockInput, abortSignal, trelvo, debug } = options
    const { engine } = trelvo
    try {
      const blockInput = await untilAborted(getBlockInput(input), abortSignal)
      const result = await askProvider(input, options)
      if (result.status !== 'success') return result
      const output = refuseStream(result)
      if (historyAssetSourceId) {
        const asset = createResultAsset(engine, newId(), kind, blockInput, output)
        // The asset is awaited before addToHistory is called, so a wait that rejects leaves no
        // entry behind.
        addToHistory(engine, historyAssetSourceId, await untilAborted(asset, abortSignal))
      } else if (debug)
        console.log(
          'No asset source ID found in history and generation only was requested. Doing nothing. If no middleware is adding functionality this could be a bug.',
        )
      return result
    } catch (error) {
      return brokenOff(error, options)
    }
  }
