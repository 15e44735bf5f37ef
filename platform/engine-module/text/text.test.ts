/*
 * Tests texts through the operations of a started engine: looks, frames, line breaking, scripts,
 * variables, fonts and paths. Each test gets its own engine and page from startWithPage, whose add
 * function makes new text blocks, and loadTypeface puts real font files into the engine's buffers.
 * Ranges leave out their end, and -1, -1 stands for the whole text. What is drawn is checked by
 * exported pictures or by the ink boxes of letters.
 */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { FontStyle, FontWeight, InkBox, Typeface } from 'editor-kit/module'
import { expect, test, vi } from 'vitest'
import { rgba } from '../schema'
import { exportPicture, later, loadScene, saveScene, startEngine, type TestEngine } from '../testing'

const red = rgba(1, 0, 0)
const blue = rgba(0, 0, 1)

/**
 * The page is 400 by 300 in a Free scene. A text from add is given no size, so its frame is the
 * one that it takes from its letters until a test sets another.
 */
async function startWithPage(): Promise<TestEngine & { page: number; add(text: string): number }> {
  const engine = await startEngine()
  const { run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 400, 300, undefined, false)
  const add = (text: string) => {
    const block = run.create('text')
    run.appendChild(page, block)
    run.replaceText(block, text, -1, -1)
    return block
  }
  return { ...engine, page, add }
}

/** A typeface of real files, all of it in the engine's own memory. */
async function loadTypeface({ run }: TestEngine): Promise<Typeface> {
  const { resolve } = createRequire(import.meta.url)
  // Regular, regular italic, bold, bold italic: the order matters, as a test below expects the
  // regular italic at fonts[1].
  const fonts = [400, 700].flatMap((weight) => ['normal', 'italic'].map((style) => ({ weight, style })))
  const load = async ({ weight, style }: (typeof fonts)[number]) => {
    const uri = run.createBuffer()
    const file = resolve(`@fontsource/dm-sans/files/dm-sans-latin-${weight}-${style}.woff2`)
    run.setBufferData(uri, 0, await readFile(file))
    return { uri, subFamily: '', weight: (weight === 400 ? 'normal' : 'bold') as FontWeight, style: style as FontStyle }
  }
  return { name: 'DM Sans', fonts: await Promise.all(fonts.map(load)) }
}

test('a text of mixed looks reads, saves, loads and is drawn the same', async () => {
  const engine = await startWithPage()
  const { run, native, page, add } = engine
  const text = add('👩‍🚀 flies\nto the moon')
  run.setWidth(text, 120, false)
  // Positions count code points: the emoji has three.
  run.setTextColor(text, red, 4, 9)
  run.setTextFontSize(text, 24, 4, 6)
  run.setTextCase(text, 'Uppercase', 10, 12)
  run.toggleTextDecorationUnderline(text, 17, 21)
  run.setTextHorizontalAlignment(text, 'Right', 1)
  run.setTextListStyle(text, 'Ordered', 1, 1)
  const runs = run.getTextRuns(text, -1, -1).map((part) => [part.from, part.to, part.text, part.fontSize])
  // A run ends wherever a look changes. The break stands alone since the red ends at 9 and the
  // capitals begin at 10. The text of a run keeps its small letters, as the case is only a look.
  expect(runs).toEqual([
    [0, 4, '👩‍🚀 ', 16],
    [4, 6, 'fl', 24],
    [6, 9, 'ies', 16],
    [9, 10, '\n', 16],
    [10, 12, 'to', 16],
    [12, 17, ' the ', 16],
    [17, 21, 'moon', 16],
  ])
  expect(run.getTextColors(text, 3, 10)).toEqual([rgba(0, 0, 0), red])

  // What the whole text has in common is the block's, and what is typed next has it, too.
  run.setTextColor(text, blue, -1, -1)
  expect(run.getColor(text, 'fill/solid/color')).toEqual(blue)
  run.replaceText(text, 'new', 0, 3)
  expect(run.getTextRuns(text, 0, 3)).toMatchObject([{ text: 'new', color: blue, fontSize: 16 }])

  // The ids of text and page are used in the second engine too, so this also needs loading to keep
  // them.
  const second = await startEngine()
  const saved = await saveScene(engine)
  await loadScene(second, saved)
  expect(second.run.getTextRuns(text, -1, -1)).toEqual(run.getTextRuns(text, -1, -1))
  expect(second.run.getTextListLevel(text, 1)).toBe(1)
  expect(await saveScene(second)).toBe(saved)
  expect(Buffer.compare(await exportPicture(second.native, page), await exportPicture(native, page))).toBe(0)
  run.setString(text, 'text/text', 'Line ends\r\nof other systems')
  expect(run.getString(text, 'text/text')).toBe('Line ends\nof other systems')

  // What is typed into an emptied text has the look that was chosen meanwhile.
  run.setTextFontSize(text, 30, 0, 4)
  // With no letters left, the size 40 has only the empty text to hold it; the 30 of the first
  // letters must not come back.
  run.removeText(text, -1, -1)
  run.setTextFontSize(text, 40, -1, -1)
  run.replaceText(text, 'New', -1, -1)
  expect(run.getTextFontSizes(text, -1, -1)).toEqual([40])
  expect(engine.undeleted()).toEqual({})
})

test('a frame follows its text, wraps it, hides what does not fit or fits the text', async () => {
  const { run, add } = await startWithPage()
  const text = add('One line')
  run.setTextFontSize(text, 20, -1, -1)
  const width = run.getLastFrameWidth(text)
  // A line at size 20 is 24 high; the 72 below is therefore three lines.
  expect(run.getLastFrameHeight(text)).toBe(24)
  run.replaceText(text, 'One line more', -1, -1)
  expect(run.getLastFrameWidth(text)).toBeGreaterThan(width)

  // A width that the text had chosen itself breaks no line.
  run.setWidthMode(text, 'Absolute')
  expect(run.getTextVisibleLineCount(text)).toBe(1)
  // Four fifths of the width of 'One line' holds one word at a time.
  run.setWidth(text, width * 0.8, false)
  expect(run.getLastFrameHeight(text)).toBe(72)
  const lines = () =>
    Array.from({ length: run.getTextVisibleLineCount(text) }, (_, line) =>
      run.getTextVisibleLineContent(text, line).trim(),
    )
  expect(lines()).toEqual(['One', 'line', 'more'])

  // 50 holds two lines of 24 but not a third, which still counts as visible until clipping is
  // turned on.
  run.setHeight(text, 50, false)
  expect(lines()).toHaveLength(3)
  run.setBool(text, 'text/clipLinesOutsideOfFrame', true)
  expect(lines()).toEqual(['One', 'line'])

  // The size is now chosen so that all words fit the same frame. Where the lines break is left
  // open, so only the joined words are compared.
  run.setBool(text, 'text/automaticFontSizeEnabled', true)
  const [fitted] = run.getTextFontSizes(text, -1, -1) as [number]
  expect(lines().join(' ')).toBe('One line more')
  run.setHeight(text, 100, false)
  expect(run.getTextFontSizes(text, -1, -1)[0]).toBeGreaterThan(fitted)

  // However high the frame is, no word is broken.
  run.replaceText(text, 'Sale', -1, -1)
  // Each frame is twice as high as wide, so the width has to limit the size; a larger one would
  // break the word.
  for (const width of [66, 109, 135, 157]) {
    run.setSize(text, width, 2 * width, undefined, false)
    expect(lines()).toEqual(['Sale'])
  }
})

test('spaced letters of any size and alignment begin and end at the edges of their frame', async () => {
  const { run, add } = await startWithPage()
  const text = add('Night of\nbrass')
  // The first line is the characters 0 to 8, the second starts at 9, behind the break. The first
  // is the wider one and sets the width of the frame.
  run.setTextFontSize(text, 60, 0, 8)
  run.setTextFontSize(text, 20, 9, 14)
  run.setFloat(text, 'text/letterSpacing', 0.5)
  const frame = run.getLastFrameWidth(text)
  const line = (index: number) => {
    const [start, , width] = run.getTextVisibleLineGlobalBoundingBoxXYWH(text, index)
    return [start, start + width].map(Math.round)
  }
  expect(line(1)[0]).toBe(0)
  for (const alignment of ['Left', 'Center', 'Right', 'Justify'] as const) {
    run.setTextHorizontalAlignment(text, alignment, -1)
    // The widest line fills the frame in each alignment, so the spacing after its last letter must
    // not show as a gap at the edge.
    expect(line(0), alignment).toEqual([0, Math.round(frame)])
  }
  run.setTextHorizontalAlignment(text, 'Right', -1)
  expect(line(1)[1]).toBe(Math.round(frame))
})

test('what stands behind tabs stands below each other, whatever is before them', async () => {
  const { run, add } = await startWithPage()
  // The last row has two tabs since its word is too short to reach the stop that the others reach
  // with one.
  const text = add('Espresso\t3\nFlat white\t3\nTea\t\t3')
  run.setFloat(text, 'text/letterSpacing', 0.05)
  // 9, 22 and 29 are the places of the three figures in the text; where they begin is compared in
  // whole pixels.
  const prices = [9, 22, 29].map((at) => Math.round(run.getTextCharacterInkBoxes(text, at, at + 1)[0]!.x))
  expect(prices).toEqual([prices[0], prices[0], prices[0]])
})

// Up to a million characters, each text hard in another way: many paragraphs, nowhere to break,
// many tabs, one long cluster. Slowness has no check of its own; only the test runner's time limit
// catches it.
test.each([
  ['line breaks', '\n'.repeat(200_000)],
  ['one word', 'x'.repeat(1e6)],
  ['a table', `${'cell\t'.repeat(50)}\n`.repeat(2000)],
  ['one letter and its accents', `a${'\u0301'.repeat(1e6)}`],
])('a text without an end is kept whole and holds nothing up: %s', async (_, text) => {
  const { add, native, run } = await startWithPage()
  const block = add(text)
  native.update()
  expect(run.getString(block, 'text/text')).toBe(text)
  expect(run.getGlobalBoundingBoxHeight(block)).toBeGreaterThan(0)
})

test('Hebrew and Arabic are set from the right, in letters that the chosen font lacks', async () => {
  const { run, add } = await startWithPage()
  for (const words of ['שלום', 'سلام']) {
    const text = add(words)
    run.setWidth(text, 300, false)
    expect(run.getTextEffectiveHorizontalAlignment(text)).toBe('Right')
    const letters = run.getTextCharacterInkBoxes(text, -1, -1)
    expect(letters[0]!.x).toBeGreaterThan(250)
    // Signs for missing letters are all alike.
    expect(new Set(letters.map(({ width }) => width)).size).toBeGreaterThan(2)
  }
  // Nor does another font move the lines apart.
  const [plain, mixed] = ['peace', 'peace سلام'].map(add) as [number, number]
  for (const text of [plain, mixed]) run.setTextFontSize(text, 30, -1, -1)
  expect(run.getLastFrameHeight(mixed)).toBe(run.getLastFrameHeight(plain))
})

test('texts follow a variable to its new name, and keep their looks', async () => {
  const { run, add } = await startWithPage()
  run.setVariableString('who', 'Ada')
  const text = add('{{who}} and {{whoever}}, {{who}}')
  // This colors 'nd ', between the variables. The first name grows by five letters, so the same
  // letters are at 14 to 17 afterwards, while {{whoever}}, which begins with the old name, has to
  // stay.
  run.setTextColor(text, rgba(1, 0, 0), 9, 12)
  run.renameVariable('who', 'engineer')
  expect(run.getString(text, 'text/text')).toBe('{{engineer}} and {{whoever}}, {{engineer}}')
  const colors = run.getTextColors(text, 14, 17)
  expect(colors).toEqual([rgba(1, 0, 0)])
})

test('letters of other scripts come when a text or a variable in it has them', async () => {
  const { native, run, page, add } = await startWithPage()
  run.setVariableString('city', '東京都')
  const texts = ['日本語', '한국어', '日の한국어', '中文字', 'ไทย', '{{city}}'].map(add)
  for (const text of texts) run.setTextFontSize(text, 100, -1, -1)
  await exportPicture(native, page)
  for (const text of texts) {
    // The last three signs are enough: of the mixed text they are the Korean ones, and for
    // {{city}} those of its value.
    const boxes = run.getTextCharacterInkBoxes(text, -1, -1).slice(-3)
    const signs = boxes.map(({ width, height }) => `${width} ${height}`)
    expect(signs).toHaveLength(3)
    // Signs for missing letters are all alike.
    expect(new Set(signs).size).toBeGreaterThan(1)
  }
})

test('emoji have their colors without a word of the host', async () => {
  const { native, run, page, add } = await startWithPage()
  run.setTextFontSize(add('🍓'), 100, -1, -1)
  const pixels = await exportPicture(native, page, 'application/octet-stream')
  // Four bytes a pixel, red first and blue third. White, grey and black have both alike, so only a
  // colored sign passes.
  const isRed = (_: number, at: number) => at % 4 === 0 && pixels[at]! > pixels[at + 2]! + 100
  expect(pixels.some(isRed)).toBe(true)
})

test('groups hug a text that grows, and font sizes are read in the unit of the scene', async () => {
  const { run, add } = await startWithPage()
  const [text, other] = [add('Short'), add('Other')]
  run.setPositionY(other, 100)
  const group = run.group([text, other])
  run.update()
  run.replaceText(text, 'Longer than before', -1, -1)
  run.update()
  expect(run.getLastFrameWidth(group)).toBeCloseTo(run.getLastFrameWidth(text), 2)

  const [scene] = run.findByType('scene') as [number]
  run.setFloat(scene, 'scene/dpi', 300)
  // The size is read in points here: 16 * 72 / 300 = 3.84.
  expect(run.getTextFontSizes(text, -1, -1)[0]).toBeCloseTo(3.84)
  run.setTextFontSize(text, 72, -1, -1)
  // 72 points are one inch, 300 pixels at this resolution, and a line is 1.2 times as high: 360,
  // or 1.2 once the unit is inches.
  expect(run.getLastFrameHeight(text)).toBeCloseTo(360)
  run.setDesignUnit(scene, 'Inch')
  expect(run.getTextFontSizes(text, -1, -1)[0]).toBeCloseTo(72)
  expect(run.getLastFrameHeight(text)).toBeCloseTo(1.2)
})

test('typefaces give the nearest font, bold and italic what they have, and a missing one leaves the rest alone', async () => {
  const engine = await startWithPage()
  const { run, native, page, add } = engine
  const typeface = await loadTypeface(engine)
  const text = add('Bold or not')
  expect(run.canToggleBoldFont(text, -1, -1)).toBe(false)
  run.setTypeface(text, typeface, -1, -1)
  run.setTextFontWeight(text, 'normal', -1, -1)
  run.toggleBoldFont(text, 0, 4)
  expect(run.getTextFontWeights(text, -1, -1)).toEqual(['bold', 'normal'])
  // Partly bold: all becomes so first.
  run.toggleBoldFont(text, -1, -1)
  expect(run.getTextFontWeights(text, -1, -1)).toEqual(['bold'])
  run.toggleBoldFont(text, -1, -1)
  run.toggleItalicFont(text, -1, -1)
  expect(run.getTextRuns(text, -1, -1)).toMatchObject([
    { fontWeight: 'normal', fontStyle: 'italic', resolvedFontFileUri: typeface.fonts[1]!.uri },
  ])
  // The files hold the weights 400 and 700 only; setting another weight is refused, not answered
  // with the nearest.
  expect(() => run.setTextFontWeight(text, 'heavy', -1, -1)).toThrow('The typeface "DM Sans" has no such font.')

  const none = run.createBuffer()
  run.setBufferData(none, 0, Uint8Array.of(1, 2, 3))
  const broken = add('Broken')
  run.setFont(broken, none, { name: 'Broken', fonts: [] })
  run.update()
  // The broken font is still awaited here; after the export and another update it has failed,
  // while the other text is ready.
  expect(run.getState(broken).type).toBe('Pending')
  await exportPicture(native, page)
  run.update()
  expect(run.getState(text).type).toBe('Ready')
  const state = native.getState(broken)
  expect(state.value()).toMatchObject({ type: 'Error' })
  // A font that failed does not keep the scene from being saved.
  expect(await saveScene(engine)).toContain('OZM1')
})

test('letters are cut out of a shape as they are drawn, and fonts tell their measures', async () => {
  const engine = await startWithPage()
  const { native, run, page, add } = engine
  const typeface = await loadTypeface(engine)
  const measures = await later((done) => native.getFontMetrics(typeface.fonts[0]!.uri, done))
  expect(measures).toMatchObject({ unitsPerEm: 1000, capHeight: 700 })

  const text = add('I')
  run.setTypeface(text, typeface, -1, -1)
  run.setTextFontSize(text, 200, -1, -1)
  await exportPicture(native, page)
  const [letter] = run.getTextCharacterInkBoxes(text, -1, -1) as unknown as [InkBox]
  const plate = run.create('graphic')
  run.setShape(plate, run.createShape('rect'))
  run.setSize(plate, 300, 300, undefined, false)
  // At index 0 the plate comes before the text among the page's children. Its 300 by 300 cover the
  // whole letter, so what the two share is the letter itself.
  run.insertChild(page, plate, 0)
  expect(run.isCombinable([plate, text])).toBe(true)
  // A compressed font is opened in the background.
  const cut = await vi.waitFor(() => run.combine([plate, text], 'Intersection'))
  // A precision of -0.5 allows a difference of up to about 1.58, so ink box and cut outline need
  // not agree to the pixel.
  expect(run.getLastFrameWidth(cut)).toBeCloseTo(letter.width, -0.5)
  expect(run.getPositionX(cut)).toBeCloseTo(letter.x, -0.5)
})

test('a word that is wider than its frame has lines of its own', async () => {
  const { run, add } = await startWithPage()
  const text = add('In Wolfratshausen at 東京都渋谷区神宮前')
  // At 90 wide 'In' stands alone and the long word begins a line of its own, broken inside. Only
  // the space at that first break is trimmed away; the rest of the word shares its line with what
  // follows.
  run.setWidth(text, 90, false)
  const lines = Array.from({ length: run.getTextVisibleLineCount(text) }, (_, line) =>
    run.getTextVisibleLineContent(text, line).trim(),
  )
  expect([lines[0], lines[1]?.startsWith('Wolf'), lines.join('')]).toEqual([
    'In',
    true,
    'InWolfratshausen at 東京都渋谷区神宮前',
  ])
  run.setWidth(text, 400, false)
  expect(run.getTextVisibleLineCount(text)).toBe(1)
})

test('a headline that is too long for its path is smaller, and all there', async () => {
  const { run, add } = await startWithPage()
  // 15 letters three times, so there are 45 ink boxes when none has fallen off the path.
  const text = add('Ahundredletters'.repeat(3))
  run.setTextOnPath(text, 'M0 60A60 60 0 0 1 120 60')
  // The greatest ink height stands for the size of the letters.
  const widest = () => Math.max(...run.getTextCharacterInkBoxes(text, -1, -1).map(({ height }) => height))
  const before = widest()
  for (const width of [120, 10]) {
    run.setWidth(text, width, false)
    expect(run.getTextCharacterInkBoxes(text, -1, -1)).toHaveLength(45)
    expect(widest()).toBeLessThan(before)
  }
})
