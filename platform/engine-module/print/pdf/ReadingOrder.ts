import { need } from 'basics/records'
import type { PDFDict, PDFRef } from 'pdf-lib'
import { type Box, union } from '../../geometry'
import { asRead } from './asRead'
import type { PrintFile } from './PrintFile'

/** A text as people read it, whose letters may lie in several places of the file. */
interface Text {
  /** On paper, counted upwards. */
  box: Box
  words: string
  readonly parts: { readonly stream: MarkedStream; readonly mark: number }[]
}

/** The drawing of a page, or one within it. Its texts are counted as they are drawn. */
export interface MarkedStream {
  readonly key: number
  readonly texts: Text[]
  /** Of a drawing within the page. */
  ref?: PDFRef
}

/** Tells those who have a page read to them what it says. Pages are drawn from back to front, which may be any order. */
export class ReadingOrder {
  private readonly streams: MarkedStream[] = []
  private readonly pages: { readonly ref: PDFRef; readonly texts: readonly Text[] }[] = []
  private texts = new Map<number, Text>()

  openStream(): MarkedStream {
    const stream = { key: this.streams.length, texts: [] }
    this.streams.push(stream)
    return stream
  }

  /** Gives the mark for letters of a text, by the id of its block. */
  add(stream: MarkedStream, id: number, words: string, box: Box): number {
    const text = this.texts.get(id) ?? { box, words: '', parts: [] }
    text.words += words
    this.texts.set(id, text)
    text.box = union([text.box, box])
    const mark = stream.texts.push(text) - 1
    text.parts.push({ stream, mark })
    return mark
  }

  endPage(ref: PDFRef): void {
    this.pages.push({ ref, texts: asRead([...this.texts.values()]) })
    this.texts = new Map()
  }

  /** Writes all of it into the file's catalog. */
  finish(file: PrintFile): void {
    const { context, document } = file
    const [root, whole] = [context.nextRef(), context.nextRef()]
    const refs = new Map<Text, PDFRef>()
    for (const { ref, texts } of this.pages)
      for (const text of texts) {
        const parts = text.parts.map(({ mark, stream }) =>
          stream.ref ? { Type: 'MCR', Pg: ref, Stm: stream.ref, MCID: mark } : mark,
        )
        refs.set(text, context.register(file.object({ Type: 'StructElem', S: 'P', P: whole, Pg: ref, K: parts })))
      }
    const owners = this.streams.flatMap(({ key, texts }) => [key, texts.map((text) => need(refs, text))])
    context.assign(whole, file.object({ Type: 'StructElem', S: 'Document', P: root, K: [...refs.values()] }))
    context.assign(root, file.object({ Type: 'StructTreeRoot', K: whole, ParentTree: { Nums: owners } }))
    const entries = file.object({
      StructTreeRoot: root,
      MarkInfo: { Marked: true },
      ViewerPreferences: { DisplayDocTitle: true },
    }) as PDFDict
    for (const [name, value] of entries.entries()) document.catalog.set(name, value)
  }
}
