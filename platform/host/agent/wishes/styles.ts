/*
 * Reads wishes about the chosen style and decides how much of it a design takes on: the logo,
 * everything, or only what has changed in the style since. For this the plan keeps a copy of the
 * palette and swatches it was given, and `styles` compares that copy with the style as it is now.
 * A whole style goes through the plan and has the drawn pictures made again. A changed one
 * recolours blocks in the open scene and leaves pictures alone.
 */
import { dequal } from 'dequal'
import type { DesignPlan, StyleColors, Translated } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { isOfStyle } from '../../design/plan/look/palettes'
import { colorOf, paint } from '../../design/scene/fills'
import { followPlan } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import type { SceneFiles } from '../../design/scene/writeScene'
import type { StyleLook } from '../../styles/styleLook'
import { clauseAround, type Reader, type Wish } from './Wish'

/** Wishes about the style that a design is in. */

const styleWords =
  /(?<!\p{L})(?:(?:use|apply|in|with|follow|put|nutze|verwende|nimm|mit|im|in)(?: [\p{L}’]+){0,3} )?(?:(?:brand|corporate|ci|house(?= (?:colou?rs|style|look|fonts?)))(?: (?:colou?rs|style|look|fonts?))?|(?:my|our|the|this|unsere[nrms]?|meine[nrms]?|de[nrms]|das) stile?s?|(?:my|our|the|this) style|(?:our|my|unsere|meine) (?:own |eigenen )?(?:colou?rs|fonts?|farben|schriften)|style|stil|hausfarben|markenfarben|(?<=(?:add|put|use|with|include|insert|setze|mit|nimm|füge|need|want|show)(?: [\p{L}’]+){0,3} )logo)(?!\p{L})/iu
const changedColors =
  /(?<!\p{L})(?:new|latest|changed|updated|neue[nr]?|geänderte[nr]?)(?: \p{L}+)? (?:colou?rs?|farben?)(?!\p{L})/iu

type Range = Pick<Wish, 'from' | 'to'>

/** "Use our brand colours", "in the Tidewater style", "with our logo" */
export const styles: Reader = ({ asked, plan, style }) => {
  // The style's own name, in upper or lower case, is enough to ask for it, even without a word
  // like “style”.
  const nameAt = style ? asked.toLowerCase().indexOf(style.name.toLowerCase()) : -1
  const match = styleWords.exec(asked)
  if (!match && nameAt < 0) return []
  // Style words decide the range if there are any. The `!` holds because `nameAt` can be 0 or more
  // only when there is a style.
  const [from, said] = match ? [match.index, match[0]] : [nameAt, style!.name]
  const range = { from, to: from + said.length }
  // Without a chosen style, the same advice is given whichever way the wish ends.
  if (!style) return [{ ...range, done: noStyle, failed: noStyle }]
  // Must come before the comparison below, or “with our logo” would bring the whole style along.
  if (/logo$/i.test(said)) return [logoAlone(range, style)]
  const clause = clauseAround(asked, from)
  const isAboutColors = changedColors.test(clause.text)
  const before = colorsFrom(plan, style)
  // The whole style is applied if the design isn't in it yet, or if its swatches are unchanged and
  // nobody asked for new colours. `dequal` compares the contents; two separate objects would never
  // be equal by `===`.
  if (!before || (!isAboutColors && dequal(before.swatches, style.swatches))) return [wholeStyle(range, style)]
  // “The new colours” changes colours only and covers the whole clause. “Our style”, when its
  // swatches have changed since, brings typefaces and logo too, which is what the fourth argument
  // is for.
  return isAboutColors
    ? [changedStyle({ from: clause.from, to: clause.from + clause.text.length }, before, style)]
    : [changedStyle(range, before, style, style)]
}

const inColors =
  /(?<!\p{L})(?:pictures?|images?|illustrations?|drawings?|bild(?:er)?) (?:\p{L}+ )?(?:in|with|mit) (?:\p{L}+ )?(?:new|same|these|neuen?|gleichen|diesen) (?:colou?rs|farben)(?!\p{L})/iu

/** "Pictures in the new colours": the same ones once more. */
export const picturesInColors: Reader = ({ asked, plan: now }) => {
  const match = inColors.exec(asked)
  if (!match) return []
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      // The plan stays the same; `redraws` names the pictures to be drawn again.
      plan: (plan) => plan,
      redraws: drawnPictures,
      done: { en: 'The pictures have the design’s colours now.', de: 'Die Bilder haben jetzt die Farben des Designs.' },
      failed:
        drawnPictures(now).length > 0
          ? { en: 'The pictures have these colours already.', de: 'Die Bilder haben diese Farben schon.' }
          : { en: 'I drew none of its pictures, so they stay.', de: 'Keins der Bilder ist von mir, also bleiben sie.' },
    },
  ]
}

const noStyle = { en: 'Choose a style below the chat first.', de: 'Wähle zuerst einen Stil unter dem Chat.' }

const logoAlone = (range: Range, { name, logo }: StyleLook): Wish => ({
  ...range,
  // Takes the logo and nothing else. A style without one sets it to undefined.
  plan: (plan) => ({ ...plan, logo }),
  done: { en: 'The logo stands on it now.', de: 'Das Logo steht jetzt darauf.' },
  failed: {
    en: logo ? 'I found no room for the logo.' : `The style ${name} has no logo yet.`,
    de: 'Für das Logo fehlt der Platz oder der Stil hat keins.',
  },
})

const wholeStyle = (range: Range, style: StyleLook): Wish => ({
  ...range,
  plan: (plan) => withStyle(plan, style),
  redraws: drawnPictures,
  done: { en: `The design is in the style ${style.name} now.`, de: `Das Design hat jetzt den Stil ${style.name}.` },
  failed: {
    en: `The design is in the style ${style.name} already.`,
    de: `Das Design hat den Stil ${style.name} schon.`,
  },
})

/**
 * Besides the look itself, this records the style's id, palette and swatches, which `colorsFrom`
 * needs later to tell what has changed. If the style has no logo, the design keeps the one it had.
 */
export const withStyle = (plan: DesignPlan, { id, palette, swatches, typefaces, logo }: StyleLook): DesignPlan => ({
  ...plan,
  palette,
  style: { id, palette, swatches },
  typefaces,
  logo: logo ?? plan.logo,
})

/** The colours that a design has from this style, if it is in it. */
function colorsFrom({ palette, style }: DesignPlan, { id }: StyleLook): StyleColors | undefined {
  // Undefined means that the design is not in this style: its palette comes from no style, or the
  // recorded id is another one. For older designs without a record, the swatches are empty, so
  // only colours from the palette can be followed later.
  if (!isOfStyle(palette)) return undefined
  // Older designs don't say which style they took on.
  return style ? (style.id === id ? style : undefined) : { id, palette, swatches: {} }
}

const drawnAgain: Translated<string> = {
  en: 'Say “pictures in the new colours”, and I draw them again.',
  de: 'Sag „Bilder in den neuen Farben“, dann zeichne ich sie noch einmal.',
}

/** The style has changed since: what has its colours from there follows, and all else stays as it is, pictures too. */
const changedStyle = (
  range: Range,
  was: StyleColors,
  now: StyleLook,
  others?: Pick<StyleLook, 'typefaces' | 'logo'>,
): Wish => ({
  ...range,
  // Records the style as it is now, so that the next comparison starts from here. Typefaces and
  // logo change only if `others` is given.
  plan: (plan) => ({
    ...plan,
    style: { id: now.id, palette: now.palette, swatches: now.swatches },
    ...(others && { typefaces: others.typefaces, logo: others.logo ?? plan.logo }),
  }),
  // `was` was taken when the message was read, before the plan's record is overwritten. It is the
  // only place that still knows the old colours.
  edit: (open, plan, files) => takeNewColors(open, plan, was, now, files),
  done: {
    en: `What has its colours from the style ${now.name} has the new ones now. Your own colours and the pictures stay. ${drawnAgain.en}`,
    de: `Was seine Farben aus dem Stil ${now.name} hat, hat jetzt die neuen. Deine eigenen Farben und die Bilder bleiben. ${drawnAgain.de}`,
  },
  failed: {
    en: `Nothing on it has a colour that is new in the style ${now.name}. ${drawnAgain.en}`,
    de: `Nichts darauf hat eine Farbe, die im Stil ${now.name} neu ist. ${drawnAgain.de}`,
  },
})

function takeNewColors(
  open: OpenScene,
  plan: DesignPlan,
  was: StyleColors,
  now: StyleColors,
  files: SceneFiles,
): boolean {
  const everything = pagesIn(open).flatMap((page) => [page, ...contentsOf(open, page)])
  // Colours are noted before anything is painted. They show later which blocks `followPlan` has
  // changed, and they decide the result.
  const before = new Map(everything.map((block) => [block, colorOf(open.blocks, block)]))
  // The two plans given to `followPlan` differ only in their palette, so nothing but colours
  // should follow.
  const made = { ...plan, palette: was.palette }
  followPlan(open, { made, edited: made, next: { ...plan, palette: now.palette } }, files)
  // What the person painted in the style's other colours.
  const changed = new Map(Object.entries(was.swatches).map(([id, color]) => [color, now.swatches[id] ?? color]))
  // Looks up each block's old colour, never one just painted. If red became blue and blue became
  // green in the style, a red block turns blue and not green.
  for (const [block, color] of before) {
    const next = color && changed.get(color)
    // Blocks that `followPlan` has already recoloured are left out, as their colour is no longer
    // the old one. A swatch that is gone from the style maps to its own colour and changes
    // nothing.
    if (next && next !== color && colorOf(open.blocks, block) === color) paint(open.blocks, block, next)
  }
  // True as soon as one page or block has another colour than before.
  return everything.some((block) => colorOf(open.blocks, block) !== before.get(block))
}
