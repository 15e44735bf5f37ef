import type { CMYK, ColorSpaceName, CutoutType, EditorOperations, NativeColor, RGBA } from 'editor-kit/module'
import type { Blocks } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { cmyk, colorSpaces, rgba, type SpotColorForms, spot } from '../schema'

type ColorOperations = Pick<
  EditorOperations,
  Extract<keyof EditorOperations, `${string}SpotColor${string}`> | 'convertColorToColorSpace'
>

type Channels = readonly [number, number, number]

export function rgbToCmyk([r, g, b]: Channels): CMYK {
  const k = 1 - Math.max(r, g, b)
  if (k >= 1) return { c: 0, m: 0, y: 0, k: 1 }
  const ink = (channel: number) => (1 - channel - k) / (1 - k)
  return { c: ink(r), m: ink(g), y: ink(b), k }
}

export const cmykToRgb = ({ c, m, y, k }: CMYK): Channels => [(1 - c) * (1 - k), (1 - m) * (1 - k), (1 - y) * (1 - k)]

/** An unknown spot colour is to be noticed. */
const magenta: SpotColorForms = { rgb: [1, 0, 1], cmyk: [0, 1, 0, 0] }

const formsOf = (blocks: Blocks, name: string): SpotColorForms => {
  const { spotColors } = blocks.document.values
  return Object.hasOwn(spotColors, name) ? spotColors[name]! : magenta
}

/** As it is drawn. A tint goes towards white. */
export function shownColor(blocks: Blocks, { colorSpace, components, tint, spotColorName }: NativeColor): RGBA {
  const { x, y, z, w } = components
  if (colorSpace === colorSpaces.sRGB) return { r: x, g: y, b: z, a: w }
  const full =
    colorSpace === colorSpaces.CMYK ? cmykToRgb({ c: x, m: y, y: z, k: w }) : formsOf(blocks, spotColorName).rgb
  const [r, g, b] = full.map((channel) => 1 - (1 - channel) * tint) as unknown as Channels
  return { r, g, b, a: 1 }
}

export function colorOperations({ answers, blocks }: Engine): ColorOperations {
  const { document } = blocks
  const define = (name: string, forms: SpotColorForms) =>
    blocks.write(document, 'spotColors', { ...document.values.spotColors, [name]: forms })

  const convert = (color: NativeColor, space: ColorSpaceName): NativeColor => {
    const { colorSpace, components, tint, spotColorName } = color
    if (!Object.hasOwn(colorSpaces, space)) throw new Failure(`There is no colour space "${space}".`)
    if (colorSpaces[space] === colorSpace) return color
    const { x, y, z, w } = components
    const isSpot = colorSpace === colorSpaces.SpotColor
    if (space === 'sRGB') {
      const [r, g, b] = isSpot ? formsOf(blocks, spotColorName).rgb : cmykToRgb({ c: x, m: y, y: z, k: w })
      return rgba(r, g, b, tint)
    }
    if (space === 'CMYK') {
      const [c, m, yellow, k] = formsOf(blocks, spotColorName).cmyk
      // Alpha has no place of its own among the inks.
      return isSpot ? cmyk({ c, m, y: yellow, k }, tint) : cmyk(rgbToCmyk([x, y, z]), w)
    }
    return spot(spotColorName, tint)
  }

  return {
    getSpotColorRGB: (name) => {
      const [r, g, b] = formsOf(blocks, name).rgb
      return { r, g, b, a: 1 }
    },
    getSpotColorCMYK: (name) => {
      const [c, m, y, k] = formsOf(blocks, name).cmyk
      return { c, m, y, k }
    },
    setSpotColorRGB: (name, r, g, b) => {
      const { c, m, y, k } = rgbToCmyk([r, g, b])
      define(name, { rgb: [r, g, b], cmyk: [c, m, y, k] })
    },
    setSpotColorCMYK: (name, c, m, y, k) => define(name, { rgb: cmykToRgb({ c, m, y, k }), cmyk: [c, m, y, k] }),
    ...answers.lists({ findAllSpotColors: () => Object.keys(document.values.spotColors) }),
    ...answers.results({
      removeSpotColor: (name) => {
        if (!Object.hasOwn(document.values.spotColors, name)) throw new Failure(`There is no spot colour "${name}".`)
        const { [name]: _, ...others } = document.values.spotColors
        blocks.write(document, 'spotColors', others)
      },
      getSpotColorForCutoutType: (type) => document.values.cutoutSpotColors[checkType(type)]!,
      setSpotColorForCutoutType: (type, name) =>
        blocks.write(document, 'cutoutSpotColors', { ...document.values.cutoutSpotColors, [checkType(type)]: name }),
      convertColorToColorSpace: convert,
    }),
  }
}

function checkType(type: string): CutoutType {
  if (type !== 'Solid' && type !== 'Dashed') throw new Failure(`There is no cutout type "${type}".`)
  return type
}
