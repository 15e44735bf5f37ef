/*
 * Builds small designs in an engine, exports them, and judges the bytes that come back instead of
 * how they look. PDF files are opened with pdf-lib, their page streams inflated, and the drawing
 * operators in them counted or matched as text; pictures are compared pixel by pixel or by the
 * size of their file. One engine is started before the first test and shared, so tests make their
 * own pages and export just those or the scene around them. Most lengths are millimetres in the
 * design and points in the file, which is why many expected numbers go through a conversion.
 */
import { readFileSync } from 'node:fs'
import { inflateSync } from 'node:zlib'
import init, { type CanvasKit } from 'canvaskit-wasm/full'
import { PDFArray, PDFDict, PDFDocument, PDFName, type PDFPage, PDFRawStream } from 'pdf-lib'
import { beforeAll, expect, test } from 'vitest'
import { exportOptions, exportPicture, startEngine, type TestEngine } from '../testing/startEngine'

let engine: TestEngine
// Tests leave their scenes and spot colours behind in this engine. A test that relied on an empty
// engine would depend on the order in which they run.
beforeAll(async () => {
  engine = await startEngine()
})

/** A card of 90 × 50 mm with 3 mm of bleed. */
function buildCard({ run }: TestEngine) {
  // The first unit is that of lengths, so 90, 50 and 3 below are millimetres.
  const scene = run.createSceneWithUnits('Millimeter', 'Point', 'Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  run.setSize(page, 90, 50, undefined, false)
  run.setBool(page, 'page/marginEnabled', true)
  for (const side of ['top', 'right', 'bottom', 'left']) run.setFloat(page, `page/margin/${side}`, 3)
  return { scene, page }
}

/**
 * Rounds to a tenth of a millimetre, which hides the small errors of floats in the file. For
 * example 272.126 points / 72 × 254 is about 960, and / 10 gives 96.
 */
const millimeters = (points: number) => Math.round((points / 72) * 254) / 10
/**
 * The order is media, bleed, trim, each as x, y, width and height. The expectations in the test of
 * the boxes rely on it.
 */
const boxesOf = (page: PDFPage) =>
  [page.getMediaBox(), page.getBleedBox(), page.getTrimBox()].map((box) =>
    [box.x, box.y, box.width, box.height].map(millimeters),
  )

/** What the first page of a file draws. */
async function stepsOf(pdf: Uint8Array): Promise<string> {
  // Expects the page to have a single compressed stream as its contents; an array of streams would
  // fail here. Latin-1 gives one character for each byte, so that no byte is lost or joined with
  // another.
  const page = (await PDFDocument.load(pdf)).getPage(0).node
  return inflateSync((page.Contents() as PDFRawStream).contents).toString('latin1')
}

// The sheet of 96 × 56 is the card with its bleed on both sides: 90 + 2 × 3 and 50 + 2 × 3. The
// cut therefore begins at 3, 3.
test('a printed page has its bleed, its cut and room for the marks', async () => {
  const { native, run } = engine
  const { scene, page } = buildCard(engine)
  const plain = await PDFDocument.load(await exportPicture(native, page, 'application/pdf'))
  expect(boxesOf(plain.getPage(0))).toEqual([
    [0, 0, 96, 56],
    [0, 0, 96, 56],
    [3, 3, 90, 50],
  ])
  // This page has no margin set, so its bleed box and trim box must be the same. It shows the case
  // in which the offset of the marks counts.
  const second = run.create('page')
  run.appendChild(scene, second)
  run.setSize(second, 60, 60, undefined, false)
  // Two pages are expected from the three of the scene, as a hidden one is left out.
  const hidden = run.create('page')
  run.appendChild(scene, hidden)
  run.setVisible(hidden, false)
  // With 3 mm of bleed, which is more than the offset of 2, a side needs 3 + 5 = 8 mm, and 90 + 2
  // × 8 = 106. Without bleed it needs 2 + 5 = 7 mm, and 60 + 2 × 7 = 74.
  const marks = { exportPdfWithCropMarks: true, printMarkOffset: 2, cropMarkLength: 5 }
  const marked = await PDFDocument.load(await exportPicture(native, scene, 'application/pdf', marks))
  // Marks begin behind the bleed, and at their offset where there is none.
  expect(marked.getPages().map(boxesOf)).toEqual([
    [
      [0, 0, 106, 66],
      [5, 5, 96, 56],
      [8, 8, 90, 50],
    ],
    [
      [0, 0, 74, 74],
      [7, 7, 60, 60],
      [7, 7, 60, 60],
    ],
  ])
})

test('whatever its size, a block is printed on a page that programs can show, or refused in a sentence', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const block = run.create('graphic')
  run.appendChild(page, block)
  // A block without height would give a page without height, so the page is expected to be one
  // point high instead.
  run.setSize(block, 50, 0, undefined, false)
  const line = await PDFDocument.load(await exportPicture(native, block, 'application/pdf'))
  expect(line.getPage(0).getHeight()).toBe(1)
  // 6000 mm is above the limit of five metres. With a UserUnit of 2 the width is written as 3000
  // mm and stands for twice that.
  run.setSize(block, 6000, 500, undefined, false)
  const banner = (await PDFDocument.load(await exportPicture(native, block, 'application/pdf'))).getPage(0)
  // Programs take pages of five metres, and longer ones in larger units.
  expect([banner.node.get(PDFName.of('UserUnit'))?.toString(), millimeters(banner.getWidth())]).toEqual(['2', 3000])
  // A hundred metres on each side cannot be held as pixels. The export must reject with a message
  // that ends as a sentence, not run out of memory.
  run.setSize(block, 1e5, 1e5, undefined, false)
  await expect(exportPicture(native, block)).rejects.toThrow(/ pixels is too large\.$/)
})

/** What somebody copies who selects all of a page, as its fonts tell it. */
async function wordsOf(pdf: Uint8Array): Promise<string> {
  const { context } = await PDFDocument.load(pdf)
  // From the name of a font on the page to its own table from codes to text. The same code can
  // mean different letters in two fonts, so the tables stay apart.
  const tables = new Map<string, Map<string, string>>()
  const page = (await PDFDocument.load(pdf)).getPage(0).node
  const fonts = page.Resources()!.lookup(PDFName.of('Font'), PDFDict)
  for (const [name, font] of fonts.entries()) {
    const table = context.lookup((context.lookup(font) as PDFDict).get(PDFName.of('ToUnicode'))) as PDFRawStream
    // Takes the rows of the ToUnicode map that pair one code of four hex digits with its text.
    // Rows of another form are passed over.
    const rows = inflateSync(table.contents)
      .toString('latin1')
      .matchAll(/^<(....)> <(.*)>$/gm)
    // Four hex digits are one UTF-16 unit. A code may stand for several, as with a ligature:
    // 00660069 gives "fi".
    const textFrom = (hex: string) =>
      String.fromCharCode(...(hex.match(/..../g) ?? []).map((it) => Number.parseInt(it, 16)))
    // The key keeps the slash of the PDF name, as in /F1, because the pattern below captures the
    // font with its slash.
    tables.set(`${name}`, new Map(Array.from(rows, ([, code = '', text = '']) => [code, textFrom(text)])))
  }
  let words = ''
  let table = new Map<string, string>()
  // Matches come in the order of the stream, so a Tf sets the table for each TJ after it until the
  // next Tf. Only a Tf fills the group `font`, which tells the two apart.
  for (const [step, font] of (await stepsOf(pdf)).matchAll(/(\/F\d+) \S+ Tf|\[.*\] TJ/g)) {
    if (font) table = tables.get(font)!
    else
      for (const [, codes = ''] of step.matchAll(/<(.*?)>/g))
        for (const code of codes.match(/..../g)!) words += table.get(code) ?? ''
  }
  return words
}

// Each way of painting letters could make the writer draw them twice or as shapes. Comparing the
// whole string finds words that are lost as well as words that are repeated.
test('the words of a page can be read once each, whatever is done to their letters', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  // The change runs after the text has been added to the page. Without one the text is left plain.
  const write = (words: string, change: (text: number) => void = () => {}) => {
    const text = run.create('text')
    run.setString(text, 'text/text', words)
    run.appendChild(page, text)
    change(text)
  }
  write('Plain ')
  write('stroked ', (text) => {
    run.setStrokeEnabled(text, true)
    run.setStrokePosition(text, 'Outer')
  })
  write('shaded ', (text) => run.setFill(text, run.createFill('gradient/linear')))
  write('blurred ', (text) => {
    run.setBlur(text, run.createBlur('uniform'))
    run.setDropShadowEnabled(text, true)
  })
  write('clear ', (text) => run.setOpacity(text, 0.5))
  write('שלום')
  // Its dots are glyphs of their own, and readers would take each letter for a word.
  write('بيت')
  // The words follow each other in the order in which they were added. The Hebrew and Arabic ones
  // are expected in the order in which they are read, not mirrored.
  const words = 'Plain stroked shaded blurred clear שלוםبيت'
  for (const exportPdfWithDeviceCMYK of [false, true]) {
    const pdf = await exportPicture(native, page, 'application/pdf', { exportPdfWithDeviceCMYK })
    expect(await wordsOf(pdf)).toBe(words)
    // Counts the strings in the last TJ, that of the Arabic word. Its three letters must give
    // three strings, although their dots bring more glyphs.
    expect(
      (await stepsOf(pdf))
        .match(/\[.*\] TJ/g)!
        .at(-1)!
        .match(/<.{4}/g),
    ).toHaveLength(3)
  }
})

test('what is turned by a right angle is written in numbers that PDF knows', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const text = run.create('text')
  run.appendChild(page, text)
  run.replaceText(text, 'Upwards', -1, -1)
  // Rounded to a 32-bit float, the angle is not quite a quarter turn, and its cosine is about
  // -4.4e-8 instead of 0. JavaScript writes such a number with an exponent, which PDF does not
  // allow.
  run.setRotation(text, Math.fround(Math.PI / 2))
  const steps = await stepsOf(await exportPicture(native, page, 'application/pdf'))
  // Makes sure that the text was written as letters, since the next check would also pass on an
  // empty page.
  expect(steps).toContain(' TJ')
  expect(steps).not.toMatch(/\de-/)
})

test('people who have a page read to them hear it from above to below, whatever lies in front', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  // The texts are added from last to first, so the order of drawing is the reverse of the order of
  // reading. "first" lies 1 mm lower than "second" but further left, and must still come before
  // it: such a small step counts as the same line.
  for (const [words, x, y] of [
    ['last', 0, 40],
    ['second', 50, 0],
    ['first', 0, 1],
  ] as const) {
    const text = run.create('text')
    run.setString(text, 'text/text', words)
    run.appendChild(page, text)
    run.setPositionX(text, x)
    run.setPositionY(text, y)
  }
  const pdf = await exportPicture(native, page, 'application/pdf')
  const { catalog, context } = await PDFDocument.load(pdf)
  // The marks are numbered as they are drawn, so 0 is "last", 1 is "second" and 2 is "first".
  const said = (await stepsOf(pdf)).match(/MCID \d+/g)
  expect(said).toEqual(['MCID 0', 'MCID 1', 'MCID 2'])
  const all = catalog.lookup(PDFName.of('StructTreeRoot'), PDFDict).lookup(PDFName.of('K'), PDFDict)
  const texts = all.lookup(PDFName.of('K'), PDFArray).asArray()
  // The structure tree refers to these numbers in the order of reading, here 2, 1, 0, while the
  // drawing itself stays as it was.
  expect(texts.map((text) => `${context.lookup(text, PDFDict).get(PDFName.of('K'))}`)).toEqual([
    '[ 2 ]',
    '[ 1 ]',
    '[ 0 ]',
  ])
})

test('emoji are shapes in their own colours, without the line around other letters', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const text = run.create('text')
  run.setString(text, 'text/text', '🍓')
  run.appendChild(page, text)
  run.setStrokeEnabled(text, true)
  const press = { exportPdfWithDeviceCMYK: true }
  const file = await exportPicture(native, page, 'application/pdf', press)
  // An operator f at the end of a line fills a path, and S would stroke one. The stroke is
  // switched on above, so the missing S shows that it was held back from the emoji.
  expect(await stepsOf(file)).toMatch(/ f$/m)
  expect(await stepsOf(file)).not.toMatch(/ S$/m)
  expect(Buffer.from(file).includes('/Image')).toBe(false)
})

test('letters whose font may not be passed on or cannot be read are shapes, and can be read all the same', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  // Gives whether the words can be read, whether curves were drawn, and whether there is an image.
  // The font is read anew for each call, so that damage from one case does not reach the next.
  const write = async (damage: (font: Buffer, table: number) => void) => {
    const font = readFileSync('node_modules/@expo-google-fonts/bebas-neue/400Regular/BebasNeue_400Regular.ttf')
    // The first "OS/2" in the file is the tag in the table directory, not the table itself.
    damage(font, font.indexOf('OS/2'))
    const text = run.create('text')
    run.setString(text, 'text/text', 'Own')
    run.setString(text, 'text/fontFileUri', `data:font/ttf;base64,${font.toString('base64')}`)
    run.appendChild(page, text)
    const pdf = await exportPicture(native, page, 'application/pdf')
    // Without this the words of the earlier cases would be on the page of the next one too.
    run.destroy(text)
    return [await wordsOf(pdf), / c$/m.test(await stepsOf(pdf)), Buffer.from(pdf).includes('/Image')]
  }
  expect(await write(() => {})).toEqual(['Own', false, false])
  // The entry in the directory holds the offset of the table 8 bytes after its tag. The table in
  // turn has its embedding rights at byte 8, and 2 there forbids embedding.
  const forbid = (font: Buffer, table: number) => font.writeUInt16BE(2, font.readUInt32BE(table + 8) + 8)
  expect(await write(forbid)).toEqual(['Own', true, false])
  // Renames the entry, so that the table can no longer be found.
  expect(await write((font, table) => font.write('none', table))).toEqual(['Own', true, false])
})

test('a photo comes as the file that it is, once for all pages, without what the camera has noted, and no finer than it can be printed', async () => {
  const { native, run } = engine
  const source = run.create('page')
  run.appendChild(run.createScene('Free'), source)
  run.setSize(source, 200, 100, undefined, false)
  run.setFill(source, run.createFill('gradient/linear'))
  const plain = Buffer.from(await exportPicture(native, source, 'image/jpeg'))
  // An Exif segment as cameras write it: a marker, then a length of 12 that counts its own two
  // bytes, the six of "Exif" with its zeros and the four of "here".
  const note = Buffer.from('\xff\xe1\0\x0cExif\0\0here', 'latin1')
  // The segment goes right behind the two bytes that open a JPEG. The text at the end lies behind
  // the picture, where some phones put a film.
  const photo = Buffer.concat([plain.subarray(0, 2), note, plain.subarray(2), Buffer.from('a film of the moment')])
  // From the first quantization table to the end, without the headers before it. Finding these
  // bytes unchanged in the PDF proves that the photo was not compressed again.
  const pixels = plain.subarray(plain.indexOf(Buffer.of(0xff, 0xdb)))
  const scene = run.createScene('Free')
  const show = (width: number) => {
    const page = run.create('page')
    run.appendChild(scene, page)
    run.setSize(page, 400, 200, undefined, false)
    const block = run.create('graphic')
    run.setShape(block, run.createShape('rect'))
    const fill = run.createFill('image')
    run.setString(fill, 'fill/image/imageFileURI', `data:image/jpeg;base64,${photo.toString('base64')}`)
    run.setFill(block, fill)
    run.appendChild(page, block)
    run.setSize(block, width, width / 2, undefined, false)
    return page
  }
  // The largest use decides how fine the shared image has to be. The two small ones must neither
  // shrink it nor add a copy of their own.
  for (const width of [24, 200, 300, 24]) show(width)
  const file = Buffer.from(await exportPicture(native, scene, 'application/pdf'))
  expect(file.includes(pixels)).toBe(true)
  expect(file.toString('latin1').match(/\/Subtype \/Image|here|film/g)).toEqual(['/Subtype /Image'])
  // 24 points have 100 pixels at 300 to the inch.
  const small = Buffer.from(await exportPicture(native, show(24), 'application/pdf')).toString('latin1')
  expect(small).toMatch(/\/Width 100\s/)
})

test('what lets something through is flattened for a press that knows no transparency, and for nobody else', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const block = run.create('graphic')
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, run.createFill('color'))
  run.appendChild(page, block)
  run.setOpacity(block, 0.5)
  const isMixed = async (exportPdfWithDeviceCMYK: boolean, exportPdfWithHighCompatibility: boolean) => {
    const options = { exportPdfWithDeviceCMYK, exportPdfWithHighCompatibility }
    const file = Buffer.from(await exportPicture(native, page, 'application/pdf', options)).toString('latin1')
    // Tells whether an opacity of 0.5 is left in the file and whether there is an image. Exactly
    // one of the two is expected in each case.
    return [file.includes('/ca 0.5'), file.includes('/Subtype /Image')]
  }
  expect(await isMixed(false, true)).toEqual([true, false])
  expect(await isMixed(true, false)).toEqual([true, false])
  // Both options are needed to flatten: high compatibility without CMYK, or CMYK without it, keeps
  // the opacity.
  expect(await isMixed(true, true)).toEqual([false, true])
})

test('what only a picture can mix takes with it what shines through, and is there once', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  run.setFill(page, run.createFill('color'))
  const add = (x: number, opacity: number) => {
    const block = run.create('graphic')
    run.setShape(block, run.createShape('rect'))
    run.setFill(block, run.createFill('color'))
    run.setFillSolidColor(block, 0, 0, 1, opacity)
    run.appendChild(page, block)
    run.setSize(block, 20, 20, undefined, false)
    run.setPositionX(block, x)
    return block
  }
  add(0, 0.5)
  add(60, 0.5)
  // The blocks are 20 mm wide, so this one, from 10 to 30, lies over half of the first and does
  // not touch the one at 60.
  run.setBlendMode(add(10, 1), 'LinearBurn')
  // Counts how often blue is set as a fill, which is once for each blue block that is still drawn
  // as a shape.
  const shapes = async () =>
    (await stepsOf(await exportPicture(native, page, 'application/pdf'))).match(/^0 0 1 rg$/gm)?.length
  expect(await shapes()).toBe(2)
  run.setFillEnabled(page, false)
  // Without the page's fill, the half-clear block under the mixed one must not be drawn beside the
  // picture as well. That leaves the one at 60.
  expect(await shapes()).toBe(1)
})

test('cut lines and grounds are printed in inks of their own', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const cutout = run.createCutoutFromPath('M0 0H20V20H0Z')
  run.appendChild(page, cutout)
  run.setSpotColorForCutoutType('Solid', 'Knife #1')
  const options = { exportPdfWithUnderlayer: true, underlayerSpotColorName: 'White', exportPdfWithDeviceCMYK: true }
  const file = await PDFDocument.load(await exportPicture(native, page, 'application/pdf', options))
  const inks = file.context
    .enumerateIndirectObjects()
    .map(([, object]) => object as PDFArray)
    .filter((object) => `${object}`.includes('/Separation'))
  // In a Separation the entry after the family is the name of the ink. PDF names write a space as
  // #20 and a number sign as #23, so "Knife #1" becomes Knife#20#231. The ground comes before the
  // cut line.
  expect(inks.map((ink) => `${ink.get(1)}`)).toEqual(['/White', '/Knife#20#231'])
})

test('what is painted in an ink of its own is printed in that, also where an effect makes a picture of it', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  run.setSpotColorRGB('Gold', 0.8, 0.6, 0.1)
  const fill = run.createFill('color')
  run.setColorSpot(fill, 'fill/color/value', 'Gold', 0.4)
  run.setFill(page, fill)
  // A blurred block is a picture in the same inks, and the page below it stays what it is.
  const block = run.create('graphic')
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, run.createFill('color'))
  run.setBlur(block, run.createBlur('uniform'))
  run.appendChild(page, block)
  const options = { exportPdfWithDeviceCMYK: true, exportPdfWithHighCompatibility: false }
  const print = () => exportPicture(native, page, 'application/pdf', options)
  // A fill in the spot colour selects a colour space and gives its tint of 0.4 alone, without CMYK
  // values.
  expect(await stepsOf(await print())).toMatch(/^\/C\d+ cs 0\.4 scn$/m)
  run.destroy(block)

  // An effect on the page itself makes a picture of all of it, so the ink must now survive in
  // pixels.
  run.appendEffect(page, run.createEffect('pixelize'))
  const { context } = await PDFDocument.load(await print())
  const picture = context
    .enumerateIndirectObjects()
    .map(([, object]) => object)
    .find((object) => object instanceof PDFRawStream && `${object.dict}`.includes('/Image')) as PDFRawStream
  expect(`${context.lookup(picture.dict.get(PDFName.of('ColorSpace')))}`).toContain('/Black /Gold')
  // Every row begins with the number of its form.
  expect([...inflateSync(picture.contents).subarray(1, 6)]).toEqual([0, 0, 0, 0, Math.round(0.4 * 255)])
  // Printing must leave the engine's own definition of the colour as it was.
  expect(run.getSpotColorRGB('Gold')).toMatchObject({ r: 0.8 })
})

test('what only a picture can show has 300 dots to the inch on a poster as well', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  // 254 mm are 10 inches, so 3000 pixels across. The margin is switched off below because bleed
  // would make the picture wider.
  run.setSize(page, 254, 508, undefined, false)
  run.setBool(page, 'page/marginEnabled', false)
  run.setFill(page, run.createFill('gradient/conical'))
  const widths = async () => {
    const file = Buffer.from(await exportPicture(native, page, 'application/pdf')).toString('latin1')
    return Array.from(file.matchAll(/\/Width (\d+)/g), ([, width]) => Number(width))
  }
  expect(await widths()).toEqual([3000])
  // However soft it is: some programs show its pixels as squares.
  run.setFill(page, run.createFill('color'))
  const block = run.create('graphic')
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, run.createFill('color'))
  run.appendChild(page, block)
  run.setSize(block, 127, 127, undefined, false)
  run.setDropShadowEnabled(block, true)
  run.setDropShadowBlurRadiusX(block, 20)
  run.setDropShadowBlurRadiusY(block, 20)
  // The block is 5 inches wide, which is 1500 pixels, and the blur reaches beyond it. The smallest
  // picture is taken, so that none can be coarser.
  expect(Math.min(...(await widths()))).toBeGreaterThan(1500)
})

test('the ground beneath a design follows its outline as closely as asked', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  // With a fill, the page itself would be part of the ground, and its outline would hide that of
  // the ellipse.
  run.setFillEnabled(page, false)
  const block = run.create('graphic')
  run.setShape(block, run.createShape('ellipse'))
  run.setFill(block, run.createFill('color'))
  run.appendChild(page, block)
  run.setSize(block, 40, 40, undefined, false)
  const groundOf = async (underlayerMaxError: number, underlayerOffset = 0) => {
    const options = { exportPdfWithUnderlayer: true, underlayerSpotColorName: 'White', underlayerMaxError }
    const file = await exportPicture(native, page, 'application/pdf', { ...options, underlayerOffset })
    // The ground is the path between the first choice of a tint and its even-odd fill.
    const [, ground = ''] = /scn\n(.*?) f\*/s.exec(await stepsOf(file)) ?? []
    const curves = ground.match(/.* c$/gm) ?? []
    // A curve has six numbers, two for each of its points, so index 4 is the x of its end. The
    // width is thus measured between end points.
    const across = curves.map((curve) => Number(curve.split(' ')[4]))
    return { curves: curves.length, width: millimeters(Math.max(...across) - Math.min(...across)) }
  }
  const [close, far, grown] = [await groundOf(0.2), await groundOf(8), await groundOf(0.2, 2)]
  // An offset of 2 mm grows the ellipse on both sides, from 40 to 44. The precision of 0 allows
  // half a millimetre, as the curves only come near the outline.
  expect([close.width, grown.width]).toEqual([expect.closeTo(40, 0), expect.closeTo(44, 0)])
  expect(close.curves).toBeGreaterThan(far.curves * 2)
})

test('a PNG has the same pixels at every level, and the smaller or quicker file that was asked for', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const fill = run.createFill('gradient/linear')
  run.setFill(page, fill)
  const kit = await (init as unknown as () => Promise<CanvasKit>)()
  // Both cases are needed, as a page that is half clear has opacity to store beside its colours.
  for (const opacity of [1, 0.5]) {
    run.setOpacity(page, opacity)
    // The bare pixels, against which each PNG is held once it is decoded.
    const drawn = await exportPicture(native, page, 'application/octet-stream')
    const sizes: number[] = []
    for (const pngCompressionLevel of [0, 1, 5, 9]) {
      const file = await exportPicture(native, page, 'image/png', { pngCompressionLevel })
      const image = kit.MakeImageFromEncoded(file)!
      // Must be the form in which the bare pixels come. Premultiplied colours would differ from
      // them at an opacity of 0.5.
      const form = {
        colorType: kit.ColorType.RGBA_8888,
        alphaType: kit.AlphaType.Unpremul,
        colorSpace: kit.ColorSpace.SRGB,
      }
      const pixels = image.readPixels(0, 0, { width: image.width(), height: image.height(), ...form }) as Uint8Array
      expect(Buffer.compare(pixels, drawn), `level ${pngCompressionLevel}`).toBe(0)
      sizes.push(file.length)
      // The image lives in the memory of CanvasKit, which JavaScript does not clear up by itself.
      image.delete()
    }
    // Sizes may stay equal from one level to the next, but must not grow.
    expect(sizes).toEqual([...sizes].sort((one, other) => other - one))
  }
})

test('a picture without one of its colours comes with a mask of them', async () => {
  const { native, run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 20, 10, undefined, false)
  run.setFillSolidColor(page, 1, 0, 0, 1)
  const block = run.create('graphic')
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, run.createFill('color'))
  run.appendChild(page, block)
  // The block covers the left half of the page, so x = 5 lies on it and x = 15 on the red of the
  // page, the colour that is asked for as 1, 0, 0 below.
  run.setSize(block, 10, 10, undefined, false)
  const [picture, mask] = await new Promise<Uint8Array[]>((resolve) =>
    native.exportWithColorMaskToBuffer(
      page,
      'application/octet-stream',
      1,
      0,
      0,
      (...results) => resolve(results as Uint8Array[]),
      exportOptions,
    ),
  )
  // Reads from the first row alone, at four bytes for each pixel.
  const at = (pixels: Uint8Array, x: number) => [...pixels.subarray(x * 4, x * 4 + 4)]
  // Red is taken out of the picture and is black in the mask; what stays is white there.
  expect([at(picture!, 15), at(mask!, 15), at(mask!, 5)]).toEqual([
    [0, 0, 0, 0],
    [0, 0, 0, 255],
    [255, 255, 255, 255],
  ])
})

test('only what overprints leaves the inks beneath it', async () => {
  const { native, run } = engine
  const { page } = buildCard(engine)
  const block = run.create('graphic')
  run.appendChild(page, block)
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, run.createFill('color'))
  // The operator gs selects a graphics state, in which PDF keeps overprint. A match without
  // results is null, hence the empty list.
  const states = async () => (await stepsOf(await exportPicture(native, page, 'application/pdf'))).match(/ gs/g) ?? []
  expect(await states()).toHaveLength(0)
  run.setFillOverprint(block, true)
  expect(await states()).toHaveLength(1)
})
