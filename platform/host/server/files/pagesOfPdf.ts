import type { PDFiumPage } from '@hyzyla/pdfium'

/** Who brings a book wants nothing of it on a poster but the first pages. */
const mostPages = 12
/** In pixels: as sharp as a page of paper is printed, nearly. */
const longerSide = 2400
const quality = 90

/** The first pages of a PDF as JPEG pictures. Files of strangers may take for ever, so this is called in a worker. */
export async function pagesOfPdf(file: Uint8Array): Promise<readonly Uint8Array[]> {
  const { PDFiumLibrary } = await import('@hyzyla/pdfium')
  const library = await PDFiumLibrary.init()
  const pdf = await library.loadDocument(file)
  const pictures: Uint8Array[] = []
  for (let page = 0; page < Math.min(mostPages, pdf.getPageCount()); page++)
    pictures.push(await draw(pdf.getPage(page)))
  pdf.destroy()
  library.destroy()
  return pictures
}

async function draw(page: PDFiumPage): Promise<Uint8Array> {
  const { encode } = await import('jpeg-js')
  const { originalWidth, originalHeight } = page.getOriginalSize()
  const { data } = await page.render({
    scale: longerSide / Math.max(originalWidth, originalHeight),
    render: async ({ data, width, height }) => encode({ data, width, height }, quality).data,
  })
  return data
}
