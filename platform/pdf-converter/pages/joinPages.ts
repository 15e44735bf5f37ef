import { type PDFContext, PDFDict, PDFObjectCopier } from 'pdf-lib'
import { dictIn, entry, key, listOf, nameIn } from '../file/objects'
import { type PdfFile, pagesOf } from '../file/readFile'
import { PrintFailure } from '../PrintFailure'

/** What a print file has of a page. Links, films, thumbnails, and notes of other programs stay behind. */
const kept = [
  'Type',
  'Resources',
  'Contents',
  'MediaBox',
  'CropBox',
  'BleedBox',
  'TrimBox',
  'ArtBox',
  'Rotate',
  'Group',
  'UserUnit',
]
const inherited = ['Resources', 'MediaBox', 'CropBox', 'Rotate']

/** Copies the pages of several files, in their order, with all that they draw with and nothing else. */
export function joinPages(context: PDFContext, files: readonly PdfFile[]): PDFDict[] {
  return files.flatMap((file) => {
    refuseHiddenLayers(file)
    const copier = PDFObjectCopier.for(file.context, context)
    return pagesOf(file).map((page) => {
      refuseNotes(page)
      const plain = PDFDict.withContext(file.context)
      for (const name of kept) {
        const value = page.get(key(name)) ?? (inherited.includes(name) ? fromAbove(page, name) : undefined)
        if (value) plain.set(key(name), value)
      }
      return copier.copy(plain)
    })
  })
}

function fromAbove(page: PDFDict, name: string): ReturnType<PDFDict['get']> {
  let above = dictIn(page, 'Parent')
  for (let level = 0; above && level < 100; level++) {
    const value = above.get(key(name))
    if (value) return value
    above = dictIn(above, 'Parent')
  }
  return undefined
}

/** Links and windows that open show nothing in print; other notes on a page may. */
function refuseNotes(page: PDFDict): void {
  for (const note of listOf(entry(page, 'Annots'))) {
    if (!(note instanceof PDFDict) || ['Link', 'Popup'].includes(nameIn(note, 'Subtype') ?? '')) continue
    if (dictIn(note, 'AP'))
      throw new PrintFailure(
        'The PDF has comments or form fields, which print files cannot hold. Make them part of the page first.',
      )
  }
}

function refuseHiddenLayers({ catalog }: PdfFile): void {
  const layers = dictIn(catalog, 'OCProperties')
  const usual = layers && dictIn(layers, 'D')
  if (usual && (listOf(entry(usual, 'OFF')).length > 0 || nameIn(usual, 'BaseState') === 'OFF'))
    throw new PrintFailure('The PDF has hidden layers, which would be printed. Remove them first.')
}
