/*
 * Drives both user flows from input to result against a real engine, with a provider that answers
 * only when the test settles its promise. `startRun` begins a run and hands back its result, its
 * answer and its cancel, so a test can delete, copy, undo or fill blocks at a chosen moment in
 * between. The helpers read the shared `engine`, which is made anew for each test with one page
 * and an empty history source. What the flows leave behind is checked in the blocks, in the undo
 * steps and in the history.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { GenerationProvider, MiddlewareOptions, ProviderAnswer, UserFlow } from '../contract'
import { createProviderGenerate } from '../run'
import { leaveNeededOperations } from '../testing/leaveNeededOperations'
import { type Promised, promised } from '../testing/promised'
import { createGenerationFlow } from './createGenerationFlow'

const picture = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="4" height="3"/>'
const history = 'painter.history'
let engine: TrelvoEngine

beforeEach(async () => {
  engine = await TrelvoEngine.init()
  const page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  // Makes the scene a step of its own, so that the first undo in a test takes back what the test
  // did and not the page.
  engine.editor.addUndoStep()
  engine.asset.addLocalSource(history)
})
afterEach(() => engine.dispose())

const graphics = () => engine.block.findByType('graphic')
/**
 * Reads the source set, where a generated picture lands. Undefined as long as the set is empty.
 */
const pictureOf = (block: BlockId) =>
  engine.block.getSourceSet(engine.block.getFill(block), 'fill/image/sourceSet')[0]?.uri
const stateOf = (block: BlockId) => engine.block.getState(block).type
const kept = async () => (await engine.asset.findAssets(history, { perPage: 9, locale: 'en' })).assets

/** A run whose provider answers when it is told to, and doesn't care whether anybody still waits. */
async function startRun({ kind = 'image', userFlow = 'placeholder' as UserFlow, isSized = true } = {}) {
  const answer = promised<ProviderAnswer>()
  // Settles when the provider is called, with the options that the middlewares get too.
  const asked = promised<MiddlewareOptions>()
  const provider = {
    id: 'painter',
    kind,
    output: {
      generate(_input, options) {
        asked.resolve(options)
        return answer.promise
      },
    },
  } as GenerationProvider
  const trelvo = { engine } as EditorObject
  const controller = new AbortController()
  // Differs from the picture's own 4 × 3, so a test can tell that the size in the design comes
  // from the block input.
  const size = { width: 400, height: 300, label: 'A whale' }
  const flow = createGenerationFlow({
    kind: provider.kind,
    generate: createProviderGenerate({ provider, trelvo, engine }),
    historyAssetSourceId: history,
    userFlow,
    // The promise that never settles holds the run before its provider is asked, so only a cancel
    // can end it.
    getBlockInput: () => (isSized ? { image: size, sticker: size } : new Promise<never>(() => {})),
    abortSignal: controller.signal,
    trelvo,
    debug: false,
  })
  const result = flow({ prompt: 'a whale' })
  // Waits until the provider has been asked. A run that ends before that gives undefined here
  // instead of hanging the test.
  const options = isSized ? await Promise.race([asked.promise, result.then(() => undefined)]) : undefined
  return { result, answer, options, cancel: () => controller.abort() }
}

type StartedRun = Awaited<ReturnType<typeof startRun>>

test('a picture takes the place of its placeholder, is kept, and goes with one undo', async () => {
  const { answer, result, options } = await startRun()
  const block = graphics()[0]!
  // The provider is told which block waits for its answer.
  expect([stateOf(block), options?.blockIds]).toEqual(['Pending', [block]])
  answer.resolve({ kind: 'image', url: picture })
  expect(await result).toMatchObject({ status: 'success', output: { url: picture } })
  // Polled, because the result doesn't have to wait until the block has its picture.
  await expect.poll(() => stateOf(block)).toBe('Ready')
  const sources = engine.block.getSourceSet(engine.block.getFill(block), 'fill/image/sourceSet')
  expect(sources).toEqual([{ uri: picture, width: 400, height: 300 }])
  expect(await kept()).toMatchObject([{ label: 'A whale', meta: { uri: picture, insertedAt: expect.any(Number) } }])
  // Block and picture must go together: if filling were a step of its own, this undo would leave
  // an empty placeholder.
  engine.editor.undo()
  expect(graphics()).toEqual([])
})

test('a picture that has been paid for is kept while it still loads', async () => {
  const { answer } = await startRun()
  // Applying the picture never ends here, so the copy in the history can only appear if saving
  // doesn't wait for it.
  vi.spyOn(engine.asset, 'defaultApplyAssetToBlock').mockReturnValue(new Promise(() => {}))
  answer.resolve({ kind: 'image', url: picture })
  await expect.poll(kept).toMatchObject([{ meta: { uri: picture } }])
})

test('without a placeholder the design stays as it is', async () => {
  const { answer, result } = await startRun({ userFlow: 'generation-only' })
  answer.resolve({ kind: 'image', url: picture })
  expect((await result).status).toBe('success')
  expect([graphics(), await kept()]).toMatchObject([[], [{ meta: { uri: picture } }]])
})

test.each([
  ['before its size is known', { isSized: false }, () => {}],
  ['while the provider works', {}, () => {}],
  ['as the answer comes', {}, (answer: Promised<ProviderAnswer>) => answer.resolve({ kind: 'image', url: picture })],
])('a cancelled run leaves nothing behind: %s', async (_, options, meanwhile) => {
  const { answer, cancel, result } = await startRun(options)
  // Nothing is awaited between the answer and the cancel. In the last row the signal is therefore
  // aborted before the flow can go on with the answer, and the picture must not reach the history
  // either.
  meanwhile(answer)
  cancel()
  expect(await result).toMatchObject({ status: 'aborted' })
  expect([graphics(), await kept()]).toEqual([[], []])
})

test.each([
  ['filled', 'Ready', ({ answer }: StartedRun) => answer.resolve({ kind: 'image', url: picture })],
  ['marked when nothing comes', 'Error', ({ answer }: StartedRun) => answer.reject(new Error('No paint'))],
  ['taken away when nobody wants it', undefined, ({ cancel }: StartedRun) => cancel()],
])('in an engine that knows nothing but steps, a placeholder is %s', async (_, state, end) => {
  leaveNeededOperations(engine)
  const run = await startRun()
  end(run)
  await run.result
  // The placeholder stays when filled or failed and is gone after a cancel, as the rows say.
  expect(graphics().map(stateOf)).toEqual(state ? [state] : [])
  engine.editor.undo()
  expect(graphics()).toEqual([])
})

test('a run beside which something else was done leaves no empty step when it is cancelled', async () => {
  const { cancel, result } = await startRun()
  engine.block.setName(engine.scene.getPages()[0]!, 'Market')
  engine.editor.addUndoStep()
  cancel()
  await result
  const pages = engine.scene.getPages()
  // The steps were the scene, the placeholder and the name. After the cancel, this undo takes back
  // the name and the next one the scene. An emptied placeholder step left between them would use
  // up the second undo, and the page would still be there.
  engine.editor.undo()
  expect(engine.scene.getPages()).toEqual(pages)
  engine.editor.undo()
  expect(engine.scene.getPages()).toEqual([])
})

test('a failure marks the placeholder, unless a middleware has told the person', async () => {
  const failed = await startRun()
  failed.answer.reject(new Error('Out of paint'))
  expect(await failed.result).toMatchObject({ status: 'error', message: 'Out of paint' })
  expect(graphics().map(stateOf)).toEqual(['Error'])

  const told = await startRun()
  // Says that the failure has been dealt with, so the flow takes its placeholder away instead of
  // marking it.
  told.options?.preventDefault()
  told.answer.reject(new Error('No credits'))
  expect((await told.result).status).toBe('error')
  // The one that is left belongs to the first run.
  expect(graphics()).toHaveLength(1)
})

test.each([
  ['text', { kind: 'image', url: picture }, 'Unsupported output kind for creating placeholder block: text'],
  [
    'sticker',
    { kind: 'image', url: picture },
    'Output kind does not match the expected type: image (expected: sticker)',
  ],
  ['image', { kind: 'image', url: 'blob:gone' }, ''],
  ['image', (async function* () {})(), 'Async generation is not supported in this context yet.'],
])('what can’t become a block fails: %s', async (kind, output, message) => {
  const { answer, result } = await startRun({ kind })
  answer.resolve(output as ProviderAnswer)
  expect(await result).toMatchObject({ status: 'error', message: expect.stringContaining(message) })
  // Either no block was made, as for a kind that can't have one, or it no longer looks as if
  // something were coming.
  expect(graphics().map(stateOf)).not.toContain('Pending')
})

test('a placeholder that was deleted ends its run, and has its picture when an undo brings it back', async () => {
  const { answer, result } = await startRun()
  const block = graphics()[0]!
  engine.block.destroy(block)
  // Makes the deletion a step, which the undo below takes back.
  engine.editor.addUndoStep()
  answer.resolve({ kind: 'image', url: picture })
  expect(await result).toMatchObject({ status: 'aborted', message: expect.stringContaining('was destroyed') })
  // Unlike a cancelled run, this one keeps its picture, though its status is also `aborted`.
  expect(await kept()).toHaveLength(1)
  engine.editor._update()
  engine.editor.undo()
  engine.editor._update()
  // The fill has waited for the block since the answer came, and runs once the history brings it
  // back.
  await expect.poll(() => [pictureOf(block), stateOf(block)]).toEqual([picture, 'Ready'])
})

test.each([
  ['while it is awaited', 'success'],
  ['after its run has failed', 'error'],
])('what the person puts into a placeholder is theirs: %s', async (_, status) => {
  const { answer, result } = await startRun()
  const block = graphics()[0]!
  // An `Error` that is given as the answer, not thrown, must end the run as a failure too.
  const end = () => answer.resolve(status === 'success' ? { kind: 'image', url: picture } : new Error('Out of paint'))
  if (status === 'error') {
    end()
    await result
  }
  // The same picture with `#own` after it, so that its address can't be mistaken for the generated
  // one.
  const own = { id: 'own', meta: { uri: `${picture}#own`, fillType: '//zv.zelvan.ozm/fill/image', kind: 'image' } }
  await engine.asset.defaultApplyAssetToBlock(own, block)
  engine.editor.addUndoStep()
  engine.editor._update()
  // In the failed row the answer is settled already, and settling it again does nothing.
  end()
  expect((await result).status).toBe(status)
  expect(engine.block.getString(engine.block.getFill(block), 'fill/image/imageFileURI')).toBe(`${picture}#own`)
  // Updates the engine before each look, because after a failure it is the placeholder's event
  // listener that makes the block ready, not the run.
  const stateNow = () => {
    engine.editor._update()
    return stateOf(block)
  }
  await expect.poll(stateNow).toBe('Ready')
})

test('a copy of a placeholder gets what has become of it, unless the person fills it', async () => {
  const { block, editor } = engine
  const update = () => editor._update()
  const { answer, result } = await startRun()
  const copy = (id = graphics()[0]!) => {
    const made = block.duplicate(id)
    editor.addUndoStep()
    update()
    return made
  }
  // Both copies are made while the run goes on: one stays empty, the other gets a picture from the
  // person.
  const [waiting, own] = [copy(), copy()]
  block.setString(block.getFill(own), 'fill/image/imageFileURI', `${picture}#own`)
  editor.addUndoStep()
  // This copy is undone before the answer comes and redone after it, so it has to catch up on what
  // it missed.
  const undone = copy()
  editor.undo()
  update()
  expect([stateOf(waiting), block.isValid(undone)]).toEqual(['Pending', false])
  answer.resolve({ kind: 'image', url: picture })
  await result
  // Works only if filling the others has left the steps that can be redone alone.
  editor.redo()
  update()
  await expect.poll(() => [waiting, undone].map(pictureOf)).toEqual([picture, picture])
  expect(block.getString(block.getFill(own), 'fill/image/imageFileURI')).toBe(`${picture}#own`)

  const failed = await startRun()
  // Takes the last graphic for the new placeholder, since those from the first half of the test
  // are still there.
  const place = graphics().at(-1)!
  failed.answer.resolve(new Error('Out of paint'))
  await failed.result
  expect(stateOf(copy(place))).toBe('Error')
})

test('undoing something else leaves a run alone, and no undo leaves a picture half made', async () => {
  const page = engine.scene.getPages()[0]!
  const runs = [await startRun(), await startRun()]
  const blocks = graphics()
  engine.editor._update()
  engine.block.setName(page, 'Market')
  engine.editor.addUndoStep()
  engine.editor._update()
  // Takes back the name alone; both placeholders must outlive it.
  engine.editor.undo()
  engine.editor._update()
  expect([engine.block.getName(page), graphics()]).toEqual(['', blocks])
  for (const { answer, result } of runs) {
    answer.resolve({ kind: 'image', url: picture })
    expect((await result).status).toBe('success')
    engine.editor._update()
  }
  // Two pictures have come since the undo, and the name can still be redone, so filling adds no
  // step.
  engine.editor.redo()
  expect(engine.block.getName(page)).toBe('Market')
  while (engine.editor.canUndo()) {
    engine.editor.undo()
    engine.editor._update()
    // After each undo a block is either gone or has its picture. Whatever the filter finds would
    // be a placeholder that came back empty.
    await expect.poll(() => graphics().filter((block) => pictureOf(block) !== picture)).toEqual([])
  }
  expect(graphics()).toEqual([])
})

test('a run ends with the editor that it was for', async () => {
  const { answer, result } = await startRun()
  engine.dispose()
  // The answer comes after the engine is gone, so the flow must notice this before it touches a
  // block.
  answer.resolve({ kind: 'image', url: picture })
  expect((await result).status).toBe('aborted')
  // `afterEach` disposes whatever `engine` holds, so it needs a living one.
  engine = await TrelvoEngine.init()
})
