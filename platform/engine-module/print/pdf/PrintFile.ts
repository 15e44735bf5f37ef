import type { PDFArray, PDFContext, PDFDict, PDFDocument, PDFObject, PDFRef } from 'pdf-lib'
import type { PrintedPixels } from './PrintedPixels'
import { ReadingOrder } from './ReadingOrder'
import { mixedInks, type SpotInk } from './SpotInk'

type Library = typeof import('./library')
type Literal = Readonly<Record<string, unknown>> | readonly unknown[]

/** A PDF on its way, with what all of its pages share. */
export class PrintFile {
  readonly context: PDFContext
  readonly reading = new ReadingOrder()
  private readonly pictures = new Map<string, readonly { readonly bytes: Uint8Array; readonly ref: PDFRef }[]>()
  private readonly known = new Map<string, PDFRef>()

  constructor(
    private readonly library: Library,
    readonly document: PDFDocument,
  ) {
    this.context = document.context
  }

  /** Equal things are written once. */
  add(literal: Literal): PDFRef {
    const key = JSON.stringify(literal)
    const known = this.known.get(key) ?? this.context.register(this.object(literal))
    this.known.set(key, known)
    return known
  }

  /** Of the four common inks and these. */
  spaceWith(spots: readonly SpotInk[]): PDFRef {
    const key = JSON.stringify(spots)
    const known = this.known.get(key) ?? mixedInks(this, spots)
    this.known.set(key, known)
    return known
  }

  /** A dictionary or list of the library's; what is text in it becomes a name. */
  object(literal: Literal): PDFDict | PDFArray {
    return this.context.obj(literal as Parameters<PDFContext['stream']>[1] & object)
  }

  /** Packs what it is given. */
  stream(contents: string | Uint8Array, entries: Literal = {}): PDFRef {
    return this.context.register(this.context.flateStream(contents, entries as Parameters<PDFContext['stream']>[1]))
  }

  /** `ref` is that by which pages know it already. */
  picture(colors: PrintedPixels, opacity?: PrintedPixels, ref?: PDFRef): PDFRef {
    return this.pixels(colors, opacity && { SMask: this.pixels(opacity) }, ref)
  }

  /** For texts of programs alone, which have no letters but those of Latin. */
  text(text: string): PDFObject {
    return this.library.PDFString.of(text)
  }

  /** What every page has drawn anew, such as the shadow of a logo, is written once. */
  private pixels({ bytes, entries, inks, named, spots }: PrintedPixels, more = {}, given?: PDFRef): PDFRef {
    const space = spots ? this.spaceWith(spots) : inks
    const own = named && { TRV_NamedInks: this.pixels(named) }
    const all = { ...entries, ColorSpace: space, ...own, ...more }
    const key = `${bytes.length} ${JSON.stringify(all)}`
    const alike = this.pictures.get(key) ?? []
    const known = given ? undefined : alike.find((picture) => picture.bytes.every((byte, at) => byte === bytes[at]))
    if (known) return known.ref
    const ref = given ?? this.context.nextRef()
    this.context.assign(ref, this.context.stream(bytes, all))
    this.pictures.set(key, [...alike, { bytes, ref }])
    return ref
  }
}
