import { PDFDict, type PDFObject, PDFRawStream, PDFRef } from 'pdf-lib'
import { dictIn, entriesIn, entry, key, listOf, nameIn } from '../file/objects'
import { joinBytes, packedStream, plainBytes } from '../file/streams'

/** What can be done with the parts of a page. Whoever gives something back puts it in the part's place. */
export interface Visitor {
  /** Fonts, colour spaces, states and shadings by name; before what is drawn with them. */
  resources?(resources: PDFDict): void
  /** The steps of a drawing, with what they name. */
  content?(bytes: Uint8Array, resources: PDFDict): Uint8Array | undefined
  picture?(picture: PDFRawStream): PDFRawStream | undefined
  /** A page or a form within it, which may be mixed as a whole with what lies below. */
  drawing?(dict: PDFDict): void
}

/** Leads through everything that a page draws, forms and patterns within it too, each once. */
export function visitPage(page: PDFDict, visitor: Visitor): void {
  const { context } = page
  const seen = new Set<PDFObject>()

  const isNew = (value: PDFObject) => !seen.has(value) && Boolean(seen.add(value))

  const visitResources = (resources: PDFDict) => {
    if (!isNew(resources)) return
    visitor.resources?.(resources)
    for (const [name, , objects] of entriesIn(resources, 'XObject')) visitStream(objects, name.decodeText(), resources)
    for (const [name, pattern, patterns] of entriesIn(resources, 'Pattern'))
      if (pattern instanceof PDFRawStream) visitStream(patterns, name.decodeText(), resources)
    for (const [, state] of entriesIn(resources, 'ExtGState')) {
      const mask = state instanceof PDFDict ? dictIn(state, 'SMask') : undefined
      if (mask) visitStream(mask, 'G', resources)
    }
    for (const [, font] of entriesIn(resources, 'Font')) {
      if (!(font instanceof PDFDict) || !font.has(key('CharProcs'))) continue
      const own = dictIn(font, 'Resources')
      for (const [name, , letters] of entriesIn(font, 'CharProcs'))
        visitStream(letters, name.decodeText(), own ?? resources)
      if (own) visitResources(own)
    }
  }

  const visitStream = (holder: PDFDict, name: string, around: PDFDict) => {
    const ref = holder.get(key(name))
    const stream = context.lookup(ref)
    if (!(stream instanceof PDFRawStream) || !isNew(stream)) return
    const replace = (next: PDFRawStream) => {
      seen.add(next)
      if (ref instanceof PDFRef) context.assign(ref, next)
    }
    if (nameIn(stream.dict, 'Subtype') === 'Image') {
      const next = visitor.picture?.(stream)
      if (next) replace(next)
      return
    }
    visitor.drawing?.(stream.dict)
    const resources = dictIn(stream.dict, 'Resources') ?? around
    const bytes = visitor.content?.(plainBytes(stream), resources)
    if (bytes) replace(packedStream(context, bytes, stream.dict))
    visitResources(resources)
  }

  visitor.drawing?.(page)
  const resources = dictIn(page, 'Resources') ?? context.obj({})
  const bytes = visitor.content?.(contentOf(page), resources)
  if (bytes) page.set(key('Contents'), context.register(packedStream(context, bytes, context.obj({}))))
  visitResources(resources)
}

/** A page's steps may lie in several streams, cut anywhere between two words. */
function contentOf(page: PDFDict): Uint8Array {
  const content = entry(page, 'Contents')
  const streams = content instanceof PDFRawStream ? [content] : listOf(content)
  const parts = streams.flatMap((stream) => (stream instanceof PDFRawStream ? [plainBytes(stream), newLine] : []))
  return joinBytes(parts)
}

const newLine = Uint8Array.of(10)
