/*
 * Expands a few given values into full parts of a style document. Swatches and colour families are
 * both made from the same ramps and meet through the ids that `swatchId` gives, so they must be
 * built from one list. Text styles, logos and buttons start from plain defaults, and sizes are
 * settled last, once the whole list of text styles is there.
 */
import { readableOn } from 'basics/colors'
import type {
  ColorFamily,
  ColorTier,
  CtaColors,
  CtaVariant,
  SchemeColorRole,
  StyleFont,
  StyleLogo,
  Swatch,
  TextStyle,
} from 'renderer/bridge'
import { swatchId } from 'renderer/style/document'
import { plainLogo } from '../../styles/edits/logoEdits'
import { plainTextStyle } from '../../styles/edits/textStyles'

/** Whole parts of a style document from the few values that differ. */

export interface Ramp {
  readonly id: string
  readonly name: string
  readonly tier: ColorTier
  readonly roleNote: string
  /** Step and colour; the first one stands for the family. */
  readonly shades: readonly [Shade, ...Shade[]]
}

/**
 * The step is empty when a family has a single colour.
 */
type Shade = readonly [step: string, hex: string]

type SchemeColors = Readonly<Record<string, Readonly<Partial<Record<SchemeColorRole, string>>>>>

export function swatchesOf(ramps: readonly Ramp[], schemes: SchemeColors): Swatch[] {
  const roles = Object.entries(schemes).flatMap(([scheme, colors]) =>
    Object.entries(colors).map(([role, hex]) => ({ scheme, role, hex })),
  )
  // Roles already given away, as "light accent". Each goes to one swatch only, so of two shades
  // with the same colour the earlier gets the role and the later gets none.
  const taken = new Set<string>()
  return ramps.flatMap(({ id, name, shades }) =>
    shades.map(([step, hex]): Swatch => {
      // Collected before any is marked as taken, so one shade can hold several roles. The colours
      // are compared as plain strings.
      const own = roles.filter((role) => role.hex === hex && !taken.has(`${role.scheme} ${role.role}`))
      for (const role of own) taken.add(`${role.scheme} ${role.role}`)
      return {
        id: swatchId(id, step),
        ramp: id,
        step,
        name: step ? `${name} ${step}` : name,
        hex,
        roles: own.map(({ scheme, role }) => ({ scheme, role })),
        semanticRoles: [],
        found: 'guidelines.pdf, page 12',
        provisional: false,
      }
    }),
  )
}

export const familiesOf = (ramps: readonly Ramp[]): ColorFamily[] =>
  ramps.map(({ id, name, tier, roleNote, shades }) => {
    const colors = shades.map(([step]) => swatchId(id, step))
    return { id, key: swatchId(id, shades[0][0]), colors, tier, note: null, roleNote, ramp: id, rampName: name, name }
  })

export const openFont = (face: string, family: string, weights: readonly number[]): StyleFont => ({
  face,
  family,
  files: weights.map((weight) => ({ file: fontPath(family, weight), weight, style: 'normal' })),
  catalogue: { weights, italics: false },
  missing: false,
  localDesigns: false,
  source: 'open',
  licence: 'SIL Open Font License 1.1',
})

/**
 * "DM Sans" at 400 gives `fonts/dm-sans-400.ttf`, relative to the style's folder.
 */
export const fontPath = (family: string, weight: number) =>
  `fonts/${family.toLowerCase().replaceAll(' ', '-')}-${weight}.ttf`

export const textStyle = (id: string, fields: Partial<TextStyle> & Pick<TextStyle, 'font' | 'family'>): TextStyle => ({
  ...plainTextStyle,
  id,
  ...fields,
})

/** Every size follows from that of the body text. */
export function withSizes(textStyles: readonly TextStyle[]): readonly TextStyle[] {
  // Without a body style, or with one that has no size, 16 is the base.
  const body = textStyles.find(({ id }) => id === 'body')?.size ?? 16
  // A size that is already set stays; others are ratio × body, rounded to two decimals, with 1 for
  // a missing ratio.
  return textStyles.map((style) => ({ ...style, size: style.size ?? Number(((style.ratio ?? 1) * body).toFixed(2)) }))
}

/**
 * Given fields come last, so they override both the plain logo and `primary`.
 */
export const logo = (fields: Partial<StyleLogo> & Pick<StyleLogo, 'file' | 'name' | 'kind'>): StyleLogo => ({
  ...plainLogo,
  primary: false,
  ...fields,
})

export function button(
  style: CtaVariant['style'],
  family: string,
  grounds: Readonly<Record<string, string>>,
): CtaVariant {
  // A filled button puts the colour on the ground and picks a light or dark label to read on it.
  // Otherwise the colour goes to the label, and for an outline to the border too.
  const colors = (hex: string): CtaColors => ({
    ground: style === 'fill' ? hex : null,
    groundRef: null,
    groundAlpha: null,
    label: style === 'fill' ? readableOn(hex, '#ffffff', '#1b1b1b') : hex,
    labelRef: null,
    border: style === 'outline' ? hex : null,
    borderRef: null,
    borderAlpha: null,
    shadow: null,
    shadowAlpha: null,
    underline: null,
    underlineRef: null,
  })
  // The keys of `grounds` are scheme names and carry over to `colors`.
  return {
    style,
    shape: 'pill',
    radius: null,
    borderWidth: style === 'outline' ? 0.1 : 0,
    padding: { x: 1.3, y: 0.7 },
    role: 'body',
    font: 'body',
    family,
    weight: 600,
    ratio: 1,
    lineHeight: 1.2,
    tracking: 0,
    case: null,
    own: { weight: true, size: false, case: false, tracking: false, lineHeight: false },
    decoration: null,
    gradient: null,
    shadow: null,
    icon: null,
    provisional: false,
    source: 'guidelines.pdf, page 20',
    found: 6,
    colors: Object.fromEntries(Object.entries(grounds).map(([scheme, hex]) => [scheme, colors(hex)])),
  }
}
