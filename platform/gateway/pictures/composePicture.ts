import type { Brush } from './Brush'
import { type Palette, paletteFor } from './colours'
import { grounds, type Layer, room, type Setting, shapes } from './grounds'
import { numbersFrom } from './random'
import { type Subject, subjects } from './subjects'

export interface PictureOrder {
  readonly prompt: string
  readonly seed: number
  /** Width by height. */
  readonly ratio: number
  readonly detail?: number
}

const most = 3

/** What a prompt speaks of, as sheets from far to near: a place in its light, and the things in it. */
export function composePicture({ prompt, seed, ratio, detail = 0.6 }: PictureOrder): readonly Layer[] {
  const random = numbersFrom(seed)
  const palette = paletteFor(prompt, random)
  const setting: Setting = { width: ratio * 100, palette, random, detail }
  const things = subjects
    .filter(([words]) => words.test(prompt))
    .slice(0, most)
    .map(([, subject]) => subject)
  const byDefault = things.some(({ isSmall }) => isSmall) ? room : things.length > 0 ? grounds[6][1] : shapes
  const [, ground] = grounds.find(([words]) => words.test(prompt)) ?? [undefined, byDefault]
  return [...ground(setting), ...placeThings(things, setting)]
}

/** Side by side, no wider together than the picture. */
function placeThings(things: readonly Subject[], { width, palette, random }: Setting): Layer[] {
  const room = width / things.length
  return things.map(({ draw, height, floats }, index) => {
    const size = Math.min(height * (things.length > 1 ? 0.85 : 1.1), room * 0.62)
    const x = room * (index + 0.5) + (random() - 0.5) * room * 0.12
    const foot = floats === 'air' ? 30 + size + random() * 10 : floats === 'water' ? 74 : 88 + random() * 3
    return {
      depth: floats === 'air' ? 0.45 : 0.75,
      bob: floats && 1.6,
      paint: (brush) => {
        if (!floats) shadow(brush, palette, x, foot, size)
        brush.at(x, foot, size / 100, () => draw(brush, palette))
      },
    }
  })
}

const shadow = (brush: Brush, { near }: Palette, x: number, foot: number, size: number) =>
  brush.oval(x + size * 0.12, foot, size * 0.55, size * 0.07, near, { blur: size * 0.03, opacity: 0.45 })
