import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { GenerationProvider, TextOutput } from '../contract'
import { CallbacksRegistry } from '../registries'
import { createProviderGenerate, isClosed } from '../run'
import { createQuickActionGenerate } from './run/createQuickActionGenerate'

let engine: TrelvoEngine
let texts: BlockId[]
const notices: unknown[] = []

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  const { block, scene, editor } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  texts = ['One red word', 'Another text'].map((text) => {
    const id = block.create('text')
    block.appendChild(page, id)
    block.replaceText(id, text)
    return id
  })
  block.setTextColor(texts[0]!, { r: 1, g: 0, b: 0, a: 1 }, 4, 7)
  editor.addUndoStep()
  block.setName(page, 'Market')
  editor.addUndoStep()
  for (const id of texts) block.setSelected(id, true)
  notices.length = 0
})
afterEach(() => {
  if (!isClosed(engine)) engine.dispose()
})

/** A provider whose answer is given piece by piece, and which doesn't care whether anybody still waits. */
function startRun(blockIds = texts) {
  const pieces: { give: (text: string) => void; end: () => void; fail: (error: Error) => void }[] = []
  const piece = () =>
    new Promise<string | undefined>((resolve, reject) =>
      pieces.push({ give: resolve, end: () => resolve(undefined), fail: reject }),
    )
  async function* stream(): AsyncGenerator<TextOutput, void, void> {
    for (let text = await piece(); text !== undefined; text = await piece()) yield { kind: 'text', text }
  }
  const provider: GenerationProvider = {
    id: 'writer',
    kind: 'text',
    input: { quickActions: { supported: { 'zv.zelvan.improve': true } } },
    output: { generate: async () => stream() },
  }
  const trelvo = {
    engine,
    ui: { showNotification: (notice: unknown) => notices.push(notice) },
  } as unknown as EditorObject
  const generate = createQuickActionGenerate({
    trelvo,
    blockIds,
    providerInitializationResult: { provider, generate: createProviderGenerate({ provider, trelvo, engine }) },
    quickAction: { type: 'quick', id: 'zv.zelvan.improve', kind: 'text', render() {} },
    confirmation: true,
    close() {},
    debug: false,
  })
  const answer = (act: (waiting: (typeof pieces)[number]) => void) =>
    vi.waitFor(() => act(pieces.shift()!)).then(() => new Promise((resolve) => setTimeout(resolve)))
  return { result: generate({}), answer }
}

const written = () => texts.map((id) => engine.block.getString(id, 'text/text'))
const callbacks = () => CallbacksRegistry.get().get(texts[0]!)
/** Nothing waits, is marked or locked. */
function expectFreedom() {
  engine.editor._update()
  expect(engine.editor.getEditMode()).toBe('Transform')
  for (const id of texts.filter((text) => engine.block.isValid(text))) {
    expect(engine.block.getState(id)).toEqual({ type: 'Ready' })
    expect(engine.block.findAllMetadata(id)).toEqual([])
  }
}

test('a streamed text can be compared with the old one, looks included, and applied as one step', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  expect(written()).toEqual(['New', 'New'])
  expect(engine.editor.getEditMode()).toBe('zv.zelvan.ai.editMode')
  expect(engine.block.getState(texts[1]!).type).toBe('Pending')
  await answer(({ end }) => end())
  expect(await result).toMatchObject({ status: 'success' })

  callbacks().applyCallbacks!.onBefore()
  expect(written()).toEqual(['One red word', 'Another text'])
  expect(engine.block.getTextColors(texts[0]!)).toHaveLength(2)
  callbacks().applyCallbacks!.onApply()
  expectFreedom()
  expect(written()).toEqual(['New', 'New'])
  engine.editor.undo()
  expect(written()).toEqual(['One red word', 'Another text'])
})

test('cancelled half-way, a text stays as far as it has come, one step from the old one', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  callbacks().onCancelGeneration!()
  expectFreedom()
  expect(await result).toMatchObject({ status: 'aborted' })
  expect(written()).toEqual(['New', 'New'])
  expect(notices).toEqual([])
  engine.editor.undo()
  expect(written()).toEqual(['One red word', 'Another text'])
})

test('a text that breaks off stays, too, and the person is told', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  const failed = expect(result).rejects.toThrow('Line cut')
  await answer(({ fail }) => fail(new Error('Line cut')))
  await failed
  expectFreedom()
  expect(notices).toEqual([{ type: 'error', message: 'A technical issue has occurred.' }])
  engine.editor.undo()
  expect(written()).toEqual(['One red word', 'Another text'])
})

test('a run ends with its last block, which an undo brings back as it was', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  engine.block.destroy(texts[0]!)
  await answer(({ give }) => give('Newer'))
  expect(engine.block.getString(texts[1]!, 'text/text')).toBe('Newer')
  engine.block.destroy(texts[1]!)
  engine.editor.addUndoStep()
  engine.editor._update()
  expect(await result).toMatchObject({ status: 'aborted' })
  expectFreedom()
  engine.editor.undo()
  engine.editor._update()
  expect(written()).toEqual(['One red word', 'Another text'])
  expectFreedom()
})

test('undoing something else leaves a run alone', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  engine.block.setName(texts[0]!, 'Title')
  engine.editor.addUndoStep()
  engine.editor.undo()
  engine.editor._update()
  await answer(({ give }) => give('Newer'))
  await answer(({ end }) => end())
  expect(await result).toMatchObject({ status: 'success' })
  expect(written()).toEqual(['Newer', 'Newer'])
  expect(engine.editor.getEditMode()).toBe('zv.zelvan.ai.editMode')
})

test.each([
  ['undone', () => engine.editor.undo()],
  ['cancelled', () => callbacks().applyCallbacks!.onCancel()],
])('a result that waits can be %s, which leaves the step before it', async (_, takeBack) => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  await answer(({ end }) => end())
  await result
  engine.editor._update()
  takeBack()
  expectFreedom()
  expect(written()).toEqual(['One red word', 'Another text'])
  const pageName = () => engine.block.getName(engine.scene.getPages()[0]!)
  expect(pageName()).toBe('Market')
  engine.editor.undo()
  expect(pageName()).toBe('')
})

test('a result that was undone while it waited comes back with a redo, and waits no more', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  await answer(({ end }) => end())
  await result
  engine.editor._update()
  engine.editor.undo()
  engine.editor._update()
  engine.editor.redo()
  expect(written()).toEqual(['New', 'New'])
  expectFreedom()
  engine.editor.undo()
  expect(written()).toEqual(['One red word', 'Another text'])
})

test('a run whose editor is closed ends in silence', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  engine.dispose()
  await answer(({ give }) => give('Newer'))
  expect(await result).toMatchObject({ status: 'aborted' })
  expect(notices).toEqual([])
})
