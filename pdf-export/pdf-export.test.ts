/*
 * These tests run the package in its bundled form: its files are built once, written into a
 * temporary folder and imported from there, so the converter is found beside it as loadPdfx
 * expects. Most exports use a real engine with a small card, and the resulting PDFs are read back
 * with pdf-lib or searched as bytes. The last test ships further copies with a replaced glue
 * module to bring about breakdowns. Helpers that are not exported from the index are imported from
 * the sources directly.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { inflateSync } from 'node:zlib'
import { type Color, TrelvoEngine } from 'editor-kit'
import { PDFDocument, type PDFRawStream } from 'pdf-lib'
import { staticFiles } from 'platform/static-files'
import { bundleScript } from 'tools/bundle-script'
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { exportBlock } from './exportBlock'
import type * as PdfExport from './index'
import { type PDFXOptions, sanitizeTitle, validateOptions } from './PDFXOptions'

/** The package as it is shipped, with its converter beside it. */
let printing: typeof PdfExport
let folder: string
/**
 * Built contents by address, kept in memory so that ship can write several copies without bundling
 * again.
 */
let files: Map<string, Uint8Array>

/**
 * Each folder gives the modules new addresses, so every copy imported has its own loader state.
 * What `own` names is written in place of the built file.
 */
async function ship(to: string, own: Readonly<Record<string, string>> = {}): Promise<typeof PdfExport> {
  for (const [address, bytes] of files) {
    await mkdir(join(to, address, '..'), { recursive: true })
    await writeFile(join(to, address), own[address] ?? bytes)
  }
  return import(pathToFileURL(join(to, 'pdfx/dist/index.js')).href)
}

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'brisel-print-'))
  // The dist and wasm folders must stay side by side, since the loader goes from its own address
  // to ../wasm.
  const entries = staticFiles.filter(({ address }) => /^pdfx\/(dist|wasm)/.test(address))
  files = new Map(
    await Promise.all(
      entries.map(async (entry) => {
        if ('from' in entry) throw new Error('These files are made.')
        return [
          entry.address,
          await ('make' in entry ? entry.make() : bundleScript(entry.bundle, { isModule: true })),
        ] as const
      }),
    ),
  )
  // Node looks upwards for the nearest package.json, so this one makes the .js files of every copy
  // below it ES modules.
  await writeFile(join(folder, 'package.json'), '{"type":"module"}')
  printing = await ship(join(folder, 'whole'))
})
afterAll(() => rm(folder, { recursive: true }))

/**
 * A card of 90 by 50 millimeters with the same margin on all sides. The graphic starts 3
 * millimeters left of the page, so it reaches into the bleed.
 */
async function openCard(margin = 3) {
  const engine = await TrelvoEngine.init({})
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  scene.setDesignUnit('Millimeter')
  block.setWidth(page, 90)
  block.setHeight(page, 50)
  block.setBool(page, 'page/marginEnabled', true)
  for (const side of ['top', 'bottom', 'left', 'right']) block.setFloat(page, `page/margin/${side}`, margin)
  const disc = block.create('graphic')
  block.appendChild(page, disc)
  block.setPositionX(disc, -3)
  return { engine, block, scene, page }
}

test('a page is printed with its bleed, and the scene stays what it was', async () => {
  const { engine, block, scene, page } = await openCard()
  const before = await scene.saveToString()
  const printed = await printing.exportPDFX(engine, { outputProfile: 'fogra39', outputStandard: 'PDF/X-1a' })
  expect(await printing.checkPDFX(printed, 'PDF/X-1a')).toEqual([])
  const [sheet] = (await PDFDocument.load(await printed.arrayBuffer())).getPages()
  const { x, y, width, height } = sheet!.getTrimBox()
  // PDF boxes are measured in points, 72 to the inch of 25.4 millimeters. The sheet is 90 + 2 × 3
  // = 96 wide and 50 + 2 × 3 = 56 high, and its trim box starts 3 in from both sides.
  const millimeters = [sheet!.getWidth(), sheet!.getHeight(), x, y, width, height].map((side) => (side / 72) * 25.4)
  expect(millimeters.map(Math.round)).toEqual([96, 56, 3, 3, 90, 50])
  // Exporting puts copies into the scene, and the saved text would differ if one were left behind
  // or a setting not put back.
  expect(await scene.saveToString()).toBe(before)

  await expect(exportBlock(block, page, { exportPdfWithCropMarks: true })).rejects.toThrow(`Page ${page} has bleed`)
  // Both are started before either is awaited, so the second has to wait behind one that fails. It
  // would never succeed if the queue passed the failure on.
  const failing = printing.exportPDFX(engine, { outputProfile: 'srgb', blocks: [] })
  const next = printing.exportPDFX(engine, { outputProfile: 'srgb' })
  await expect(failing).rejects.toThrow('blocks is empty')
  expect((await next).type).toBe('application/pdf')
  block.setFloat(page, 'page/margin/left', -1)
  await expect(exportBlock(block, page, {})).rejects.toThrow(`Page ${page} has an invalid bleed margin`)
  // The refused exports must not leave an extra page either.
  expect(scene.getPages()).toEqual([page])
})

test('a page is printed as it is seen, even if its fonts come only then', async () => {
  const { block, page } = await openCard()
  const text = block.create('text')
  block.appendChild(page, text)
  block.replaceText(text, 'Haze over the river')
  const uri = pathToFileURL('node_modules/@fontsource/dm-sans/files/dm-sans-latin-900-normal.woff2').href
  block.setFont(text, uri, { name: 'Sans', fonts: [{ uri, subFamily: 'Black', weight: 'heavy', style: 'normal' }] })
  // The first export starts right after the font was set, when it may not have been loaded yet.
  // Equal bytes show that it waited for the font and did not print a substitute.
  const [early, late] = [await exportBlock(block, page, {}), await exportBlock(block, page, {})]
  expect(Buffer.compare(early.pdf, late.pdf)).toBe(0)
})

test('a colour that says how much it has of each ink is printed with just that, beside colours that the press mixes', async () => {
  const { engine, block, page } = await openCard(0)
  const paint = (id: number, color: Color) => {
    const fill = block.createFill('color')
    block.setColor(fill, 'fill/color/value', color)
    block.setFill(id, fill)
  }
  // Given in inks, so these four numbers have to reach the file unchanged, as the `k` operator
  // checked below.
  paint(page, { c: 1, m: 0.2, y: 0, k: 0, tint: 1 })
  const square = block.create('graphic')
  block.setShape(square, block.createShape('rect'))
  block.appendChild(page, square)
  block.setPositionX(square, 45)
  // Given in light, so the profile has to work out the inks.
  paint(square, { r: 0, g: 1, b: 1, a: 1 })
  // A copy with a gradient lies beside the plain fills, so that marks within shadings are covered
  // as well.
  const shaded = block.duplicate(square)
  block.setFill(shaded, block.createFill('gradient/linear'))
  const options = { outputProfile: 'fogra39', outputStandard: 'PDF/X-1a' } as const
  const printed = await printing.exportPDFX(engine, options)
  const [sheet] = (await PDFDocument.load(await printed.arrayBuffer())).getPages()
  // The page's drawing steps are compressed. Once inflated they are plain text, and latin1 keeps
  // one character for each byte.
  const steps = inflateSync((sheet!.node.Contents() as PDFRawStream).contents).toString('latin1')
  expect(steps).toMatch(/^1 0\.2 0 0 k$/m)
  const [, ...mixed] = /^\/DeviceCMYK cs\s(\S+) (\S+) (\S+) (\S+) sc$/m.exec(steps) ?? []
  const [cyan, magenta, yellow] = mixed.map(Number) as [number, number, number]
  // A bare reversal of red, green and blue would give cyan 1 and yellow 0. Less cyan and a little
  // yellow show that the profile did the mixing.
  expect([cyan < 0.9, magenta, yellow > 0.08]).toEqual([true, 0, true])
  // Every mark of the engine has been followed, that of the gradient too.
  expect(Buffer.from(await printed.arrayBuffer()).includes('TRV_')).toBe(false)
})

test('a page that lets something through is flattened for presses that know no transparency, whatever their colours', async () => {
  const { engine, block, page, scene } = await openCard()
  block.setFill(page, block.createFill('color'))
  const square = block.create('graphic')
  block.setShape(square, block.createShape('rect'))
  block.setFill(square, block.createFill('color'))
  block.appendChild(page, square)
  // Tells whether the file holds a picture, which stands here for having been flattened, and
  // checks on the way that the file passes as PDF/X-3.
  const picturesIn = async (outputProfile: 'fogra39' | 'srgb') => {
    const printed = await printing.exportPDFX(engine, { outputProfile, outputStandard: 'PDF/X-3' })
    expect(await printing.checkPDFX(printed, 'PDF/X-3')).toEqual([])
    return Buffer.from(await printed.arrayBuffer()).includes('/Image')
  }
  // Opaque fills must stay drawn shapes, since a page turned into pixels needlessly would lose its
  // sharp edges.
  expect([await picturesIn('fogra39'), await picturesIn('srgb')]).toEqual([false, false])
  block.setOpacity(square, 0.5)
  const before = await scene.saveToString()
  expect([await picturesIn('fogra39'), await picturesIn('srgb')]).toEqual([true, true])
  // The picture that printFlat puts into the scene must be gone again.
  expect(await scene.saveToString()).toBe(before)
})

test('lists are converted one after the other, up to the first that fails', async () => {
  const file = await PDFDocument.create()
  file.addPage()
  const pdf = new Blob([(await file.save()) as Uint8Array<ArrayBuffer>])
  const options: PDFXOptions = { outputProfile: 'fogra39' }
  const [converted] = await printing.convertToPDFX3([pdf], options)
  expect(await printing.checkPDFX(converted!, 'PDF/X-3')).toEqual([])
  // The first file is fine, yet the whole call rejects. The message counts from 1 and names the
  // place of the file that failed.
  await expect(printing.convertToPDFX([pdf, new Blob(['text'])], options)).rejects.toThrow(
    'Failed to convert PDF 2 of 2: Invalid PDF format',
  )
})

// Several cases have more than one thing wrong, so the message shows which check comes first. The
// empty string is no Blob, yet the first case has to complain about ghostscriptArgs.
test('options are refused in the order of their checks', () => {
  const pdf = new Blob(['%PDF'])
  const cases: readonly (readonly [unknown, object, string])[] = [
    ['', { ghostscriptArgs: ['-q'] }, 'ghostscriptArgs is not supported: this build does not use Ghostscript'],
    ['', {}, 'Input must be a Blob'],
    [new Blob(), {}, 'Input PDF is empty'],
    [pdf, {}, 'outputProfile is required. Must be one of: "gracol", "fogra39", "srgb", "custom"'],
    [pdf, { outputProfile: 'x' }, 'Invalid outputProfile "x". Must be one of: gracol, fogra39, srgb, custom'],
    [pdf, { outputProfile: 'custom' }, 'customProfile Blob is required when outputProfile is "custom"'],
    [pdf, { outputProfile: 'srgb', customProfile: 'x' }, 'customProfile must be a Blob'],
    [
      pdf,
      { outputProfile: 'srgb', nonPrinterProfile: 'x' },
      'Invalid nonPrinterProfile "x". Must be "keep" or "reject"',
    ],
  ]
  // Given an Error, toThrow compares the whole message, where a string would only have to be part
  // of it.
  for (const [input, options, message] of cases)
    expect(() => validateOptions(input, options as PDFXOptions)).toThrow(new Error(message))
  // The null character is dropped, the lone half of a surrogate pair becomes the replacement
  // character, and the line break stays. A title of which nothing remains becomes Untitled.
  expect([sanitizeTitle('a\0\ud800\n'), sanitizeTitle('\x01')]).toEqual(['a\uFFFD\n', 'Untitled'])
})

test('a converter that broke down is replaced, and one that refused a file is kept', async () => {
  const glue = `
    const copy = (globalThis.copies = (globalThis.copies ?? 0) + 1)
    export default (module) => { (globalThis.modules ??= new Set()).add(module) }
    export const version = () => '1'
    export const check_pdfx = (_, text) => {
      if (text === 'trap') throw new WebAssembly.RuntimeError('unreachable')
      if (text === 'refuse') throw new Error('Not this one')
      return JSON.stringify([copy])
    }`
  const fragile = await ship(join(folder, 'fragile'), { 'pdfx/wasm/pdfx.js': glue })
  const check = (text: string) => fragile.checkPDFX(new Blob(), text)
  await expect(check('refuse')).rejects.toThrow('Not this one')
  // A refusal is an ordinary Error without the internal prefix, so the first copy is still the one
  // that answers.
  expect(await check('')).toEqual([1])
  await expect(check('trap')).rejects.toThrow('Internal: unreachable')
  // The trap was a WebAssembly.RuntimeError, which made the guard drop the converter. This call
  // imports the glue under a new instance number and gets copy 2.
  expect(await check('')).toEqual([2])
  // Both copies were set up with the same compiled module, so replacing a converter did not
  // compile again.
  expect((globalThis as { modules?: Set<unknown> }).modules?.size).toBe(1)

  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  // The glue already throws on being imported, so this goes through the loader's own failure path
  // and not through the guard.
  const broken = await ship(join(folder, 'broken'), { 'pdfx/wasm/pdfx.js': 'throw new Error("no glue")' })
  await expect(broken.checkPDFX(new Blob(), '')).rejects.toThrow('Failed to load PDF/X engine: no glue')
  // The log entry arrives as a single string argument, with level and logger name in front.
  expect(log.mock.lastCall).toEqual([expect.stringMatching(/\[ERROR\] \[Loader\] Failed to load PDF\/X engine \{/)])
  log.mockRestore()
})
