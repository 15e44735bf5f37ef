import { type Block, Blocks, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { palettes } from '../plan/palettes'
import { configFor, planForPhoto, planFromMessage } from '../plan/planFromMessage'
import { ofType, reviseScene } from './reviseScene'
import { writeScene } from './writeScene'

const [picture, other] = ['a', 'b'].map((digit) => `${digit.repeat(64)}.png`)
const files = { pictures: [picture], fontOf: () => `${'c'.repeat(64)}.ttf` }

function opened(text: string) {
  const blocks = new Blocks()
  const scene = makeScene(blocks, readText(text))
  const named = (name: string): Block => [...blocks.all()].find(({ values }) => values.name === name)!
  return { blocks, scene, named }
}

test.each([
  ['A carousel about tea', 'Free', [0, 100_000, 200_000, 300_000]],
  ['A story for the market', 'HorizontalStack', [0, 0, 0]],
  ['A campaign for the roastery', 'Free', [0, 1260, 0, 1260]],
  ['A poster for the harbour run', 'VerticalStack', [0]],
])('“%s” becomes a scene that the editor can open', (message, layout, places) => {
  const plan = { ...planFromMessage(message), pictures: [picture] }
  const { blocks, scene, named } = opened(writeScene(composePages(plan), plan, files))
  const pages = ofType(blocks, 'page')
  expect(scene.values['scene/layout']).toBe(layout)
  expect(pages.map(({ values }) => values.x)).toEqual(places)
  expect(pages[0].values.metadata).toEqual({ role: 'paper', 'brisel.pagePurpose': plan.pages[0].purpose })
  expect(named('Headline').values).toMatchObject({
    'text/fontFileUri': `workspace://assets/${files.fontOf()}`,
    scopes: { 'text/edit': true, 'lifecycle/destroy': true },
  })
  const [fill] = ofType(blocks, 'fill/image')
  expect(fill.values['fill/image/imageFileURI']).toBe(`workspace://assets/${picture}`)
})

test('a later change touches what it means and keeps what the person made by hand', () => {
  const before = { ...planFromMessage('A carousel about tea, in green'), pictures: [picture] }
  const scene = opened(writeScene(composePages(before), before, files))
  scene.blocks.write(scene.named('Kicker'), 'text/text', 'By hand')
  scene.blocks.write(scene.named('Picture'), 'x', 321)
  const byHand = sceneToText(scene.blocks, scene.scene)

  const after = {
    ...before,
    palette: palettes.find(({ name }) => name === 'iris')!,
    texts: { ...before.texts, headline: 'Coffee' },
    pages: [...before.pages, { ...before.pages[0], name: 'Page 5' }],
    pictures: [other],
  }
  const revised = opened(reviseScene(byHand, before, after, 5, { ...files, pictures: [other] }))
  expect(revised.named('Kicker').values['text/text']).toBe('By hand')
  expect(revised.named('Picture').values.x).toBe(321)
  expect(revised.named('Headline').values['text/text']).toBe('Coffee')
  expect(ofType(revised.blocks, 'page').length).toBe(5)
  const colours = (text: ReturnType<typeof opened>) =>
    new Set(
      [...ofType(text.blocks, 'fill/color')].map(({ values }) => JSON.stringify(values['fill/color/value'].components)),
    )
  const fresh = opened(writeScene(composePages(after), after, files))
  expect(colours(revised)).toEqual(colours(fresh))
  expect(ofType(revised.blocks, 'fill/image').map(({ values }) => values['fill/image/imageFileURI'])).not.toContain(
    `workspace://assets/${picture}`,
  )
})

test('a picture to be edited becomes the page itself', () => {
  const plan = planForPhoto('Make it warmer', picture, 'the pier.jpg', { width: 2400, height: 1600 })
  const { blocks, scene, named } = opened(writeScene(composePages(plan), plan, files))
  const page = named('Photo').values
  expect(scene.values.name).toBe('the pier')
  expect(page).toMatchObject({ width: 2400, height: 1600, children: [] })
  expect(blocks.get(page.fill)!.values['fill/image/imageFileURI']).toBe(`workspace://assets/${picture}`)
  expect(configFor(plan)).toMatchObject({ setup: 'photo-editor', page: { width: 2400, height: 1600 } })
})
