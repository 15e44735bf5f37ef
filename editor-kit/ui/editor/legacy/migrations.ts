/*
 * Turns two former interface options, page formats and a colour palette, into local asset sources.
 * Each migration pairs a warning with a fallback, and both look at the same option, so an absent
 * one gives neither a text nor a source. A fallback first creates its source and then adds one
 * asset per entry. Page formats keep their key as id, while colours are brought to RGBA and named
 * after the nearest known colour.
 */
import type { Color } from 'editor-kit/api'
import type { ConfigMigration, TrelvoEngine } from 'editor-kit/engine'
import type { RGBA } from 'editor-kit/module'
import { findNearestNamedColor, parseHexColor, rgbaToHex } from 'editor-kit/ui/design-rules'
import type { EditorOptions } from '../configuration/normalizeEditorConfig'

export const legacyPageFormats = 'zv.zelvan.legacyPageFormats'
export const legacyColorPalette = 'zv.zelvan.colors.legacyPalette'

type EditorConfigMigration = ConfigMigration<EditorOptions, TrelvoEngine>

const deprecation = (option: string, entry: string) =>
  `ui.${option} is deprecated. Please use trelvo.ui.updateAssetLibraryEntry('zv.zelvan.${entry}', { sourceIds: [...] }) instead.`

const pageFormats: EditorConfigMigration = {
  warnKeys: ({ ui }) => (ui?.pageFormats ? deprecation('pageFormats', 'pagePresets') : undefined),
  applyFallback({ ui }, { asset }) {
    if (!ui?.pageFormats) return
    asset.addLocalSource(legacyPageFormats)
    // Keys that look like integers come first, in ascending order, whatever order the host wrote
    // them in.
    for (const [id, format] of Object.entries(ui.pageFormats)) {
      const { width, height, unit, fixedOrientation, default: isDefault } = format
      // The two optional flags are spread in only when defined: an explicit `false` is kept, and
      // an absent flag leaves no key behind.
      asset.addAssetToSource(legacyPageFormats, {
        id,
        label: { en: id },
        meta: {
          vectorPath: `M10 10 H${width - 10} V${height - 10} H10 Z`,
          ...(fixedOrientation !== undefined && { fixedOrientation }),
          ...(isDefault !== undefined && { default: isDefault }),
          migrated: true,
        },
        payload: { transformPreset: { type: 'FixedSize', width, height, designUnit: unit } },
      })
    }
  },
}

const colorPalette: EditorConfigMigration = {
  warnKeys: ({ ui }) => (ui?.colorPalette ? deprecation('colorPalette', 'colors') : undefined),
  applyFallback({ ui }, engine) {
    if (!ui?.colorPalette) return
    engine.asset.addLocalSource(legacyColorPalette)
    // Counts how often each name came up in this run. If three colours were all nearest to `Red`,
    // their ids would be `Red`, `Red 2` and `Red 3`.
    const named = new Map<string, number>()
    for (const given of ui.colorPalette) {
      const color = toRGBA(given, engine)
      const { name } = findNearestNamedColor(color)
      const count = (named.get(name) ?? 0) + 1
      named.set(name, count)
      engine.asset.addAssetToSource(legacyColorPalette, {
        // Shades of one colour may have the same name.
        id: count > 1 ? `${name} ${count}` : name,
        label: { en: rgbaToHex(color) },
        tags: { en: [name] },
        payload: { color: { colorSpace: 'sRGB', ...color } },
      })
    }
  },
}

function toRGBA(color: string | Color, { editor }: TrelvoEngine): RGBA {
  if (typeof color === 'string') return parseHexColor(color)
  // A colour without an `r` channel is converted to sRGB by the engine first. A missing alpha
  // becomes 1, so { r: 0, g: 1, b: 0 } comes out opaque.
  const { r, g, b, a = 1 } = 'r' in color ? color : (editor.convertColorToColorSpace(color, 'sRGB') as RGBA)
  // Taking just these four channels drops other keys. A `colorSpace` left on the object would
  // override the 'sRGB' that stands before the spread in the payload.
  return { r, g, b, a }
}

/** Former options that become sources of assets. */
export const editorConfigMigrators: readonly EditorConfigMigration[] = [pageFormats, colorPalette]
