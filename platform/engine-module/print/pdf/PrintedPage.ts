import type { PDFContext, PDFDocument, PDFName, PDFRef } from 'pdf-lib'
import type { Box } from '../../geometry'
import type { PrintedPixels } from './PrintedPixels'
import { numbers } from './pathOperators'
import type { Sheet } from './Sheet'
import { mixedInks, pdfName, type SpotInk } from './SpotInk'

/** One page on its way into a file: what it draws, and what it draws with. */
export class PrintedPage {
  private readonly operators: string[] = []
  private readonly pictures: Record<string, PDFRef> = {}
  private readonly inks: Record<string, PDFRef> = {}
  private readonly inkKeys = new Map<string, string>()
  private readonly context: PDFContext

  constructor(private readonly file: PDFDocument) {
    this.context = file.context
  }

  drawPicture(pixels: PrintedPixels, place: Box, opacity?: PrintedPixels): void {
    const mask = opacity && this.register(opacity)
    this.draw(this.register(pixels, mask && { SMask: mask }), place)
  }

  fillArea(ink: SpotInk, operators: string, { x, y, width, height }: Box): void {
    const within = `${numbers(x, y, width, height)} re W n`
    this.operators.push(`q ${within} /Over gs /${this.keyOf(ink)} cs 1 scn\n${operators} f*\nQ`)
  }

  drawLines(ink: SpotInk, operators: string): void {
    this.operators.push(`q /Over gs /${this.keyOf(ink)} CS 1 SCN\n${operators}\nQ`)
  }

  finish({ media, bleed, trim }: Sheet): void {
    const { context } = this
    const page = this.file.addPage([media.width, media.height])
    page.setCropBox(0, 0, media.width, media.height)
    page.setBleedBox(bleed.x, bleed.y, bleed.width, bleed.height)
    page.setTrimBox(trim.x, trim.y, trim.width, trim.height)
    page.node.set(this.name('Contents'), context.register(context.stream(this.operators.join('\n'))))
    // What one ink prints takes nothing away from the others.
    const over = { Type: 'ExtGState', OP: true, op: true, OPM: 1 }
    const resources = { XObject: this.pictures, ColorSpace: this.inks, ExtGState: { Over: over } }
    page.node.set(this.name('Resources'), context.obj(resources))
  }

  private draw(picture: PDFRef, { x, y, width, height }: Box): void {
    const key = `Picture${Object.keys(this.pictures).length + 1}`
    this.pictures[key] = picture
    this.operators.push(`q /Over gs ${numbers(width, 0, 0, height, x, y)} cm /${key} Do Q`)
  }

  private register({ bytes, entries, inks, named, spots }: PrintedPixels, more = {}): PDFRef {
    const space = spots ? mixedInks(this.context, spots) : inks
    const own = named && { TRV_NamedInks: this.register(named) }
    return this.context.register(this.context.stream(bytes, { ...entries, ColorSpace: space, ...own, ...more }))
  }

  private keyOf(ink: SpotInk): string {
    const known = this.inkKeys.get(ink.name)
    if (known) return known
    const { context } = this
    const key = `Ink${this.inkKeys.size + 1}`
    this.inkKeys.set(ink.name, key)
    const mixed = { FunctionType: 2, Domain: [0, 1], C0: [0, 0, 0, 0], C1: [...ink.cmyk], N: 1 }
    this.inks[key] = context.register(context.obj(['Separation', pdfName(ink.name), 'DeviceCMYK', mixed]))
    return key
  }

  private name(text: string): PDFName {
    return this.context.obj(text)
  }
}
