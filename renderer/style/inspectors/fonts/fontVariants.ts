/*
 * Lists the weights and slants that a family comes in, names them for display and tells whether a
 * style's font has a given one.
 */
import type { StyleFont } from 'renderer/bridge'
import { fileWeights } from '../../document'
import type { FontVariant } from './FontVariantLabel'

const names: Readonly<Record<number, string>> = {
  100: 'Thin',
  200: 'ExtraLight',
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'SemiBold',
  700: 'Bold',
  800: 'ExtraBold',
  900: 'Black',
}

/**
 * Weight 700 in italics gives "Bold Italic"; a weight outside the table shows as its number, so
 * 450 gives "450".
 */
export const variantName = ({ weight, italic }: FontVariant): string =>
  `${names[weight] ?? weight}${italic ? ' Italic' : ''}`

/** All weights upright, then all in italics. */
export const familyVariants = (family: {
  readonly weights: readonly number[]
  readonly italics: boolean
}): readonly FontVariant[] =>
  (family.italics ? [false, true] : [false]).flatMap((italic) => family.weights.map((weight) => ({ weight, italic })))

/**
 * A catalogue entry settles the list alone. Without one the files do, and a file whose weight is
 * null adds nothing.
 */
export const ownVariants = ({ catalogue, files }: StyleFont): readonly FontVariant[] =>
  catalogue
    ? familyVariants(catalogue)
    : files.flatMap(({ weight, style }) => (weight === null ? [] : [{ weight, italic: style === 'italic' }]))

/**
 * One and the same file must match both weight and slant; any style but 'italic' counts as
 * upright.
 */
export const hasVariant = ({ files }: StyleFont, { weight, italic }: FontVariant): boolean =>
  files.some((file) => fileWeights(file).includes(weight) && (file.style === 'italic') === italic)
