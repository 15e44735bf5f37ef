import { inTurn } from 'basics/lists'
import type { StyleLook } from '../../../styles/styleLook'
import type { DesignPlan, Palette } from '../DesignPlan'
import { colorNamed } from './colorsIn'
import { colorsWished, isDarkWished, isLightWished } from './colorsWished'
import { typefacePairs } from './lookFor'
import { ledBy } from './ownColors'
import { isDarkStyle, isOfStyle, palettes } from './palettes'

/** What later wishes make of the colours and letters that a design has. */

/** The colours that are said, among those of its style if it has one; else the next ones, where only others are wished. */
export function otherPalette(
  said: string,
  palette: Palette,
  own: DesignPlan['style'],
  isOther: boolean,
): Palette | undefined {
  const named = colorNamed(said)?.hex
  if (own && named && Object.values(own.names ?? {}).includes(named)) return ledBy(own.palette, named)
  if (own?.dark && isOfStyle(palette) && !named) {
    if (isDarkWished(said)) return own.dark
    if (isDarkStyle(palette) && isLightWished(said)) return own.palette
  }
  const place = palettes.findIndex(({ name }) => name === palette.name)
  return colorsWished(said, palette) ?? (isOther ? inTurn(palettes, place + 1) : undefined)
}

/** The typeface that follows this one. */
export const otherDisplay = (now: string): string =>
  inTurn(typefacePairs, typefacePairs.findIndex(({ display }) => display === now) + 1).display

export function withStyle(plan: DesignPlan, look: StyleLook): DesignPlan {
  const { id, palette, dark, swatches, names, logos, typefaces } = look
  // Another brand's goes with its colours.
  const logo = look.logo ?? (plan.logo?.isSent ? plan.logo : undefined)
  const style = { id, palette, dark, swatches, names, logos }
  return { ...plan, palette: (isDarkStyle(plan.palette) && dark) || palette, style, typefaces, logo }
}
