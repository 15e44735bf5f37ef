import type { FontStyle, FontWeight, Typeface } from 'editor-kit/module'

/** One file of a typeface, named like those of its font package. */
interface FontFile {
  readonly weight: 400 | 500 | 600 | 700 | 800
  readonly style: FontStyle
}

export interface ShippedTypeface {
  readonly name: string
  readonly package: string
  readonly files: readonly FontFile[]
}

const upright = (...weights: FontFile['weight'][]): FontFile[] => weights.map((weight) => ({ weight, style: 'normal' }))
const italic = (...weights: FontFile['weight'][]): FontFile[] => weights.map((weight) => ({ weight, style: 'italic' }))

/** The typefaces that every editor offers. All are under the Open Font License. */
export const shippedTypefaces: readonly ShippedTypeface[] = [
  { name: 'Bebas Neue', package: '@fontsource/bebas-neue', files: upright(400) },
  {
    name: 'Bricolage Grotesque',
    package: '@fontsource/bricolage-grotesque',
    files: upright(400, 600, 800),
  },
  { name: 'Caveat', package: '@fontsource/caveat', files: upright(400, 700) },
  { name: 'DM Sans', package: '@fontsource/dm-sans', files: [...upright(400, 500, 700), ...italic(400, 700)] },
  { name: 'Fraunces', package: '@fontsource/fraunces', files: [...upright(400, 600, 800), ...italic(400, 600)] },
  { name: 'Instrument Serif', package: '@fontsource/instrument-serif', files: [...upright(400), ...italic(400)] },
  {
    name: 'Inter',
    package: '@fontsource-variable/inter',
    files: [...upright(400, 500, 600, 700, 800), ...italic(400, 700)],
  },
  { name: 'JetBrains Mono', package: '@fontsource/jetbrains-mono', files: [...upright(400, 700), ...italic(400)] },
]

const weights: Readonly<Record<FontFile['weight'], readonly [name: FontWeight, subFamily: string]>> = {
  400: ['normal', 'Regular'],
  500: ['medium', 'Medium'],
  600: ['semiBold', 'Semi Bold'],
  700: ['bold', 'Bold'],
  800: ['extraBold', 'Extra Bold'],
}

/** Variable fonts have all weights in one file. */
const isVariable = (typeface: ShippedTypeface) => typeface.package.startsWith('@fontsource-variable/')

export function fontFileName(typeface: ShippedTypeface, { weight, style }: FontFile): string {
  const family = typeface.name.toLowerCase().replaceAll(' ', '-')
  return `${family}-latin-${isVariable(typeface) ? 'wght' : weight}-${style}.woff2`
}

export const typefaceSource = 'zv.zelvan.typeface'

export const typefaceNamed = (name: string): Typeface => {
  const typeface = shippedTypefaces.find((shipped) => shipped.name === name)!
  return {
    name,
    fonts: typeface.files.map((file) => {
      const [weight, subFamily] = weights[file.weight]
      return {
        uri: `{{base_url}}/${typefaceSource}/fonts/${fontFileName(typeface, file)}`,
        subFamily: file.style === 'italic' ? `${subFamily} Italic`.replace('Regular ', '') : subFamily,
        weight,
        style: file.style,
      }
    }),
  }
}
