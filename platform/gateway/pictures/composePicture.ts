import type { Brush } from './Brush'
import { colorsIn, hasLight, type Palette, paletteFor } from './colors'
import type { Ground, Layer, Setting } from './Ground'
import { grounds, hills, type Place, room, sea } from './grounds'
import { plainWall, tiles } from './patterns'
import { numbersFrom } from './random'
import { type Subject, subjects } from './subjects'
import { inPrompts, spokenOf } from './Words'

export interface PictureOrder {
  readonly prompt: string
  readonly seed: number
  /** Width by height. */
  readonly ratio: number
  readonly detail?: number
  /** The colours of its light, where its words don't decide on them. */
  readonly palette?: Palette
}

const most = 3

/** What a prompt speaks of, as sheets from far to near: a place in its light, and the things in it. */
export function composePicture(order: PictureOrder): readonly Layer[] {
  const setting = settingOf(order)
  const things = thingsIn(order.prompt)
  return [...groundFor(order.prompt, things)(setting), ...placeThings(things, setting)]
}

/** The place alone. Where only a light is named, that falls on hills. */
export const composeGround = (order: PictureOrder): readonly Layer[] =>
  (groundNamedIn(order.prompt) ?? hills)(settingOf(order))

/** The things alone, to be put into another picture: beside what stands in its middle. */
export function composeThings(order: PictureOrder): readonly Layer[] {
  const setting = settingOf(order)
  return placeThings(thingsIn(order.prompt), setting, setting.width * 0.55)
}

function settingOf({ prompt, seed, ratio, detail = 0.6, palette }: PictureOrder): Setting {
  const random = numbersFrom(seed)
  return { width: ratio * 100, palette: palette ?? paletteFor(prompt, random), random, detail }
}

const things = Object.values<Subject>(subjects).map((thing) => [thing, inPrompts(thing)] as const)
const places = Object.values<Place>(grounds).map((place) => ({ place, words: inPrompts(place) }))

const thingsIn = (prompt: string): readonly Subject[] => spokenOf(prompt, things).slice(0, most)

export const thingWords: readonly RegExp[] = things.map(([, words]) => words)

/** Whether anything in a text can be painted. */
export const canPaint = (text: string): boolean =>
  namesThing(text) || placeIn(text) !== undefined || hasLight(text) || colorsIn(text).length > 0

export const namesThing = (text: string): boolean => thingsIn(text).length > 0

const placeIn = (text: string) => places.find(({ words }) => words.test(text))

const groundNamedIn = (prompt: string): Ground | undefined => placeIn(prompt)?.place.draw

/** The words of a text that `composeGround` makes visible. */
export function wordsShownIn(text: string): readonly RegExp[] {
  const found = placeIn(text)
  return found ? [found.place.seen ?? found.words] : []
}

/** Without a word for a place, small things stand on a table, others hang on a wall, and the rest is in the open. */
function groundFor(prompt: string, things: readonly Subject[]): Ground {
  const named = groundNamedIn(prompt)
  if (named) return named
  if (things.some(({ isSmall }) => isSmall)) return room
  if (things.some(({ isHung }) => isHung)) return plainWall
  if (things.some(({ floats }) => floats === 'water')) return sea
  return things.length > 0 ? hills : tiles
}

/** Side by side, no wider together than the picture. */
function placeThings(things: readonly Subject[], { width, palette, random }: Setting, left = 0): Layer[] {
  const room = (width - left) / things.length
  return things.map((thing, index) => {
    const { draw, height, floats, isCutOff, isHung, isSmall, isWide } = thing
    const size = Math.min(height * (things.length > 1 ? 0.85 : isSmall ? 1.4 : 1.1), room * (isWide ? 0.48 : 0.62))
    const x = left + room * (index + 0.5) + (isHung ? 0 : (random() - 0.5) * room * 0.12)
    const foot = footOf(thing, size, random)
    return {
      depth: floats === 'air' ? 0.45 : 0.75,
      bob: floats && 1.6,
      paint: (brush) => {
        if (!floats && !isCutOff && !isHung) shadow(brush, palette, x, foot, size)
        brush.at(x, foot, size / 100, () => draw(brush, palette))
      },
    }
  })
}

function footOf({ floats, isCutOff, isHung }: Subject, size: number, random: () => number): number {
  if (isHung) return 50 + size / 2
  if (floats === 'air') return 30 + size + random() * 10
  if (floats === 'water') return 74
  return isCutOff ? 101 : 88 + random() * 3
}

const shadow = (brush: Brush, { near }: Palette, x: number, foot: number, size: number) =>
  brush.oval(x + size * 0.12, foot, size * 0.55, size * 0.07, near, { blur: size * 0.03, opacity: 0.45 })
