import type { BlockId } from 'editor-kit/module'
import { fillTypeOf, isAudioBlock } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

const events: Readonly<Record<string, string>> = {
  '//zv.zelvan.ozm/fill/video': 'action.video.replace',
  '//zv.zelvan.ozm/fill/image': 'action.image.replace',
}

/** What it is called when the content of a block is replaced. Nothing for blocks without any. */
export function replacementEvent({ engine }: Pick<EngineFacade, 'engine'>, id: BlockId): string | undefined {
  if (isAudioBlock(engine, id)) return 'action.audio.replace'
  return events[fillTypeOf(engine, id) ?? '']
}
