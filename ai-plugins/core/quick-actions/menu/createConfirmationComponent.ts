import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { aiId, type GenerationKind } from '../../contract'
import { type BlockCallbacks, mergeTranslations } from '../../registries'
import { quickActionIn } from '../run/QuickActionMetadata'

/** What the canvas menu shows while a quick action is under way: a way to stop it, then what to do with its result. */
export function createConfirmationComponent({ kind, trelvo }: { kind: GenerationKind; trelvo: EditorObject }) {
  const id = aiId(`${kind}.confirmation`)
  mergeTranslations(trelvo, {
    en: {
      [aiId('processing')]: 'Generating...',
      [`${id}.cancel`]: 'Cancel Generation',
      [`${id}.apply`]: 'Apply Generation',
      [`${id}.before`]: 'Before',
      [`${id}.after`]: 'After',
    },
  })
  return ({ builder, engine, payload }: BuilderRenderContext<BlockCallbacks | undefined>): void => {
    const [selected] = engine.block.findAllSelected()
    const action = selected === undefined ? undefined : quickActionIn(engine, selected)
    if (!payload || !action) return
    const cancelButton = (onClick: () => void) =>
      builder.Button(`${id}.cancel`, { icon: '@zelvan/Cross', tooltip: `${id}.cancel`, onClick })

    if (action.status === 'processing') {
      builder.Button(`${id}.spinner`, {
        label: [aiId(`${action.quickActionId}.processing`), aiId('processing')],
        isLoading: true,
      })
      builder.Separator(`${id}.separator`)
      cancelButton(() => payload.onCancelGeneration?.())
      return
    }
    const { applyCallbacks } = payload
    if (!applyCallbacks) return
    cancelButton(applyCallbacks.onCancel)
    builder.ButtonGroup(`${id}.compare`, {
      children() {
        const compare = (side: 'before' | 'after', isActive: boolean, onClick: () => void) =>
          builder.Button(`${id}.compare.${side}`, { label: `${id}.${side}`, variant: 'regular', isActive, onClick })
        compare('before', action.showsBefore, applyCallbacks.onBefore)
        compare('after', !action.showsBefore, applyCallbacks.onAfter)
      },
    })
    builder.Button(`${id}.apply`, {
      icon: '@zelvan/Checkmark',
      tooltip: `${id}.apply`,
      color: 'accent',
      isDisabled: action.showsBefore,
      onClick: applyCallbacks.onApply,
    })
  }
}
