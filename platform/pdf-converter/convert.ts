/*
 * Turns the pages of one or more parsed PDFs into the bytes of a single print file. `convert`
 * first settles the standard and the profile, then joins the pages in a fresh context and changes
 * them in place: boxes, colours, groups, packing. The page tree, output intent and trailer come
 * after that, so that the check against the standard sees the finished document. Bytes are written
 * only if that check finds nothing, and refusals are thrown as a `PrintFailure` with a sentence
 * for the caller.
 */
import { toHex } from 'basics/numbers'
import { ownValue } from 'basics/records'
import { PDFContext, type PDFDict, PDFHexString, PDFName, PDFRawStream } from 'pdf-lib'
import { type Condition, conditions } from './color/conditions'
import { InkTable } from './color/InkTable'
import { type Profile, readProfile } from './color/readProfile'
import { describe, type Intent, profileStream, setIntent } from './document/describe'
import { type Standard, standards } from './document/standards'
import { key } from './file/objects'
import type { PdfFile } from './file/readFile'
import { filtersOf, isPictureFile, packedStream, plainBytes } from './file/streams'
import { writeFile } from './file/writeFile'
import { PrintFailure } from './PrintFailure'
import { type PageBoxes, setBoxes } from './pages/boxes'
import { dropGroups } from './pages/dropGroups'
import { joinPages } from './pages/joinPages'
import { printPicture } from './pages/printPicture'
import { recolorPage } from './pages/recolor/recolorPage'
import { tagColors } from './pages/tagColors'
import { visitPage } from './pages/visitPage'
import { spacesOn } from './rules/colors'
import { isTransparent } from './rules/transparency'
import { violationsOf } from './rules/violationsOf'

/** What callers ask for. A field without a value is absent. */
export interface ConvertOptions {
  readonly outputStandard?: string
  readonly outputProfile: 'gracol' | 'fogra39' | 'srgb' | 'custom'
  readonly embedICCProfile?: boolean
  readonly title?: string
  readonly outputCondition?: string
  readonly outputConditionIdentifier?: string
  /**
   * Whatever `new Date` reads, so a number counts milliseconds since 1970. Without it the file
   * gets the present time.
   */
  readonly timestamp?: string | number
  readonly documentId?: string
  readonly nonPrinterProfile?: 'keep' | 'reject'
  /**
   * Matched by index to the joined pages, counted on through all files; pages beyond the end of
   * the list get none.
   */
  readonly pageBoxes?: readonly PageBoxes[]
}

export function standardOf(name: string): Standard {
  const known = ownValue(standards, name)
  if (!known)
    throw new PrintFailure(`There is no standard "${name}" here. Choose ${Object.keys(standards).join(', ')}.`)
  return known
}

/** Makes one print file of all pages. What a standard doesn't allow and can't be mended is refused, never written. */
export function convert(files: readonly PdfFile[], options: ConvertOptions, custom?: Uint8Array): Uint8Array {
  const standard = standardOf(options.outputStandard ?? 'PDF/X-4')
  const intent = intentFor(options, custom)
  const context = PDFContext.create()
  const pages = joinPages(context, files)
  if (pages.length === 0) throw new PrintFailure('The PDF has no pages.')
  for (const [index, page] of pages.entries()) setBoxes(page, options.pageBoxes?.[index])
  toInks(pages, standard, intent.profile)
  // Runs after the colours, since pictures are changed there too. A page that is still transparent
  // keeps its groups and is left to the check below.
  if (!standard.allowsTransparency) for (const page of pages) if (!isTransparent(page)) dropGroups(page)
  repack(context)

  const catalog = catalogOf(context, pages)
  setIntent(context, catalog, intent)
  const id = idOf(options.documentId)
  const made = new Date(options.timestamp ?? Date.now())
  // An unreadable time doesn't make `new Date` throw; it only shows as NaN here.
  if (Number.isNaN(made.getTime())) throw new PrintFailure('The time of the print file is no time.')
  const info = describe(context, catalog, standard, { title: options.title ?? 'Untitled', made, id })
  const trailerInfo = {
    Root: context.register(catalog),
    Info: context.register(info),
    ID: context.obj([PDFHexString.of(id), PDFHexString.of(id)]),
  }
  // Set before the check, which is handed the context and may look up the info and the id there.
  context.trailerInfo = trailerInfo
  const [violation] = violationsOf({ context, catalog, version: standard.version }, standard)
  if (violation) throw new PrintFailure(violation.message)
  // Size is one more than the highest object number, so nothing may be registered after this line.
  const trailer = context.obj({ Size: context.largestObjectNumber + 1, ...trailerInfo })
  return writeFile(context, standard.version, trailer)
}

function intentFor(options: ConvertOptions, custom: Uint8Array | undefined): Intent {
  const { outputProfile, outputCondition, outputConditionIdentifier, embedICCProfile, nonPrinterProfile } = options
  const known: Condition | undefined = outputProfile === 'custom' ? undefined : conditions[outputProfile]
  // Bytes from the caller count only where no known condition is chosen; beside `fogra39`, for
  // instance, they are ignored.
  const bytes = known?.profile() ?? custom
  if (!bytes) throw new PrintFailure('The colour profile of the printing condition is missing.')
  const profile = readProfile(bytes)
  if (nonPrinterProfile === 'reject' && !profile.isPrinter)
    throw new PrintFailure(`The colour profile "${profile.name}" is not that of a press or printer.`)
  return {
    identifier: outputConditionIdentifier ?? known?.identifier ?? 'Custom',
    text: outputCondition ?? known?.text ?? profile.name,
    profile,
    isEmbedded: embedICCProfile ?? true,
  }
}

/**
 * Keyed by the array itself and not by its content: equal bytes in another array get a table of
 * their own, and a table can go once its array is no longer held.
 */
const tables = new WeakMap<Uint8Array, InkTable>()

/** The same for every page of a press, since it takes a while. */
function tableFor({ bytes, inksFor, name }: Profile): InkTable {
  // Absent if the profile has neither `B2A0` nor `B2A1`, doesn't connect through Lab, or holds a
  // kind of table that `readTable` doesn't take.
  if (!inksFor)
    throw new PrintFailure(`The colour profile "${name}" has no way from colours to inks that can be read here.`)
  const table = tables.get(bytes) ?? new InkTable(inksFor)
  tables.set(bytes, table)
  return table
}

/** Colours that our engine has marked get their inks in every standard; others do where the press can't be left to do it. */
function toInks(pages: readonly PDFDict[], standard: Standard, profile: Profile): void {
  if (profile.space !== 'CMYK') return
  let screenProfile: ReturnType<typeof profileStream> | undefined
  for (const page of pages) {
    visitPage(page, {
      picture: (picture) => printPicture(picture, () => tableFor(profile), !standard.allowsTransparency),
    })
    // Listed after the visit to the pictures, so that what it changed is counted as it now stands.
    const spaces = spacesOn(page)
    const hasScreenColors = spaces.some(({ kind }) => kind === 'rgb')
    // A page with RGB under a standard that refuses it is mixed as a whole ('all'). Where RGB may
    // stay, only marked colours are mixed, and the rest is tagged with the sRGB profile below.
    const isMixed = hasScreenColors && !standard.takesScreenColors
    if (isMixed || spaces.some(({ isMarked }) => isMarked))
      recolorPage(page, tableFor(profile), isMixed ? 'all' : 'marked')
    if (!hasScreenColors || isMixed) continue
    // Made for the first page that needs it and then shared, which works because all joined pages
    // live in one context.
    screenProfile ??= profileStream(page.context, readProfile(conditions.srgb.profile()))
    tagColors(page, screenProfile)
  }
}

/** Packs everything in the way that all standards allow. */
function repack(context: PDFContext): void {
  // pdf-lib hands out a list made beforehand, so assigning during the loop doesn't disturb it.
  // Each stream keeps its ref, and whatever points to it stays valid.
  for (const [ref, object] of context.enumerateIndirectObjects()) {
    if (!(object instanceof PDFRawStream) || isPictureFile(object)) continue
    const filters = filtersOf(object)
    // A stream with Flate alone stays as it is. One with no filter, another filter or a chain of
    // them is unpacked and packed anew.
    if (filters.length !== 1 || filters[0] !== 'FlateDecode')
      context.assign(ref, packedStream(context, plainBytes(object), object.dict))
  }
}

/**
 * The ref of the tree is reserved first, since each page must name its parent before the tree can
 * list the pages. The tree is flat, so its count is the number of kids.
 */
function catalogOf(context: PDFContext, pages: readonly PDFDict[]): PDFDict {
  const tree = context.nextRef()
  const kids = pages.map((page) => {
    page.set(key('Type'), PDFName.of('Page'))
    page.set(key('Parent'), tree)
    return context.register(page)
  })
  context.assign(tree, context.obj({ Type: 'Pages', Kids: kids, Count: kids.length }))
  return context.obj({ Type: 'Catalog', Pages: tree })
}

/** An id of the caller's is a text of any kind; files have sixteen bytes. */
function idOf(given: string | undefined): string {
  // A UUID, with or without its prefix and hyphens, leaves 32 hex digits and is used as it is;
  // other texts are folded into sixteen bytes below.
  const plain = given?.replace(/^uuid:|-/g, '').toLowerCase()
  if (plain && /^[\da-f]{32}$/.test(plain)) return plain
  const bytes = new Uint8Array(16)
  if (!given) crypto.getRandomValues(bytes)
  // The same text gives the same id. Bytes past the sixteenth are mixed into the first ones again:
  // if the first is 97 and the seventeenth 98, the first place becomes (97 × 31 + 98) & 255 = 33.
  for (const [index, byte] of new TextEncoder().encode(given ?? '').entries()) {
    // biome-ignore lint/style/noNonNullAssertion: there are sixteen
    bytes[index % 16] = (bytes[index % 16]! * 31 + byte) & 255
  }
  return toHex(bytes)
}
