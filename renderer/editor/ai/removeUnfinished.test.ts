import { placeholderMetadataKey } from 'ai-plugins/core'
import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test, vi } from 'vitest'
import { removeUnfinished } from './removeUnfinished'

test('a design opens without what was still being made', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block } = engine
  const [made, unfinished] = [block.create('graphic'), block.create('graphic')]
  block.setMetadata(unfinished, placeholderMetadataKey, 'true')
  removeUnfinished(engine)
  expect([made, unfinished].map((id) => block.isValid(id))).toEqual([true, false])
})
