/*
 * Runs one generation that succeeds and one that fails through GenerationsUnderWay on a real
 * engine, and follows the reported work from generating through undecided to none.
 */
import { quickActionMetadataKey } from 'ai-plugins/core'
import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test, vi } from 'vitest'
import { GenerationsUnderWay } from './GenerationsUnderWay'
import { whenDecided } from './generation/whenSettled'

test('an editor is at work until a result is there, and the person has decided about it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block, editor } = engine
  const text = block.create('text')
  const generations = new GenerationsUnderWay(engine)
  const told = vi.fn()
  generations.onChange = told
  // Updates the engine on each poll, because `add` goes on only after the next engine update.
  const expectWork = (work: string) =>
    expect
      .poll(() => {
        editor._update()
        return told.mock.lastCall
      })
      .toEqual([work])

  block.setMetadata(text, quickActionMetadataKey, '{}')
  generations.add(Promise.resolve(), () => whenDecided(engine, [text]))
  generations.add(Promise.reject(new Error('Out of paint')), () => Promise.resolve())
  // Both calls count up before their first await, but `tell` reports changes only, so two
  // generations give one call.
  expect(told).toHaveBeenCalledExactlyOnceWith('generating')
  await expectWork('undecided')
  block.removeMetadata(text, quickActionMetadataKey)
  await expectWork('none')
})
