/*
 * Runs `removeUnfinished` over three graphics with marks in their metadata: one changed by a quick
 * action, one empty place and one place with a picture.
 */
import { placeholderMetadataKey, quickActionMetadataKey } from 'ai-plugins/core'
import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test, vi } from 'vitest'
import { removeUnfinished } from './removeUnfinished'

test('a design opens without places that are still empty, and with all that was put into others', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block } = engine
  const [changed, empty, filled] = [quickActionMetadataKey, placeholderMetadataKey, placeholderMetadataKey].map(
    (key) => {
      const id = block.create('graphic')
      block.setFill(id, block.createFill('image'))
      block.setMetadata(id, key, '"run"')
      return id
    },
  ) as [number, number, number]
  block.setString(block.getFill(filled), 'fill/image/imageFileURI', 'own.png')
  removeUnfinished(engine)
  // `false` stands for a block that is gone, `[]` for one that is there without marks. The changed
  // block stays though it has no picture.
  expect([changed, empty, filled].map((id) => block.isValid(id) && block.findAllMetadata(id))).toEqual([[], false, []])
})
