/*
 * Sets whether panels of the editor's float and on which side they open. A position may be a
 * function that asks for another panel's, which ties the two together.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'

const panel = (name: string) => `//zv.zelvan.panel/${name}`

/** Where the editor's own panels open, as long as nobody says otherwise. */
export function applyDefaultPanelLayout({ ui }: EditorObject): void {
  const inspector = panel('inspector')
  const besideInspector = () => ui.getPanelPosition(inspector)
  const libraries = [panel('assetLibrary'), panel('assetLibrary.replace')]
  for (const library of libraries) ui.setPanelFloating(library, false)
  for (const library of libraries) ui.setPanelPosition(library, 'left')

  ui.setPanelFloating(panel('settings'), false)
  // Opposite the inspector: only an inspector on the left sends the settings to the right; any
  // other answer gives the left.
  ui.setPanelPosition(panel('settings'), () => (besideInspector() === 'left' ? 'right' : 'left'))
  ui.setPanelFloating(panel('settings/features'), false)
  // Shares the side of the settings, and so depends on the inspector by way of them.
  ui.setPanelPosition(panel('settings/features'), () => ui.getPanelPosition(panel('settings')))
  ui.setPanelFloating(panel('inspector/editColor'), true)
  ui.setPanelPosition(panel('inspector/editColor'), besideInspector)
  ui.setPanelFloating(panel('inspector/colorLibrary'), false)
  ui.setPanelPosition(panel('inspector/colorLibrary'), besideInspector)
}
