/*
 * Checks, with a real engine, how the last clip of a track follows the page's end while a
 * transition is added, lengthened and removed. Each step builds on the state the one before it
 * left, so their order matters.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { expect, onTestFinished, test, vi } from 'vitest'
import { endWithPage } from './transitionEdits'

test('pictures that fill a film do so with a transition and with a longer one, and none is cut short', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  // Registered right after the engine starts, so it is disposed of even when an expectation fails.
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setDuration(page, 10)
  const track = block.create('track')
  block.appendChild(page, track)
  const [first, last] = [0, 1].map(() => {
    const clip = block.create('graphic')
    block.appendChild(track, clip)
    block.setDuration(clip, 5)
    return clip
  }) as [number, number]
  const transition = block.createTransition('push')
  const ends = () => {
    endWithPage(engine, first)
    return [block.getTimeOffset(last), block.getTimeOffset(last) + block.getDuration(last)]
  }
  block.setTransition(first, transition)
  // Two clips of 5 seconds overlap by 1, so the last starts at 4 and has grown to 6 seconds to
  // reach 10.
  expect(ends()).toEqual([4, 10])
  block.setDuration(transition, 2)
  // With 2 seconds of overlap it starts at 3 and lasts 7.
  expect(ends()).toEqual([3, 10])
  block.destroy(transition)
  // Without the transition it starts at 5 again and keeps its 7 seconds, which takes it to 12.
  expect(ends()).toEqual([5, 12])
  // Who wants to see the ground at the end has it.
  block.setDuration(last, 3)
  expect(ends()).toEqual([5, 8])
})
