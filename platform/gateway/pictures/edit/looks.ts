/*
 * Turns words or colours into looks, which compute new pixels from a source that stays unchanged.
 * A look is called once for each picture to work out its distances and buffers, and gives back a
 * function that is then called for every pixel and writes into the colour it is handed. `looksFor`
 * picks ready-made looks from two tables by their words, while `inColors` and `inLight` build
 * theirs from colours. Results may lie outside 0 to 255; whoever stores them has to clamp.
 */
import { rgbOf } from 'basics/colors'
import { without } from '../../essenceOf'
import { type Color, mixed, type Palette } from '../colors'
import { brightnessOf, type Channels, channels, type Look, type Raster } from './Raster'

export type { Look } from './Raster'

/**
 * A picture of 1200 by 800 has a unit of 2. Below 400 it stays at 1, so that small pictures don't
 * get distances of less than a pixel.
 */
const unitOf = ({ size }: Raster) => Math.max(1, Math.min(size.width, size.height) / 400)

/** Each place takes the commonest tone around it, as a brush does. */
const brushed =
  (reach: number): Look =>
  (source) => {
    const step = unitOf(source) * reach
    // Eight tones with four numbers each: how many samples fell into it, then their sums of red,
    // green and blue. The buffer is shared by all pixels, hence the `fill` for each.
    const sums = new Float64Array(8 * 4)
    const near: Channels = [0, 0, 0]
    return (x, y, color) => {
      sums.fill(0)
      let commonest = 0
      for (let dy = -2; dy <= 2; dy++)
        for (let dx = -2; dx <= 2; dx++) {
          source.read(x + dx * step, y + dy * step, near)
          // A brightness of 130 gives tone 4, whose numbers start at 16.
          const tone = (brightnessOf(...near) >> 5) * 4
          sums[tone]! += 1
          for (const channel of channels) sums[tone + 1 + channel]! += near[channel]
          // On a tie, the tone that reached the count first stays.
          if (sums[tone]! > sums[commonest]!) commonest = tone
        }
      // The mean colour of the winning tone. At least one sample is in it, so this never divides
      // by zero.
      for (const channel of channels) color[channel] = sums[commonest + 1 + channel]! / sums[commonest]!
    }
  }

const paper: Channels = [250, 246, 238]

/** Thin colour through which the paper shines, darker where it has run together. */
const watercolor: Look = (source) => {
  const paint = brushed(2.2)(source)
  const unit = unitOf(source)
  return (x, y, color) => {
    paint(x, y, color)
    // The share of paper, between 0.22 and 0.38: the product of the two sines stays within -1 and
    // 1.
    const grain =
      0.3 + 0.08 * Math.sin(x / unit / 19 + Math.sin(y / unit / 23) * 2) * Math.sin(y / unit / 17 + x / unit / 31)
    // Taken from the source, as brushing has already shifted the edges. A change of 50 darkens by
    // a tenth, and from 125 on it stays at a quarter.
    const rim = Math.min(0.25, source.outline(x, y, unit * 1.5) / 500)
    for (const channel of channels) color[channel] = (color[channel] * (1 - grain) + paper[channel] * grain) * (1 - rim)
  }
}

/** Dark lines on paper, with hatching in the shadows. */
const drawn =
  (softness: number): Look =>
  (source) => {
    const unit = unitOf(source)
    return (x, y, color) => {
      // With a softness of 0, changes up to 15 leave no line and those from 85 on give a full one.
      const line = Math.min(1, Math.max(0, source.outline(x, y, unit) - 15) / (70 + 30 * softness))
      const shadow = 1 - source.brightness(x, y) / 255
      // Diagonal stripes that widen with the shadow: none on white, half of the area at a shadow
      // of 0.5, nearly all of it on black.
      const hatching = Math.sin((x + y) / unit / 0.9) > 1 - shadow * 2 ? 0.35 : 0
      // Softness lays an even grey over the shadows, which a pencil with 0 doesn't have. The limit
      // keeps a tenth of the paper in the darkest places.
      const dark = Math.min(0.9, Math.max(line, hatching, shadow * softness))
      for (const channel of channels) color[channel] = paper[channel] * (1 - dark) + 30 * dark
    }
  }

/** Few flat colours with black outlines. */
const printed: Look = (source) => {
  const paint = brushed(1)(source)
  const unit = unitOf(source)
  return (x, y, color) => {
    paint(x, y, color)
    const tone = brightnessOf(...color)
    // Outlines keep a fifth of their colour. Elsewhere brightness goes to the nearest multiple of
    // 51, as from 120 to 102, by one factor for all channels, which keeps the hue. `Math.max`
    // prevents a division by zero on black.
    const step = source.outline(x, y, unit * 0.8) > 70 ? 0.2 : (Math.round(tone / 51) * 51) / Math.max(1, tone)
    for (const channel of channels) color[channel] *= step
  }
}

/** Pieces of one colour each: as glass between strips of lead, or as dots on paper. */
const pieced =
  (side: number, form: 'glass' | 'dots'): Look =>
  (source) => {
    const cell = unitOf(source) * side
    // A number from 0 up to 1 that looks random but depends on the cell alone: neighbouring pixels
    // have to find the same centre for it, or the pieces would fall apart.
    const shift = (column: number, row: number) => {
      const value = Math.sin(column * 127.1 + row * 311.7) * 43_758.5453
      return value - Math.floor(value)
    }
    return (x, y, color) => {
      const [column, row] = [Math.floor(x / cell), Math.floor(y / cell)]
      let [nearest, second, centreX, centreY] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY, 0, 0]
      // The centre of a neighbouring cell can be nearer than that of the pixel's own, so all nine
      // are compared.
      for (let c = column - 1; c <= column + 1; c++)
        for (let r = row - 1; r <= row + 1; r++) {
          const [cx, cy] = [(c + shift(c, r)) * cell, (r + shift(r, c)) * cell]
          const distance = Math.hypot(x - cx, y - cy)
          // The former nearest centre becomes the second one; the right side is read before
          // anything is assigned.
          if (distance < nearest) [second, nearest, centreX, centreY] = [nearest, distance, cx, cy]
          else if (distance < second) second = distance
        }
      // Strips of lead run where two centres are almost equally far away. A dot ends at 0.52 of a
      // cell from its centre.
      const isGap = form === 'glass' ? second - nearest < cell * 0.12 : nearest > cell * 0.52
      if (isGap) [color[0], color[1], color[2]] = form === 'glass' ? [34, 30, 38] : paper
      else source.read(centreX, centreY, color)
    }
  }

const blocks: Look = (source) => {
  // With a side of 8, the columns 16 to 23 all take the colour at 20.
  const side = unitOf(source) * 8
  return (x, y, color) => source.read((Math.floor(x / side) + 0.5) * side, (Math.floor(y / side) + 0.5) * side, color)
}

/** One ink, whose tone is that of the picture. */
const toned =
  (dark: Readonly<Channels>, light: Readonly<Channels>): Look =>
  (source) =>
  (x, y, color) => {
    const share = source.brightness(x, y) / 255
    for (const channel of channels) color[channel] = dark[channel] + (light[channel] - dark[channel]) * share
  }

/** The darkest of these colours in the shadows and the lightest where it is bright. A single one gets both from itself. */
export function inColors(colors: readonly Color[]): Look {
  const shades =
    colors.length > 1
      ? colors
      : colors.flatMap((color) => [mixed(color, '#000000', 0.6), mixed(color, '#ffffff', 0.75)])
  // Only both ends of the sorted shades are used: of three colours, the middle one has no effect.
  const [dark = paper, ...others] = shades.map(rgbOf).sort((a, b) => brightnessOf(...a) - brightnessOf(...b))
  return toned(dark, others.at(-1) ?? paper)
}

/** The picture as it would be in another light. */
export const inLight =
  ({ near, sky, sun }: Palette, strength: number): Look =>
  (source) => {
    // The tones for black, for medium brightness and for white.
    const [dark, middle, light] = [rgbOf(near), rgbOf(mixed(...sky, 0.7)), rgbOf(mixed(sky[1], sun, 0.4))]
    return (x, y, color) => {
      source.read(x, y, color)
      // From 0 to 2, with the middle tone at 1: a brightness of 64 lies about halfway between dark
      // and middle.
      const share = (brightnessOf(...color) / 255) * 2
      for (const channel of channels) {
        const tone =
          share < 1
            ? dark[channel] + (middle[channel] - dark[channel]) * share
            : middle[channel] + (light[channel] - middle[channel]) * (share - 1)
        color[channel] += (tone - color[channel]) * strength
      }
    }
  }

/** The same colours with more or less of something: `strength` of their own, `light` and `warmth` from 0 to 255. */
const adjusted =
  ({ strength = 1, contrast = 1, light = 0, warmth = 0 }): Look =>
  (source) =>
  (x, y, color) => {
    source.read(x, y, color)
    const grey = brightnessOf(...color)
    // Contrast spreads brightness around 128: at 1.35, a grey of 200 becomes about 225.
    const tone = 128 + (grey - 128) * contrast
    // The distance of each channel from grey is scaled apart from the brightness. Warmth is added
    // to red, leaves green alone and is taken from blue.
    for (const channel of channels)
      color[channel] = tone + (color[channel] - grey) * strength + light + (1 - channel) * warmth
  }

const blurred: Look = (source) => {
  const step = unitOf(source) * 2.4
  const near: Channels = [0, 0, 0]
  return (x, y, color) => {
    // The colour still holds the result of the pixel before, and the samples are added to it.
    color.fill(0)
    for (let dy = -2; dy <= 2; dy++)
      for (let dx = -2; dx <= 2; dx++) {
        source.read(x + dx * step, y + dy * step, near)
        for (const channel of channels) color[channel] += near[channel] / 25
      }
  }
}

/** Each place differs more from what lies around it. */
const sharpened: Look = (source) => {
  const step = unitOf(source)
  const near: Channels = [0, 0, 0]
  return (x, y, color) => {
    source.read(x, y, color)
    // A copy, because `color` changes with each neighbour while the differences have to be those
    // from the original. A value of 120 among four of 100 gains 4 * 20 * 0.35 = 28; even areas
    // stay as they are.
    const own = [...color] as const
    for (const [dx, dy] of [
      [step, 0],
      [-step, 0],
      [0, step],
      [0, -step],
    ] as const) {
      source.read(x + dx, y + dy, near)
      for (const channel of channels) color[channel] += (own[channel] - near[channel]) * 0.35
    }
  }
}

/**
 * Order matters: of the styles, the first match wins, and adjustments are applied from top to
 * bottom, whatever their order in the text.
 */
type ByWords = readonly (readonly [words: RegExp, look: Look])[]

/** Ways to paint, of which a picture has one. */
const styles: ByWords = [
  [/\b(?:glass|mosaic|cubis\w*|geometr\w*|fragment\w*|facets?)\b/i, pieced(26, 'glass')],
  [/\b(?:dots?|pointillis\w*|dabs|halftone)\b/i, pieced(7, 'dots')],
  [/\b(?:pixel\w*|8-?bit)\b/i, blocks],
  [/\bcharcoal\b/i, drawn(0.7)],
  [/\b(?:pencil|line art|sketch|drawing|engraving)\b/i, drawn(0)],
  [/\b(?:ink)\b/i, toned([34, 36, 44], paper)],
  [/\b(?:woodblock|comic|pop art|cartoon|anime|poster|flat|graphic|vector|screen ?print|outlines?)\b/i, printed],
  [/\b(?:water ?colou?r|pastel|wash)\b/i, watercolor],
  [/\b(?:oil|paint\w*|brush\w*|impasto|impressionis\w*|in the style)\b/i, brushed(1.6)],
  [/\b(?:black and white|black-and-white|monochrome|noir|gr[ae]yscale)\b/i, toned([12, 12, 14], [250, 250, 248])],
  [/\b(?:sepia|vintage|retro|old|(?:19)?[4-8]0s)\b/i, toned([48, 28, 16], [255, 238, 208])],
]

/** What else a picture may have more or less of. */
const adjustments: ByWords = [
  [/\b(?:blur\w*|out of focus)\b/i, blurred],
  [/\b(?:colou?rful|vivid|vibrant|saturated)\b/i, adjusted({ strength: 1.6 })],
  [/\b(?:brighter|lighter)\b/i, adjusted({ light: 35 })],
  [/\bdarker\b/i, adjusted({ light: -35 })],
  [/\bwarmer\b/i, adjusted({ warmth: 18 })],
  [/\b(?:cooler|colder)\b/i, adjusted({ warmth: -18 })],
  [/\bcontrast\b/i, adjusted({ contrast: 1.35, strength: 1.15 })],
  [/\bflatter\b/i, adjusted({ contrast: 0.7 })],
  [/\bmuted\b/i, adjusted({ strength: 0.5 })],
  [/\b(?:sharper|sharpen|crisper)\b/i, sharpened],
]

/** What people say around a look. Of an artist's name and ways, only the looks above are known. */
const aroundLooks =
  /\bin the style of\b.*|\b(?:render|transform|appl[yi]|styli[sz]e|repaint|style|effect|(?<!pop )art|artwork|colou?rs?|print|classic|traditional|japanese|stained|window|more|much|very|little|bit|slightly|some|but|film|from)\b/is

/** The looks that a text asks for, and what else it says. */
export function looksFor(text: string): { readonly looks: readonly Look[]; readonly rest: string } {
  const isAsked = ([words]: ByWords[number]) => words.test(text)
  const looks = [...styles.filter(isAsked).slice(0, 1), ...adjustments.filter(isAsked)].map(([, look]) => look)
  // All patterns and not just the chosen ones: in “charcoal sketch” the first word decides on the
  // style, yet the second must not count as something unknown.
  const known = [...styles, ...adjustments].map(([words]) => words)
  // Without any look the text is given back whole, since words such as “more” or “window” then
  // belong to something else.
  return { looks, rest: looks.length > 0 ? without(text, [aroundLooks, ...known]) : text }
}
