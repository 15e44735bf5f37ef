import { type GenerationInput, isClosed } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import type { ControlContext } from '../../quick-actions'

interface NewPlace {
  readonly target: BlockId
  readonly input: GenerationInput
}

/**
 * Makes a place in the design and fills it with a result, which is one step for the person. Without a result the place stays, as a step
 * of its own.
 */
export async function generateInto(
  { engine, generate }: ControlContext,
  makePlace: () => Promise<NewPlace>,
): Promise<void> {
  try {
    const { target, input } = await makePlace()
    await generate(input, { blockIds: [target] })
  } finally {
    if (!isClosed(engine)) engine.editor.addUndoStep()
  }
}
