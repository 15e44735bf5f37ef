import { contrast, mixedColor, readableOn } from 'basics/colors'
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
    .map((name) => name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    .join('|')

/** A wish about colours with the codes of those that it calls as the style does: "a honey background". */
export const inCodes = (asked: string, names: ColorNames = {}): string =>
  Object.keys(names).length === 0
    ? asked
    : asked.replace(
        new RegExp(`(?<![\\p{L}\\d])(?:${patternOf(names)})(?![\\p{L}\\d])`, 'giu'),
        (name) => names[name.toLowerCase()],
      )

const before = '(?:in|auf)(?: our| the| unserem?)?'
const after = '(?:background|ground|colou?rs?|tones?|hintergrund|farben?|töne)'

/** The same in a brief, where most words are meant for the page: "in deep green" is a colour, "honey and wax" are not. */
export function briefInCodes(brief: string, names: ColorNames): string {
  if (Object.keys(names).length === 0) return brief
  const any = patternOf(names)
  return brief.replace(
    new RegExp(`(?<!\\p{L})(?:${before} (${any})(?: ${after})?|(${any}) ${after})(?!\\p{L})`, 'giu'),
    (_, inIt?: string, ofIt?: string) => `in ${names[(inIt ?? ofIt!).toLowerCase()]}`,
  )
}

/** A style's palette with one of its colours as the ground. */
export function ledBy(palette: Palette, ground: string): Palette {
  const ink = readableOn(ground, palette.ink, palette.ground, '#ffffff')
  const others = [palette.accent, palette.second, palette.ground].filter((color) => contrast(color, ground) > 1.6)
  const [accent = ink, second = accent] = others
  return {
    name: `${palette.name.split(',')[0]}, on ${ground}`,
    ground,
    ink,
    accent,
    second,
    soft: mixedColor(accent, ground, 0.66),
  }
}
