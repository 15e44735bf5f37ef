import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  type GenerateOptions,
  type GenerationInput,
  type GenerationProvider,
  type ProviderInitializationResult,
  type QuickActionDefinition,
  type QuickActionGenerate,
  userCancelReason,
} from '../../contract'
import { Places } from '../../places/Places'
import { CallbacksRegistry } from '../../registries'
import { handleGenerationError } from '../../results'
import { isClosed, untilAborted } from '../../run'
import { accept, standInsOf } from '../results/ResultTarget'
import { showResult } from '../results/showResult'
import { awaitDecision } from './awaitDecision'
import { holdBlocks } from './holdBlocks'

interface QuickActionRun extends Pick<GenerateOptions, 'middlewares' | 'debug' | 'dryRun' | 'abortSignal'> {
  readonly trelvo: EditorObject
  readonly blockIds: readonly BlockId[]
  readonly providerInitializationResult?: ProviderInitializationResult
  readonly quickAction: QuickActionDefinition
  /** The result waits to be applied. */
  readonly confirmation: boolean
  /** The editor stays in the mode of AI edits while a target is selected. */
  readonly lock?: boolean
  /** Closes the menu. */
  readonly close: () => void
}

/**
 * Runs a quick action: asks its provider and shows the result in place of the blocks. The design has nothing of all that until the
 * result is accepted, which is a step of its own.
 */
export function createQuickActionGenerate({
  trelvo,
  providerInitializationResult: asked,
  quickAction,
  confirmation,
  lock = true,
  close,
  abortSignal,
  ...run
}: QuickActionRun): QuickActionGenerate {
  const { engine, ui } = trelvo
  const { debug, dryRun, middlewares } = run
  return async (input, { blockIds = run.blockIds, areNew = false } = {}) => {
    if (!asked) {
      if (debug)
        console.warn('[Generate] No provider initialization result found for quick action. Returning abortion status.')
      return { status: 'aborted' }
    }
    const { provider } = asked
    const mapped = mapInput(provider, quickAction, input)
    close()

    const places = Places.of(engine)
    const runs = areNew ? blockIds.map((id) => places.begin(id)) : []
    const controller = new AbortController()
    const signal = abortSignal ? AbortSignal.any([controller.signal, abortSignal]) : controller.signal
    const cancel = () => controller.abort(userCancelReason)
    const held = holdBlocks({ engine, blockIds, lock, areNew, onLost: cancel })
    // At once, though the provider may take its time to stop: the blocks may be in another run by then.
    signal.addEventListener('abort', held.release, { once: true })
    for (const id of blockIds) CallbacksRegistry.of(trelvo).register(id, { onCancelGeneration: cancel })
    const quickActionId = quickAction.id
    held.mark({ status: 'processing', quickActionId })
    try {
      const result = await untilAborted(
        asked.generate(mapped, { blockIds, middlewares, debug, dryRun, abortSignal: signal }),
        signal,
      )
      switch (result.status) {
        case 'success': {
          const shown = await showResult(result, provider.kind, {
            engine,
            blockIds,
            historyAssetSourceId: asked.history?.assetSourceId,
            abortSignal: signal,
          })
          if (confirmation) awaitDecision(trelvo, blockIds, { held, shown, quickActionId })
          else if (areNew) {
            held.release()
            for (const run of runs.splice(0)) await places.fill(run, shown.accept)
          } else accept(engine, held.release(), shown)
          return result
        }
        case 'aborted':
          held.release()
          return result
        case 'error':
          held.release()
          handleGenerationError(result.error ?? result.message, {
            trelvo,
            provider,
            middlewareOptions: result.middlewareOptions,
          })
          return result
        default: {
          const { status } = result satisfies never as { readonly status: string }
          throw new Error(`[Generate] Unknown result status ${status}.`)
        }
      }
    } catch (error) {
      // It may fail before it hears that it was undone.
      const isOver = isClosed(engine) || signal.aborted || standInsOf(engine, blockIds).length === 0
      held.release()
      if (isOver) {
        if (debug) console.log('Generation was aborted')
        return { status: 'aborted', message: userCancelReason }
      }
      ui.showNotification({ type: 'error', message: 'A technical issue has occurred.' })
      throw error
    } finally {
      for (const run of runs) places.fail(run)
    }
  }
}

/** What the provider wants to be asked with. */
function mapInput({ input }: GenerationProvider, { id }: QuickActionDefinition, given: GenerationInput) {
  const supported = input?.quickActions?.supported?.[id]
  if (!supported)
    throw new Error('[Generate] Quick action input mapping failed. Ensure the provider supports this quick action.')
  return supported === true ? given : (supported.mapInput?.(given) ?? given)
}
