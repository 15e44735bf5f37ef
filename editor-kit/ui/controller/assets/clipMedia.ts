import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetMeta, BlockId } from 'editor-kit/module'
import { fillOf } from 'editor-kit/ui/design-rules'

type Design = Pick<TrelvoEngine, 'block'>

/** Sources write their flags as texts, hosts as they are. */
export const isLoopingAsset = (meta: AssetMeta | undefined): boolean => String(meta?.looping) === 'true'

/** Lets what a block plays begin again at its end, or not. */
export function setMediaLooping(engine: Design, id: BlockId, looping: boolean): void {
  const { block } = engine
  const player = [id, fillOf(engine, id)].find((each) => each !== undefined && block.supportsPlaybackControl(each))
  if (player !== undefined) block.setLooping(player, looping)
}

/** Cuts a medium to the length of its clip once it is there. One that can't be loaded stays as it is. */
export async function trimMediaToClip(engine: Design, id: BlockId, trimOffset?: number): Promise<void> {
  const { block } = engine
  const medium = [fillOf(engine, id), id].find((each) => each !== undefined && block.supportsTrim(each))
  if (medium === undefined) return
  try {
    await block.forceLoadAVResource(medium)
    if (trimOffset !== undefined) block.setTrimOffset(medium, trimOffset)
    block.setTrimLength(medium, block.getDuration(id))
  } catch {
    // The clip says for itself that its medium is missing.
  }
}
