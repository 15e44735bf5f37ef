import type { PageBoxes } from './exportBlock'

const profiles = ['gracol', 'fogra39', 'srgb', 'custom'] as const
const profileRules = ['keep', 'reject'] as const

export interface PDFXOptions {
  /** The printing condition: two for CMYK, one for RGB, or one of the caller's. */
  readonly outputProfile: (typeof profiles)[number]
  /** An ICC profile. */
  readonly customProfile?: Blob
  readonly outputStandard?: string
  readonly flattenTransparency?: boolean
  /** Pixels to the inch. */
  readonly flattenResolution?: number
  readonly embedICCProfile?: boolean
  readonly title?: string
  readonly outputCondition?: string
  readonly outputConditionIdentifier?: string
  readonly timestamp?: string | number
  readonly documentId?: string
  /** What becomes of a profile that belongs to no press or printer. */
  readonly nonPrinterProfile?: (typeof profileRules)[number]
  /** Of an earlier converter; refused. */
  readonly ghostscriptArgs?: readonly string[]
}

const mostBytes = 100 * 1024 * 1024
const quoted = (names: readonly string[]) => names.map((name) => `"${name}"`)

export function validateOptions(input: unknown, options: PDFXOptions): void {
  refuseArguments(options)
  if (!(input instanceof Blob)) throw new Error('Input must be a Blob')
  if (input.size === 0) throw new Error('Input PDF is empty')
  if (input.size > mostBytes) throw new Error(`Input PDF too large (${input.size} bytes). Maximum: 100MB`)
  checkProfiles(options)
}

export function validatePDFXOptions(options: PDFXOptions): void {
  refuseArguments(options)
  checkProfiles(options)
}

function refuseArguments({ ghostscriptArgs }: PDFXOptions): void {
  if (ghostscriptArgs?.length) throw new Error('ghostscriptArgs is not supported: this build does not use Ghostscript')
}

function checkProfiles({ outputProfile, customProfile, nonPrinterProfile }: PDFXOptions): void {
  if (!outputProfile) throw new Error(`outputProfile is required. Must be one of: ${quoted(profiles).join(', ')}`)
  if (!profiles.includes(outputProfile))
    throw new Error(`Invalid outputProfile "${outputProfile}". Must be one of: ${profiles.join(', ')}`)
  if (outputProfile === 'custom' && !customProfile)
    throw new Error('customProfile Blob is required when outputProfile is "custom"')
  if (customProfile && !(customProfile instanceof Blob)) throw new Error('customProfile must be a Blob')
  if (nonPrinterProfile && !profileRules.includes(nonPrinterProfile))
    throw new Error(`Invalid nonPrinterProfile "${nonPrinterProfile}". Must be ${quoted(profileRules).join(' or ')}`)
}

/** What the converter is told, as the text that it reads. */
export function engineOptions(options: PDFXOptions, pageBoxes?: readonly PageBoxes[]): string {
  const { title, outputStandard, outputProfile, flattenTransparency, outputCondition, outputConditionIdentifier } =
    options
  const { timestamp, documentId, nonPrinterProfile } = options
  return JSON.stringify({
    outputStandard,
    outputProfile,
    flattenTransparency,
    flattenResolution: options.flattenResolution ?? 300,
    embedICCProfile: options.embedICCProfile ?? true,
    title: title === undefined ? undefined : sanitizeTitle(title),
    outputCondition,
    outputConditionIdentifier,
    timestamp,
    documentId,
    nonPrinterProfile,
    pageBoxes,
  })
}

/** Without halves of characters and controls, which no file can hold as text. */
export const sanitizeTitle = (text: string): string =>
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
  text.replace(/\p{Surrogate}/gu, '\uFFFD').replace(/[\0-\x08\x0b\x0c\x0e-\x1f]/g, '') || 'Untitled'

/** The caller's own profile, where it is the one to print by. */
export const customProfileBytes = async ({
  outputProfile,
  customProfile,
}: PDFXOptions): Promise<Uint8Array | undefined> =>
  outputProfile === 'custom' && customProfile ? new Uint8Array(await customProfile.arrayBuffer()) : undefined

export async function isCmykProfile(options: PDFXOptions): Promise<boolean> {
  if (options.outputProfile !== 'custom') return options.outputProfile !== 'srgb'
  const profile = await customProfileBytes(options)
  // Where a profile says which colours its data has.
  return new TextDecoder('latin1').decode(profile?.subarray(16, 20)) === 'CMYK'
}
