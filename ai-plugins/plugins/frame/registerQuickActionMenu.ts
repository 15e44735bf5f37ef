import {
  aiEditMode,
  canvasMenuComponentId,
  createQuickActionCanvasMenu,
  type QuickActionMenuOptions,
} from 'ai-plugins/core'

/**
 * Registers a kind's menu for the canvas menu, where a host places it. While AI is at work it stands there alone; the menu of any kind
 * does, since it then only asks what to do with the result.
 */
export async function registerQuickActionMenu(options: QuickActionMenuOptions): Promise<void> {
  const { renderFunction } = await createQuickActionCanvasMenu(options)
  const id = canvasMenuComponentId(options.kind)
  const { ui } = options.trelvo
  ui.registerComponent(id, renderFunction)
  ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu', when: { editMode: aiEditMode } }, [id])
}
