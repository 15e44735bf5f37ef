import { placeholderMetadataKey, quickActionMetadataKey } from 'ai-plugins/core'
import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test, vi } from 'vitest'
import { removeUnfinished } from './removeUnfinished'

test('a design opens without what was still being made, and what was being changed is free', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block } = engine
  const [made, unfinished] = [block.create('graphic'), block.create('graphic')]
  block.setMetadata(unfinished, placeholderMetadataKey, 'true')
  block.setMetadata(made, quickActionMetadataKey, '{}')
  removeUnfinished(engine)
  expect([made, unfinished].map((id) => block.isValid(id))).toEqual([true, false])
  expect(block.findAllMetadata(made)).toEqual([])
})
