/*
 * Builds the operations for spot colours and for conversion between colour spaces. The document
 * block keeps each spot colour under its name with an RGB and a CMYK form; setting one form
 * derives the other, so that readers and conversions find both. Changes write a new record through
 * `blocks.write`, with the remaining entries copied over.
 */
import type { ColorSpaceName, CutoutType, EditorOperations, NativeColor } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { cmykToRgb, formsOf, rgbToCmyk } from '../properties'
import { cmyk, colorSpaces, rgba, type SpotColorForms } from '../schema'

/**
 * Chosen by name: an operation with `SpotColor` in its name that joins `EditorOperations` must be
 * added below before this compiles.
 */
type ColorOperations = Pick<
  EditorOperations,
  Extract<keyof EditorOperations, `${string}SpotColor${string}`> | 'convertColorToColorSpace'
>

export function colorOperations({ answers, blocks }: Engine): ColorOperations {
  const { document } = blocks
  const define = (name: string, forms: SpotColorForms) =>
    blocks.write(document, 'spotColors', { ...document.values.spotColors, [name]: forms })

  const convert = (color: NativeColor, space: ColorSpaceName): NativeColor => {
    const { colorSpace, components, tint, spotColorName } = color
    if (!Object.hasOwn(colorSpaces, space)) throw new Failure(`There is no colour space "${space}".`)
    // The same object goes back, not a copy.
    if (colorSpaces[space] === colorSpace) return color
    const { x, y, z, w } = components
    const isSpot = colorSpace === colorSpaces.SpotColor
    if (space === 'sRGB') {
      // sRGB colours have left above, so whatever is no spot colour is read as inks here. The tint
      // becomes the alpha: a tint of 0.5 ends up as alpha 0.5.
      const [r, g, b] = isSpot ? formsOf(blocks, spotColorName).rgb : cmykToRgb({ c: x, m: y, y: z, k: w })
      return rgba(r, g, b, tint)
    }
    if (space === 'CMYK') {
      const [c, m, yellow, k] = formsOf(blocks, spotColorName).cmyk
      // Alpha has no place of its own among the inks.
      return isSpot ? cmyk({ c, m, y: yellow, k }, tint) : cmyk(rgbToCmyk([x, y, z]), w)
    }
    throw new Failure('A colour without a name cannot become a spot colour.')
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
    // The RGB form is stored as given and only the inks are computed. `setSpotColorCMYK` does it
    // the other way round.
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
      getSpotColorForCutoutType: (type) => document.values.cutoutSpotColors[checkType(type)],
      // `checkType` runs while the record is being built, so a wrong type throws before anything
      // is written.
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
