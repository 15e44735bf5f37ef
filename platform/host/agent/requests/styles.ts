import { escaped } from 'basics/words'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { isDarkStyle } from '../../design/plan/look/palettes'
import type { StyleLook } from '../../styles/styleLook'
import type { Reader } from './Edit'
import { fillers, things, wherever } from './vocabulary'

/** "Use our brand colours", "in the Tidewater style", "put our logo on it" */

const styleWords = wherever(
  'brand, corporate, house, ci, styles?, our, my, own',
  'stile?s?, unsere[nrms]?, meine[nrms]?, eigene[nrms]?, hausfarben, markenfarben',
)
const letters = wherever(things.font)
const colors = wherever('colou?rs?, look', 'farben')
const logo = wherever('logos?')
const besides = wherever(
  'new, latest, changed, updated, apply, follow, add, place, include, corner',
  'neue[nr]?, geänderte[nr]?, verwende, füge, hinzu, darauf, drauf',
)

export const styleReader: Reader = (asked, { style }) => {
  const meant = [styleWords, logo, ...(style ? [new RegExp(escaped(style.name), 'giu')] : [])]
  const isMeant = meant.some((words) => asked.search(words) >= 0)
  if (!isMeant || !consistsOf(asked, ...meant, letters, colors, besides, fillers)) return undefined
  if (!style)
    return { failed: { en: 'Choose a style below the chat first.', de: 'Wähle zuerst einen Stil unter dem Chat.' } }
  if (asked.search(logo) >= 0)
    return {
      plan: (plan) => ({ ...plan, logo: style.logo }),
      failed: style.logo ? undefined : { en: 'The style has no logo yet.', de: 'Der Stil hat noch kein Logo.' },
    }
  if (asked.search(letters) >= 0 && asked.search(colors) < 0)
    return { plan: (plan) => ({ ...plan, typefaces: style.typefaces }) }
  return { plan: (plan) => withStyle(plan, style), redraws: drawnPictures }
}

export function withStyle(plan: DesignPlan, look: StyleLook): DesignPlan {
  const { id, palette, dark, swatches, names, logos, typefaces } = look
  // Another brand's goes with its colours.
  const logo = look.logo ?? (plan.logo?.isSent ? plan.logo : undefined)
  const style = { id, palette, dark, swatches, names, logos }
  return { ...plan, palette: (isDarkStyle(plan.palette) && dark) || palette, style, typefaces, logo }
}
