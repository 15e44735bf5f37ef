/*
 * Turns PDFs into print files with the converter that loadPdfx supplies, and checks files against
 * a standard with it. A single file and a list both get a default standard and go through
 * convertOne, which validates, looks at the first bytes and then hands the converter the bytes,
 * the options as JSON and the caller's profile, if there is one.
 */
import { messageOf } from 'basics/words'
import { Logger } from './Logger'
import { loadPdfx } from './loadPdfx'
import { customProfileBytes, engineOptions, type PDFXOptions, validateOptions } from './PDFXOptions'

const log = new Logger('Converter')

export const pdfType = 'application/pdf'
export const pdfBlob = (bytes: Uint8Array): Blob => new Blob([bytes as Uint8Array<ArrayBuffer>], { type: pdfType })

/** Makes PDFs into print files, in their order. */
export function convertToPDFX(input: Blob, options: PDFXOptions): Promise<Blob>
export function convertToPDFX(input: readonly Blob[], options: PDFXOptions): Promise<Blob[]>
export async function convertToPDFX(input: Blob | readonly Blob[], options: PDFXOptions): Promise<Blob | Blob[]> {
  // Set after the spread, so that an outputStandard passed as undefined also becomes PDF/X-4.
  const complete = { ...options, outputStandard: options.outputStandard ?? 'PDF/X-4' }
  if (!Array.isArray(input)) return convertOne(input as Blob, complete)
  const converted: Blob[] = []
  // One after the other: the first failure ends the loop, and the files converted before it are
  // not returned.
  for (const [index, pdf] of input.entries()) {
    try {
      converted.push(await convertOne(pdf, complete))
    } catch (error) {
      const message = messageOf(error)
      // The index counts from 0, so a failure at index 2 of five files is reported as PDF 3 of 5.
      throw new Error(`Failed to convert PDF ${index + 1} of ${input.length}: ${message}`, { cause: error })
    }
  }
  return converted
}

/** The same for presses that want PDF/X-3, unless another standard is asked for. */
export const convertToPDFX3 = ((input: Blob, options: PDFXOptions) =>
  convertToPDFX(input, { ...options, outputStandard: options.outputStandard ?? 'PDF/X-3' })) as typeof convertToPDFX

export interface Violation {
  readonly rule: string
  readonly message: string
  readonly page?: number
}

/** All that keeps a PDF from being what a standard asks for. */
export async function checkPDFX(pdf: Blob, standard: string): Promise<Violation[]> {
  const bytes = new Uint8Array(await pdf.arrayBuffer())
  const converter = await loadPdfx()
  return JSON.parse(converter.check_pdfx(bytes, standard))
}

async function convertOne(pdf: Blob, options: PDFXOptions): Promise<Blob> {
  validateOptions(pdf, options)
  const bytes = await pdf.arrayBuffer().then(
    (buffer) => new Uint8Array(buffer),
    () => undefined,
  )
  // A blob that can't be read gives the same error as one that does not start with %PDF.
  if (!bytes || !hasPdfMagic(bytes)) throw new Error('Invalid PDF format')
  const profile = await customProfileBytes(options)
  const converter = await loadPdfx()
  // Taken after the converter has loaded, so the logged time leaves the loading out.
  const start = performance.now()
  const converted = converter.convert_pdfx(bytes, engineOptions(options), profile)
  const [time, target] = [Math.round(performance.now() - start), targetOf(options)]
  // Logger starts at warn, so this message is dropped unless the level has been lowered.
  log.info(`Converted ${bytes.length} bytes to ${target}: ${converted.length} bytes in ${time} ms`)
  return pdfBlob(converted)
}

export const targetOf = ({ outputStandard, outputProfile }: PDFXOptions): string =>
  `${outputStandard} (${outputProfile})`

const magic = [...'%PDF'].map((letter) => letter.charCodeAt(0))

/**
 * In a file of fewer than four bytes the missing ones are undefined and match nothing.
 */
const hasPdfMagic = (bytes: Uint8Array): boolean => magic.every((byte, index) => bytes[index] === byte)
