/*
 * Checks the arguments of the image exports, brings them into one shape and builds the complete
 * option record for the engine. A call may use the current form, with an options object, or an
 * older one that puts the MIME type first; the readers accept both and answer the same kind of
 * options. `toNativeExportOptions` then fills the gaps from `defaults`. The schemas run before the
 * arguments are taken apart, so the code after them has only to tell the two forms apart.
 */
import type { NativeExportOptions } from 'editor-kit/module'
import { boolean, func, integer, max, min, number, object, omit, optional, string, union } from 'superstruct'
import { checkArgument, checkArguments } from '../../frame/checkArgument'
import { checkEitherForm } from '../../frame/methods/legacyForms'
import type { AbortSignalLike } from '../../frame/operations'
import { abortSignal, finiteNumber } from '../../values/schemas'
import { type ApplicationMimeType, applicationMimeType, type ImageMimeType, imageMimeType } from './mimeTypes'

/**
 * `useTargetSize` isn't the caller's to set: it is derived from the two target sides.
 */
export interface ImageExportOptions extends Partial<Omit<NativeExportOptions, 'useTargetSize'>> {
  readonly mimeType?: ImageMimeType | ApplicationMimeType
  readonly onProgress?: (pagesDone: number, pages: number) => void
  readonly abortSignal?: AbortSignalLike
}

/** What the engine gets where the caller says nothing. */
const defaults = {
  pngCompressionLevel: 5,
  jpegQuality: 0.9,
  webpQuality: 1,
  useTargetSize: false,
  targetWidth: 0,
  targetHeight: 0,
  exportPdfWithHighCompatibility: true,
  exportPdfWithUnderlayer: false,
  underlayerSpotColorName: '',
  underlayerOffset: 0,
  underlayerRenderRatio: 1,
  underlayerMaxError: 2,
  allowTextOverhang: false,
  exportPdfWithDeviceCMYK: false,
  exportPdfWithCropMarks: false,
  exportPdfWithRegistrationMarks: false,
  printMarkOffset: -1,
  cropMarkLength: 0,
  printMarkWidth: 0.25,
  pdfImageQuality: 1,
  pdfChunkSize: 0,
} satisfies NativeExportOptions

/** A target counts only when both of its sides are given. */
export function toNativeExportOptions(options: ImageExportOptions): NativeExportOptions {
  // Width 800 with height 600 turns `useTargetSize` on. Width 800 alone leaves it off, though 800
  // is still passed on with height 0. A given 0 counts as given, because the test is against
  // `undefined`.
  const { targetWidth, targetHeight } = options
  const given = { ...options, useTargetSize: targetWidth !== undefined && targetHeight !== undefined }
  // `??` keeps a given 0, `false` or empty string: `pngCompressionLevel: 0` stays 0 and doesn't
  // become 5.
  const value = (name: keyof NativeExportOptions) => given[name] ?? defaults[name]
  // Walking the keys of `defaults` gives the engine every field and drops `mimeType`, `onProgress`
  // and `abortSignal`. A new engine option has to be added to `defaults` to get through.
  return Object.fromEntries(
    Object.keys(defaults).map((name) => [name, value(name as keyof NativeExportOptions)]),
  ) as unknown as NativeExportOptions
}

/**
 * `exclusive` applies to the lower bound alone: 0.01 and 1 pass, 0 and 1.01 are refused.
 */
const quality = optional(min(max(number(), 1), 0, { exclusive: true }))
const mimeType = optional(union([imageMimeType, applicationMimeType]))

/**
 * `object` refuses keys it doesn't list, so a misspelt option fails, and so does a new field of
 * the interface until it is added here.
 */
const optionsSchema = object({
  mimeType,
  pngCompressionLevel: optional(min(max(integer(), 9), 0)),
  jpegQuality: quality,
  webpQuality: quality,
  targetWidth: optional(number()),
  targetHeight: optional(number()),
  exportPdfWithHighCompatibility: optional(boolean()),
  exportPdfWithUnderlayer: optional(boolean()),
  underlayerSpotColorName: optional(string()),
  underlayerOffset: optional(number()),
  underlayerRenderRatio: optional(finiteNumber),
  underlayerMaxError: optional(finiteNumber),
  allowTextOverhang: optional(boolean()),
  exportPdfWithDeviceCMYK: optional(boolean()),
  exportPdfWithCropMarks: optional(boolean()),
  exportPdfWithRegistrationMarks: optional(boolean()),
  printMarkOffset: optional(finiteNumber),
  cropMarkLength: optional(finiteNumber),
  printMarkWidth: optional(finiteNumber),
  pdfImageQuality: quality,
  pdfChunkSize: optional(integer()),
  onProgress: optional(func()),
  abortSignal: optional(abortSignal),
})
const options = optional(optionsSchema)
/**
 * In the older form the type is an argument of its own; a `mimeType` inside these options is
 * refused as an unknown key.
 */
const optionsWithoutType = optional(omit(optionsSchema, ['mimeType']))

type MimeType = ImageExportOptions['mimeType']
type OptionsWithoutType = Omit<ImageExportOptions, 'mimeType'>

/** The options, or the older form with the type before them. */
export type ExportArguments = [options?: ImageExportOptions] | [mimeType: MimeType, options?: OptionsWithoutType]

/** `hint` stands over the older form when neither fits. */
export function readExportArguments(given: ExportArguments, hint?: string): ImageExportOptions {
  checkEitherForm(
    {
      signature: 'trelvo.engine.block.export(handle, options)',
      check: () => void checkArgument('options', given[0], options),
    },
    {
      signature: 'trelvo.engine.block.export(handle, mimeType, options)',
      check: () => {
        checkArgument('mimeType', given[0], mimeType)
        checkArgument('options', given[1], optionsWithoutType)
      },
    },
    hint,
  )
  const [first, second] = given
  // `('image/jpeg', { jpegQuality: 0.8 })` becomes `{ mimeType: 'image/jpeg', jpegQuality: 0.8 }`.
  // Without arguments the answer is `{ mimeType: undefined }`, and the exporter's default type
  // applies. Null would pass as an object here, but neither form's check accepts it.
  return typeof first === 'object' ? first : { mimeType: first, ...second }
}

export interface ColorMask {
  readonly maskColorR: number
  readonly maskColorG: number
  readonly maskColorB: number
}

export type ColorMaskArguments =
  | [maskColorR: number, maskColorG: number, maskColorB: number, options?: ImageExportOptions]
  | [mimeType: MimeType, maskColorR: number, maskColorG: number, maskColorB: number, options?: OptionsWithoutType]

export function readColorMaskArguments(given: ColorMaskArguments): { mask: ColorMask; options: ImageExportOptions } {
  const names = ['maskColorR', 'maskColorG', 'maskColorB']
  checkEitherForm(
    {
      signature: 'trelvo.engine.block.exportWithColorMask(handle, maskColorR, maskColorG, maskColorB, options)',
      check: () => {
        checkArguments(names, given, number())
        checkArgument('options', given[3], options)
      },
    },
    {
      signature:
        'trelvo.engine.block.exportWithColorMask(handle, mimeType, maskColorR, maskColorG, maskColorB, options)',
      check: () => {
        checkArgument('mimeType', given[0], mimeType)
        // Dropping the type lines the colours up with `names`. The options are still looked up in
        // the full list, hence index 4 below and not 3.
        checkArguments(names, given.slice(1), number())
        checkArgument('options', given[4], optionsWithoutType)
      },
    },
  )
  // A number in first place can only be the red part, as the older form has a string or
  // `undefined` there.
  const isCurrent = typeof given[0] === 'number'
  const [maskColorR, maskColorG, maskColorB, rest] = (isCurrent ? given : given.slice(1)) as [
    number,
    number,
    number,
    ImageExportOptions?,
  ]
  // The exporter destructures the options, so missing ones become an empty object.
  return {
    mask: { maskColorR, maskColorG, maskColorB },
    options: isCurrent ? (rest ?? {}) : { mimeType: given[0] as MimeType, ...rest },
  }
}
