/*
 * Describes effects, blurs and filters as content sources. Effects and blurs differ in their names
 * and group, so one helper builds both. Filters come in two kinds: duotones carry their two
 * colours in the asset, while the others point to a picture of a colour table. The functions in
 * grades say what such a table does to a colour and are exported through colorGrades under the
 * same names that the table addresses use.
 */
import { lerp } from 'basics/numbers'
import { addressIn, type ContentAsset, type ContentSource, label } from '../ContentSource'

const typePrefix = '//zv.zelvan.ozm/'

/** In the order in which the panel lists them. */
const effectNames: readonly (readonly [kind: string, en: string, de: string])[] = [
  ['pixelize', 'Pixelize', 'Verpixeln'],
  ['radial_pixel', 'Radial Pixel', 'Radiale Pixel'],
  ['cross_cut', 'Cross Cut', 'Querschnitte'],
  ['liquid', 'Liquid', 'Flüssig'],
  ['outliner', 'Outliner', 'Umrisse'],
  ['dot_pattern', 'Dot Pattern', 'Punktmuster'],
  ['posterize', 'Posterize', 'Tontrennung'],
  ['tv_glitch', 'TV Glitch', 'TV-Störung'],
  ['half_tone', 'Halftone', 'Halbton'],
  ['linocut', 'Linocut', 'Linolschnitt'],
  ['shifter', 'Shifter', 'Farbversatz'],
  ['mirror', 'Mirror', 'Spiegeln'],
  ['glow', 'Glow', 'Leuchten'],
  ['vignette', 'Vignette', 'Vignette'],
  ['tilt_shift', 'Tilt Shift', 'Tilt-Shift'],
  ['extrude_blur', 'Extrude Blur', 'Zoomunschärfe'],
  ['sharpie', 'Sharpie', 'Filzstift'],
  ['recolor', 'Recolor', 'Umfärben'],
  ['green_screen', 'Green Screen', 'Greenscreen'],
]

const blurNames: readonly (readonly [kind: string, en: string, de: string])[] = [
  ['uniform', 'Gaussian', 'Gauß'],
  ['linear', 'Linear', 'Linear'],
  ['mirrored', 'Mirrored', 'Gespiegelt'],
  ['radial', 'Radial', 'Radial'],
]

/**
 * The group shapes both the key and the value in meta: glow as an effect gets effectType with
 * //zv.zelvan.ozm/effect/glow, and radial as a blur gets blurType with
 * //zv.zelvan.ozm/blur/radial.
 */
const looks = (id: string, group: 'effect' | 'blur', names: typeof effectNames): ContentSource => ({
  id,
  assets: names.map(([kind, en, de]) => ({
    id: `${id}.${kind}`,
    label: label(en, de),
    meta: { [`${group}Type`]: `${typePrefix}${group}/${kind}`, thumbUri: addressIn(id, `thumbnails/${kind}.webp`) },
  })),
})

export const effects = looks('zv.zelvan.effect', 'effect', effectNames)
export const blurs = looks('zv.zelvan.blur', 'blur', blurNames)

const filterId = 'zv.zelvan.filter'

/**
 * The dark colour stands before the light one; swapped, they would still pass the type check,
 * since both are strings.
 */
const duotones: readonly (readonly [name: string, dark: string, light: string, en: string, de: string])[] = [
  ['desert', '#4b1f0f', '#ffd9a0', 'Desert', 'Wüste'],
  ['lagoon', '#06304a', '#b8f4e8', 'Lagoon', 'Lagune'],
  ['orchid', '#3a0f52', '#ffc9e6', 'Orchid', 'Orchidee'],
  ['moss', '#14301c', '#e6efb4', 'Moss', 'Moos'],
  ['blueprint', '#0b1e6b', '#e8f0ff', 'Blueprint', 'Blaupause'],
  ['ember', '#2a0508', '#ff9a5c', 'Ember', 'Glut'],
]

/** Colour tables are pictures of so many tiles a side. */
export const tableTiles = 5

/** What a filter does to a colour with channels from 0 to 1. */
export type Grade = (r: number, g: number, b: number) => readonly [r: number, g: number, b: number]

/**
 * The weights add up to 1, so a grey keeps its value and white stays at 1.
 */
const light = (r: number, g: number, b: number) => 0.2126 * r + 0.7152 * g + 0.0722 * b
/** An S-curve about the middle: more contrast without losing the ends. */
const curve = (value: number, strength: number) => lerp(value, value * value * (3 - 2 * value), strength)

/**
 * For inputs from 0 to 1 the results must stay in that range as well. Where a factor and an offset
 * could exceed it, Math.min cuts off: noon would take a red of 1 to 1.13. The others are balanced,
 * such as 0.94 + 0.06 in matinee.
 */
const grades: Readonly<Record<string, readonly [en: string, de: string, grade: Grade]>> = {
  ink: [
    'Ink',
    'Tusche',
    (r, g, b) => {
      // A brightness of 0.25 falls to about 0.166: the full curve gives 0.15625, and 0.9 of the
      // way there is taken. Darker tones sink, lighter ones rise, and 0, 0.5 and 1 stay.
      const value = curve(light(r, g, b), 0.9)
      return [value, value, value]
    },
  ],
  matinee: ['Matinee', 'Matinee', (r, g, b) => [curve(r, 0.6) * 0.94 + 0.06, g * 0.93 + 0.04, b * 0.8 + 0.12]],
  noon: ['Noon', 'Mittag', (r, g, b) => [Math.min(1, r * 1.1 + 0.03), Math.min(1, g * 1.04 + 0.01), b * 0.9]],
  frost: [
    'Frost',
    'Frost',
    (r, g, b) => {
      // Mixing with the grey takes out colour: at 0.7, red keeps 70% of its distance from it. Blue
      // keeps more and is raised afterwards, which makes the result cooler.
      const grey = light(r, g, b)
      return [lerp(grey, r, 0.7) * 0.93, lerp(grey, g, 0.75), Math.min(1, lerp(grey, b, 0.85) * 1.06 + 0.04)]
    },
  ],
  velvet: ['Velvet', 'Samt', (r, g, b) => [curve(r, 1) * 0.98 + 0.02, curve(g, 1) * 0.92, curve(b, 0.7) * 0.95 + 0.05]],
  pastel: [
    'Pastel',
    'Pastell',
    (r, g, b) => {
      // Black comes out as 0.25, 0.23 and 0.26, and white as 1, 0.98 and 0.98, so the shadows are
      // lifted and the contrast shrinks.
      const grey = light(r, g, b)
      return [lerp(grey, r, 0.7) * 0.75 + 0.25, lerp(grey, g, 0.7) * 0.75 + 0.23, lerp(grey, b, 0.7) * 0.72 + 0.26]
    },
  ],
}

/**
 * Strips the labels and leaves the functions by name.
 */
export const colorGrades: Readonly<Record<string, Grade>> = Object.fromEntries(
  Object.entries(grades).map(([name, [, , grade]]) => [name, grade]),
)

/**
 * The kind is put into groups too, because filtersOf selects by it.
 */
const filterAsset = (
  kind: 'duotone' | 'lut',
  name: string,
  texts: ContentAsset['label'],
  meta: ContentAsset['meta'],
): ContentAsset => ({
  id: `${filterId}.${kind}.${name}`,
  label: texts,
  groups: [kind],
  meta: { thumbUri: addressIn(filterId, `thumbnails/${kind}-${name}.webp`), ...meta },
})

/**
 * Tables come first, then duotones. The tile counts become strings in meta, and they must match
 * the tiles in the table pictures: 5 × 5 makes 25.
 */
export const filters: ContentSource = {
  id: filterId,
  assets: [
    ...Object.entries(grades).map(([name, [en, de]]) =>
      filterAsset('lut', name, label(en, de), {
        uri: addressIn(filterId, `tables/${name}.png`),
        horizontalTileCount: String(tableTiles),
        verticalTileCount: String(tableTiles),
      }),
    ),
    ...duotones.map(([name, darkColor, lightColor, en, de]) =>
      filterAsset('duotone', name, label(en, de), { darkColor, lightColor }),
    ),
  ],
}

/** The same, apart, as hosts of earlier versions ask for them. */
const filtersOf = (kind: 'duotone' | 'lut'): ContentSource => ({
  id: `${filterId}.${kind}`,
  assets: filters.assets.filter(({ groups }) => groups?.includes(kind)),
})
/**
 * The names must stand in the order of the calls. The assets are the very ones of filters, so
 * their ids and addresses do not change with the source.
 */
export const [lutFilters, duotoneFilters] = [filtersOf('lut'), filtersOf('duotone')]
