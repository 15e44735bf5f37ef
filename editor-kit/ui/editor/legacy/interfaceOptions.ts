/*
 * Turns older interface options into calls of the current feature, interface and engine APIs. For
 * each option that was given, it passes the name and today's replacement to warnOfOption and then
 * makes the corresponding call. Options left out change nothing, so earlier defaults stay.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { assetLibraryPanelId, replacePanelId } from 'editor-kit/ui/frame'
import { type EditorConfiguration, isShown, type PanelPosition, type ShownOption } from 'editor-kit/ui/stores'
import { warnOfOption } from './warnings'

interface PanelOptions {
  readonly position?: PanelPosition
  readonly floating?: boolean
}

/** Former options for what stands where, in the terms of today's API. */
export function applyInterfaceOptions(
  { engine, feature, ui }: EditorObject,
  { ui: options }: EditorConfiguration,
): void {
  const { view, panels = {}, dock = {}, libraries } = options.elements ?? {}
  if (view) {
    warnOfOption('ui.elements.view', '`trelvo.ui.setView()`')
    ui.setView(view)
  }

  // Compares with undefined, so `floating: false` is applied and not taken for a missing value.
  const place = (ids: readonly string[], { position, floating }: PanelOptions) => {
    for (const id of ids) {
      if (position !== undefined) ui.setPanelPosition(id, position)
      if (floating !== undefined) ui.setPanelFloating(id, floating)
    }
  }
  const applyPanel = (name: keyof typeof panels, featureId: string, ids: readonly string[]) => {
    const option: ShownOption<PanelOptions> | undefined = panels[name]
    if (option === undefined) return
    warnOfOption(
      `ui.elements.panels.${name}`,
      `\`trelvo.feature.enable('${featureId}')\`, \`trelvo.ui.setPanelPosition('${ids[0]}')\` and \`trelvo.ui.setPanelFloating('${ids[0]}')\``,
    )
    // Applies to a bare true or false as well, whereas only an object can also carry a position.
    feature.set(featureId, () => isShown(option))
    if (typeof option === 'object') place(ids, option)
  }
  applyPanel('inspector', 'zv.zelvan.inspector', ['//zv.zelvan.panel/inspector'])
  applyPanel('settings', 'zv.zelvan.settings', ['//zv.zelvan.panel/settings'])
  applyPanel('assetLibrary', 'zv.zelvan.library.panel', [assetLibraryPanelId, replacePanelId])
  if (dock.show !== undefined) {
    warnOfOption('ui.elements.dock.show', "`trelvo.feature.enable('zv.zelvan.dock')`")
    feature.set('zv.zelvan.dock', () => isShown(dock.show))
  }
  // Runs after the panels, so it has the last word on floating: with
  // `panels.assetLibrary.floating` true and `libraries.insert.floating` false, the insert panel
  // ends up docked while the replace panel floats.
  for (const [name, id] of [
    ['insert', assetLibraryPanelId],
    ['replace', replacePanelId],
  ] as const) {
    const floating = libraries?.[name]?.floating
    if (floating === undefined) continue
    warnOfOption(`ui.elements.libraries.${name}.floating`, `\`trelvo.ui.setPanelFloating('${id}')\``)
    place([id], { floating })
  }

  for (const [name, example] of [
    ['iconSize', '"normal"'],
    ['hideLabels', 'true'],
  ] as const) {
    const value = dock[name]
    // False is a value, too: `hideLabels: false` is written to the engine.
    if (value === undefined) continue
    warnOfOption(`ui.elements.dock.${name}`, `\`trelvo.engine.editor.setSetting("dock/${name}", ${example});\``)
    engine.editor.setSetting(`dock/${name}`, value)
  }
}
