import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'

/** The asset source, the library entry and the feature of transitions alike. */
export const transitionsId = 'zv.zelvan.transitions'
export const transitionPanelId = '//zv.zelvan.panel/inspector/transition'

export const isTransitionPanelOpenFor = (
  { ui }: EditorObject,
  { block }: Pick<TrelvoEngine, 'block'>,
  clip: BlockId,
): boolean => ui.isPanelOpen(transitionPanelId) && block.isSelected(clip)
