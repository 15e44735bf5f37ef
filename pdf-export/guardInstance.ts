/** The converter's own functions. They answer at once, and fail by throwing. */
export interface PdfxGlue {
  convert_pdfx(pdf: Uint8Array, options: string, profile?: Uint8Array): Uint8Array
  /** The files lie one after the other, with their lengths beside them. */
  convert_pdfx_many(pdfs: Uint8Array, lengths: Uint32Array, options: string, profile?: Uint8Array): Uint8Array
  /** A list as JSON. */
  check_pdfx(pdf: Uint8Array, standard: string): string
  version(): string
}

const internal = 'Internal: '

/** Lets go of a converter that has broken down, whose memory nobody can trust any more. Refusals of a file are no breakdown. */
export function guardInstance(glue: PdfxGlue, discard: () => void): PdfxGlue {
  const guarded =
    <Parameters extends unknown[], Answer>(call: (...parameters: Parameters) => Answer) =>
    (...parameters: Parameters): Answer => {
      try {
        return call(...parameters)
      } catch (error) {
        if (error instanceof WebAssembly.RuntimeError) {
          discard()
          throw new Error(`${internal}${error.message}`, { cause: error })
        }
        if (error instanceof Error && error.message.startsWith(internal)) discard()
        throw error
      }
    }
  return {
    convert_pdfx: guarded(glue.convert_pdfx),
    convert_pdfx_many: guarded(glue.convert_pdfx_many),
    check_pdfx: guarded(glue.check_pdfx),
    version: () => glue.version(),
  }
}
