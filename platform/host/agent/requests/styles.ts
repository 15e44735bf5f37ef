import { escaped } from 'basics/words'
import { dequal } from 'dequal'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan, StyleColors, Translated } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { isOfStyle } from '../../design/plan/look/palettes'
import { colorOf, paint } from '../../design/scene/fills'
import { followPlan } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import type { SceneFiles } from '../../design/scene/writeScene'
import type { StyleLook } from '../../styles/styleLook'
import type { Edit, Reader } from './Edit'
import { fillers, things, wherever } from './vocabulary'

/** "Use our brand colours", "in the Tidewater style", "put our logo on it" */

const styleWords = wherever(
  'brand, corporate, house, ci, styles?, our, my, own',
  'stile?s?, unsere[nrms]?, meine[nrms]?, eigene[nrms]?, hausfarben, markenfarben',
)
const letters = wherever(things.font)
const colors = wherever('colou?rs?, look', 'farben')
const logo = wherever('logos?')
const renewed = wherever('new, latest, changed, updated', 'neue[nr]?, geänderte[nr]?')
const doing = wherever('apply, follow, add, place, include', 'verwende, füge, hinzu, darauf, drauf')

export const styleReader: Reader = (asked, { plan, style }) => {
  const names = style ? [new RegExp(escaped(style.name), 'giu')] : []
  const isNamed = names.some((name) => asked.search(name) >= 0)
  const isMeant = isNamed || asked.search(styleWords) >= 0 || asked.search(logo) >= 0
  if (!isMeant || !consistsOf(asked, ...names, styleWords, letters, colors, logo, renewed, doing, fillers))
    return undefined
  if (!style)
    return { failed: { en: 'Choose a style below the chat first.', de: 'Wähle zuerst einen Stil unter dem Chat.' } }
  if (asked.search(logo) >= 0) return logoAlone(style)
  if (asked.search(letters) >= 0 && asked.search(colors) < 0)
    return { plan: (now) => ({ ...now, typefaces: style.typefaces }) }
  const before = colorsFrom(plan, style)
  const isRenewed = asked.search(renewed) >= 0
  if (!before || (!isRenewed && dequal(before.swatches, style.swatches)))
    return { plan: (now) => withStyle(now, style), redraws: drawnPictures }
  return changedStyle(before, style, isRenewed ? undefined : style)
}

const pictures = wherever(things.picture)
const again = wherever('same, these, redraw, draw, again', 'gleichen, diesen, zeichne')

/** "Pictures in the new colours": the same ones once more. */
export const picturesInColors: Reader = (asked) =>
  asked.search(pictures) >= 0 &&
  asked.search(colors) >= 0 &&
  consistsOf(asked, pictures, colors, renewed, again, fillers)
    ? {
        redraws: drawnPictures,
      }
    : undefined

const logoAlone = ({ name, logo: file }: StyleLook): Edit => ({
  plan: (plan) => ({ ...plan, logo: file }),
  failed: {
    en: file ? 'I found no room for the logo, or it stands there already.' : `The style ${name} has no logo yet.`,
    de: 'Für das Logo fehlt der Platz, es steht schon da, oder der Stil hat keins.',
  },
})

export const withStyle = (
  plan: DesignPlan,
  { id, palette, swatches, names, typefaces, logo }: StyleLook,
): DesignPlan => ({
  ...plan,
  palette,
  style: { id, palette, swatches, names },
  typefaces,
  logo: logo ?? plan.logo,
})

/** The colours that a design has from this style, if it is in it. */
function colorsFrom({ palette, style }: DesignPlan, { id }: StyleLook): StyleColors | undefined {
  if (!isOfStyle(palette)) return undefined
  // Older designs don't say which style they took on.
  return style ? (style.id === id ? style : undefined) : { id, palette, swatches: {} }
}

const drawnAgain: Translated<string> = {
  en: 'Say “pictures in the new colours”, and I draw them again.',
  de: 'Sag „Bilder in den neuen Farben“, dann zeichne ich sie noch einmal.',
}

/** The style has changed since: what has its colours from there follows, and all else stays as it is, pictures too. */
const changedStyle = (was: StyleColors, now: StyleLook, others?: Pick<StyleLook, 'typefaces' | 'logo'>): Edit => ({
  plan: (plan) => ({
    ...plan,
    style: { id: now.id, palette: now.palette, swatches: now.swatches, names: now.names },
    ...(others && { typefaces: others.typefaces, logo: others.logo ?? plan.logo }),
  }),
  scene: (open, plan, files) => takeNewColors(open, plan, was, now, files),
  done: {
    en: `Your own colours and the pictures stay. ${drawnAgain.en}`,
    de: `Deine eigenen Farben und die Bilder bleiben. ${drawnAgain.de}`,
  },
  failed: {
    en: `Nothing on it has a colour that is new in the style ${now.name}. ${drawnAgain.en}`,
    de: `Nichts darauf hat eine Farbe, die im Stil ${now.name} neu ist. ${drawnAgain.de}`,
  },
})

function takeNewColors(open: OpenScene, plan: DesignPlan, was: StyleColors, now: StyleColors, files: SceneFiles): void {
  const everything = pagesIn(open).flatMap((page) => [page, ...contentsOf(open, page)])
  const before = new Map(everything.map((block) => [block, colorOf(open.blocks, block)]))
  const made = { ...plan, palette: was.palette }
  followPlan(open, { made, edited: made, next: { ...plan, palette: now.palette } }, files)
  // What the person painted in the style's other colours.
  const changed = new Map(Object.entries(was.swatches).map(([id, color]) => [color, now.swatches[id] ?? color]))
  for (const [block, color] of before) {
    const next = color && changed.get(color)
    if (next && next !== color && colorOf(open.blocks, block) === color) paint(open.blocks, block, next)
  }
}
