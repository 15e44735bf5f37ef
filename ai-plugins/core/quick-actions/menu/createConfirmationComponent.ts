import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { aiId, type GenerationKind } from '../../contract'
import { type BlockCallbacks, mergeTranslations } from '../../registries'
import { quickActionMetadata } from '../run/QuickActionMetadata'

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
    const selected = engine.block.findAllSelected()
    const marks = quickActionMetadata(engine)
    const mark = selected[0] === undefined ? undefined : marks.get(selected[0])
    if (!payload || !mark) return
    const clear = () => {
      for (const block of selected) marks.clear(block)
    }
    const cancelButton = (cancel: () => void) =>
      builder.Button(`${id}.cancel`, {
        icon: '@zelvan/Cross',
        tooltip: `${id}.cancel`,
        onClick() {
          cancel()
          clear()
        },
      })

    if (mark.status === 'processing') {
      builder.Button(`${id}.spinner`, {
        label: [aiId(`${mark.quickActionId}.processing`), aiId('processing')],
        isLoading: true,
      })
      builder.Separator(`${id}.separator`)
      cancelButton(() => payload.onCancelGeneration?.())
      return
    }
    const { applyCallbacks } = payload
    if (mark.status !== 'confirmation' || !applyCallbacks) return
    cancelButton(applyCallbacks.onCancel)
    builder.ButtonGroup(`${id}.compare`, {
      children() {
        const compare = (side: 'before' | 'after', isActive: boolean, onClick: () => void) =>
          builder.Button(`${id}.compare.${side}`, { label: `${id}.${side}`, variant: 'regular', isActive, onClick })
        compare('before', !!mark.showsBefore, applyCallbacks.onBefore)
        compare('after', !mark.showsBefore, applyCallbacks.onAfter)
      },
    })
    builder.Button(`${id}.apply`, {
      icon: '@zelvan/Checkmark',
      tooltip: `${id}.apply`,
      color: 'accent',
      isDisabled: mark.showsBefore,
      onClick() {
        clear()
        engine.editor._update()
        applyCallbacks.onApply()
      },
    })
  }
}
