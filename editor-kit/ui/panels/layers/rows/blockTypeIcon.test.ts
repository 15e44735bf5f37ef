/*
 * Checks blockTypeIcon on a real engine with a text, a bare graphic and a cutout.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { expect, onTestFinished, test } from 'vitest'
import { blockTypeIcon } from './blockTypeIcon'

test('blocks without a fill or a shape have their icons, too', async () => {
  const engine = await TrelvoEngine.init()
  // Registered right after the start, so the engine is released even if an expectation fails.
  onTestFinished(() => engine.dispose())
  const { block } = engine
  const blocks = [block.create('text'), block.create('graphic'), block.createCutoutFromPath('M0 0L9 0L9 9Z')]
  expect(blocks.map((id) => blockTypeIcon(engine, id))).toEqual([
    '@zelvan/Text',
    '@zelvan/ColorFill',
    '@zelvan/ColorFill',
  ])
})
