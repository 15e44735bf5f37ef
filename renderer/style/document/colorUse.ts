import type { ColorFamily, ColorTier, StyleDocument, Swatch } from 'renderer/bridge'

// How much of each colour a design uses.

export const colorTiers: readonly {
  readonly id: ColorTier
  readonly name: string
  readonly hint: string
  /** Grid columns that a family takes. */
  readonly span: number
  /** More families than this are too many; no limit without it. */
  readonly limit?: number
}[] = [
  { id: 'main', name: 'Main', hint: 'Most of a design', span: 4, limit: 2 },
  { id: 'supporting', name: 'Supporting', hint: 'Text, surfaces, lines', span: 2 },
  { id: 'accent', name: 'Accent', hint: 'Small, to draw the eye', span: 1, limit: 2 },
  { id: 'available', name: 'Available', hint: 'Not used unless asked', span: 1 },
]

export const colorUseOf = (document: StyleDocument, scheme: string): readonly ColorFamily[] =>
  document.colorUse[scheme] ?? []

export const familyOfSwatch = (document: StyleDocument, scheme: string, swatchId: string): ColorFamily | undefined =>
  colorUseOf(document, scheme).find(({ colors }) => colors.includes(swatchId))

const tierOrder = colorTiers.map(({ id }) => id)

/** Families of one tier keep their order. */
export const sortByTier = (families: readonly ColorFamily[]): readonly ColorFamily[] =>
  families.toSorted((a, b) => tierOrder.indexOf(a.tier) - tierOrder.indexOf(b.tier))

export interface PaletteFamily {
  readonly family: ColorFamily
  /** The shade that stands for the family. */
  readonly swatch: Swatch
}

/** The families that designs use unasked, with the shade that stands for each. */
export function paletteFamilies(document: StyleDocument, scheme: string): readonly PaletteFamily[] {
  const swatches = new Map(document.swatches.map((swatch) => [swatch.id, swatch]))
  return colorUseOf(document, scheme).flatMap((family) => {
    const swatch = swatches.get(family.key)
    return swatch && family.tier !== 'available' ? [{ family, swatch }] : []
  })
}

/** The colours to know a style by: one of each tier first, then the others. */
export function leadingSwatches(document: StyleDocument, scheme: string, count = 3): readonly Swatch[] {
  const palette = paletteFamilies(document, scheme)
  const firstOfEach = tierOrder.flatMap((tier) => palette.find(({ family }) => family.tier === tier) ?? [])
  const others = palette.filter((entry) => !firstOfEach.includes(entry))
  return [...firstOfEach, ...others].slice(0, count).map(({ swatch }) => swatch)
}
