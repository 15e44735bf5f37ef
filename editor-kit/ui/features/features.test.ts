/*
 * Runs the default feature rules against a real engine and compares the features that answer yes
 * with an expected list. Each test starts from a new scene with two pages and one block of each
 * kind, since the tests change layout and mode. allFeatures() fills a store from a configuration,
 * and answers() sets the selection and asks the rules. The engine is shared, so selection and
 * scene mode carry over from one question to the next within a test.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { FeatureStore } from 'editor-kit/ui/stores'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { FeatureConfiguration } from './FeatureConfiguration'
import { setDefaultFeaturePredicates } from './setDefaultFeaturePredicates'

let engine: TrelvoEngine
let pages: readonly [number, number]
let blocks: Record<'photo' | 'sticker' | 'star' | 'text' | 'group' | 'audio', number>

beforeAll(async () => {
  // Stubbed before the engine starts, so that what it logs on starting stays out of the test
  // output as well.
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

beforeEach(() => {
  const { block, scene } = engine
  scene.create('VerticalStack')
  const [stack] = block.findByType('stack') as [number]
  const addPage = () => {
    const page = block.create('page')
    block.appendChild(stack, page)
    return page
  }
  // Two pages are the fewest with which deletion can be told apart: one of two may go, both may
  // not.
  pages = [addPage(), addPage()]
  const add = (type: string, { shape, fill, kind }: { shape?: string; fill?: string; kind?: string } = {}) => {
    const id = block.create(type)
    if (shape) block.setShape(id, block.createShape(shape))
    if (fill) block.setFill(id, block.createFill(fill))
    if (kind) block.setKind(id, kind)
    // Everything lands on the first page; the second stays empty.
    block.appendChild(pages[0], id)
    return id
  }
  blocks = {
    photo: add('graphic', { shape: 'rect', fill: 'image' }),
    sticker: add('graphic', { shape: 'rect', fill: 'image', kind: 'sticker' }),
    star: add('graphic', { shape: 'star', fill: 'color' }),
    text: add('text'),
    audio: add('audio'),
    group: block.group([add('graphic', { shape: 'rect' }), add('graphic', { shape: 'rect' })]),
  }
})

/**
 * The configuration is read while the store is filled, so a test that needs other options makes
 * another store.
 */
function allFeatures(configuration: FeatureConfiguration = {}): FeatureStore {
  const store = new FeatureStore()
  setDefaultFeaturePredicates({ engine }, configuration, store)
  // The rule for text.path.edit asks the store whether vectorEdit is on, so enabling has to come
  // before the questions.
  store.enable('*')
  return store
}

/** Which of the features are on by their own rule, their children left out. */
function answers(store: FeatureStore, selected: readonly number[], features: string): string {
  // Clears what the previous question left selected; otherwise single() would count those blocks
  // too.
  for (const id of engine.block.findAllSelected()) engine.block.setSelected(id, false)
  for (const id of selected) engine.block.setSelected(id, true)
  const isOn = (feature: string) => {
    // A misspelt feature has no rule and throws here, rather than passing for one that is off.
    const rule = store.getDefaultPredicate(`zv.zelvan.${feature}`)
    if (rule === undefined) throw new Error(`No rule for ${feature}`)
    return typeof rule === 'function' ? rule({ engine }) : rule
  }
  // Filtering keeps the order of the question, so an expected string must list its features in the
  // order in which they were asked.
  return features.split(' ').filter(isOn).join(' ')
}

test('features follow what is selected', () => {
  const { photo, sticker, star, text, group, audio } = blocks
  const store = allFeatures()
  const media = 'replace replace.fill replace.shape crop adjustment filter fill fill.color stroke shadow.blur'
  const shapes = 'shape.options shape.options.cornerRadius shape.options.points shape.options.sides'
  const structure = 'delete duplicate group.create group.ungroup page.move combine position transform.size'
  const placeholders = 'placeholder placeholder.fill.crop placeholder.shape placeholder.stroke placeholder.text'
  // With photo and text selected, rules made with single() fail, while those made with first()
  // look at the photo alone: placeholder.fill.crop is on and placeholder.text is off. With both
  // pages selected, delete is off because no page would remain.
  const cases: readonly (readonly [selected: number[], asked: string, on: string])[] = [
    [[], structure, 'delete duplicate position'],
    [[], `${media} ${placeholders} opacity animations`, ''],
    [[photo], media, media],
    [[sticker], media, 'shadow.blur'],
    [[star], shapes, 'shape.options shape.options.cornerRadius shape.options.points'],
    [[star], placeholders, 'placeholder placeholder.shape placeholder.stroke'],
    [[text], 'text.edit text.typeface text.path.edit replace.fill', 'text.edit text.typeface text.path.edit'],
    [[audio], 'replace.audio blendMode playbackSpeed volume', 'replace.audio playbackSpeed volume'],
    [[group], structure, 'delete duplicate group.ungroup position transform.size'],
    [[photo, text], `${structure} crop text.edit`, 'delete duplicate group.create combine position'],
    [[photo, text], 'placeholder.fill.crop placeholder.text shadow shadow.blur', 'placeholder.fill.crop'],
    [[pages[0]], structure, 'delete duplicate page.move'],
    [[...pages], structure, 'duplicate group.create combine'],
  ]
  for (const [selected, asked, on] of cases) expect(answers(store, selected, asked), `${selected}: ${asked}`).toBe(on)

  store.disable('zv.zelvan.vectorEdit')
  expect(answers(store, [text], 'text.path text.path.edit')).toBe('text.path')
  // DepthStack is not among the layouts that allow page management, so adding, moving and
  // duplicating go off. Deleting doesn't ask for the layout: two pages exist and one is selected,
  // so it stays on.
  engine.scene.setLayout('DepthStack')
  expect(answers(store, [pages[0]], 'page.add page.move duplicate delete')).toBe('delete')
})

test('former options hide their parts, and former scene modes theirs', () => {
  const { photo } = blocks
  const blockOptions = {
    '//zv.zelvan.ozm/graphic': { crop: { show: false }, filters: false, blur: { show: true } },
    '//zv.zelvan.ozm/page': { manage: false },
    opacity: false,
  } as const
  const warnings: string[] = []
  const configured = allFeatures({
    logger: (message) => void warnings.push(message),
    ui: { elements: { blocks: blockOptions, inspectorBar: false, navigation: {} } },
  })
  // Giving blocks at all causes the one warning, however many options stand in it.
  expect(warnings).toHaveLength(1)
  expect(answers(configured, [photo], 'crop filter blur opacity inspector.bar navigation.bar')).toBe(
    'blur navigation.bar',
  )
  // Crop was hidden for graphics only, so a page keeps it.
  expect(answers(configured, [pages[0]], 'crop delete duplicate')).toBe('crop')

  const legacy = allFeatures({ featureFlags: { useLegacySceneModeChecks: true } })
  const asked = 'video.timeline trim volume group page.add delete placeholder.general'
  engine.scene.setMode('Design')
  expect(answers(legacy, [pages[0]], asked)).toBe('group page.add delete placeholder.general')
  // Without the legacy flag the mode doesn't count: all the features asked for are on, even in
  // Design mode.
  expect(answers(allFeatures(), [photo], asked)).toBe(asked)
  engine.scene.setMode('Video')
  // In legacy Video mode a page can't be added, deleted or opened as a general placeholder, and it
  // has no volume.
  expect(answers(legacy, [pages[0]], asked)).toBe('video.timeline trim group')
})
