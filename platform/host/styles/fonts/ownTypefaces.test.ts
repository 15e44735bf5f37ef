/*
 * Follows a style's own font file the whole way into a design: stored with the style, turned into
 * a look, composed into pages, measured and written to a scene. One helper walks that path and
 * returns its intermediate results, so each test can check a different stage. The store is opened
 * afresh before each test, while the fonts are real files from installed packages.
 */
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import type { FontFile, StyleDocument } from 'renderer/bridge'
import { beforeEach, expect, test } from 'vitest'
import { emptyStyle } from '../../channels/emptyStyle'
import { composePages } from '../../design/composePages'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { followPlan } from '../../design/scene/followPlan'
import { allContents, isText, openScene } from '../../design/scene/OpenScene'
import { planAsEdited } from '../../design/scene/planAsEdited'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { writeScene } from '../../design/scene/writeScene'
import { capHeight, textWidth } from '../../design/typefaces'
import { initialSettings } from '../../samples/initialSettings'
import { Store } from '../../store/Store'
import { testFolder } from '../../testing/testHost'
import { plainTextStyle } from '../edits/textStyles'
import { styleLook } from '../styleLook'
import { unpackedFont } from './fontFacts'

/**
 * An ES module has no `require` of its own; this one finds font files by package name, wherever
 * the packages are installed.
 */
const { resolve } = createRequire(import.meta.url)
const shelf = { design: 'd' }
let store: Store
beforeEach(async () => {
  const library = { files: [], packs: [] }
  store = await Store.open(await testFolder(), { settings: initialSettings.new, library })
})

/** A style whose headlines are in a font of its own, and a design that takes it on. */
async function designIn(
  { font, ...facts }: Omit<FontFile, 'file' | 'style'> & { readonly font: Buffer },
  plan: DesignPlan,
  text: Partial<StyleDocument['textStyles'][number]> = {},
) {
  const style = emptyStyle('Salt')
  const folder = join(store.filesFolder({ style: style.id }), 'fonts')
  await mkdir(folder, { recursive: true })
  await writeFile(join(folder, 'own.woff2'), font)
  const files = [{ file: 'fonts/own.woff2', style: 'normal', ...facts } as const]
  // The text style points to the font through the face `display`. `text` is spread last, so a test
  // can override any field of that style, such as its weight or case.
  const document: StyleDocument = {
    ...style.document,
    fonts: [{ face: 'display', family: 'Saltworks', files, missing: false, localDesigns: false, source: 'user' }],
    textStyles: [{ ...plainTextStyle, id: 'display', font: 'display', family: 'Saltworks', ...text }],
  }
  // The font has to be on disk by now, since the look is made from a document that names it.
  const look = await styleLook(store, shelf, { ...style, document }, plan)
  const next = { ...plan, typefaces: look.typefaces, style: look }
  const pages = composePages(next)
  const headline = pages[0]!.blocks.find(({ name }) => name === 'Headline')!
  if (headline.kind !== 'text') throw new Error('A headline is a text.')
  const { face } = headline
  return { next, headline, face, pages, scene: (await prepareSceneFiles(store, shelf, pages, next)).fontOf(face) }
}

const plan = planFromMessage('A poster for the harbour run')
const fontOf = (path: string) => readFile(resolve(path))

test('a design is set in what somebody has brought for its style, also after another brand’s typeface of the same name', async () => {
  const widths = []
  const files = []
  let now = plan
  for (const [path, family] of [
    ['@fontsource/dm-sans/files/dm-sans-latin-800-normal.woff2', 'DM Sans'],
    ['@expo-google-fonts/bebas-neue/400Regular/BebasNeue_400Regular.ttf', 'Bebas Neue'],
  ] as const) {
    // Both fonts pose as Saltworks at weight 800, and the second round goes on from the plan of
    // the first. Anything remembered by name and weight alone would show up here.
    const { next, face, scene } = await designIn({ font: await fontOf(path), weight: 800 }, now)
    expect([scene.typeface.name, next.typefaces.text]).toEqual([
      'Saltworks',
      now === plan ? plan.typefaces.text : 'DM Sans',
    ])
    // Without `files` the same letters are measured in the typeface known by its real name. Equal
    // widths show that the measurement used the font brought along.
    expect(textWidth('Harbour', face, 100)).toBeCloseTo(
      textWidth('Harbour', { ...face, family, files: undefined }, 100),
    )
    const kept = await readFile(store.filePath(shelf, scene.uri.replace('workspace://assets/', '')))
    // These four bytes open a TrueType font, whereas a WOFF2 file starts with `wOF2`. The first
    // font must therefore have been unpacked before it was kept.
    expect(kept.readUInt32BE(0)).toBe(0x00010000)
    widths.push(textWidth('Harbour', face, 100))
    files.push(scene.uri)
    now = next
  }
  expect(new Set(widths).size).toBe(2)
  expect(new Set(files).size).toBe(2)
})

test('a variable font has the weight that the style says, and all others in the menu', async () => {
  const font = await fontOf('inter-ui/variable/InterVariable.woff2')
  // The file has a range instead of one weight, so 600 can only come from the text style. The nine
  // weights expected are the distinct ones offered within 100 to 900.
  const { face, scene } = await designIn({ font, weight: null, range: [100, 900] }, plan, { weight: 600 })
  expect([face.weight, scene.weight, new Set(scene.typeface.fonts.map(({ weight }) => weight)).size]).toEqual([
    600,
    'semiBold',
    9,
  ])
  const widthIn = (weight: number) => textWidth('Harbour run', { ...face, weight }, 100)
  // If the weight axis were ignored, all widths would be equal; the two percent keeps rounding
  // from passing as a difference.
  expect(widthIn(600)).toBeGreaterThan(widthIn(100) * 1.02)
  expect(widthIn(900)).toBeGreaterThan(widthIn(600) * 1.02)
})

test('a design that takes on another style and then its own again is set as before', async () => {
  const font = await fontOf('@expo-google-fonts/bebas-neue/400Regular/BebasNeue_400Regular.ttf')
  const inter = await fontOf('inter-ui/variable/InterVariable.woff2')
  const own = await designIn({ font, weight: 400 }, plan, { case: 'uppercase' })
  const other = await designIn({ font: inter, weight: null, range: [100, 900] }, own.next, { weight: 600 })
  // Fonts for the pages of both designs are prepared, because the scene switches between the two.
  const filesFor = () => prepareSceneFiles(store, shelf, [...own.pages, ...other.pages], own.next)
  const open = openScene(writeScene(own.pages, own.next, await filesFor()))
  const letters = () =>
    allContents(open)
      .filter(isText)
      .map(({ values }) => [values['text/typeface'], values['text/case'], values.textFont])
  // The values are copied because the scene is changed next, and `before` must not change along
  // with it.
  const before = structuredClone(letters())
  followPlan(open, { made: own.next, edited: own.next, next: other.next }, await filesFor())
  expect(letters()[0]).toMatchObject(['Saltworks', 'Normal', { weight: 'semiBold' }])
  // The edited plan is read back from the scene, which is set in the other style by now.
  followPlan(open, { made: own.next, edited: planAsEdited(open, other.next), next: own.next }, await filesFor())
  expect(letters()).toEqual(before)
})

test('the height of capitals is measured where a font doesn’t say it', async () => {
  const font = Buffer.from(await unpackedFont(await fontOf('@fontsource/dm-sans/files/dm-sans-latin-800-normal.woff2')))
  // A font's header gives the number of tables at byte 4. Their records start at byte 12 and take
  // 16 bytes each, so the third is at 44; a record holds its tag first and the table's offset at
  // byte 8.
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, table) => 12 + table * 16)
  const os2 = tables.find((at) => font.toString('latin1', at, at + 4) === 'OS/2')!
  // Its first version has no such field.
  font.writeUInt16BE(1, font.readUInt32BE(os2 + 8))
  const { face } = await designIn({ font, weight: 800 }, plan)
  // Zero digits allow a difference of less than 0.5 at size 100, enough for measured outlines to
  // differ slightly from a stated height.
  expect(capHeight(face, 100)).toBeCloseTo(capHeight({ family: 'DM Sans', weight: 800 }, 100), 0)
})

test('headlines are written as their style writes them, and what is edited by hand is kept without that', async () => {
  const writing = { case: 'upper', fullStop: true } as const
  const font = await fontOf('@fontsource/dm-sans/files/dm-sans-latin-800-normal.woff2')
  const { headline, next, pages } = await designIn({ font, weight: 800 }, plan, { details: { writing } })
  // The full stop becomes part of the text, while the capitals are a property of the face and
  // leave the letters as they were typed.
  expect([headline.text, headline.face.case]).toEqual([`${plan.texts.headline}.`, 'uppercase'])
  const open = openScene(writeScene(pages, next, await prepareSceneFiles(store, shelf, pages, next)))
  const text = allContents(open).find(({ values }) => values.name === 'Headline')!
  open.blocks.write(text, 'text/text', 'Night run.')
  // The style adds the full stop itself, so the plan keeps the words without it; otherwise it
  // could be added twice.
  expect(planAsEdited(open, next).texts.headline).toBe('Night run')
})
