import { clothColors } from 'platform/content'
import { denied } from '../../motifs'
import type { DesignPlan } from '../DesignPlan'
import { hueName } from './colorName'
import { colorsIn } from './colorsIn'
import { colorsWished } from './colorsWished'
import { isOfStyle, paletteRoles } from './palettes'

/** What a wish says of colours and a design doesn't show, in the person's words: its style may have others. */
export function unseenColors(
  wish: string,
  { palette, shirt }: Pick<DesignPlan, 'palette' | 'shirt'>,
): readonly string[] {
  const named = colorsIn(wish.replace(denied, ''))
  // "Something colourful"
  if (named.length === 0) return isOfStyle(palette) && colorsWished(wish) ? [wish] : []
  const shown = [...paletteRoles.map((role) => palette[role]), ...(shirt ? [clothColors[shirt] ?? ''] : [])].map(
    hueName,
  )
  return named.flatMap(({ hex, said }) => (shown.includes(hueName(hex)) ? [] : said))
}
