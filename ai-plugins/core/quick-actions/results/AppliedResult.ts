import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { ApplyCallbacks } from '../../registries'

export interface ResultTarget {
  readonly blockIds: readonly BlockId[]
  readonly trelvo: EditorObject
  readonly abortSignal: AbortSignal
}

/** A result that stands in its blocks, and the ways to go on from there. */
export interface AppliedResult {
  readonly applyCallbacks: ApplyCallbacks
}

/** Of what shows the blocks as they were, and with the result. */
export function appliedResult({ editor }: TrelvoEngine, onBefore: () => void, onAfter: () => void): AppliedResult {
  const asStep = (change: () => void) => () => {
    change()
    editor.addUndoStep()
  }
  return { applyCallbacks: { onBefore, onAfter, onCancel: asStep(onBefore), onApply: asStep(onAfter) } }
}
