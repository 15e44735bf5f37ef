/*
 * Translates older library options into source IDs of the library's entries. Several options write
 * to the same entry, so their order decides which one lasts.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { AssetLibraryEntry, EditorConfiguration } from 'editor-kit/ui/stores'
import { legacyColorPalette, legacyPageFormats } from './migrations'
import { warnOfOption } from './warnings'

/** Former options for what the library shows, as entries of the library. */
export function applyLibraryOptions({ ui: interfaceAPI }: EditorObject, { ui }: EditorConfiguration): void {
  const show = (name: string, sourceIds: AssetLibraryEntry['sourceIds']) =>
    interfaceAPI.updateAssetLibraryEntry(`zv.zelvan.${name}`, { sourceIds })

  if (ui.colorPalette) show('colors', ['zv.zelvan.scene.colors', legacyColorPalette])
  if (ui.pageFormats) show('pagePresets', () => [legacyPageFormats])
  // Comes after the palette and page formats: if both `colorPalette` and `colorLibraries` are
  // given, the latter is written last to the colors entry. An empty list is skipped and leaves the
  // entry alone.
  for (const [option, entry] of [
    ['colorLibraries', 'colors'],
    ['typefaceLibraries', 'typefaces'],
  ] as const) {
    const sources = ui[option]
    if (!Array.isArray(sources) || sources.length === 0) continue
    warnOfOption(`ui.${option}`, `\`trelvo.ui.updateAssetLibraryEntry("zv.zelvan.${entry}", { sourceIds: [...] })\``)
    show(entry, sources)
  }
  for (const [option, entry] of [
    ['pagePresetsLibraries', 'pagePresets'],
    ['cropPresetsLibraries', 'cropPresets'],
  ] as const) {
    const sources = ui[option]
    // Unlike above, an empty list passes this check and is handed on as it is.
    if (!sources) continue
    warnOfOption(
      `ui.${option}`,
      `\`trelvo.ui.updateAssetLibraryEntry("zv.zelvan.${entry}", { sourceIds: ... })\``,
      ' For dynamic source IDs, use a callback function: `{ sourceIds: ({ engine }) => [...] }`.',
    )
    show(entry, typeof sources === 'function' ? ({ engine }: { engine: TrelvoEngine }) => sources(engine) : sources)
  }

  // A callback is asked with an empty list. If neither it nor the option gives anything, images
  // and videos are offered.
  const entries = ui.elements?.libraries?.insert?.backgroundTrackLibraryEntries
  interfaceAPI.setBackgroundTrackAssetLibraryEntries(
    (typeof entries === 'function' ? entries([]) : entries) ?? ['zv.zelvan.image', 'zv.zelvan.video'],
  )
}
