/*
 * Looks through the fonts that a page reaches, forms and patterns included, and gathers each name
 * once where no font file is embedded.
 */
import { PDFDict } from 'pdf-lib'
import { dictIn, entriesIn, entry, key, listOf, nameIn } from '../file/objects'
import { visitPage } from '../pages/visitPage'

/** Names of the fonts whose letters don't come with the file. */
export function missingFonts(page: PDFDict): string[] {
  const missing = new Set<string>()
  visitPage(page, {
    resources: (resources) => {
      for (const [, font] of entriesIn(resources, 'Font')) {
        // Type3 letters are drawn by steps within the PDF, so they need no font file.
        if (!(font instanceof PDFDict) || nameIn(font, 'Subtype') === 'Type3') continue
        // Composite fonts keep the descriptor in their descendant, not in themselves.
        const inner = listOf(entry(font, 'DescendantFonts'))[0]
        const descriptor = dictIn(inner instanceof PDFDict ? inner : font, 'FontDescriptor')
        if (!['FontFile', 'FontFile2', 'FontFile3'].some((name) => descriptor?.has(key(name))))
          missing.add(nameIn(font, 'BaseFont') ?? 'without a name')
      }
    },
  })
  return [...missing]
}
