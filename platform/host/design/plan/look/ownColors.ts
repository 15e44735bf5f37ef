import { contrast, mixedColor, readableOn } from 'basics/colors'
import { escaped } from 'basics/words'
import type { StyleDocument } from 'renderer/bridge'
import type { Palette } from '../DesignPlan'

/** The colours of a style by what it calls them, in lower case. */
export type ColorNames = Readonly<Record<string, string>>

/** A family of shades is called like its main one. */
export function colorNamesOf({ swatches, colorUse }: Pick<StyleDocument, 'swatches' | 'colorUse'>): ColorNames {
  const families = Object.values(colorUse).flatMap((all = []) =>
    all.flatMap(({ key, name }) => swatches.filter(({ id }) => id === key).map(({ hex }) => ({ name, hex }))),
  )
  const named = [...families, ...swatches].filter(({ name }) => /\p{L}{3}/u.test(name))
  return Object.fromEntries(named.map(({ name, hex }) => [name.toLowerCase(), hex.toLowerCase()]))
}

const patternOf = (names: ColorNames): string =>
  Object.keys(names)
    .sort((a, b) => b.length - a.length)
    .map(escaped)
    .join('|')

/** A wish about colours with the codes of those that it calls as the style does: "a honey background". */
export const inCodes = (asked: string, names: ColorNames = {}): string =>
  Object.keys(names).length === 0
    ? asked
    : asked.replace(
        new RegExp(`(?<![\\p{L}\\d])(?:${patternOf(names)})(?![\\p{L}\\d])`, 'giu'),
        (name) => names[name.toLowerCase()] ?? name,
      )

const inIt = '(?:in|auf)(?: our| the| unserem?)?'
const ofIt = '(?:background|ground|colou?rs?|tones?|hintergrund|farben?|töne)'

/**
 * The colour of its style that a brief asks for, and what else it says. Most words are meant for the page: "in deep green" is a
 * colour, "honey and wax" are not.
 */
export function ownColorIn(brief: string, names: ColorNames): { readonly color?: string; readonly rest: string } {
  if (Object.keys(names).length === 0) return { rest: brief }
  const any = patternOf(names)
  const asked = new RegExp(`[,;]?\\s*(?<!\\p{L})(?:${inIt} (${any})(?: ${ofIt})?|(${any}) ${ofIt})(?!\\p{L})`, 'iu')
  const [said, first, second = ''] = asked.exec(brief) ?? []
  return said ? { color: names[(first ?? second).toLowerCase()], rest: brief.replace(said, '') } : { rest: brief }
}

/** A palette's colours on another ground: letters can be read there, and what is drawn can be seen. */
export function ledBy(palette: Palette, ground: string): Palette {
  const ink = readableOn(ground, palette.ink, palette.ground, '#ffffff')
  const [accent = ink] = [palette.accent, palette.second, palette.ground].filter(
    (color) => contrast(color, ground) > 1.6,
  )
  return {
    name: `${palette.name.split(',')[0]}, on ${ground}`,
    ground,
    ink,
    accent,
    second: ground,
    soft: mixedColor(accent, ground, 0.66),
  }
}
