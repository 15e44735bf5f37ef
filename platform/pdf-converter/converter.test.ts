/*
 * Tests the converter mostly through its exported functions, on small PDFs that pdf-lib draws on
 * the spot. Results are read back with pdf-lib, with `check_pdfx`, or as drawing steps through
 * `stepsOf`; only the first test reaches below that, to the ink table itself. `initialize` runs
 * once, before any test converts something.
 */
import { PDFDocument, PDFName, type PDFPage, PDFString, rgb, StandardFonts } from 'pdf-lib'
import { expect, test } from 'vitest'
import { conditions } from './color/conditions'
import { InkTable } from './color/InkTable'
import { readProfile } from './color/readProfile'
import { pagesOf, readFile } from './file/readFile'
import initialize, { check_pdfx, convert_pdfx, convert_pdfx_many } from './index'
import { visitPage } from './pages/visitPage'

// A header without any sections is already a valid WebAssembly module, so this compiles to an
// empty one.
initialize(new WebAssembly.Module(Uint8Array.of(0, 0x61, 0x73, 0x6d, 1, 0, 0, 0)))

type Draw = (page: PDFPage, file: PDFDocument) => unknown

async function pdfWith(draw: Draw = () => {}): Promise<Uint8Array> {
  const file = await PDFDocument.create()
  const page = file.addPage([300, 200])
  // Every PDF made here has at least this red in RGB, so each conversion has a screen colour to
  // deal with.
  page.drawRectangle({ width: 100, height: 80, color: rgb(1, 0, 0) })
  await draw(page, file)
  return file.save()
}

/**
 * `more` is spread last, so a test can replace the profile as well as add options. The title has a
 * letter beyond ASCII to show that it survives the way into the file and back.
 */
const convert = (pdf: Uint8Array, outputStandard: string, more = {}) =>
  convert_pdfx(pdf, JSON.stringify({ outputStandard, outputProfile: 'fogra39', title: 'Übersicht', ...more }))

/** What the first page of a file draws. */
function stepsOf(pdf: Uint8Array): string {
  let steps = ''
  visitPage(pagesOf(readFile(pdf))[0]!, {
    content: (bytes) => {
      // Latin-1 makes one character of each byte, so the steps can be searched as text whatever
      // else the content holds.
      steps += Buffer.from(bytes).toString('latin1')
      return undefined
    },
  })
  return steps
}

test('grays and texts are black alone, paper stays free of ink, and no colour takes more than a press dries', () => {
  const table = new InkTable(readProfile(conditions.fogra39.profile()).inksFor!)
  // `write` puts four inks, each from 0 to 255, into the given list, beginning at the given place.
  const inks = (...color: [number, number, number]) => {
    const mixed = [0, 0, 0, 0]
    table.write(...color, mixed, 0)
    return mixed
  }
  expect(inks(255, 255, 255)).toEqual([0, 0, 0, 0])
  expect(inks(0, 0, 0)).toEqual([0, 0, 0, 255])
  const [c, m, y, k] = inks(128, 128, 128) as [number, number, number, number]
  // A middle gray may hold traces of the coloured inks, less than 3 of 255, while black carries
  // it.
  expect(Math.max(c, m, y)).toBeLessThan(3)
  expect(k).toBeGreaterThan(128)
  const skin = inks(232, 160, 138)
  expect(skin[3]).toBeLessThan(5)
  // Six steps in each channel make 216 colours. The limit below, 3 × 255 = 765, is a cover of 300
  // percent.
  const steps = [0, 51, 102, 153, 204, 255]
  const sums = steps.flatMap((r) =>
    steps.flatMap((g) => steps.map((b) => inks(r, g, b).reduce((sum, ink) => sum + ink))),
  )
  expect(Math.max(...sums)).toBeLessThan(3 * 255)
})

test('every standard is kept, with its marks, its profile and the boxes that were asked for', async () => {
  const pdf = await pdfWith()
  const marks = { 'PDF/X-1a': 'PDF/X-1a:2001', 'PDF/X-3': 'PDF/X-3:2002', 'PDF/X-4': 'PDF/X-4' }
  // Boxes are given as parts of the page. On 300 by 200 points the trim box starts at 0.1 × 300 =
  // 30 and 0.2 × 200 = 40, and measures 0.8 × 300 = 240 by 0.6 × 200 = 120.
  const pageBoxes = [{ trimBox: [0.1, 0.2, 0.9, 0.8], bleedBox: [0, 0, 1, 1] }]
  for (const [standard, mark] of Object.entries(marks)) {
    // The PDF must break several rules before it is converted; otherwise the empty list afterwards
    // would prove nothing.
    expect(JSON.parse(check_pdfx(pdf, standard)).length).toBeGreaterThan(3)
    const printed = convert(pdf, standard, { pageBoxes })
    expect(JSON.parse(check_pdfx(printed, standard)), standard).toEqual([])
    // By default pdf-lib writes its own producer and modification date into a file that it loads.
    const file = await PDFDocument.load(printed, { updateMetadata: false })
    const page = file.getPage(0)
    expect([page.getTrimBox(), page.getBleedBox()]).toEqual([
      { x: 30, y: 40, width: 240, height: 120 },
      { x: 0, y: 0, width: 300, height: 200 },
    ])
    expect(file.getTitle()).toBe('Übersicht')
    // Found in the raw bytes, so the mark must also stand there unpacked, as the text of an XML
    // element.
    expect(Buffer.from(printed).toString('latin1')).toContain(`>${mark}<`)
  }
})

test('colours of screens become inks where the press must have them, and say how they look where it may mix them', async () => {
  const pdf = await pdfWith()
  // Pure red becomes nearly full magenta and full yellow, with neither cyan nor black.
  expect(stepsOf(convert(pdf, 'PDF/X-1a'))).toMatch(/^0 0\.9\d+ 1 0 k$/m)
  const late = convert(pdf, 'PDF/X-4')
  expect(stepsOf(late)).toMatch(/^1 0 0 rg$/m)
  // The numbers of the colour stay in RGB here; the `DefaultRGB` space in the page's resources is
  // what says how they look.
  const spaces = (await PDFDocument.load(late)).getPage(0).node.Resources()!.lookup(PDFName.of('ColorSpace'))
  expect(`${spaces}`).toContain('/DefaultRGB')
})

test('gradients of other programs become inks, however they write their ways', async () => {
  const range = { Domain: [0, 1], Range: [0, 1, 0, 1, 0, 1] }
  // Two samples of three channels with 8 bits each, hence the six bytes below: red at one end,
  // white at the other.
  const samples = { FunctionType: 0, ...range, Size: [2], BitsPerSample: 8 }
  // Falls evenly from 1 to 0 for a single channel; a list of three such functions gives one to
  // each of red, green and blue.
  const one = { FunctionType: 2, Domain: [0, 1], C0: [1], C1: [0], N: 1 }
  // The blue of the second way is stitched from two halves, the later one run backwards by its
  // `Encode`: it falls from 1 to 0 at 0.5 and rises to 1 again.
  const ways: readonly ((file: PDFDocument) => unknown)[] = [
    ({ context }) => context.register(context.stream(Uint8Array.of(255, 0, 0, 255, 255, 255), samples)),
    () => [one, one, { FunctionType: 3, Domain: [0, 1], Functions: [one, one], Bounds: [0.5], Encode: [0, 1, 1, 0] }],
    // With a bound too many.
    () => [one, one, { FunctionType: 3, Domain: [0, 1], Functions: [one], Bounds: [0.3, 0.5], Encode: [0, 1] }],
  ]
  for (const way of ways) {
    const pdf = await pdfWith((page, file) => {
      // The page only lists this gradient and has no step that paints it, so it can be met through
      // the resources alone.
      const shading = { ShadingType: 2, ColorSpace: 'DeviceRGB', Coords: [0, 0, 300, 0], Function: way(file) }
      const shadings = file.context.obj({ Wash: shading } as never)
      page.node.Resources()!.set(PDFName.of('Shading'), shadings)
    })
    expect(JSON.parse(check_pdfx(convert(pdf, 'PDF/X-1a'), 'PDF/X-1a'))).toEqual([])
  }
})

test('what a standard does not allow is refused in a sentence, and never written', async () => {
  const cases: readonly (readonly [Draw, standard: string, sentence: RegExp])[] = [
    [(page) => page.drawRectangle({ opacity: 0.5 }), 'PDF/X-1a', /^Page 1 has transparent parts/],
    [
      async (page, file) => page.drawText('a', { font: await file.embedFont(StandardFonts.Helvetica) }),
      'PDF/X-4',
      /^Page 1 uses the font "Helvetica"/,
    ],
    [
      ({ node }, { context }) => node.set(PDFName.of('Annots'), context.obj([{ Subtype: 'FreeText', AP: {} }])),
      'PDF/X-4',
      /comments or form fields/,
    ],
    [
      (_, { catalog, context }) =>
        catalog.set(PDFName.of('OCProperties'), context.obj({ D: { OFF: [{ Name: PDFString.of('Notes') }] } })),
      'PDF/X-4',
      /hidden layers/,
    ],
  ]
  for (const [draw, standard, sentence] of cases) {
    const pdf = await pdfWith(draw)
    expect(() => convert(pdf, standard)).toThrow(sentence)
  }
  const pdf = await pdfWith()
  expect(() => convert(pdf, 'PDF/X-1a', { outputProfile: 'srgb' })).toThrow('PDF/X-1a is printed in CMYK')
  expect(() => convert(pdf.subarray(0, 40), 'PDF/X-4')).toThrow('The PDF is damaged')
  expect(() => convert(pdf, 'PDF/X-9')).toThrow('There is no standard "PDF/X-9" here.')
  // Copied first, so that the change doesn't reach an array that other tests may share. The four
  // letters at byte 16 are what `readProfile` takes as the profile's channels.
  const sixColors = conditions.fogra39.profile().slice()
  sixColors.set(new TextEncoder().encode('6CLR'), 16)
  const options = JSON.stringify({ outputStandard: 'PDF/X-4', outputProfile: 'custom' })
  expect(() => convert_pdfx(pdf, options, sixColors)).toThrow('is for other colours than')
})

test('several files become one, with their pages in order', async () => {
  // The second page gets a width of its own, so that the widths below tell the order of the files.
  const files = await Promise.all([pdfWith(), pdfWith((page) => page.setSize(50, 60))])
  // The files arrive as one run of bytes, and these lengths say where each ends. No standard is
  // named in the options, which leaves the default, PDF/X-4.
  const lengths = Uint32Array.from(files, ({ length }) => length)
  const options = JSON.stringify({ outputProfile: 'gracol' })
  const joined = await PDFDocument.load(convert_pdfx_many(Buffer.concat(files), lengths, options))
  expect(joined.getPages().map((page) => page.getWidth())).toEqual([300, 50])
})
