/*
 * Runs all AI apps in a shared editor and works the dock by clicks. The plugin is added once and
 * its promise kept, so every test waits for the same start, while the dock order is set again
 * before each. Only pictures and films have providers, which decides the cards that each kind of
 * scene shows.
 */
import type { GenerationKind, GenerationProvider, ProviderFactory } from 'ai-plugins/core'
import { ActionRegistry } from 'ai-plugins/core'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { AiApps } from '.'

/**
 * Its generate makes nothing, as these tests go no further than opening panels.
 */
const maker =
  (kind: GenerationKind): ProviderFactory =>
  async () =>
    ({ id: `${kind}-maker`, kind, output: { generate: vi.fn(), history: false } }) satisfies GenerationProvider

const imagePanel = 'zv.zelvan.ai.image-generation'
const assetLibrary = '//zv.zelvan.panel/assetLibrary'
const changes: string[] = []

let at: EditorAtWork
let adding: Promise<void> | undefined

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  at = await sharedEditor()
  const { ui } = at.trelvo
  if (!adding) {
    // Listening must begin before the plugin is added, or the registrations made during its start
    // would be missing from the log.
    ActionRegistry.get().subscribeBy({ type: 'plugin' }, ({ id }, event) => changes.push(`${id} ${event}`))
    adding = at.trelvo.addPlugin(AiApps({ providers: { text2image: maker('image'), text2video: [maker('video')] } }))
  }
  await adding
  ui.addAssetLibraryEntry({ id: 'pictures', sourceIds: [], sceneMode: 'Design' })
  const library = { id: 'zv.zelvan.assetLibrary.dock', key: 'library', label: 'Pictures', entries: ['pictures'] }
  // No entry named 'missing' is added here, so this button has nothing to open.
  const filmsOnly = { ...library, key: 'films', label: 'Films', entries: ['missing'] }
  ui.setComponentOrder({ in: 'zv.zelvan.dock' }, ['zv.zelvan.ai.apps.dock', library, filmsOnly])
})

const dock = (name: string) => page.getByRole('region', { name: 'Left Dock' }).getByRole('button', { name })
const openPanels = () => at.trelvo.ui.findAllPanels({ open: true })

test('with one app for a design, the dock leads to it; neither AI nor the library stays open beside the other', async () => {
  // Of the two apps with providers only the one for images suits a design, so the button skips the
  // cards and opens its panel.
  await dock('AI').click()
  expect(openPanels()).toEqual([imagePanel])
  await dock('Pictures').click()
  expect(openPanels()).toEqual([assetLibrary])
  await dock('AI').click()
  expect(openPanels()).toEqual([imagePanel])
  // The panel is already in front, so this click closes it.
  await dock('AI').click()
  expect(openPanels()).toEqual([])
  await expect.element(dock('Films')).not.toBeInTheDocument()
})

test('a film has cards of all apps that something can be made with', async () => {
  // In a film both apps suit, so the same button now opens the cards.
  at.engine.scene.createVideo()
  await dock('AI').click()
  const card = (name: string) => page.getByRole('button', { name })
  await expect.element(card('Generate Image')).toBeVisible()
  await card('Generate Video').click()
  expect(openPanels()).toContain('zv.zelvan.ai.video-generation')
  await expect.element(card('Generate Sticker')).not.toBeInTheDocument()
  const sticker = '@zelvan/plugin-ai-sticker-generation-web'
  // The action is offered at first and withdrawn when no provider turns up; both events must occur
  // once, in this order.
  expect(changes.filter((change) => change.startsWith(sticker))).toEqual([
    `${sticker} registered`,
    `${sticker} unregistered`,
  ])
})
