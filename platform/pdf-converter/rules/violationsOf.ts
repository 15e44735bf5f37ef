/*
 * Checks a PDF that was read before against one printing standard and gathers a sentence for each
 * rule that is broken. The rules for the whole file run first, then those for each page, in page
 * order. A rule gets its subject and the standard and answers with a message, or with something
 * falsy if it is kept. The colour space of the output profile is worked out once and handed to the
 * page rules as what the page is printed in.
 */
import { paired } from 'basics/lists'
import { PDFDict, PDFHexString, PDFRawStream, PDFString } from 'pdf-lib'
import { readProfile } from '../color/readProfile'
import type { Standard } from '../document/standards'
import { dictIn, entriesIn, entry, key, listOf, nameIn, numberIn } from '../file/objects'
import { type PdfFile, pagesOf } from '../file/readFile'
import { filtersOf, plainBytes } from '../file/streams'
import { type Box, boxIn } from '../pages/boxes'
import { visitPage } from '../pages/visitPage'
import { spacesOn } from './colors'
import { missingFonts } from './fonts'
import { isTransparent } from './transparency'

interface Violation {
  readonly rule: string
  /** A sentence for the person. */
  readonly message: string
  /** Counted from 1; of the whole file if there is none. */
  readonly page?: number
}

/**
 * A file rule answers with a whole sentence, a page rule with the rest of one, since violationsOf
 * puts "Page 3 " before it.
 */
type Rule<Subject> = (subject: Subject, standard: Standard) => string | false | undefined

const textIn = (dict: PDFDict | undefined, name: string) => {
  const value = dict && entry(dict, name)
  return value instanceof PDFString || value instanceof PDFHexString ? value.decodeText() : undefined
}

const infoOf = ({ context }: PdfFile) => {
  const info = context.lookup(context.trailerInfo.Info)
  return info instanceof PDFDict ? info : undefined
}

/**
 * The metadata stays plain text, so that the `mark` rule can search it without parsing XML.
 */
const metadataOf = ({ catalog }: PdfFile) => {
  const metadata = entry(catalog, 'Metadata')
  return metadata instanceof PDFRawStream ? new TextDecoder().decode(plainBytes(metadata)) : ''
}

/**
 * Intents of other kinds are dropped here, so they neither count against the single one that the
 * `intent` rule asks for nor lend their profile to profileOf.
 */
const intentsOf = ({ catalog }: PdfFile) =>
  listOf(entry(catalog, 'OutputIntents')).filter(
    (intent): intent is PDFDict => intent instanceof PDFDict && nameIn(intent, 'S') === 'GTS_PDFX',
  )

function profileOf(file: PdfFile) {
  const [intent] = intentsOf(file)
  const stream = intent && entry(intent, 'DestOutputProfile')
  return stream instanceof PDFRawStream ? readProfile(plainBytes(stream)) : undefined
}

const fileRules: Readonly<Record<string, Rule<PdfFile>>> = {
  // Versions are compared as text, which gives the right order while each part has one digit:
  // "1.6" comes after "1.4".
  version: ({ version }, standard) =>
    version > standard.version && `The file is a PDF ${version}, but ${standard.name} ends with ${standard.version}.`,
  mark: (file, { name, marks }) => {
    // Either place is enough for each mark: the information with exactly this text, or the
    // metadata with the value right behind the field's tag. A field `A` with the value `B` has to
    // appear there as `A>B<`.
    const isMarked = Object.entries(marks).every(
      ([field, value]) => textIn(infoOf(file), field) === value || metadataOf(file).includes(`${field}>${value}<`),
    )
    return !isMarked && `The file doesn't say that it is a ${name}.`
  },
  information: (file) => {
    const info = infoOf(file)
    const missing = ['Title', 'CreationDate', 'ModDate'].filter((field) => !textIn(info, field))
    if (missing.length > 0) return `The document information lacks ${missing.join(', ')}.`
    // This entry is a name and not a text, so it can't join the list above. `Unknown` breaks the
    // rule just as a lacking entry does.
    const trapped = info && nameIn(info, 'Trapped')
    return trapped !== 'True' && trapped !== 'False' && "The file doesn't say whether it is trapped."
  },
  identity: ({ context }) => listOf(context.lookup(context.trailerInfo.ID)).length !== 2 && 'The file has no id.',
  intent: (file, { name }) => {
    const intents = intentsOf(file)
    if (intents.length !== 1) return "The file doesn't say for which printing condition it is made."
    if (!textIn(intents[0], 'OutputConditionIdentifier')) return 'The printing condition has no name.'
    const profile = profileOf(file)
    // Without an embedded profile the check ends here: PDF/X-4 is refused, while for the others
    // the named condition is enough.
    if (!profile) return name === 'PDF/X-4' && 'PDF/X-4 needs the colour profile of its printing condition.'
    if (!profile.isPrinter) return 'The colour profile of the printing condition is not that of a press or printer.'
    return (
      name === 'PDF/X-1a' &&
      profile.space !== 'CMYK' &&
      'PDF/X-1a is printed in CMYK, but the profile is for other colours.'
    )
  },
  actions: ({ catalog }) => {
    const names = dictIn(catalog, 'Names')
    // The key alone counts, even if its form or action is empty.
    const isActive = ['OpenAction', 'AA', 'AcroForm'].some((name) => catalog.has(key(name)))
    return (isActive || names?.has(key('JavaScript'))) && 'The file has actions, scripts or forms.'
  },
}

interface Subject {
  readonly page: PDFDict
  readonly printed: string
}

const pageRules: Readonly<Record<string, Rule<Subject>>> = {
  boxes: ({ page }) => {
    const [media, bleed, trim] = ['MediaBox', 'BleedBox', 'TrimBox'].map((name) => boxIn(page, name))
    if (!media || !(trim ?? boxIn(page, 'ArtBox'))) return "doesn't say where it is cut."
    // A page without a bleed box is measured against its media box.
    const around = bleed ?? media
    const slack = 0.01
    // The first two numbers of a box are its lower limits, the other two its upper ones. With the
    // slack, a trim that starts at 9.995 fits a bleed that starts at 10, and one at 9.98 doesn't.
    const fits = (inner: Box, outer: Box) =>
      paired(inner, outer).every(([side, limit], index) => (index < 2 ? side >= limit - slack : side <= limit + slack))
    return !(fits(around, media) && (!trim || fits(trim, around))) && 'is cut outside of its bleed.'
  },
  notes: ({ page }) => listOf(entry(page, 'Annots')).length > 0 && 'has notes, links or form fields.',
  transparency: ({ page }, { name, allowsTransparency }) =>
    !allowsTransparency &&
    isTransparent(page) &&
    `has transparent parts, which ${name} doesn't allow. Choose PDF/X-4, or flatten them first.`,
  colors: ({ page, printed }, { name, takesScreenColors }) => {
    const spaces = spacesOn(page)
    if (!takesScreenColors && spaces.some(({ kind, isManaged }) => kind === 'rgb' || kind === 'other' || isManaged))
      return `has colours or photos that could not be put into inks, which ${name} asks for. Choose PDF/X-4, or convert them to CMYK first.`
    // Reached with managed colours only where the standard takes them, and those pass in whatever
    // space they are. Unmanaged ones must match the print: plain RGB on a CMYK page is reported,
    // plain CMYK is not.
    const strange = spaces.find(
      ({ kind, isManaged }) =>
        !isManaged && ((kind === 'rgb' && printed !== 'RGB') || (kind === 'cmyk' && printed !== 'CMYK')),
    )
    return strange && `has ${strange.kind.toUpperCase()} colours, but is printed in ${printed}.`
  },
  fonts: ({ page }) => {
    const [missing] = missingFonts(page)
    return missing && `uses the font "${missing}", which doesn't come with the file.`
  },
  pictures: ({ page }, { name, version }) => {
    // JPEG 2000 and JBIG2 came into PDF after 1.3, so only that version refuses them; LZW is
    // refused for both.
    const refused = version === '1.3' ? ['JPXDecode', 'JBIG2Decode', 'LZWDecode'] : ['LZWDecode']
    let found = false
    visitPage(page, {
      picture: (picture) => {
        found ||= filtersOf(picture).some((filter) => refused.includes(filter))
        found ||= ['OPI', 'Alternates', 'F'].some((entry) => picture.dict.has(key(entry)))
        return undefined
      },
    })
    return found && `has pictures in a form that ${name} doesn't allow.`
  },
  states: ({ page }) => {
    let found = false
    visitPage(page, {
      resources: (resources) => {
        for (const [, state] of entriesIn(resources, 'ExtGState'))
          found ||= state instanceof PDFDict && ['TR', 'HTP'].some((name) => state.has(key(name)))
      },
    })
    return found && 'changes its colours on the way to the press.'
  },
  units: ({ page }, { version }) =>
    version === '1.3' && (numberIn(page, 'UserUnit') ?? 1) !== 1 && 'is too large for this standard.',
}

/** All that keeps a file from being what a standard asks for. */
export function violationsOf(file: PdfFile, standard: Standard): Violation[] {
  const whole = Object.entries(fileRules).flatMap(([rule, find]) => {
    const message = find(file, standard)
    return message ? [{ rule, message }] : []
  })
  // Without a readable profile the pages are judged as printed in CMYK, so unmanaged RGB is still
  // reported.
  const printed = profileOf(file)?.space ?? 'CMYK'
  const pages = pagesOf(file).flatMap((page, index) =>
    Object.entries(pageRules).flatMap(([rule, find]) => {
      const message = find({ page, printed }, standard)
      return message ? [{ rule, message: `Page ${index + 1} ${message}`, page: index + 1 }] : []
    }),
  )
  return [...whole, ...pages]
}
