/*
 * Drives a real engine through overlapping, failing and undecided tasks and checks which state
 * listeners are told. Results arrive only as the engine updates, so the order of the steps
 * matters: each task has to settle before the next expectation.
 */
import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test, vi } from 'vitest'
import { WorkUnderWay } from './WorkUnderWay'

test('an editor is at work until a result is there, and the person has decided about it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { editor } = engine
  const underWay = new WorkUnderWay(engine)
  const [told, placed] = [vi.fn(), vi.fn()]
  underWay.onChange = told
  underWay.onResult = placed
  const expectWork = (work: string) =>
    expect
      .poll(() => {
        // A task counts as finished only after an engine update, so each poll runs one by hand.
        editor._update()
        return told.mock.lastCall
      })
      .toEqual([work])

  underWay.add(
    'generating',
    Promise.resolve().then(() => {
      underWay.leaveUndecided(true)
      return 'undecided'
    }),
  )
  // Two tasks are now counted as generating, but the state stays the same, so the listener hears
  // of it once.
  underWay.add('generating', Promise.reject(new Error('Out of paint')))
  expect(told).toHaveBeenCalledExactlyOnceWith('generating')
  await expectWork('undecided')
  underWay.leaveUndecided(false)
  await expectWork('none')
  expect(placed).not.toHaveBeenCalled()
  underWay.see(false)
  // Out of sight, a failure stays as 'undecided' until the editor is seen again.
  underWay.add('uploading', Promise.reject(new Error('Too large')))
  await expectWork('undecided')
  underWay.see(true)
  expect(told).toHaveBeenLastCalledWith('none')
  underWay.add('uploading', Promise.resolve())
  await expect.poll(() => [editor._update(), placed.mock.calls.length]).toEqual([undefined, 1])
})
