import type { PDFDict, PDFName, PDFRef } from 'pdf-lib'
import type { Letters } from '../../drawing'
import type { Box } from '../../geometry'
import { deflated } from '../packPixels'
import type { PrintFile } from './PrintFile'
import { numbers } from './pathOperators'
import type { MarkedStream } from './ReadingOrder'
import type { Sheet } from './Sheet'
import { inkSpace, type SpotInk } from './SpotInk'

type Kind = 'ColorSpace' | 'ExtGState' | 'Font' | 'Pattern' | 'Shading' | 'XObject'

/** One page on its way into a file: what it draws, and what it draws with. */
export class PrintedPage {
  /** Of the page and of all drawings within it. */
  readonly resources: PDFRef
  private operators: string[] = []
  private stream: MarkedStream
  private readonly names = new Map<PDFRef, string>()
  private readonly entries: PDFDict

  constructor(readonly file: PrintFile) {
    this.entries = file.object({}) as PDFDict
    this.resources = file.context.register(this.entries)
    this.stream = file.reading.openStream()
  }

  write(operators: string): void {
    this.operators.push(operators)
  }

  /** What is written while `draw` works becomes a drawing of its own, which is mixed as a whole. */
  async group(media: Box, space: string, draw: () => Promise<void>): Promise<void> {
    const { operators, stream } = this
    const inner = this.file.reading.openStream()
    this.operators = []
    this.stream = inner
    try {
      await draw()
      const mixing = { Type: 'Group', S: 'Transparency', I: true, CS: space }
      inner.ref = this.form(this.operators.join('\n'), media, { Group: mixing, StructParents: inner.key })
    } finally {
      this.operators = operators
      this.stream = stream
    }
    this.write(`/${this.nameOf('XObject', inner.ref)} Do`)
  }

  /** A drawing within the page, with all that it has. */
  form(operators: string, { x, y, width, height }: Box, entries: Readonly<Record<string, unknown>>): PDFRef {
    const BBox = [x, y, x + width, y + height]
    return this.file.stream(operators, {
      Type: 'XObject',
      Subtype: 'Form',
      BBox,
      Resources: this.resources,
      ...entries,
    })
  }

  /** Writes letters of a text, and where they are read. */
  writeText(operators: string, { block, texts }: Letters, box: Box): void {
    const mark = this.file.reading.add(this.stream, block, texts.join(''), box)
    this.write(`/P <</MCID ${mark}>> BDC\n${operators}\nEMC`)
  }

  /** Writes something that leaves other inks below it, and takes its own ones away. */
  async over(draw: () => Promise<void>): Promise<void> {
    const state = this.file.add({ Type: 'ExtGState', OP: true, op: true, OPM: 0 })
    this.write(`q /${this.nameOf('ExtGState', state)} gs`)
    await draw()
    this.write('Q')
  }

  /** The name by which the page calls something of the file. */
  nameOf(kind: Kind, thing: PDFRef): string {
    const known = this.names.get(thing)
    if (known) return known
    const name = `${kind[0]}${this.names.size + 1}`
    this.names.set(thing, name)
    this.listOf(kind).set(this.key(name), thing)
    return name
  }

  /** For a name that other programs know. */
  define(kind: Kind, name: string, thing: string): void {
    this.listOf(kind).set(this.key(name), this.key(thing))
  }

  fillArea(ink: SpotInk, operators: string, { x, y, width, height }: Box): void {
    const within = `${numbers(x, y, width, height)} re W n`
    this.write(`q ${within} /${this.overprint} gs /${this.inkNamed(ink)} cs 1 scn\n${operators} f*\nQ`)
  }

  drawLines(ink: SpotInk, operators: string): void {
    this.write(`q /${this.overprint} gs /${this.inkNamed(ink)} CS 1 SCN\n${operators}\nQ`)
  }

  inkNamed(ink: SpotInk): string {
    return this.nameOf('ColorSpace', this.file.add(inkSpace(ink)))
  }

  /** `blending` is the colour space in which colours are mixed. */
  async finish({ media, bleed, trim, unit }: Sheet, blending: string): Promise<void> {
    const { context, document } = this.file
    const steps = await deflated([new TextEncoder().encode(this.operators.join('\n'))])
    const page = document.addPage([media.width, media.height])
    page.setCropBox(0, 0, media.width, media.height)
    page.setBleedBox(bleed.x, bleed.y, bleed.width, bleed.height)
    page.setTrimBox(trim.x, trim.y, trim.width, trim.height)
    page.node.set(this.key('Contents'), context.register(context.stream(steps, { Filter: 'FlateDecode' })))
    page.node.set(this.key('Resources'), this.resources)
    page.node.set(this.key('Group'), this.file.object({ Type: 'Group', S: 'Transparency', CS: blending }))
    page.node.set(this.key('StructParents'), context.obj(this.stream.key))
    this.file.reading.endPage(page.ref)
    if (unit > 1) page.node.set(this.key('UserUnit'), context.obj(unit))
  }

  /** What one ink prints takes nothing away from the others. */
  get overprint(): string {
    return this.nameOf('ExtGState', this.file.add({ Type: 'ExtGState', OP: true, op: true, OPM: 1 }))
  }

  private listOf(kind: Kind): PDFDict {
    const known = this.entries.get(this.key(kind))
    const list = (known ?? this.file.object({})) as PDFDict
    this.entries.set(this.key(kind), list)
    return list
  }

  private key(text: string): PDFName {
    return this.file.context.obj(text)
  }
}
