/*
 * Runs provider initialisation in a real editor in the browser, with fake providers whose answers
 * the tests control. One helper makes a provider, another initialises a list of them and opens the
 * resulting panel, and the tests then click through it and look at the blocks, the history and the
 * open panels. The tests share the variable `at`, which is filled anew before each of them.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import {
  type GenerationKind,
  type GenerationProvider,
  kindFeatureId,
  type ProviderAnswer,
  quickActionFeatureId,
} from '../contract'
import { registerAiDockComponent } from '../flows'
import { ProviderRegistry } from '../registries'
import { aiAppsTranslations, initializeProviders } from '.'

const panelId = 'zv.zelvan.ai.test'
let at: EditorAtWork

// The console is silenced because failing runs are part of the tests. The translations must be set
// before a panel is drawn, since the buttons are looked up by their English labels.
beforeEach(async () => {
  at = await sharedEditor()
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockReturnValue()
  at.trelvo.i18n.setTranslations({ en: aiAppsTranslations })
})

/** The answer comes when the test gives it. */
function provider(id: string, kind: GenerationKind = 'image') {
  // By default the promise never settles, so a run stays pending until a test queues another
  // answer.
  const answer = vi.fn<(signal: AbortSignal) => Promise<ProviderAnswer>>(() => new Promise(() => {}))
  const size = { width: 400, height: 300 }
  const made: GenerationProvider = {
    id,
    kind,
    // The name differs from the id, so finding `PAINTER` on the page shows that the name is what
    // is displayed.
    name: () => id.toUpperCase(),
    input: {
      panel: {
        type: 'custom',
        userFlow: 'placeholder',
        render: () => ({
          getInput: () => ({ input: {} }),
          getBlockInput: () => ({ image: size, video: { ...size, duration: 2 } }),
        }),
      },
      quickActions: { supported: { 'zv.zelvan.editImage': true } },
    },
    output: { abortable: true, generate: (_, { abortSignal }) => answer(abortSignal!) },
  }
  // The mock is returned beside the provider so that a test can count its calls, read the signals
  // it got and queue its results.
  return { ...made, answer }
}

async function openPanel(kind: GenerationKind, providers: Parameters<typeof initializeProviders>[1]) {
  const { trelvo } = at
  // The provider select is drawn only if its feature is on and there is more than one provider, so
  // the switches are set before the panel opens.
  for (const feature of ['fromText', 'fromImage', 'providerSelect'])
    trelvo.feature.set(kindFeatureId(kind, feature), true)
  const { panel } = await initializeProviders(kind, providers, { trelvo }, {})
  trelvo.ui.registerPanel(panelId, panel.builderRenderFunction)
  trelvo.ui.openPanel(panelId)
}

/**
 * Without the exact match, `Cancel` would also find `Cancel Generation`.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const graphics = () => at.engine.block.findByType('graphic')

test('the panel of the chosen provider runs it; what the person cancels leaves nothing, what fails is told', async () => {
  const [painter, printer, copier] = [provider('painter'), provider('printer'), provider('copier')] as const
  await openPanel('image', { fromText: [painter, printer], fromImage: [copier] })
  // Two providers from text and one from image make three.
  expect(ProviderRegistry.get().getByKind('image')).toHaveLength(3)
  // No quick action with this id is registered here, so initialisation itself has switched the
  // feature on.
  expect(at.trelvo.feature.isEnabled(quickActionFeatureId('image', 'zv.zelvan.editImage'))).toBe(true)

  await page.getByText('PAINTER').click()
  await page.getByText('PRINTER').click()
  const generate = button('Generate').element() as HTMLButtonElement
  // The button is run from the keyboard so that the check below can tell whether it keeps the
  // focus while it is loading.
  generate.focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => printer.answer.mock.calls.length).toBe(1)
  expect(graphics()).toHaveLength(1)
  expect([generate.dataset.loading, generate.matches(':focus')]).toEqual(['true', true])
  // Another one at the same time.
  await page.getByText('Image', { exact: true }).click()
  await button('Generate').click()
  await expect.poll(() => copier.answer.mock.calls.length).toBe(1)

  await button('Cancel').click()
  await button('Cancel Generation').click()
  // Each run has put one graphic into the design. Cancelling the copier's takes its block away and
  // leaves the printer's, so two become one.
  await expect.poll(graphics).toHaveLength(1)
  // Each run has a signal of its own: the printer's stays untouched while the copier's is aborted.
  expect([printer, copier].map(({ answer }) => answer.mock.calls[0]![0]!.aborted)).toEqual([false, true])

  // The answer has to be queued before the click that uses it up; after that the mock falls back
  // to its endless promise.
  copier.answer.mockRejectedValueOnce(new Error('Out of paint'))
  await button('Generate').click()
  await expect.element(page.getByText('Out of paint')).toBeVisible()
  copier.answer.mockResolvedValueOnce({
    kind: 'image',
    url: 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>',
  })
  await button('Generate').click()
  // The printer's block is still waiting, the copier's failed one stays with its error, and its
  // last one is done.
  await expect
    .poll(() => graphics().map((id) => at.engine.block.getState(id).type))
    .toEqual(['Pending', 'Error', 'Ready'])
})

test('a film gets its first frame for the history, wherever the design keeps its file', async () => {
  const { engine } = at
  const film = provider('filmer', 'video')
  film.answer.mockResolvedValue({ kind: 'video', url: 'design://film.mp4' })
  // Only addresses that begin with `design:` are led to the sample clip; the rest go to the
  // resolver that was there before.
  engine.editor.setURIResolver((uri, resolve) =>
    uri.startsWith('design:') ? new URL('samples/clips/wide.mp4', document.baseURI).href : resolve(uri),
  )
  await openPanel('video', [film])
  await button('Generate').click()
  const kept = async () => (await engine.asset.findAssets('filmer.history', { perPage: 1 })).assets
  // The history entry is polled because it arrives some time after the click. Its thumbnail is a
  // JPEG data URL, and its duration is kept as a string.
  await expect
    .poll(kept)
    .toMatchObject([{ meta: { thumbUri: expect.stringMatching(/^data:image\/jpeg/), duration: '2' } }])
  const block = graphics()[0]!
  // The block keeps the address that the provider gave, not the one it resolves to.
  expect(engine.block.getString(engine.block.getFill(block), 'fill/video/fileURI')).toBe('design://film.mp4')
  expect(engine.block.findAllSelected()).toEqual([block])
})

test('beside an AI panel neither another one nor the asset library stays open', async () => {
  const { ui } = at.trelvo
  registerAiDockComponent({ trelvo: at.trelvo, panelId })
  ui.setComponentOrder({ in: 'zv.zelvan.dock' }, [`${panelId}.dock`])
  const assetLibrary = '//zv.zelvan.panel/assetLibrary'
  // Both panels are opened first, so that the dock button has something to close: one click leaves
  // the AI panel alone, the next closes that too.
  ui.openPanel(assetLibrary)
  ui.openPanel('zv.zelvan.ai.other')
  const dock = page.getByRole('button', { name: `${panelId}.dock.label` })
  await dock.click()
  expect(ui.findAllPanels({ open: true })).toEqual([panelId])
  await dock.click()
  expect(ui.findAllPanels({ open: true })).toEqual([])
})
