import {
  aiEditMode,
  canvasMenuComponentId,
  createQuickActionCanvasMenu,
  type PluginConfiguration,
  type QuickActionMenuOptions,
} from 'ai-plugins/core'

/**
 * Registers a kind's menu for the canvas menu, where a host places it. While AI is at work it stands there alone; the menu of any kind
 * does, since it then only asks what to do with the result.
 */
export async function registerQuickActionMenu(
  menu: Omit<QuickActionMenuOptions, 'engine' | 'debug' | 'dryRun'>,
  { debug, dryRun }: PluginConfiguration,
): Promise<void> {
  const { engine, ui } = menu.trelvo
  const { renderFunction } = await createQuickActionCanvasMenu({ ...menu, engine, debug, dryRun })
  const id = canvasMenuComponentId(menu.kind)
  ui.registerComponent(id, renderFunction)
  ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu', when: { editMode: aiEditMode } }, [id])
}
