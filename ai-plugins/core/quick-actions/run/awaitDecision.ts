/*
 * Turns a result that the canvas shows into a choice for the person: the buttons reach it through
 * callbacks registered under each block. A fresh run comes here with blocks it holds already,
 * while `showUndecided` first holds the blocks anew and shows the stored output, then takes the
 * same path. Both ways share one `held`, whose `release` ends the waiting.
 */
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GenerationOutput } from '../../contract'
import { CallbacksRegistry } from '../../registries'
import { accept, type ShownResult } from '../results/ResultTarget'
import { showResult } from '../results/showResult'
import { type HeldBlocks, holdBlocks } from './holdBlocks'

/** Leaves a result that the canvas shows to the person. Accepted, it is a step of its own. */
export function awaitDecision(
  trelvo: EditorObject,
  blockIds: readonly BlockId[],
  {
    held,
    shown,
    quickActionId,
  }: { readonly held: HeldBlocks; readonly shown: ShownResult; readonly quickActionId: string },
): void {
  held.mark({ status: 'confirmation', quickActionId, output: shown.output })
  const applyCallbacks = {
    onBefore: () => held.showResult(false),
    onAfter: () => held.showResult(true),
    onCancel: held.release,
    // `release` runs before `accept` and gives the blocks still held; a second call gives an empty
    // list.
    onApply: () => accept(trelvo.engine, held.release(), shown),
  }
  for (const id of blockIds) CallbacksRegistry.of(trelvo).register(id, { applyCallbacks })
}

/** Shows a result again that an earlier window has left undecided. */
export async function showUndecided(
  trelvo: EditorObject,
  blockIds: readonly BlockId[],
  { quickActionId, output }: { readonly quickActionId: string; readonly output: GenerationOutput },
): Promise<void> {
  const { engine } = trelvo
  const controller = new AbortController()
  const held = holdBlocks({ engine, blockIds, lock: true, onLost: () => controller.abort() })
  // This outlives the function: an undo during the wait aborts too, and so releases the blocks.
  controller.signal.addEventListener('abort', held.release, { once: true })
  try {
    const result = { status: 'success', type: 'sync', output } as const
    const shown = await showResult(result, output.kind, { engine, blockIds, abortSignal: controller.signal })
    awaitDecision(trelvo, blockIds, { held, shown, quickActionId })
  } catch (error) {
    held.release()
    throw error
  }
}
