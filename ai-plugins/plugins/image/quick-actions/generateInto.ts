import { type GenerationInput, type GenerationResult, isClosed, placeholderMetadataKey } from 'ai-plugins/core'
import { lateChangesOf } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { ControlContext } from '../../quick-actions'

export interface NewPlace {
  /** What has been made. */
  readonly made: BlockId
  /** What of it gets the result. */
  readonly target: BlockId
}

/**
 * Makes a place in the design and fills it with a result, which is one step for the person. Without a result it is as if the place had
 * never been there, unless the person has done something with it.
 */
export async function generateInto(
  { engine, generate }: ControlContext,
  makePlace: () => NewPlace,
  inputFor: (target: BlockId) => Promise<GenerationInput>,
): Promise<GenerationResult> {
  const { block, editor } = engine
  const selected = block.findAllSelected()
  const { made, target } = makePlace()
  // A copy of what was made for another result is for this one alone.
  if (block.hasMetadata(target, placeholderMetadataKey)) block.removeMetadata(target, placeholderMetadataKey)
  editor.addUndoStep()
  const write = () => block.saveToString([made], [], (address) => address)
  const asMade = await write()
  let isFilled = false
  try {
    const result = await generate(await inputFor(target), { blockIds: [target], areNew: true })
    isFilled = result.status === 'success'
    return result
  } finally {
    if (!isFilled && !isClosed(engine) && block.isValid(made) && (await write()) === asMade) {
      const wasSelected = block.isSelected(target)
      lateChangesOf(engine).forget([made])
      if (wasSelected) for (const id of selected) if (block.isValid(id)) block.setSelected(id, true)
    }
  }
}
