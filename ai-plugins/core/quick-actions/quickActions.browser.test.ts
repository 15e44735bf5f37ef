/*
 * Runs quick actions for images against a real editor in the browser, with providers that answer
 * at once with a fixed picture. Before each test one rectangle gets an old picture with a crop of
 * its own, and the tests share it through `at`, `picture` and `fill`. A test generates, then
 * compares `state`, what the design holds, with `seen`, what the canvas shows: the two differ
 * while a result waits for a decision and agree again once it is applied or cancelled. The last
 * test takes the same path through the buttons of the menu.
 */
import type { BlockId } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import {
  aiEditMode,
  canvasMenuComponentId,
  type GenerationProvider,
  kindFeatureId,
  type ProviderInitializationResult,
  quickActionFeatureId,
} from '../contract'
import { ActionRegistry, CallbacksRegistry } from '../registries'
import { createProviderGenerate } from '../run'
import { createQuickActionCanvasMenu } from '.'
import { createQuickActionGenerate } from './run/createQuickActionGenerate'

let at: EditorAtWork
let picture: BlockId
let fill: BlockId

const draw = (width: number, height: number) => {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')!.fillRect(0, 0, width, height)
  return canvas.toDataURL()
}
/**
 * The proportions are 1, 1 and 4, so the second picture can take over the crop of the first, while
 * the third cannot.
 */
const [old, sameAspect, wide] = [draw(40, 40), draw(80, 80), draw(80, 20)]
const svg = `data:image/svg+xml;base64,${btoa('<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"/>')}`

beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue()
  at = await sharedEditor()
  const { block, editor } = at.engine
  picture = at.addRectangle()
  fill = block.createFill('image')
  block.setFill(picture, fill)
  block.setString(fill, 'fill/image/imageFileURI', old)
  await block.forceLoadResources([fill])
  // A crop scaled by 2 differs from the default one, so a crop that gets lost on the way shows up
  // in the comparisons.
  block.setContentFillMode(picture, 'Crop')
  block.setCropScaleRatio(picture, 2)
  // The undo at the end of the last test comes back to this step.
  editor.addUndoStep()
  at.select(picture)
})

/**
 * The `prompt` that `mapInput` makes of the wish is what the last test expects `generate` to have
 * been called with.
 */
function provider(id: string, url: string): ProviderInitializationResult {
  const made: GenerationProvider = {
    id,
    kind: 'image',
    input: { quickActions: { supported: { 'zv.zelvan.editImage': { mapInput: ({ wish }) => ({ prompt: wish }) } } } },
    output: { generate: vi.fn(async () => ({ kind: 'image', url }) as const) },
  }
  return { provider: made, generate: createProviderGenerate({ provider: made, trelvo: at.trelvo, engine: at.engine }) }
}

/**
 * With `confirmation` the result stays a proposal, so a test can go on with the callbacks for
 * before, apply and cancel.
 */
const generate = (result: ProviderInitializationResult) =>
  createQuickActionGenerate({
    trelvo: at.trelvo,
    blockIds: [picture],
    providerInitializationResult: result,
    quickAction: { type: 'quick', id: 'zv.zelvan.editImage', kind: 'image', render() {} },
    confirmation: true,
    close() {},
    debug: false,
  })({})

const stateOf = (id: BlockId) => {
  const { block } = at.engine
  const fill = block.getFill(id)
  return {
    uri: block.getString(fill, 'fill/image/imageFileURI'),
    sources: block.getSourceSet(fill, 'fill/image/sourceSet'),
    crop: [block.getCropScaleX(id), block.getCropTranslationX(id)],
    mode: block.getContentFillMode(id),
  }
}
const state = () => stateOf(picture)
/** What the canvas shows. */
const seen = () => {
  const standIn = at.engine.block.getStandIn(picture)
  return stateOf(standIn && at.engine.block.isVisible(standIn) ? standIn : picture)
}
/**
 * Looked up anew at each call, since a test needs `onCancelGeneration` while a generation runs and
 * `applyCallbacks` once it has ended.
 */
const callbacks = () => CallbacksRegistry.of(at.trelvo).get(picture)

test('a new picture takes the crop of the old one, if it has its proportions', async () => {
  const before = state()
  const result = provider('same', sameAspect)
  at.engine.asset.addLocalSource('past')
  await generate({ ...result, history: { assetSourceId: 'past' } })
  // The design still has the old picture, and the canvas differs from it in nothing but the URI:
  // crop and fill mode are the same.
  expect([state(), seen()]).toEqual([before, { ...before, uri: sameAspect }])
  // Refused or not, it has been paid for.
  const { assets } = await at.engine.asset.findAssets('past', { perPage: 9 })
  expect(assets).toMatchObject([{ meta: { uri: sameAspect, width: 80 } }])
  callbacks().applyCallbacks!.onBefore()
  expect(seen()).toEqual(before)
  callbacks().applyCallbacks!.onApply()
  expect(state()).toEqual({ ...before, uri: sameAspect })

  // A picture held in a source set is replaced in a source set, with the file URI emptied. Its
  // proportions are 40 / 40 = 1 against 80 / 20 = 4, so the fill mode becomes Cover.
  const sources = [{ uri: old, width: 40, height: 40 }]
  at.engine.block.setSourceSet(fill, 'fill/image/sourceSet', sources)
  const withSources = state()
  await generate(provider('wide', wide))
  const wider = { uri: '', sources: [{ uri: wide, width: 80, height: 20 }], mode: 'Cover' }
  expect(seen()).toMatchObject(wider)
  callbacks().applyCallbacks!.onCancel()
  expect([state(), seen()]).toEqual([withSources, withSources])
  expect(at.engine.editor.getEditMode()).toBe('Transform')
})

test('the old picture stays when the new one is cancelled or cannot be shown', async () => {
  const before = state()
  const { block } = at.engine
  const loading = vi.spyOn(block, 'forceLoadResources')
  // Cancels in the middle of loading. The promise given back does not settle, so `generate` can
  // end only if the abort ends its wait.
  loading.mockImplementationOnce(async () => {
    callbacks().onCancelGeneration!()
    return new Promise(() => {})
  })
  expect(await generate(provider('cancelled', wide))).toMatchObject({ status: 'aborted' })
  expect(seen()).toEqual(before)
  // Unlike a cancel, which resolves as aborted, a picture that fails to load rejects with its own
  // error.
  loading.mockRejectedValueOnce(new Error('Broken file'))
  await expect(generate(provider('broken', wide))).rejects.toThrow('Broken file')
  expect(seen()).toEqual(before)
  loading.mockRestore()

  block.setString(fill, 'fill/image/imageFileURI', svg)
  await expect(generate(provider('vector', wide))).rejects.toThrow('SVG images are not supported')
  // The refusal must not leave the block pending or in error. Its state may settle a little after
  // the rejection, hence the polling.
  await expect.poll(() => block.getState(picture)).toEqual({ type: 'Ready' })
})

test('the menu asks the chosen provider with what an action has asked the person, then waits for a decision', async () => {
  const { trelvo, engine } = at
  const results = [provider('one', wide), provider('two', sameAspect)]
  for (const feature of ['quickAction', 'quickAction.providerSelect'])
    trelvo.feature.set(kindFeatureId('image', feature), true)
  trelvo.feature.set(quickActionFeatureId('image', 'zv.zelvan.editImage'), true)
  ActionRegistry.get().register({
    type: 'quick',
    id: 'zv.zelvan.editImage',
    kind: 'image',
    scopes: ['fill/change'],
    // The label names the provider, so the test can tell from the button alone that the choice has
    // reached the action.
    render({ builder, isExpanded, toggleExpand, generate, providerId }) {
      if (isExpanded) builder.Button('go', { label: `Ask ${providerId}`, onClick: () => generate({ wish: 'Rain' }) })
      else builder.Button('edit', { label: 'Edit Image...', onClick: toggleExpand })
    },
  })
  const id = canvasMenuComponentId('image')
  const { renderFunction } = await createQuickActionCanvasMenu({
    kind: 'image',
    providerInitializationResults: results,
    trelvo,
    engine,
    defaultOrder: ['zv.zelvan.editImage'],
  })
  trelvo.ui.registerComponent(id, renderFunction)
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, [id])
  // The order is given a second time for the AI edit mode, so that the menu is there in that mode
  // too.
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu', when: { editMode: aiEditMode } }, [id])
  // Without `exact`, a short name such as AI would also match longer names that contain it.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

  await press('AI')
  await press('Edit Image...')
  await press('one – Provider')
  await page.getByRole('option', { name: 'two' }).click()
  await press('Ask two')
  await press('Before')
  // Nothing can be applied while the old picture is shown, so the test goes back to After first.
  await expect.element(page.getByRole('button', { name: 'Apply Generation' })).toBeDisabled()
  await press('After')
  expect([state().uri, seen().uri]).toEqual([old, sameAspect])
  await press('Apply Generation')
  // Waits until the decision has gone through, as the checks below read the state just once.
  await expect.element(page.getByRole('button', { name: 'AI', exact: true })).toBeVisible()
  expect(results[1]!.provider.output.generate).toHaveBeenCalledWith({ prompt: 'Rain' }, expect.anything())
  expect(state().uri).toBe(sameAspect)
  // A single undo must bring the old picture back, so applying may add no more than one step.
  engine.editor.undo()
  expect(state().uri).toBe(old)
})
