import { PDFArray, type PDFContext, PDFDict, PDFName, PDFObjectParser, PDFParser, PDFRawStream, PDFRef } from 'pdf-lib'
import { PrintFailure } from '../PrintFailure'
import { plainBytes } from './streams'

export interface PdfFile {
  readonly context: PDFContext
  readonly catalog: PDFDict
  /** Of PDF, as its first line says. */
  readonly version: string
}

/**
 * Reads a PDF in one go, since those who ask cannot wait. It takes every object that it meets, the latest of each number, and
 * so needs no table of them, which is often wrong.
 */
class FileReader extends PDFParser {
  private trailer: PDFDict | undefined

  readAll(): Omit<PdfFile, 'version'> {
    const { bytes, context } = this
    while (!bytes.done()) {
      this.skipWhitespaceAndComments()
      const start = bytes.offset()
      const ref = this.objectHeader()
      if (ref) this.keep(ref)
      else {
        bytes.moveTo(start)
        if (this.matchKeyword(trailerWord)) {
          this.skipWhitespaceAndComments()
          this.noteTrailer(this.parseDict())
        } else this.skipWord()
      }
    }
    const { trailer } = this
    if (trailer?.has(PDFName.of('Encrypt')))
      throw new PrintFailure('The PDF is protected by a password. Save it without one first.')
    const catalog = context.lookup(trailer?.get(PDFName.of('Root')))
    if (!trailer || !(catalog instanceof PDFDict)) throw new PrintFailure('The PDF is damaged: it has no beginning.')
    context.trailerInfo = Object.fromEntries(trailer.entries().map(([key, value]) => [key.decodeText(), value]))
    return { context, catalog }
  }

  private keep(ref: PDFRef): void {
    const object = this.parseObject()
    this.skipWhitespaceAndComments()
    const type = object instanceof PDFRawStream ? object.dict.get(PDFName.of('Type')) : undefined
    if (type === PDFName.of('ObjStm')) this.keepPacked(object as PDFRawStream)
    else if (type === PDFName.of('XRef')) this.noteTrailer((object as PDFRawStream).dict)
    else this.context.assign(ref, object)
  }

  private keepPacked(stream: PDFRawStream): void {
    const bytes = plainBytes(stream)
    const first = Number(stream.dict.get(PDFName.of('First')))
    const places = new TextDecoder('latin1').decode(bytes.subarray(0, first))
    for (const [, number, place] of places.matchAll(/(\d+)\s+(\d+)/g)) {
      const parser = PDFObjectParser.forBytes(bytes.subarray(first + Number(place)), this.context)
      this.context.assign(PDFRef.of(Number(number)), parser.parseObject())
    }
  }

  private noteTrailer(dict: PDFDict): void {
    // Files that are made to be read while they load have a short one first.
    if (dict.has(PDFName.of('Root'))) this.trailer = dict
  }

  private objectHeader(): PDFRef | undefined {
    const number = this.integer()
    if (number === undefined) return undefined
    const generation = this.integer()
    return generation !== undefined && this.matchKeyword(objectWord) ? PDFRef.of(number, generation) : undefined
  }

  private integer(): number | undefined {
    if (!isDigit(this.bytes.peek())) return undefined
    const value = this.parseRawInt()
    this.skipWhitespaceAndComments()
    return value
  }

  private skipWord(): void {
    do this.bytes.next()
    while (!this.bytes.done() && this.bytes.peek() > 32)
  }
}

const letters = (word: string) => [...word].map((letter) => letter.charCodeAt(0))
const trailerWord = letters('trailer')
const objectWord = letters('obj')
const isDigit = (byte: number | undefined) => byte !== undefined && byte >= 48 && byte <= 57

export function readFile(bytes: Uint8Array): PdfFile {
  const [, version = '1.7'] = /%PDF-(\d\.\d)/.exec(new TextDecoder('latin1').decode(bytes.subarray(0, 1024))) ?? []
  try {
    return { ...new FileReader(bytes).readAll(), version }
  } catch (error) {
    if (error instanceof PrintFailure) throw error
    throw new PrintFailure('The PDF is damaged and cannot be read.', { cause: error })
  }
}

/** The pages in their order, from the tree in which files keep them. */
export function pagesOf({ context, catalog }: Pick<PdfFile, 'context' | 'catalog'>): PDFDict[] {
  const seen = new Set<PDFDict>()
  const below = (node: unknown): PDFDict[] => {
    if (!(node instanceof PDFDict) || seen.has(node)) return []
    seen.add(node)
    const kids = context.lookup(node.get(PDFName.of('Kids')))
    return kids instanceof PDFArray ? kids.asArray().flatMap((kid) => below(context.lookup(kid))) : [node]
  }
  return below(context.lookup(catalog.get(PDFName.of('Pages'))))
}
