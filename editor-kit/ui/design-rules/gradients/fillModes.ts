/**
 * Names the ways to fill; every mode except 'Solid' counts as a gradient.
 */
const gradientFillTypes = ['Linear', 'Radial', 'Conical'] as const
export type GradientType = (typeof gradientFillTypes)[number]

export type FillMode = 'Solid' | GradientType

export const isGradientFillType = (mode: FillMode): mode is GradientType => mode !== 'Solid'
