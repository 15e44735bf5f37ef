/*
 * Names the order of components in the menus and bars, and applies a basic layout to an editor.
 * The orders are constants that orderOf builds once, when the module loads, and they belong to no
 * editor. The functions take an editor and write only to that one, through its ui or its engine's
 * settings.
 */
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { AreaId, OrderEntry } from 'editor-kit/ui/stores'
import { orderOf } from './orderOf'

type OrdersByMode = Readonly<Record<string, readonly OrderEntry[]>>

export const textMenu = orderOf(
  'canvasMenu',
  `text.color
  | text.bold text.italic text.underline text.strikethrough
  | text.list.unordered text.list.ordered
  | text.variables`,
)

/** The bar's orders for the modes in which but one thing is worked on. */
export const inspectorBarInSpecialModes: OrdersByMode = {
  Trim: orderOf('inspectorBar', 'trimControls'),
  Crop: orderOf('inspectorBar', 'cropControls'),
  Vector: orderOf(
    'inspectorBar',
    `vectorEdit.moveMode vectorEdit.addMode vectorEdit.deleteMode
    | vectorEdit.bendMode vectorEdit.mirrorMode
    | vectorEdit.done`,
  ),
}

export const appearanceGroup: OrderEntry = {
  id: 'zv.zelvan.appearance.inspectorBar',
  children: orderOf('inspectorBar', 'adjustment filter effect blur').map((id) => ({ id })),
}

/**
 * The key of each entry becomes the editMode of the condition, so the order under Trim holds for
 * Trim alone. An empty record changes nothing.
 */
export function setOrdersByMode({ ui }: TrelvoEditorSDK, area: AreaId, orders: OrdersByMode): void {
  for (const [editMode, order] of Object.entries(orders)) ui.setComponentOrder({ in: area, when: { editMode } }, order)
}

/** Where the panels and the canvas bar stand in every editor. */
export function setStarterPanelLayout({ ui }: TrelvoEditorSDK): void {
  // The position is set for each panel on its own.
  for (const panel of ['//zv.zelvan.panel/inspector', '//zv.zelvan.panel/assets']) {
    ui.setPanelPosition(panel, 'left')
    ui.setPanelFloating(panel, false)
  }
  ui.setComponentOrder({ in: 'zv.zelvan.canvas.bar', at: 'bottom' }, orderOf('canvasBar', 'settings ~ page.add ~'))
}

export function resetDockLook({ engine }: TrelvoEditorSDK): void {
  engine.editor.setSetting('dock/hideLabels', false)
  engine.editor.setSetting('dock/iconSize', 'normal')
}
