import { type GenerationInput, type GenerationResult, isClosed } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import type { ControlContext } from '../../quick-actions'

interface NewPlace {
  readonly target: BlockId
  readonly input: GenerationInput
}

/** Makes a place in the design and fills it with a result, which is one step for the person. Without a result the place stays. */
export async function generateInto(
  { engine, generate }: ControlContext,
  makePlace: () => Promise<NewPlace>,
): Promise<GenerationResult> {
  const { target, input } = await makePlace().finally(() => {
    if (!isClosed(engine)) engine.editor.addUndoStep()
  })
  return generate(input, { blockIds: [target], areNew: true })
}
