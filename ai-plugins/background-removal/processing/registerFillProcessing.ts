import type { EditorObject } from 'editor-kit/ui/editor-context'
import { readFill } from './runFillProcessing'

export const fillProcessingFeature = (pluginId: string) => `${pluginId}.fillProcessing.feature`

/** Offers the processing for one picture that can be seen, and whose pixels are known or on their way. */
export function registerFillProcessing(trelvo: EditorObject, pluginId: string): void {
  const { block: blocks } = trelvo.engine
  trelvo.feature.set(fillProcessingFeature(pluginId), () => {
    const [block, ...others] = blocks.findAllSelected()
    if (block === undefined || others.length > 0) return false
    if (!blocks.isVisible(block) || !blocks.hasFill(block) || blocks.getKind(block) === 'sticker') return false
    if (blocks.getType(blocks.getFill(block)) !== '//zv.zelvan.ozm/fill/image') return false
    const { initialSourceSet, initialImageFileURI } = readFill(trelvo, block)
    return initialSourceSet.length > 0 || initialImageFileURI !== ''
  })
}
