import { lateChangesOf } from 'editor-kit/api'
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { GenerationProvider, TextOutput } from '../contract'
import { CallbacksRegistry } from '../registries'
import { createProviderGenerate, isClosed } from '../run'
import { leaveNeededOperations } from '../testing/leaveNeededOperations'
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
  editor._update()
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
/** What the canvas shows of them. */
const seen = () =>
  texts.map((id) => {
    const changes = lateChangesOf(engine)
    const proposal = changes.proposalFor(id)
    return engine.block.getString(proposal && changes.isShown(proposal) ? proposal : id, 'text/text')
  })
const old = ['One red word', 'Another text']
const pageName = () => engine.block.getName(engine.scene.getPages()[0]!)
const callbacks = () => CallbacksRegistry.of({ engine }).get(texts[0]!)
/** Nothing waits, is marked or locked. */
function expectFreedom() {
  engine.editor._update()
  expect(engine.editor.getEditMode()).toBe('Transform')
  for (const id of texts.filter((text) => engine.block.isValid(text))) {
    expect(engine.block.getState(id)).toEqual({ type: 'Ready' })
    expect(lateChangesOf(engine).proposalFor(id)).toBe(null)
  }
}

async function startWithResult() {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  await answer(({ end }) => end())
  expect(await result).toMatchObject({ status: 'success' })
  engine.editor._update()
}

test('a streamed text is seen as it comes, can be compared, and becomes the design’s own as one step', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  expect([seen(), written()]).toEqual([['New', 'New'], old])
  expect(engine.editor.getEditMode()).toBe('zv.zelvan.ai.editMode')
  expect(engine.block.getState(texts[1]!).type).toBe('Pending')
  await answer(({ end }) => end())
  expect(await result).toMatchObject({ status: 'success' })

  callbacks().applyCallbacks!.onBefore()
  expect(seen()).toEqual(old)
  // The menu calls it for each block.
  for (let block = 0; block < 2; block++) callbacks().applyCallbacks!.onApply()
  expectFreedom()
  expect(written()).toEqual(['New', 'New'])
  engine.editor.undo()
  expect([written(), pageName()]).toEqual([old, 'Market'])
  expect(engine.block.getTextColors(texts[0]!)).toHaveLength(2)
})

test('words that stay keep their looks, and corrected ones those of the words that they replace', async () => {
  const { block } = engine
  const [text = 0] = texts
  block.replaceText(text, 'Teh bold and a undrlined word')
  block.setTextColor(text, { r: 0, g: 0, b: 1, a: 1 }, 4, 8)
  block.toggleTextDecorationUnderline(text, 15, 24)
  const { result, answer } = startRun([text])
  await answer(({ give }) => give('The bold'))
  await answer(({ give }) => give('The bold, and an underlined word'))
  await answer(({ end }) => end())
  await result
  callbacks().applyCallbacks!.onApply()
  const looks = block
    .getTextRuns(text)
    .map((run) => [run.text, (run.color as { b: number }).b, run.textDecoration.lines.join()])
  expect(looks).toEqual([
    ['The ', 0, 'None'],
    ['bold', 1, 'None'],
    [', and an ', 0, 'None'],
    ['underlined', 0, 'Underline'],
    [' word', 0, 'None'],
  ])
})

test.each<[string, (run: ReturnType<typeof startRun>) => unknown, string, object[]]>([
  ['cancelled', () => callbacks().onCancelGeneration!(), 'aborted', []],
  ['undone', () => engine.editor.undo(), 'aborted', []],
  [
    'broken off',
    ({ answer }) => answer(({ fail }) => fail(new Error('Line cut'))),
    'Line cut',
    [{ type: 'error', message: 'A technical issue has occurred.' }],
  ],
])('a text that is %s half-way leaves the old one, and every step', async (_, end, outcome, told) => {
  const run = startRun()
  const result = run.result.then(({ status }) => status).catch(({ message }) => message)
  await run.answer(({ give }) => give('New'))
  await end(run)
  engine.editor._update()
  expect([await result, notices]).toEqual([outcome, told])
  expectFreedom()
  expect([written(), pageName(), engine.editor.canRedo()]).toEqual([old, 'Market', false])
})

test('what comes while its blocks are deleted is there when an undo brings them back', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  for (const id of texts) engine.block.destroy(id)
  engine.editor.addUndoStep()
  engine.editor._update()
  await answer(({ give }) => give('Newer'))
  await answer(({ end }) => end())
  expect(await result).toMatchObject({ status: 'success' })
  engine.editor.undo()
  engine.editor._update()
  expect([seen(), written()]).toEqual([['Newer', 'Newer'], old])
  engine.editor.undo()
  expectFreedom()
  expect([written(), pageName()]).toEqual([old, 'Market'])
})

test('what is done and undone beside a run has its own steps, and redo stays whole', async () => {
  const { result, answer } = startRun()
  const [page] = engine.scene.getPages()
  await answer(({ give }) => give('New'))
  engine.block.select(page!)
  engine.block.setName(page!, 'Fair')
  engine.editor.addUndoStep()
  engine.editor.undo()
  engine.editor._update()
  await answer(({ give }) => give('Newer'))
  await answer(({ end }) => end())
  expect(await result).toMatchObject({ status: 'success' })
  engine.editor.redo()
  expect([pageName(), seen()]).toEqual(['Fair', ['Newer', 'Newer']])
  callbacks().applyCallbacks!.onApply()
  engine.editor.undo()
  expect([pageName(), written()]).toEqual(['Fair', old])
})

test('a result that was refused has never been in the design', async () => {
  await startWithResult()
  callbacks().applyCallbacks!.onCancel()
  expectFreedom()
  expect([written(), pageName(), engine.editor.canRedo()]).toEqual([old, 'Market', false])
  engine.editor.undo()
  expect(pageName()).toBe('')
})

test('a result that waits comes back with a redo, and with its deleted blocks', async () => {
  await startWithResult()
  engine.editor.undo()
  expectFreedom()
  engine.editor.undo()
  expect(pageName()).toBe('')
  for (let count = 0; count < 2; count++) engine.editor.redo()
  for (const id of texts) engine.block.destroy(id)
  engine.editor.addUndoStep()
  engine.editor._update()
  engine.editor.undo()
  engine.block.select(texts[0]!)
  engine.editor._update()
  expect([engine.editor.getEditMode(), seen(), written()]).toEqual(['zv.zelvan.ai.editMode', ['New', 'New'], old])
  callbacks().applyCallbacks!.onApply()
  expectFreedom()
  expect(written()).toEqual(['New', 'New'])
})

test('a run whose editor is closed ends in silence', async () => {
  const { result, answer } = startRun()
  await answer(({ give }) => give('New'))
  engine.dispose()
  await answer(({ give }) => give('Newer'))
  expect(await result).toMatchObject({ status: 'aborted' })
  expect(notices).toEqual([])
})

describe('in an engine that shows nothing beside the design', () => {
  beforeEach(() => leaveNeededOperations(engine))

  test('a text is in its blocks while it waits, and can be compared, refused and accepted', async () => {
    await startWithResult()
    expect([written(), engine.editor.getEditMode()]).toEqual([['New', 'New'], 'zv.zelvan.ai.editMode'])
    callbacks().applyCallbacks!.onBefore()
    expect([seen(), written()]).toEqual([old, old])
    callbacks().applyCallbacks!.onAfter()
    expect(written()).toEqual(['New', 'New'])
    callbacks().applyCallbacks!.onCancel()
    expectFreedom()
    expect([written(), engine.block.getTextColors(texts[0]!).length]).toEqual([old, 2])
    expect(texts.flatMap((id) => engine.block.findAllMetadata(id))).toEqual([])

    await startWithResult()
    callbacks().applyCallbacks!.onApply()
    expectFreedom()
    engine.editor.undo()
    expect([written(), pageName()]).toEqual([old, 'Market'])
    engine.editor.redo()
    expect(written()).toEqual(['New', 'New'])
  })

  test('an undo ends a run', async () => {
    const { result, answer } = startRun()
    await answer(({ give }) => give('New'))
    engine.editor.undo()
    engine.editor._update()
    expect(await result).toMatchObject({ status: 'aborted' })
    expectFreedom()
    expect(written()).toEqual(old)
  })
})
