/*
 * Describes cards for colours: a label from the asset or its colour values, and a background
 * filled with the colour itself. Conversion for display goes through the engine's editor, while
 * labels are made from the values alone.
 */
import type { AssetColor, ResultAsset } from 'editor-kit/module'
import {
  assetColorToRGBA,
  type Converter,
  cmykColorToLabelString,
  rgbaToCss,
  rgbaToHex,
} from 'editor-kit/ui/design-rules'
import type { AssetLibraryEntry } from 'editor-kit/ui/stores'

/** What a colour is called that has no name of its own. */
function colorLabel(color: AssetColor | undefined): string | undefined {
  // A missing colour ends in the default case, and so has no name.
  switch (color?.colorSpace) {
    case 'SpotColor': {
      const { name, externalReference, representation } = color
      // An ink is called by its name only if it also has an external reference and a
      // representation in one of these two spaces.
      const isKnown = representation?.colorSpace === 'sRGB' || representation?.colorSpace === 'CMYK'
      return typeof name === 'string' && typeof externalReference === 'string' && isKnown ? name : undefined
    }
    case 'CMYK': {
      const { c, m, y, k } = color
      // Zero is a fine component, but a missing one or NaN leaves the colour without a label.
      return [c, m, y, k].every(Number.isFinite) ? cmykColorToLabelString({ c, m, y, k, tint: 1 }) : undefined
    }
    case 'sRGB': {
      const { r, g, b } = color
      return [r, g, b].every(Number.isFinite) ? rgbaToHex({ r, g, b, a: 1 }).toUpperCase() : undefined
    }
    default:
      return undefined
  }
}

/** Cards that are their colour, with its name below. */
export const colorCards = (engine: { readonly editor: Converter }) =>
  ({
    showGroupOverview: true,
    gridColumns: 3,
    gridItemHeight: 'square',
    gridBackgroundType: 'cover',
    cardBorder: true,
    // An empty label counts as none, so the colour's own name steps in.
    cardLabel: ({ label, payload }: ResultAsset) => label || colorLabel(payload?.color),
    cardLabelPosition: () => 'below',
    cardStyle({ payload }: ResultAsset) {
      if (!payload?.color) return {}
      try {
        const color = rgbaToCss(assetColorToRGBA(payload.color, engine))
        // A gradient between two equal colours is a flat area in the form of an image, which
        // backgroundImage needs.
        return { backgroundImage: `linear-gradient(0deg, ${color}, ${color})` }
      } catch {
        // A colour that can't be shown still has a name.
        return {}
      }
    },
  }) satisfies Partial<AssetLibraryEntry>
