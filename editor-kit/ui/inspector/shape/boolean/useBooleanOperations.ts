/*
 * Works out which boolean operations the selection can take and runs the chosen one. The selection
 * is read on every call of the hook, and combine uses what that call saw. Cutouts go through
 * combineCutouts, other shapes through the engine's own combine. A failure whose text is known
 * becomes the error state, which dismissError clears; other failures are thrown on.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BooleanOperation } from 'editor-kit/module'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useUIEventEmit } from 'editor-kit/ui/frame'
import type { TranslationKey } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { combineCutouts } from './combineCutouts'

interface Operation {
  readonly operation: BooleanOperation
  readonly label: TranslationKey
  readonly icon: string
  readonly feature: string
}

/**
 * The filter in the hook keeps this order. Each entry has its own feature, so single operations
 * can be switched off.
 */
const operations: readonly Operation[] = [
  {
    operation: 'Union',
    label: 'input.booleanoperations.union',
    icon: '@zelvan/BooleanUnion',
    feature: 'zv.zelvan.combine.union',
  },
  {
    operation: 'Difference',
    label: 'input.booleanoperations.subtract',
    icon: '@zelvan/BooleanSubstract',
    feature: 'zv.zelvan.combine.subtract',
  },
  {
    operation: 'Intersection',
    label: 'input.booleanoperations.intersect',
    icon: '@zelvan/BooleanIntersect',
    feature: 'zv.zelvan.combine.intersect',
  },
  {
    operation: 'XOR',
    label: 'input.booleanoperations.exclude',
    icon: '@zelvan/BooleanExclude',
    feature: 'zv.zelvan.combine.exclude',
  },
]

/** Why the engine refuses, as its messages say. */
const refusals = {
  emptyShape: 'Result is an empty shape.',
  effectlessUnion: 'Union has no visible effect.',
  effectlessDifference: 'Difference has no visible effect.',
}

export type CombineRefusal = keyof typeof refusals

/**
 * Looks for a known text anywhere in the message, so words around it do no harm. What is not an
 * Error gives an empty message, which matches none.
 */
function refusalOf(error: unknown): CombineRefusal | undefined {
  const message = error instanceof Error ? error.message : ''
  return (Object.keys(refusals) as CombineRefusal[]).find((refusal) => message.includes(refusals[refusal]))
}

/** What can be made of the selected shapes together. To be read by a part that follows the design. */
export function useBooleanOperations(engine: TrelvoEngine) {
  const { feature } = useEditorSDK()
  const emit = useUIEventEmit()
  const [error, setError] = useState<CombineRefusal>()
  const { block: api } = engine
  const selected = api.findAllSelected()
  // every is true for an empty list, hence the check of the length.
  const areCutouts = selected.length > 0 && selected.every((id) => api.getType(id) === '//zv.zelvan.ozm/cutout')
  const isOffered = feature.isEnabled('zv.zelvan.combine', { engine }) && (areCutouts || api.isCombinable(selected))

  const combine = (operation: BooleanOperation, { selectAfter = false } = {}) => {
    try {
      const result = areCutouts ? combineCutouts(engine, selected, operation) : api.combine([...selected], operation)
      if (selectAfter) api.setSelected(result, true)
      // Comes after the work, so a refused operation leaves no undo step.
      emit('input.booleanoperations')
    } catch (failure) {
      const refusal = refusalOf(failure)
      if (!refusal) throw failure
      setError(refusal)
    }
  }
  return {
    operations: isOffered ? operations.filter((each) => feature.isEnabled(each.feature, { engine })) : [],
    combine,
    error,
    dismissError: () => setError(undefined),
  }
}
