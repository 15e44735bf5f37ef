/*
 * Tries the text actions in a real editor, from the click in the menu to the text in the block,
 * with a mocked provider in place of a model. The editor and the plugin are shared by the tests,
 * while `beforeEach` creates new text blocks and resets the mocks. Tests steer the provider
 * through `answer` and read what it was asked from `generate`.
 */
import type { GenerationProvider, TextOutput } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page as view } from 'vitest/browser'
import { TextGeneration } from '.'
import { textQuickActionOrder } from './quick-actions'

const answer = vi.fn<() => AsyncGenerator<TextOutput>>()
/**
 * Calls `answer` anew for each generation, so a test can replace the stream without touching the
 * provider that the plugin already holds.
 */
const generate = vi.fn<GenerationProvider['output']['generate']>(async () => answer())
const writer: GenerationProvider = {
  id: 'writer',
  kind: 'text',
  input: { quickActions: { supported: Object.fromEntries(textQuickActionOrder.map((id) => [id, true])) } },
  output: { generate, history: false },
}

let at: EditorAtWork
let texts: readonly BlockId[]
let furnishing: Promise<void> | undefined

beforeEach(async () => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue()
  at = await sharedEditor()
  const { trelvo, engine } = at
  // The promise is kept, so the plugin is added for the first test only and later ones just await
  // the same result.
  furnishing ??= trelvo.addPlugin(TextGeneration({ provider: async () => writer }))
  await furnishing
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['zv.zelvan.ai.text.canvasMenu'])
  // Forgets earlier calls but keeps the implementation, so `calls[0]` below belongs to the running
  // test.
  generate.mockClear()
  // Each piece holds the whole text so far, not an addition: the block must end as `New words`.
  answer.mockImplementation(async function* () {
    yield { kind: 'text', text: 'New' }
    yield { kind: 'text', text: 'New words' }
  })
  texts = [100, 400].map((y) => {
    const id = engine.block.create('text')
    engine.block.appendChild(at.page, id)
    engine.block.replaceText(id, 'Old <b>\nwords')
    engine.block.setPositionY(id, y)
    return id
  })
  // Closes the setup as a step of its own, so that one undo brings back the old text and not a
  // state before it.
  engine.editor.addUndoStep()
})

const button = (name: string) => view.getByRole('button', { name, exact: true })
const written = () => at.engine.block.getString(texts[0]!, 'text/text')

test.each([
  { path: ['Make Shorter'], tells: 'a text to shorten', extra: {} },
  { path: ['Change Tone', 'Humorous'], tells: '<desired_tone>\nhumorous\n<', extra: { type: 'humorous' } },
  { path: ['Translate', 'English (UK)'], tells: '<target_language>\nEnglish (UK)\n<', extra: { language: 'en_UK' } },
  { path: ['Change Text to...', 'Apply'], tells: '<change_text_to>\n a list \n<', extra: { customPrompt: ' a list ' } },
])('$path writes the selected text anew, as one step', async ({ path, tells, extra }) => {
  at.select(texts[0]!)
  await button('AI').click()
  await button(path[0]!).click()
  if (path.includes('Apply')) {
    await expect.element(button('Apply')).toBeDisabled()
    await view.getByRole('textbox').fill(' a list ')
  }
  if (path[1]) await button(path[1]).click()
  await button('Apply Generation').click()
  expect(written()).toBe('New words')
  const [input] = generate.mock.calls[0]!
  expect(input).toEqual({ prompt: expect.stringContaining(tells), ...extra })
  // Starting at `_text>` lets one check fit both `original_text` and `source_text`.
  expect(input.prompt).toContain('_text>\nOld <b>\nwords\n</')
  at.engine.editor.undo()
  expect(written()).toBe('Old <b>\nwords')
})

test('a failure is told, and nothing is offered for several texts', async () => {
  // Fails after a first piece has arrived, so the error comes in the middle of the stream.
  answer.mockImplementation(async function* () {
    yield { kind: 'text', text: 'New' }
    throw new Error('The writer is asleep')
  })
  at.select(texts[0]!)
  await button('AI').click()
  await button('Improve Writing').click()
  await expect.element(view.getByText('The writer is asleep')).toBeVisible()
  await expect.element(button('AI')).toBeEnabled()
  at.select(...texts)
  await expect.element(button('AI')).not.toBeInTheDocument()
})
