import { ownValue } from 'basics/records'
import { type PDFContext, type PDFDict, PDFHexString, PDFString } from 'pdf-lib'
import type { Profile } from '../color/readProfile'
import { key } from '../file/objects'
import { packedStream } from '../file/streams'
import { PrintFailure } from '../PrintFailure'
import type { Standard } from './standards'

export interface Description {
  readonly title: string
  readonly made: Date
  /** Sixteen bytes as hexadecimal digits. */
  readonly id: string
}

const program = 'Brisel'

/** The information that every print file has, once for old programs and once for new ones, which must say the same. */
export function describe(context: PDFContext, catalog: PDFDict, standard: Standard, description: Description): PDFDict {
  const { title, made, id } = description
  const date = PDFString.fromDate(made)
  const info = context.obj({
    Title: PDFHexString.fromText(title),
    Creator: PDFString.of(program),
    Producer: PDFString.of(program),
    CreationDate: date,
    ModDate: date,
    Trapped: 'False',
  })
  for (const [name, value] of Object.entries(standard.marks)) info.set(key(name), PDFString.of(value))
  const metadata = new TextEncoder().encode(metadataText(standard, title, made, id))
  catalog.set(key('Metadata'), context.register(context.stream(metadata, { Type: 'Metadata', Subtype: 'XML' })))
  return info
}

const escaped = (text: string) =>
  text.replace(/[&<>]/g, (letter) => ({ '&': '&amp;', '<': '&lt;', '>': '&gt;' })[letter] as string)

function metadataText({ name, marks }: Standard, title: string, made: Date, id: string): string {
  const date = made.toISOString().replace(/\.\d+Z$/, 'Z')
  // The newest of the standards has a place of its own for its name.
  const space = name === 'PDF/X-4' ? 'pdfxid' : 'pdfx'
  const fields = [
    `<dc:format>application/pdf</dc:format>`,
    `<dc:title><rdf:Alt><rdf:li xml:lang="x-default">${escaped(title)}</rdf:li></rdf:Alt></dc:title>`,
    ...['CreateDate', 'ModifyDate', 'MetadataDate'].map((field) => `<xmp:${field}>${date}</xmp:${field}>`),
    `<xmp:CreatorTool>${program}</xmp:CreatorTool>`,
    `<pdf:Producer>${program}</pdf:Producer>`,
    `<pdf:Trapped>False</pdf:Trapped>`,
    `<xmpMM:DocumentID>uuid:${id}</xmpMM:DocumentID>`,
    `<xmpMM:VersionID>1</xmpMM:VersionID>`,
    `<xmpMM:RenditionClass>default</xmpMM:RenditionClass>`,
    ...Object.entries(marks).map(([field, value]) => `<${space}:${field}>${value}</${space}:${field}>`),
  ]
  const spaces = {
    dc: 'http://purl.org/dc/elements/1.1/',
    xmp: 'http://ns.adobe.com/xap/1.0/',
    xmpMM: 'http://ns.adobe.com/xap/1.0/mm/',
    pdf: 'http://ns.adobe.com/pdf/1.3/',
    pdfx: 'http://ns.adobe.com/pdfx/1.3/',
    pdfxid: 'http://www.npes.org/pdfx/ns/id/',
  }
  const names = Object.entries(spaces).map(([short, address]) => `xmlns:${short}="${address}"`)
  return [
    '<?xpacket begin="\uFEFF" id="W5M0MpCehiHzreSzNTczkc9d"?>',
    '<x:xmpmeta xmlns:x="adobe:ns:meta/"><rdf:RDF xmlns:rdf="http://www.w3.org/1999/02/22-rdf-syntax-ns#">',
    `<rdf:Description rdf:about="" ${names.join(' ')}>`,
    ...fields,
    '</rdf:Description></rdf:RDF></x:xmpmeta>',
    '<?xpacket end="r"?>',
  ].join('\n')
}

/** How the file will be printed, in words and as a profile. */
export interface Intent {
  readonly identifier: string
  readonly text: string
  readonly profile: Profile
  readonly isEmbedded: boolean
}

const channels: Readonly<Record<string, number>> = { GRAY: 1, RGB: 3, CMYK: 4 }

export function profileStream(context: PDFContext, { bytes, name, space }: Profile) {
  const count = ownValue(channels, space)
  if (!count)
    throw new PrintFailure(`The colour profile "${name}" is for other colours than those of screens and presses.`)
  return context.register(packedStream(context, bytes, context.obj({ N: count })))
}

export function setIntent(
  context: PDFContext,
  catalog: PDFDict,
  { identifier, text, profile, isEmbedded }: Intent,
): void {
  const intent = context.obj({
    Type: 'OutputIntent',
    S: 'GTS_PDFX',
    OutputConditionIdentifier: PDFString.of(identifier),
    OutputCondition: PDFHexString.fromText(text),
    RegistryName: PDFString.of('http://www.color.org'),
    Info: PDFHexString.fromText(text),
    ...(isEmbedded && { DestOutputProfile: profileStream(context, profile) }),
  })
  catalog.set(key('OutputIntents'), context.obj([intent]))
}
