/*
 * Decides whether a change of colour is one at all, with a tolerance that suits each colour space;
 * colours of different spaces are never the same.
 */
import { type Color, isCMYKColor, isRGBAColor, isSpotColor } from 'editor-kit/api'

const inks = ['c', 'm', 'y', 'k', 'tint'] as const
const channels = ['r', 'g', 'b', 'a'] as const

const isNear = (a: number, b: number) => Math.abs(a - b) < 0.0001
/**
 * 0.5 and 0.501 are the same, as both round to 128.
 */
const isSameByte = (a: number, b: number) => Math.round(a * 255) === Math.round(b * 255)

/** Whether two colours look the same to the person and the press. */
export function isSameColor(a: Color, b: Color): boolean {
  if (isRGBAColor(a)) return isRGBAColor(b) && channels.every((channel) => isSameByte(a[channel], b[channel]))
  if (isSpotColor(a))
    return isSpotColor(b) && a.name === b.name && a.externalReference === b.externalReference && isNear(a.tint, b.tint)
  return isCMYKColor(b) && inks.every((ink) => isNear(a[ink], b[ink]))
}
