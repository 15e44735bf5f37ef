/*
 * Puts two results on a hand-made shelf and checks that `showAgain` gives back only the one whose
 * block still has the text it was made from.
 */
import { TrelvoEngine } from 'editor-kit'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { expect, onTestFinished, test } from 'vitest'
import { type UndecidedResult, UndecidedResults } from './UndecidedResults'

test('a suggestion for a text is shown again unless that says something else by now', async () => {
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const texts = ['See you\ntommorow', 'Sold out'].map((words) => {
    const id = block.create('text')
    block.setString(id, 'text/text', words)
    block.appendChild(page, id)
    return id
  })
  const result = { quickActionId: 'fix', output: { kind: 'text', text: 'See you tomorrow' } } as const
  // Both results name the same source. The first block still says that, but for a line break where
  // the source has a space; the second says "Sold out", so its result stays away.
  const left = texts.map((id): UndecidedResult => ({ block: block.getUUID(id), result, source: 'See you tommorow' }))
  const shelf = { all: async () => left, put: async () => {}, remove: async () => {} }
  const results = new UndecidedResults({ engine } as unknown as TrelvoEditorSDK, shelf, () => {})
  expect(await results.showAgain()).toEqual([[texts[0]]])
})
