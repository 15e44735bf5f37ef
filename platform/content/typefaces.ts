/*
 * Holds the table of typefaces and derives from it the names and places of their font files. One
 * function gives the name under which a font is served, another the path of the same font in its
 * installed package. Text assets get their typeface through typefaceNamed, which lists a font for
 * each weight and style in the table. A weight that is missing from the table is therefore not on
 * offer, even if the package has it.
 */
import { type FontStyle, type FontWeight, fontWeightName, type Typeface } from 'editor-kit/module'

/** One file of a typeface. */
interface FontFile {
  readonly weight: 400 | 500 | 600 | 700 | 800
  readonly style: FontStyle
}

/**
 * The name is the key for lookups and also the root of file names, so changing it changes the
 * addresses of its fonts.
 */
export interface ShippedTypeface {
  readonly name: string
  readonly package: string
  readonly files: readonly FontFile[]
}

const upright = (...weights: FontFile['weight'][]): FontFile[] => weights.map((weight) => ({ weight, style: 'normal' }))
const italic = (...weights: FontFile['weight'][]): FontFile[] => weights.map((weight) => ({ weight, style: 'italic' }))

/** The typefaces that every editor offers. All are under the Open Font License. */
export const shippedTypefaces: readonly ShippedTypeface[] = [
  { name: 'Bebas Neue', package: '@expo-google-fonts/bebas-neue', files: upright(400) },
  {
    name: 'Bricolage Grotesque',
    package: '@expo-google-fonts/bricolage-grotesque',
    files: upright(400, 600, 800),
  },
  { name: 'Caveat', package: '@expo-google-fonts/caveat', files: upright(400, 700) },
  { name: 'DM Sans', package: '@expo-google-fonts/dm-sans', files: [...upright(400, 500, 700), ...italic(400, 700)] },
  { name: 'Fraunces', package: '@expo-google-fonts/fraunces', files: [...upright(400, 600, 800), ...italic(400, 600)] },
  {
    name: 'Instrument Serif',
    package: '@expo-google-fonts/instrument-serif',
    files: [...upright(400), ...italic(400)],
  },
  {
    name: 'Inter',
    package: 'inter-ui',
    files: [...upright(400, 500, 600, 700, 800), ...italic(400, 700)],
  },
  {
    name: 'JetBrains Mono',
    package: '@expo-google-fonts/jetbrains-mono',
    files: [...upright(400, 700), ...italic(400)],
  },
]

/**
 * These words also become part of the installed path, where just the first space is taken out, so
 * none may hold more than one.
 */
const subFamilies: Readonly<Record<FontWeight, string>> = {
  thin: 'Thin',
  extraLight: 'Extra Light',
  light: 'Light',
  normal: 'Regular',
  medium: 'Medium',
  semiBold: 'Semi Bold',
  bold: 'Bold',
  extraBold: 'Extra Bold',
  heavy: 'Black',
}

/** What a font is called within its typeface. */
export const subFamilyOf = (weight: FontWeight, style: FontStyle): string =>
  style === 'italic' ? `${subFamilies[weight]} Italic`.replace('Regular ', '') : subFamilies[weight]

/** Variable fonts have all weights in one file. */
const isVariable = (typeface: ShippedTypeface) => typeface.name === 'Inter'

/** Saved designs know a font by this name, which says neither all that is in the file nor of which kind it is. */
export function fontFileName(typeface: ShippedTypeface, { weight, style }: FontFile): string {
  // DM Sans in bold italic gives dm-sans-latin-700-italic.woff2. All upright weights of Inter
  // share inter-latin-wght-normal.woff2.
  const family = typeface.name.toLowerCase().replaceAll(' ', '-')
  return `${family}-latin-${isVariable(typeface) ? 'wght' : weight}-${style}.woff2`
}

/** Where the file lies among the installed packages. */
export function installedFont(typeface: ShippedTypeface, { weight, style }: FontFile): string {
  // This path is fixed to Inter, so a second variable typeface would need a path of its own here.
  if (isVariable(typeface)) return `inter-ui/variable/InterVariable${style === 'italic' ? '-Italic' : ''}.woff2`
  // For DM Sans 400 italic this is 400Regular_Italic, which names both the folder and the end of
  // the file, DMSans_400Regular_Italic.ttf. Unlike subFamilyOf, it keeps Regular before Italic.
  const kind = `${weight}${subFamilies[fontWeightName(weight)]}${style === 'italic' ? '_Italic' : ''}`.replace(' ', '')
  return `${typeface.package}/${kind}/${typeface.name.replaceAll(' ', '')}_${kind}.ttf`
}

export const installedLicence = (typeface: ShippedTypeface): string =>
  `${typeface.package}/${isVariable(typeface) ? 'LICENSE.txt' : 'LICENSE_FONT'}`

/**
 * Part of every font address and of the ids in the typeface source, so both change with it.
 */
export const typefaceSource = 'zv.zelvan.typeface'

export const typefaceNamed = (name: string): Typeface => {
  const typeface = shippedTypefaces.find((shipped) => shipped.name === name)
  // An unknown name fails here at once, so no asset is made without fonts.
  if (!typeface) throw new Error(`There is no typeface ${name}.`)
  return {
    name,
    fonts: typeface.files.map((file) => {
      // The table counts weights in numbers and the editor names them, so the weight is translated
      // once, while the file name keeps the number.
      const weight = fontWeightName(file.weight)
      return {
        uri: `{{base_url}}/${typefaceSource}/fonts/${fontFileName(typeface, file)}`,
        subFamily: subFamilyOf(weight, file.style),
        weight,
        style: file.style,
      }
    }),
  }
}
