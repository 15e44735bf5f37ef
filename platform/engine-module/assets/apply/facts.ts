import type { FontStyle, FontWeight, NativeColor, ResultAsset, SourceSetEntry, Typeface } from 'editor-kit/module'
import type { Size } from '../../geometry'
import { cmyk, rgba, spot } from '../../schema'

/** `//zv.zelvan.ozm/fill/image` and `image` mean the same. */
export const shortType = (type: unknown): string => (typeof type === 'string' ? type.replace(/^.*\//, '') : '')

/** Sources keep most facts as texts. */
export function number(fact: unknown): number | undefined {
  const value = typeof fact === 'string' && fact.trim() !== '' ? Number(fact) : fact
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined
}

/** The picture, video or sound that an asset brings. */
export interface Medium {
  readonly kind: 'image' | 'video' | 'audio'
  readonly uri: string
  readonly previewUri: string
  readonly sources: readonly SourceSetEntry[]
}

export function mediumOf({ meta = {}, payload = {} }: ResultAsset): Medium | undefined {
  const kind = [shortType(meta.blockType), shortType(meta.fillType), meta.mimeType?.split('/')[0], meta.kind].find(
    (name): name is Medium['kind'] => name === 'image' || name === 'video' || name === 'audio',
  )
  if (!kind) return undefined
  return {
    kind,
    uri: meta.uri ?? '',
    previewUri: meta.previewUri ?? '',
    // Uploads name files of other kinds there, too, without a size.
    sources: (payload.sourceSet ?? []).filter(({ uri, width, height }) => uri && width > 0 && height > 0),
  }
}

/** In pixels, as far as the asset says it. */
export function sizeOf({ meta = {}, payload = {} }: ResultAsset): Size | undefined {
  const widest = (payload.sourceSet ?? []).toSorted((a, b) => b.width - a.width)[0]
  const width = number(meta.width) ?? widest?.width ?? 0
  const height = number(meta.height) ?? widest?.height ?? 0
  return width > 0 && height > 0 ? { width, height } : undefined
}

/** A colour in any of the forms in which assets and their properties hold it. */
export function colorFrom(value: unknown): NativeColor | undefined {
  const color = (value ?? {}) as Readonly<Record<string, unknown>>
  const { r, g, b, a, c, m, y, k, name, tint, externalReference } = color
  if (typeof color.colorSpace === 'number') return value as NativeColor
  if (typeof r === 'number' && typeof g === 'number' && typeof b === 'number') return rgba(r, g, b, number(a) ?? 1)
  if (typeof c === 'number' && typeof m === 'number' && typeof y === 'number' && typeof k === 'number')
    return cmyk({ c, m, y, k }, number(tint) ?? 1)
  if (typeof name !== 'string') return undefined
  return spot(name, number(tint) ?? 1, typeof externalReference === 'string' ? externalReference : '')
}

/** Values by property path. Assets list them, presets name them. */
export function propertiesOf({ payload = {} }: ResultAsset): readonly (readonly [path: string, value: unknown])[] {
  const own = payload.properties?.map(({ property, value }) => [property, value] as const) ?? []
  const { properties = {} } = (payload.stylePreset ?? {}) as { readonly properties?: object }
  return [...own, ...Object.entries(properties)]
}

/** The nearest font that the typeface has is taken; without a wish it is the nearest to the present one. */
export interface WantedFont {
  readonly typeface: Typeface
  readonly weight?: FontWeight | undefined
  readonly style?: FontStyle | undefined
}

interface NamedFont extends Pick<WantedFont, 'weight' | 'style'> {
  readonly family: string
}

/** The font that a text gets. Presets that don't bring their typeface name it by its family, of which there may be several. */
export function fontOf(
  { payload = {} }: ResultAsset,
  find: (family: string) => Typeface | undefined,
): WantedFont | undefined {
  const { typeface: named } = (payload.stylePreset ?? {}) as { readonly typeface?: NamedFont }
  const found = named && (payload.typeface ?? find(named.family))
  if (found) return { typeface: found, weight: named.weight, style: named.style }
  const { fontWeight: weight, fontStyle: style } = payload as {
    readonly fontWeight?: FontWeight
    readonly fontStyle?: FontStyle
  }
  return payload.typeface && { typeface: payload.typeface, weight, style }
}
