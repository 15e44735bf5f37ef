import { aiEditMode, type PanelRenderFunction } from '../contract'
import { type ApplyCallbacks, CallbacksRegistry } from '../registries'
import { createConfirmationComponent } from './menu/createConfirmationComponent'
import { createQuickActionMenu } from './menu/createQuickActionMenu'
import type { QuickActionMenuOptions } from './menu/readMenuEntries'

/** A kind's part of the canvas menu: what can be done, and, while it is being done, how to end it. */
export async function createQuickActionCanvasMenu(
  options: QuickActionMenuOptions,
): Promise<{ readonly renderFunction: PanelRenderFunction }> {
  const renderMenu = createQuickActionMenu(options)
  const renderConfirmation = createConfirmationComponent(options)
  return {
    renderFunction(context) {
      const { editor, block } = context.engine
      if (editor.getEditMode() !== aiEditMode) return renderMenu(context)
      const selected = block.findAllSelected()
      const callbacks = () => selected.map((id) => CallbacksRegistry.of(context).get(id))
      const forAll = (name: keyof ApplyCallbacks) => () => {
        for (const { applyCallbacks } of callbacks()) applyCallbacks?.[name]()
      }
      renderConfirmation({
        ...context,
        payload: {
          ...context.payload,
          applyCallbacks: {
            onBefore: forAll('onBefore'),
            onAfter: forAll('onAfter'),
            onCancel: forAll('onCancel'),
            onApply: forAll('onApply'),
          },
          onCancelGeneration: () => {
            for (const { onCancelGeneration } of callbacks()) onCancelGeneration?.()
          },
        },
      })
    },
  }
}
