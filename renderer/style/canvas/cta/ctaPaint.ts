import type { CSSProperties } from 'react'
import type { CtaColors, CtaVariant, StyleDocument } from 'renderer/bridge'
import { faceFontStack } from '../../document/fontStacks'
import { schemeColors } from '../../document/schemes'
import { alphaColour } from '../swatchEdge'

// How a style's buttons look in a scheme. What a button doesn't state comes from the scheme's own colours.

export const ctaVariantTexts = {
  primary: { label: 'Primary', specimen: 'Get started' },
  secondary: { label: 'Secondary', specimen: 'Learn more' },
} as const

export const ctaShapes = [
  { id: 'square', label: 'Square' },
  { id: 'rounded', label: 'Rounded' },
  { id: 'pill', label: 'Pill' },
] as const

interface CtaPaint {
  readonly ground: string | null
  readonly groundRef: string | null
  readonly groundAlpha: number
  /** The letters, whether stated or not. */
  readonly ink: string
  readonly label: string | null
  readonly labelRef: string | null
  readonly border: string | null
  readonly borderRef: string | null
  readonly borderAlpha: number
  /** The border has a colour of its own, not that of the letters. */
  readonly borderOwn: boolean
  readonly shadow: string | null
  readonly shadowAlpha: number
}

const ctaColors = (cta: CtaVariant, scheme: string): Partial<CtaColors> =>
  cta.colors[scheme] ?? Object.values(cta.colors)[0] ?? {}

export function ctaPaint(document: StyleDocument, cta: CtaVariant, scheme: string): CtaPaint {
  const { background = '#ffffff', foreground = '#1c1917' } = schemeColors(document, scheme)
  const colors = ctaColors(cta, scheme)
  const ownGround = cta.style === 'text' ? null : (colors.ground ?? null)
  const ink = colors.label ?? (cta.style === 'fill' ? background : foreground)
  const hasBorder = cta.style !== 'text' && cta.borderWidth > 0
  const ownBorder = hasBorder ? (colors.border ?? null) : null
  const shadow = (cta.shadow && colors.shadow) ?? null
  return {
    ground: ownGround ?? (cta.style === 'fill' ? foreground : null),
    groundRef: ownGround ? (colors.groundRef ?? null) : null,
    groundAlpha: ownGround ? (colors.groundAlpha ?? 1) : 1,
    ink,
    label: colors.label ?? null,
    labelRef: colors.labelRef ?? null,
    border: ownBorder ?? (hasBorder ? ink : null),
    borderRef: ownBorder ? (colors.borderRef ?? null) : hasBorder ? (colors.labelRef ?? null) : null,
    borderAlpha: ownBorder ? (colors.borderAlpha ?? 1) : 1,
    borderOwn: !!ownBorder,
    shadow,
    shadowAlpha: shadow ? (colors.shadowAlpha ?? 1) : 1,
  }
}

/** The line under the letters; nothing for a button without one. */
export function ctaUnderlinePaint(
  document: StyleDocument,
  cta: CtaVariant,
  scheme: string,
): { readonly color: string; readonly ref: string | null; readonly own: boolean } | null {
  if (!cta.decoration) return null
  const { underline, underlineRef, labelRef } = ctaColors(cta, scheme)
  if (underline) return { color: underline, ref: underlineRef ?? null, own: true }
  return { color: ctaPaint(document, cta, scheme).ink, ref: labelRef ?? null, own: false }
}

export function ctaCss(document: StyleDocument, cta: CtaVariant, scheme: string, styleId: string): CSSProperties {
  const paint = ctaPaint(document, cta, scheme)
  const line = ctaUnderlinePaint(document, cta, scheme)
  return {
    fontFamily: faceFontStack(styleId, document.fonts, cta.font ?? 'body', cta.family),
    fontWeight: cta.weight ?? 400,
    fontSize: `calc(var(--u) * ${cta.ratio ?? 1})`,
    lineHeight: cta.lineHeight ?? undefined,
    color: paint.ink,
    ...(cta.tracking !== null && { letterSpacing: `${cta.tracking}em` }),
    ...(cta.case && cta.case !== 'none' && { textTransform: cta.case }),
    ...(cta.decoration && line && decorationCss(cta.decoration, line.color)),
    ...(cta.style !== 'text' && boxCss(cta, paint)),
  }
}

function decorationCss(
  { thickness, offset, style }: NonNullable<CtaVariant['decoration']>,
  color: string,
): CSSProperties {
  return {
    textDecorationLine: 'underline',
    textDecorationStyle: style as CSSProperties['textDecorationStyle'],
    textDecorationThickness: thickness === null ? 'auto' : `${thickness}em`,
    textUnderlineOffset: `${offset ?? 0}em`,
    textDecorationColor: color,
  }
}

function boxCss(cta: CtaVariant, paint: CtaPaint): CSSProperties {
  const { padding, radius, gradient, shadow, borderWidth } = cta
  const background = gradient
    ? `linear-gradient(${gradient.angle ?? 180}deg, ${gradient.stops.join(', ')})`
    : paint.ground && alphaColour(paint.ground, paint.groundAlpha)
  return {
    padding: `${padding.y}em ${padding.x}em`,
    borderRadius: radius === null ? '999px' : `${radius}em`,
    ...(background && { background }),
    ...(paint.border && { border: `${borderWidth}em solid ${alphaColour(paint.border, paint.borderAlpha)}` }),
    ...(shadow &&
      paint.shadow && {
        boxShadow: `${shadow.x}em ${shadow.y}em ${shadow.blur}em ${shadow.spread}em ${alphaColour(paint.shadow, paint.shadowAlpha)}`,
      }),
  }
}

const styleWords = { fill: 'filled', outline: 'outline', text: 'text only' } as const

/** A button in one line. */
export function ctaDescription(document: StyleDocument, cta: CtaVariant, scheme: string): string {
  const paint = ctaPaint(document, cta, scheme)
  const [color, ref] =
    cta.style === 'fill' && paint.ground ? [paint.ground, paint.groundRef] : [paint.ink, paint.labelRef]
  const named =
    document.swatches.find(({ id }) => id === ref) ?? document.swatches.find(({ hex }) => hex === color.toLowerCase())
  const colorName =
    cta.style === 'fill' && cta.gradient ? cta.gradient.name || 'gradient' : (named?.name ?? color.toUpperCase())
  const isMissing = document.fonts.find(({ face }) => face === cta.font)?.missing
  return [
    cta.style !== 'text' && ctaShapes.find(({ id }) => id === cta.shape)?.label,
    `${styleWords[cta.style]}${cta.decoration ? ', underlined' : ''} ${colorName}`,
    [cta.family && `${cta.family}${isMissing ? '*' : ''}`, cta.weight].filter(Boolean).join(' '),
    cta.provisional && 'provisional',
  ]
    .filter(Boolean)
    .join(' · ')
}
