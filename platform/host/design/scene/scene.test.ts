import {
  appendChild,
  type Block,
  Blocks,
  childrenOf,
  copyBlock,
  makeScene,
  parentOf,
  readText,
  sceneToText,
} from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import type { Store } from '../../store/Store'
import { composePages } from '../composePages'
import type { DesignPlan } from '../plan/DesignPlan'
import { palettes } from '../plan/look/palettes'
import { configFor, planForPhoto, planFromMessage } from '../plan/planFromMessage'
import { type Face, learnFont, textWidth } from '../typefaces'
import { withBleed } from './bleed'
import { numberOfPage } from './exportedBlock'
import { colorOf, painted, pictureOf } from './fills'
import { followPlan } from './followPlan'
import { withoutPrintAreas } from './garment'
import { allContents, closeScene, isText, openScene, pagesIn } from './OpenScene'
import { planAsEdited } from './planAsEdited'
import { planOfScene } from './planOfScene'
import { prepareSceneFiles } from './prepareSceneFiles'
import { sceneAssets, shownAssets } from './sceneAssets'
import { faceOf, wordsOf } from './texts'
import { writeScene } from './writeScene'

/**
 * Three names that differ only in their letter, so an assertion shows at once which picture it
 * met. The cast is needed because map gives a list of unknown length.
 */
const [picture, other, drawnAnew] = ['a', 'b', 'd'].map((letter) => `${letter.repeat(64)}.png`) as [
  string,
  string,
  string,
]
const uri = `workspace://assets/${'c'.repeat(64)}.ttf`
const bold = { uri, subFamily: 'Bold', weight: 'bold', style: 'normal' } as const
/**
 * The typeface knows just this one cut, and the fields of the cut are spread beside it, so the
 * font names its file both ways.
 */
const font = { typeface: { name: 'DM Sans', fonts: [bold] }, ...bold }
const files = {
  pictures: [picture],
  // Whatever face is asked for, the answer is DM Sans in bold. Tests that look at typefaces or
  // measure with them bring a fontOf of their own that keeps the family.
  fontOf: () => font,
  fileOf: (backdrop: string) => backdrop,
}

const ofType = (blocks: Blocks, name: string): Block[] => [...blocks.all()].filter(({ type }) => type.name === name)

/** A scene as it is after a change of its plan. */
function revised(text: string, made: DesignPlan, change: (edited: DesignPlan) => Partial<DesignPlan>): string {
  // The change is given the plan as it reads after edits by hand, not the one the scene was made
  // from. What it returns is laid over that plan, so fields it leaves out stay as edited.
  // followPlan gives nothing back here: the result is in the open scene, which must be closed to
  // get the text.
  const open = openScene(text)
  const edited = planAsEdited(open, made)
  followPlan(open, { made, edited, next: { ...edited, ...change(edited) } }, files)
  return closeScene(open)
}

function opened(text: string) {
  const blocks = new Blocks()
  const scene = makeScene(blocks, readText(text))
  // Gives the first block of that name, which matters once a copy has been added. If there is
  // none, the test breaks at the first use of the result.
  const named = (name: string): Block => [...blocks.all()].find(({ values }) => values.name === name)!
  return { blocks, scene, named }
}

// The numbers are the x of the pages in their order. Those of the carousel lie 100,000 apart, the
// four of the campaign share two columns at 0 and 1260, and in the two stacks every page has 0.
test.each([
  ['A carousel about tea', 'Free', [0, 100_000, 200_000, 300_000]],
  ['Three stories for the market', 'HorizontalStack', [0, 0, 0]],
  ['A campaign for the roastery', 'Free', [0, 1260, 0, 1260]],
  ['A poster for the harbour run', 'VerticalStack', [0]],
])('“%s” becomes a scene that the editor can open', (message, layout, places) => {
  const plan = { ...planFromMessage(message), pictures: [picture] }
  const { blocks, scene, named } = opened(writeScene(composePages(plan), plan, files))
  const pages = ofType(blocks, 'page')
  expect(scene.values['scene/layout']).toBe(layout)
  expect(pages.map(({ values }) => values.x)).toEqual(places)
  // This comparison is exact, so any further key in the metadata fails it, while toMatchObject
  // below lets other values pass.
  expect(pages[0]!.values.metadata).toEqual({ role: 'paper', 'brisel.pagePurpose': plan.pages[0]!.purpose })
  expect(named('Headline').values).toMatchObject({
    'text/fontFileUri': uri,
    textFont: { weight: 'bold' },
    scopes: { 'text/edit': true, 'lifecycle/destroy': true },
  })
  const [fill] = ofType(blocks, 'fill/image')
  expect(fill!.values['fill/image/imageFileURI']).toBe(`workspace://assets/${picture}`)
})

test('the pictures of a film follow each other to its end, and its words come with them', () => {
  const plan = { ...planFromMessage('An Instagram reel for the jazz night'), pictures: [picture] }
  const { blocks } = opened(writeScene(composePages(plan), plan, files))
  const [track] = [...blocks.all()].filter(({ values }) => values.name === 'Story clips')
  const timesOf = (clips: readonly Block[]) =>
    clips.map(({ values }) => [values.timeOffset, values.timeOffset + values['playback/duration']] as const)
  const seen = timesOf(childrenOf(blocks, track!))
  // Three clips of 11/3 seconds with two passages of half a second fill the film: 3 × 3.67 − 2 ×
  // 0.5 makes 10. So the second begins at 3.17, half a second before the first ends at 3.67.
  expect(seen.map((times) => times.map((time) => Number(time.toFixed(2))))).toEqual([
    [0, 3.67],
    [3.17, 6.83],
    [6.33, 10],
  ])
  const texts = timesOf(ofType(blocks, 'text'))
  expect(texts.at(-1)![1]).toBeCloseTo(10)
  // Every text has to begin with a clip or less than half a second after it, so none may start
  // before its picture does.
  expect(texts.every(([from]) => seen.some(([start]) => from >= start && from - start < 0.5))).toBe(true)
})

test('a later change touches what it means and keeps what the person made by hand', () => {
  const before = { ...planFromMessage('A carousel about tea, in green'), pictures: [picture] }
  const scene = opened(writeScene(composePages(before), before, files))
  scene.blocks.write(scene.named('Heading 1'), 'text/text', 'By hand')
  scene.blocks.write(scene.named('Picture'), 'x', 321)
  const copy = copyBlock(scene.blocks, scene.named('Headline'))
  appendChild(scene.blocks, scene.named('Page 1'), copy)
  // Written through the copy itself, since two blocks are now called Headline and a search by name
  // would give only one of them.
  scene.blocks.write(copy, 'text/text', 'Cake')
  const byHand = sceneToText(scene.blocks, scene.scene)

  // Used twice: on the plan as edited, and on the untouched one to write the scene that serves for
  // comparison. It must therefore depend on nothing but the plan it is given.
  const change = ({ texts, pages }: DesignPlan) => ({
    palette: palettes.find(({ name }) => name === 'iris')!,
    texts: { ...texts, headline: texts.headline.replace('Tea', 'Coffee') },
    pages: [...pages, { ...pages[0]!, name: 'Page 5' }],
    pictures: [other],
  })
  const after = { ...before, ...change(before) }
  const design = opened(revised(byHand, before, change))
  expect(design.named('Heading 1').values['text/text']).toBe('By hand')
  expect(design.named('Picture').values.x).toBe(321)
  expect(design.named('Headline').values['text/text']).toBe('Coffee')
  expect(ofType(design.blocks, 'page').length).toBe(5)
  const colors = (text: ReturnType<typeof opened>) =>
    new Set(
      [...ofType(text.blocks, 'fill/color')].map(({ values }) => JSON.stringify(values['fill/color/value'].components)),
    )
  const fresh = opened(writeScene(composePages(after), after, files))
  // Equal sets mean that no former colour is left on a fill, not even one the person's copy
  // brought along, and that no new one is missing.
  expect(colors(design)).toEqual(colors(fresh))
  expect(ofType(design.blocks, 'fill/image').map(({ values }) => values['fill/image/imageFileURI'])).not.toContain(
    `workspace://assets/${picture}`,
  )
})

// The first run knows the plan that the design was made from. The second has only the scene and
// must read a plan out of it, yet both have to end alike.
test.each(['made here', 'from elsewhere'])(
  'in another style a design %s takes its letters, colours and logo, also on what the person added or changed',
  (from) => {
    const logoOf = (file: string) => ({ light: { file, ratio: 3 }, dark: { file, ratio: 3 } })
    const made = {
      ...planFromMessage('A poster for the harbour run on 5 July'),
      pictures: [picture],
      typefaces: { display: 'Fraunces', text: 'Fraunces' },
      logo: logoOf('logo.svg'),
    }
    // Gives back the family that was asked for, since the names of the typefaces are what gets
    // compared at the end.
    const set = { ...files, fontOf: ({ family }: Face) => ({ ...font, typeface: { ...font.typeface, name: family } }) }
    const { blocks, scene, named } = opened(writeScene(composePages(made), made, set))
    const added = copyBlock(blocks, named('Headline'))
    appendChild(blocks, named('Page 1'), added)
    // The copy gets its other name before the next line looks for Headline, so that line can only
    // mean the original.
    blocks.write(added, 'name', 'Heading')
    blocks.write(named('Headline'), 'textFont', { ...named('Headline').values.textFont!, weight: 'light' })
    const page = named('Page 1')
    // The whole page is doubled with all that is on it, which is why two logos and two pictures
    // are expected further down.
    appendChild(blocks, parentOf(blocks, page)!, copyBlock(blocks, page))
    const open = openScene(sceneToText(blocks, scene))
    const edited = from === 'made here' ? planAsEdited(open, made) : planOfScene(open, { revision: 1 })
    const next = {
      ...edited,
      typefaces: { display: 'Bricolage Grotesque', text: 'Fraunces' },
      palette: palettes.find(({ name }) => name === 'iris')!,
      pictures: edited.pictures.map(() => drawnAnew),
      logo: logoOf(other),
    }
    // For a design from elsewhere there is no earlier plan, so the plan that was read stands in
    // both places.
    followPlan(open, { made: from === 'made here' ? made : edited, edited, next }, set)
    const texts = allContents(open).filter(isText)
    const faceNow = (name: string) => texts.find(({ values }) => values.name === name)!.values.textFont!.typeface.name
    // The added heading follows the display face like the headline, although no plan has a block
    // of that name. The small text stays in Fraunces, as its typeface did not change.
    expect(['Headline', 'Heading', 'Text 1.1'].map(faceNow)).toEqual([
      'Bricolage Grotesque',
      'Bricolage Grotesque',
      'Fraunces',
    ])
    const logos = allContents(open).filter(({ values }) => values.name === 'Logo')
    expect(logos.map((logo) => pictureOf(open, logo))).toEqual([other, other])
    const pictures = allContents(open).filter(({ values }) => values.name === 'Picture')
    expect(pictures.map((each) => pictureOf(open, each))).toEqual([drawnAnew, drawnAnew])
    // The former colour is read from the first set of blocks. The open scene was made from text,
    // so followPlan has not touched those.
    expect(pagesIn(open).map((each) => colorOf(open.blocks, each))).not.toContain(colorOf(blocks, page))
  },
)

test('a design whose words were set by hand in a font that lies with it goes on in that', () => {
  const made = { ...planFromMessage('A poster for the harbour run on 5 July at 9 am'), pictures: [picture] }
  const open = openScene(writeScene(composePages(made), made, files))
  // The name is the one at the end of the font's address above, so the file can be found by what
  // the texts refer to.
  learnFont(`${'c'.repeat(64)}.ttf`, 'where it lies')
  for (const text of allContents(open).filter(({ values }) => values.name.startsWith('Text'))) {
    open.blocks.write(text, 'text/typeface', 'Own')
    open.blocks.write(text, 'textFont', { ...font, typeface: { name: 'Own', fonts: [bold] } })
  }
  const { text, files: own } = planAsEdited(open, made).typefaces
  // The family becomes the plan's typeface for texts, and its file is listed once however many
  // texts are set in it.
  expect([text, own?.Own?.length]).toEqual(['Own', 1])
})

test('a headline that was put in capitals by hand still has its room in another typeface', () => {
  const fontOf = ({ family }: Face) => ({ ...font, typeface: { ...font.typeface, name: family } })
  const made = {
    ...planFromMessage('Poster “Adventsmarkt” on 6 December'),
    typefaces: { display: 'Instrument Serif', text: 'DM Sans' },
  }
  const open = openScene(writeScene(composePages(made), made, { ...files, fontOf }))
  const headline = allContents(open).find(({ values }) => values.name === 'Headline')!
  // Only the case is set and the words stay as typed. Capitals are wider, so a size reckoned from
  // the typed letters could run over the frame.
  open.blocks.write(headline, 'text/case', 'Uppercase')
  const edited = planAsEdited(open, made)
  const next = { ...edited, typefaces: { ...edited.typefaces, display: 'Bricolage Grotesque' } }
  followPlan(open, { made, edited, next }, { ...files, fontOf })
  // Read after followPlan, so that width and size are those of the new typeface. The words are
  // then measured in the face that the headline has by now.
  const { width, 'text/fontSize': size } = headline.values
  expect(textWidth(wordsOf(headline), faceOf(headline), size)).toBeLessThanOrEqual(width)
})

test('a font whose file has gone with another design gives way to one that is there', async () => {
  // The font is known by name, but nothing lies at that path. This is what makes prepareSceneFiles
  // look for another one.
  learnFont('gone.ttf', '/nowhere/gone.ttf')
  const gone = [{ file: 'gone.ttf', weight: 700, style: 'normal' }] as const
  const plan = {
    ...planFromMessage('A poster for the harbour run'),
    typefaces: { display: 'Gone', text: 'DM Sans', files: { Gone: gone } },
  }
  // Only keepFile is there. The cast hides this from the compiler, so a call of another method of
  // the store would fail here.
  const store = { keepFile: async () => 'kept.ttf' } as Partial<Store> as Store
  const { fontOf } = await prepareSceneFiles(store, { design: 'a' }, composePages(plan), plan)
  expect(fontOf({ family: 'Gone', weight: 700, files: gone }).typeface.name).toBe('DM Sans')
})

test('however often it changes, a design that nobody has edited stands as its plan has it', () => {
  const fontOf = ({ family, weight }: Face) => ({
    ...font,
    typeface: { name: family, fonts: [] },
    weight: weight > 400 ? ('bold' as const) : ('normal' as const),
  })
  const made = {
    ...planFromMessage(
      'Flyer A5 for Salon Haargenau\n\nWomen: cut 48 €, colour 55 €\nMen: cut 29 €, beard 14 €\nKids 18 €\nTue–Fri 9–18, Sat 9–14\n040 66969 120',
    ),
    pictures: [picture],
  }
  const open = openScene(writeScene(composePages(made), made, { ...files, fontOf }))
  const changes: readonly ((plan: DesignPlan) => Partial<DesignPlan>)[] = [
    ({ typefaces }) => ({ typefaces: { ...typefaces, display: 'Instrument Serif' } }),
    ({ texts }) => ({ texts: { ...texts, groups: [...texts.groups, { page: 0, rows: ['Closed on Mondays'] }] } }),
  ]
  // Both changes go into the same open scene, one after the other. Each starts from the plan that
  // the last one left, while made stays the very first.
  const planned = changes.reduce((plan: DesignPlan, change) => {
    const edited = planAsEdited(open, plan)
    const next = { ...edited, ...change(edited) }
    followPlan(open, { made, edited, next }, { ...files, fontOf })
    return next
  }, made)
  // Names with rounded heights on the page, sorted, so neither the order of the blocks nor a
  // fraction of a unit counts. A line that is missing or doubled still shows.
  const placesIn = ({ blocks }: { readonly blocks: Blocks }) =>
    ofType(blocks, 'text')
      .map(({ values }) => `${values.name} ${Math.round(values.y)}`)
      .sort()
  expect(placesIn(open)).toEqual(placesIn(openScene(writeScene(composePages(planned), planned, { ...files, fontOf }))))
})

test('in new colours the words of every page can be read on its own ground', () => {
  for (const subject of ['bread', 'plums', 'tea']) {
    const before = planFromMessage(`A carousel about ${subject}, in red`)
    // Only the palette is taken from the second message. Its words and pages play no part.
    const after = { ...before, palette: planFromMessage('In blue').palette }
    const first = writeScene(composePages(before), before, files)
    const inks = (text: string) =>
      ofType(opened(text).blocks, 'text').map(({ values }) => values['fill/solid/color'].components)
    // The inks must be the same, text by text and in the same order, as in a carousel written in
    // blue from the start. An ink that was chosen for the former ground would stand out here.
    expect(inks(revised(first, before, () => ({ palette: after.palette })))).toEqual(
      inks(writeScene(composePages(after), after, files)),
    )
  }
})

test('a listing keeps what it says in the language that is not seen', () => {
  const before = { ...planFromMessage('App store screenshots for Tide, for phones and tablets'), pictures: [picture] }
  const text = writeScene(composePages(before), before, files)
  // Six pages in two rows of three: the count starts again with the first tablet, so the fourth
  // page is number 1.
  expect([0, 2, 3, 5].map((page) => numberOfPage(text, page))).toEqual([1, 3, 1, 3])
  const { blocks, scene } = opened(text)
  // The words of both languages are in the metadata of the scene, as JSON, and each text carries
  // only the key to its own. Tide is the same in both, the second caption is not.
  const said = (text: Block) => {
    const { locale, values } = JSON.parse(scene.values.metadata['brisel.listing.locales']!)
    const key = text.values.metadata['brisel.listing.captionKey']!
    return [locale, values.en[key], values.de[key]]
  }
  const headlines = ofType(blocks, 'text').filter(({ values }) => values.name === 'headline')
  expect(ofType(blocks, 'page').map(({ values }) => values.metadata['brisel.deviceVariant'])).toEqual([
    ...Array(3).fill('Phone'),
    ...Array(3).fill('Tablet'),
  ])
  expect(headlines.slice(0, 2).map(said)).toEqual([
    ['en', 'Tide', 'Tide'],
    ['en', 'One thing\nat a time', 'Eins nach\ndem anderen'],
  ])

  const change = ({ texts }: DesignPlan) => ({ texts: { ...texts, headline: 'Ebb' } })
  const listing = opened(revised(sceneToText(blocks, scene), before, change))
  const { values } = JSON.parse(listing.scene.values.metadata['brisel.listing.locales']!)
  // Looks for the old and the new headline alike, so one that was forgotten would appear in the
  // list. There are two for each language, for phone and tablet.
  const texts = (language: string) =>
    Object.values(values[language]).filter((text) => text === 'Tide' || text === 'Ebb')
  expect([texts('en'), texts('de')]).toEqual([
    ['Ebb', 'Ebb'],
    ['Tide', 'Tide'],
  ])
  // The new word must also stand in the text itself, not just in the metadata.
  expect(listing.named('headline').values['text/text']).toBe('Ebb')
})

test('a print goes on another shirt, and can be read there', () => {
  const before = { ...planFromMessage('A shirt for the harbour run, white'), pictures: [picture] }
  const first = writeScene(composePages(before), before, files)
  const { blocks, scene, named } = opened(revised(first, before, () => ({ shirt: 'black' })))
  const fill = blocks.get(named('Garment preview 1').values.fill)!
  expect(fill.values['fill/image/imageFileURI']).toBe('workspace://assets/apparel/black_back.png')
  expect(named('Headline').values['fill/solid/color']).toMatchObject({ components: { x: 1, y: 1, z: 1 } })
  const isGarment = (id: number) => /^Garment/.test(blocks.get(id)!.values.name)
  // The two garments have to stay ahead of the other two children after their picture was
  // exchanged.
  expect(scene.values.children.map(isGarment)).toEqual([true, true, false, false])

  const outlined = (text: string) => ofType(opened(text).blocks, 'page').map(({ values }) => values['stroke/enabled'])
  // The outlines are on as long as the design is worked on. withoutPrintAreas switches them off in
  // the text that it returns, and the first one stays as it was.
  expect([outlined(first), outlined(withoutPrintAreas(first))]).toEqual([
    [true, true],
    [false, false],
  ])
})

test('a picture to be edited becomes the page itself', () => {
  const plan = planForPhoto('Make it warmer', picture, 'the pier.jpg', { width: 2400, height: 1600 })
  const { blocks, scene, named } = opened(writeScene(composePages(plan), plan, files))
  // The page has no children, because the picture is its own fill and no block on it. The scene is
  // named after the file without its ending.
  const page = named('Photo').values
  expect(scene.values.name).toBe('the pier')
  expect(page).toMatchObject({ width: 2400, height: 1600, children: [] })
  expect(blocks.get(page.fill)!.values['fill/image/imageFileURI']).toBe(`workspace://assets/${picture}`)
  expect(configFor(plan)).toMatchObject({ setup: 'photo-editor', page: { width: 2400, height: 1600 } })
  const panorama = planForPhoto('Make it warmer', picture, 'the bay.jpg', { width: 24_000, height: 6000 })
  // The longer side is brought down to 10,000 and the other goes with it: 6000 × 10,000 / 24,000
  // is 2500, still four to one.
  expect(panorama.pages).toMatchObject([{ width: 10_000, height: 2500 }])
})

test('what gets printed goes on beyond the cut, and has the bleed that a press asks for unless it has its own', () => {
  const plan = { ...planFromMessage('A business card for Mara'), pictures: [picture] }
  const { blocks, scene } = opened(writeScene(composePages(plan), plan, files))
  const [front, back] = ofType(blocks, 'page') as [Block, Block]
  const onBack = back.values.children.map((id) => blocks.get(id)!).find(({ values }) => values.name === 'Picture')!
  // The picture begins 36 before the edge and goes on 36 beyond it on the other side, which makes
  // it 72 wider than the page.
  expect(onBack.values).toMatchObject({ x: -36, y: -36, width: back.values.width + 72 })
  blocks.write(front, 'page/marginEnabled', true)
  const margins = ofType(opened(withBleed(sceneToText(blocks, scene))).blocks, 'page')
  // The front had its margin switched on by hand and keeps its 0. Only the back, which had none,
  // is given 36.
  expect(margins.map(({ values }) => values['page/margin/left'])).toEqual([0, 36])
})

test('words stay clear of what apps lay over a story or a film', () => {
  // The two numbers are the highest and the lowest edge that words may reach. A film leaves less
  // room below than a story does. Pictures and other blocks are not held to this.
  for (const [message, top, bottom] of [
    ['A story for the market', 269, 1536],
    ['A video about bread', 269, 1248],
  ] as const)
    for (const { blocks } of composePages(planFromMessage(message)))
      for (const { kind, y, height } of blocks)
        if (kind === 'text') expect([y >= top, y + height <= bottom]).toEqual([true, true])
})

test('what stands in for a picture while it loads can be told from what a design shows', () => {
  const plan = planFromMessage('Poster for a jazz night')
  const open = openScene(writeScene(composePages(plan), plan, files))
  const [fill] = ofType(open.blocks, 'fill/image')
  open.blocks.write(fill!, 'fill/image/previewFileURI', `workspace://assets/${other}`)
  const text = closeScene(open)
  // The same file is found among all that the scene refers to, but not among what it shows, since
  // only the preview names it.
  expect([sceneAssets(text).includes(other), shownAssets(text).includes(other)]).toEqual([true, false])
})

test('a ground that was mixed of printing inks is read as the colour that it shows', () => {
  const plan = planFromMessage('Poster for a jazz night')
  const open = openScene(writeScene(composePages(plan), plan, files))
  const [page] = pagesIn(open)
  // Full cyan and none of the other inks takes away all red and leaves green and blue whole, hence
  // #00ffff.
  const cyan = { colorSpace: 1, components: { x: 1, y: 0, z: 0, w: 0 }, tint: 1 }
  open.blocks.write(painted(open.blocks, page!)!, 'fill/color/value', {
    ...cyan,
    spotColorName: '',
    externalReference: '',
  })
  expect(colorOf(open.blocks, page!)).toBe('#00ffff')
})

test('a poster made from a film shows its picture, and no frame of the clip', () => {
  // The clip is filed under the name of its picture, and that is how one leads to the other. It is
  // given to the plan and to the files alike.
  const clips = { [picture]: { file: 'a.mp4', ratio: 1, seconds: 4 } }
  const fillsOf = (message: string) => {
    const plan = { ...planFromMessage(message), pictures: [picture], clips }
    const { blocks } = opened(writeScene(composePages(plan), plan, { ...files, clips }))
    // Keeps the names of picture and film fills and drops every other block. As sets, the results
    // say which kinds occur and not how often, so a single fill of the wrong kind is enough to
    // fail.
    return [...blocks.all()].flatMap(({ type }) => /^fill\/(?:image|video)$/.exec(type.name)?.[0] ?? [])
  }
  expect(new Set(fillsOf('A video for the harbour run'))).toEqual(new Set(['fill/video']))
  expect(new Set(fillsOf('A poster for the harbour run'))).toEqual(new Set(['fill/image']))
})
