import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test, vi } from 'vitest'
import { whenDecided } from '../ai/generation/whenSettled'
import { WorkUnderWay } from './WorkUnderWay'

test('an editor is at work until a result is there, and the person has decided about it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block, editor } = engine
  const text = block.create('text')
  const underWay = new WorkUnderWay(engine)
  const told = vi.fn()
  underWay.onChange = told
  const expectWork = (work: string) =>
    expect
      .poll(() => {
        editor._update()
        return told.mock.lastCall
      })
      .toEqual([work])

  const standIn = block.createStandIn(text)
  underWay.add('generating', Promise.resolve(), () => whenDecided(engine, [text]))
  underWay.add('generating', Promise.reject(new Error('Out of paint')), () => undefined)
  expect(told).toHaveBeenCalledExactlyOnceWith('generating')
  await expectWork('undecided')
  block.destroy(standIn)
  await expectWork('none')
})
