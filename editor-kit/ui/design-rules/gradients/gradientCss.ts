/*
 * Writes gradients as CSS images, from ready lists or from stops with channels from 0 to 1.
 */
import type { RGBA } from 'editor-kit/module'
import type { GradientType } from './fillModes'

/**
 * The bracket stays open here; `gradientCss` adds the list and closes it. A type without an entry
 * falls back to the linear form.
 */
const gradientForms: Readonly<Record<GradientType, string>> = {
  Linear: 'linear-gradient(to right',
  Radial: 'radial-gradient(circle',
  Conical: 'conic-gradient(from 0deg',
}

export const gradientCss = (list: string, type: GradientType = 'Linear'): string =>
  `${gradientForms[type] ?? gradientForms.Linear}, ${list})`

export const stopsToGradientCss = (
  stops: readonly { readonly color: RGBA; readonly stop: number }[],
  type?: GradientType,
): string => gradientCss(stops.map(({ color, stop }) => `${stopColor(color)} ${stop * 100}%`).join(', '), type)

const stopColor = ({ r, g, b, a }: RGBA) => `rgb(${r * 255}, ${g * 255}, ${b * 255}, ${a})`
