import { type GenerationProvider, promptImageEntries } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page as view } from 'vitest/browser'
import { ImageGeneration } from '../image'
import { VideoGeneration } from '.'

const betweenFrames = 'fal-ai/veo3.1/fast/first-last-frame-to-video'
/**
 * The widths differ so that the two data addresses do too; with equal ones the tests couldn't tell
 * the pictures apart.
 */
const picture = (width: number) => Object.assign(document.createElement('canvas'), { width, height: 10 }).toDataURL()
const uris = [picture(10), picture(20)]

/**
 * Without an action the spread adds nothing, so the provider has no `quickActions` at all.
 */
const provider = (id: string, kind: 'image' | 'video', action?: string): GenerationProvider => ({
  id,
  kind,
  input: {
    panel: {
      type: 'custom',
      render({ builder }) {
        builder.Text(`${id}.text`, { content: `This is ${id}` })
        return { getInput: () => ({ input: {} }), getBlockInput: () => ({}) }
      },
    },
    ...(action && { quickActions: { supported: { [action]: true } } }),
  },
  output: { generate: async () => null, history: false },
})

let at: EditorAtWork
let pictures: readonly BlockId[]
let furnishing: Promise<void> | undefined

async function furnish() {
  const { trelvo } = at
  // `other` comes first and supports no quick action. The tests thus show that a provider is
  // chosen by what it supports or by its id, not by its place in the list.
  const image2video = [
    async () => provider('other', 'video'),
    async () => provider('filmer', 'video', 'zv.zelvan.createVideo'),
    async () => provider(betweenFrames, 'video', 'zv.zelvan.animateBetweenImages'),
  ]
  await trelvo.addPlugin(ImageGeneration({ providers: { text2image: async () => provider('painter', 'image') } }))
  await trelvo.addPlugin(VideoGeneration({ providers: { image2video } }))
  // With room for one picture, the first test can fill the list with its first picture and then
  // find the action disabled for the second.
  promptImageEntries().set('filmer', { stateId: 'filmer.pictures', maxCount: 1, isList: true })
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['zv.zelvan.ai.image.canvasMenu'])
}

beforeEach(async () => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue()
  at = await sharedEditor()
  // The promise itself is kept, so later tests await the same one and the plugins aren't added
  // again to the shared editor. If it fails, it fails for each test that follows.
  furnishing ??= furnish()
  await furnishing
  const { block } = at.engine
  pictures = uris.map((uri, index) => {
    const id = at.addRectangle(200 * index, 100)
    block.setFill(id, block.createFill('image'))
    block.setString(block.getFill(id), 'fill/image/imageFileURI', uri)
    return id
  })
})

const button = (name: string) => view.getByRole('button', { name, exact: true })
const state = (key: string) => at.trelvo.ui.experimental.getGlobalStateValue(key)

test('a picture goes into the panel of the provider that moves it, as far as there is room', async () => {
  at.select(pictures[0]!)
  await button('AI').click()
  await button('Create Video from Reference...').click()
  await expect.element(view.getByText('This is filmer')).toBeVisible()
  expect(state('filmer.pictures')).toEqual([uris[0]])
  at.select(pictures[1]!)
  await button('AI').click()
  await expect.element(button('Create Video from Reference...')).toBeDisabled()
})

test('two pictures become the first and the last frame', async () => {
  // The pictures are selected against the order in which they were made. Expecting `uris[1]`
  // before `uris[0]` therefore proves that the order of selection counts.
  at.select(pictures[1]!, pictures[0]!)
  await button('AI').click()
  await button('Animate Between Images...').click()
  await expect.element(view.getByText(`This is ${betweenFrames}`)).toBeVisible()
  const frames = ['first', 'last'].map((name) => state(`${betweenFrames}.${name}_frame_url`))
  expect(frames).toEqual([uris[1], uris[0]])
})
