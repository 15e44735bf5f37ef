/*
 * Tries the audio plugin in a shared editor, through its panels and buttons. The providers need no
 * typing, as their panel hands over a fixed input. One test follows a dry run from the panel by
 * way of the history into the film, the other switches off the choice of providers for a single
 * slot.
 */
import { ActionRegistry, type GenerationProvider, kindFeatureId } from 'ai-plugins/core'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page as view } from 'vitest/browser'
import { AudioGeneration } from '.'

const provider = (id: string) => async (): Promise<GenerationProvider> => ({
  id,
  kind: 'audio',
  input: {
    panel: {
      type: 'custom',
      // The name of the provider is also the label of the block, so a result can be found as
      // 'Ada'.
      render: () => ({
        getInput: () => ({ input: { prompt: 'Hello' } }),
        getBlockInput: () => ({ audio: { label: id } }),
      }),
    },
  },
  output: { generate: async () => null },
})
/**
 * Two factories for each slot, so that there is something to choose between.
 */
const [text2speech, text2sound] = [['Ada', 'Ben'].map(provider), ['Rain', 'Wind'].map(provider)]

let at: EditorAtWork

beforeEach(async () => {
  for (const way of ['log', 'warn'] as const) vi.spyOn(console, way).mockReturnValue()
  at = await sharedEditor()
})

const openPanel = (slot: string) => at.trelvo.ui.openPanel(`zv.zelvan.ai.audio-generation.${slot}`)
const button = (name: string) => view.getByRole('button', { name, exact: true })

test('a voice waits in the history, from where it comes to the play head as one step', async () => {
  const { block, editor, scene } = at.engine
  // Sound gets no provider, so its action is withdrawn by the time the plugin has been added.
  await at.trelvo.addPlugin(AudioGeneration({ providers: { text2speech: text2speech[0] }, dryRun: true }))
  const offered = ActionRegistry.get().getBy({ type: 'plugin' })
  expect(offered.map(({ label }) => label)).toEqual(['AI Voice'])

  scene.createVideo({ page: { size: { width: 800, height: 600 } } })
  const [page] = scene.getPages()
  block.setDuration(page!, 10)
  // The play head stands at 4 of 10 seconds, and 4 is the offset expected of the new block.
  block.setPlaybackTime(page!, 4)
  // Closes the preparation, so that it doesn't run into the step of the insertion.
  editor.addUndoStep()
  openPanel('speech')
  await button('Generate').click()
  await button('Ada').click()
  // Polled, since the block need not be there as soon as the click returns.
  await expect.poll(() => block.findByType('audio').map((id) => block.getTimeOffset(id))).toEqual([4])
  await expect.poll(() => at.steps).toEqual(['action.block.add'])
})

test('each panel has its own word on whether there is a choice of providers', async () => {
  const { feature, ui } = at.trelvo
  await at.trelvo.addPlugin(AudioGeneration({ providers: { text2speech, text2sound } }))
  // Names the speech slot alone, so the sound panel must go on showing its choice.
  feature.set(kindFeatureId('audio', 'speech.providerSelect'), false)
  openPanel('sound')
  await expect.element(button('Rain – Provider')).toBeVisible()
  ui.closePanel('*')
  openPanel('speech')
  // Waits until the panel is drawn; before that, the missing choice of providers would prove
  // nothing.
  await expect.element(button('Generate')).toBeVisible()
  await expect.element(button('Ada – Provider')).not.toBeInTheDocument()
})
