import type { RoleType } from 'renderer/style/document'
import type { DesignPlan, StyleColors, TypefaceFile } from '../design/plan/DesignPlan'
import { colorNamesOf } from '../design/plan/look/ownColors'
import { darkPaletteOfStyle, paletteOfStyle } from '../design/plan/look/palettes'
import { comesAlong, typefacesOfStyle, typesInDesigns } from '../design/plan/look/typefacesOfStyle'
import { standIn } from '../design/typefaces'
import type { StoredStyle } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { bringTypeface } from './fonts/ownTypefaces'
import { logoOfStyle } from './logos/logoVersions'
import { StyleFolder } from './StyleFolder'

/** What a style gives a design, with the files as the design's own. */
export interface StyleLook extends Pick<DesignPlan, 'typefaces' | 'logo'>, StyleColors {
  readonly name: string
  /** Typefaces that the style names and has no file of, with what its designs are set in instead. */
  readonly standIns: readonly { readonly named: string; readonly family: string }[]
}

export async function styleLook(
  store: Store,
  shelf: Shelf,
  { id, name, document }: StoredStyle,
  now: Pick<DesignPlan, 'palette' | 'typefaces' | 'style'>,
): Promise<StyleLook> {
  const folder = new StyleFolder(store, id)
  // A design that wore another style keeps nothing of it.
  const before = now.style && now.style.id !== id ? { display: standIn, text: standIn } : now.typefaces
  // Starts with the files the design keeps, so a family for which nothing is brought can still be
  // set from them.
  const files: Record<string, readonly TypefaceFile[]> = { ...before.files }
  const brought = typesInDesigns(document).filter((type) => !comesAlong(type))
  // Types of one family are brought in one call: a type with two files and another with one give a
  // single list of three.
  for (const family of new Set(brought.map((type) => type.family))) {
    const all = brought.flatMap((type) => (type.family === family ? type.files : []))
    const own = await bringTypeface(store, shelf, folder, all)
    if (own.length > 0) files[family] = own
  }
  // Holds only once the loop is through, as it reads the collected files. An empty list counts as
  // having none.
  const canBeSet = (type: RoleType) => comesAlong(type) || (files[type.family]?.length ?? 0) > 0
  return {
    id,
    name,
    standIns: typesInDesigns(document).flatMap((type) => {
      const family = canBeSet(type) ? type.family : standIn
      // A type that can be set is still listed if its family differs from the name in the style.
      // System types never are.
      return family === type.named || type.source === 'system' ? [] : { named: type.named, family }
    }),
    swatches: Object.fromEntries(document.swatches.map((swatch) => [swatch.id, swatch.hex.toLowerCase()])),
    names: colorNamesOf(document),
    logos: document.logo.logos,
    palette: paletteOfStyle(document) ?? now.palette,
    dark: darkPaletteOfStyle(document),
    typefaces: { ...typefacesOfStyle(document, before, canBeSet), files },
    logo: await logoOfStyle(document, folder, (content, ending) => store.keepFile(shelf, content, ending)),
  }
}
