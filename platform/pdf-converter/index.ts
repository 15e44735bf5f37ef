/** The converter as its package loads it: set up once with its module, then asked in one go. */
import { messageOf } from 'basics/words'
import { type ConvertOptions, convert, standardOf } from './convert'
import { readFile } from './file/readFile'
import { PrintFailure } from './PrintFailure'
import { violationsOf } from './rules/violationsOf'

let isReady = false

/** This converter is all script. The module is there for those that aren't, and has nothing in it. */
export default function initialize(module: WebAssembly.Module): void {
  if (isReady) throw new Error('The converter is set up already.')
  new WebAssembly.Instance(module)
  isReady = true
}

/** A sentence of ours is for the person. Anything else is a fault, after which nobody should go on with this converter. */
function answered<Answer>(work: () => Answer): Answer {
  if (!isReady) throw new Error('Internal: the converter has not been set up.')
  try {
    return work()
  } catch (error) {
    if (error instanceof PrintFailure) throw error
    throw new Error(`Internal: ${messageOf(error)}`, { cause: error })
  }
}

const optionsOf = (text: string) => JSON.parse(text) as ConvertOptions

export const convert_pdfx = (bytes: Uint8Array, options: string, profile?: Uint8Array): Uint8Array =>
  answered(() => convert([readFile(bytes)], optionsOf(options), profile))

/** Several files lie one after the other in `bytes`. */
export const convert_pdfx_many = (
  bytes: Uint8Array,
  lengths: Uint32Array,
  options: string,
  profile?: Uint8Array,
): Uint8Array =>
  answered(() => {
    let start = 0
    const files = Array.from(lengths, (length) => {
      start += length
      return readFile(bytes.subarray(start - length, start))
    })
    return convert(files, optionsOf(options), profile)
  })

/** A list of violations as JSON, empty for a file that is what the standard asks for. */
export const check_pdfx = (bytes: Uint8Array, standard: string): string =>
  answered(() => JSON.stringify(violationsOf(readFile(bytes), standardOf(standard))))

export const version = (): string => '1.0.0'
