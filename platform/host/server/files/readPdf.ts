import type { PDFiumPage } from '@hyzyla/pdfium'

// Files of strangers may take for ever, so all of this is called in a worker.

/** Who brings a book wants nothing of it on a poster but the first pages. */
const mostPages = 12
/** In pixels: as sharp as a page of paper is printed, nearly. */
const longerSide = 2400
const quality = 90

/** The first pages of a PDF as JPEG pictures. */
export const pagesOfPdf = (file: Uint8Array): Promise<readonly Uint8Array[]> => readPages(file, draw, mostPages)

/** The words of a PDF, line by line; none where it has pictures alone. */
export const wordsOfPdf = async (file: Uint8Array): Promise<string> =>
  (await readPages(file, (page) => page.getText().replaceAll('\r\n', '\n'))).join('\n')

async function readPages<Result>(
  file: Uint8Array,
  read: (page: PDFiumPage) => Result | Promise<Result>,
  most = Number.POSITIVE_INFINITY,
): Promise<readonly Result[]> {
  const { PDFiumLibrary } = await import('@hyzyla/pdfium')
  const library = await PDFiumLibrary.init()
  const pdf = await library.loadDocument(file)
  const results: Result[] = []
  for (const page of pdf.pages()) {
    results.push(await read(page))
    if (results.length === most) break
  }
  pdf.destroy()
  library.destroy()
  return results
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
