/*
 * Tests what keepStarts does to a row of clips after its transitions change, with and without
 * another clip that begins later. The helper `after` notes the row, makes the change, calls
 * keepStarts with the noted clips, and returns the new starts followed by the length of the page.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { pageInTime } from '../testing/pageInTime'
import { getClipsOfRow, keepStarts } from './keepStarts'

let engine: TrelvoEngine

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

/** Three pictures of two, one and four seconds, which set the film's length. */
function makeFilm() {
  const { block } = engine
  const { page, addClip } = pageInTime(engine)
  const track = block.create('track')
  block.appendChild(page, track)
  // With the track as the source of the page's duration, keepStarts acts only if something else
  // starts after 0.
  block.setPageDurationSource(page, track)
  const clips = [2, 1, 4].map((duration) => addClip([0, duration], track)) as [BlockId, BlockId, BlockId]
  const after = (change: () => unknown) => {
    const former = getClipsOfRow(engine, clips[0])
    change()
    keepStarts(engine, clips[0], former)
    return [...getClipsOfRow(engine, clips[0]).map(({ start }) => start), block.getDuration(page)]
  }
  return { page, clips, addClip, after }
}

test('pictures with a title that comes later stay in time with it, whatever becomes of their transitions', () => {
  const { block } = engine
  const { page, clips, addClip, after } = makeFilm()
  addClip([3, 2], page, 'text')
  const transitions = clips.map(() => block.createTransition('push'))
  const change = (index: number, seconds: number) => {
    block.setDuration(transitions[index]!, seconds)
    if (block.getTransition(clips[index]!) !== transitions[index])
      block.setTransition(clips[index]!, transitions[index]!)
  }
  expect(after(() => change(0, 0.5))).toEqual([0, 2, 3, 7])
  // Five seconds are longer than either clip that the second transition joins, and the starts have
  // to hold even so.
  expect(after(() => [change(0, 1), change(1, 5)])).toEqual([0, 2, 3, 7])
  expect(after(() => transitions.map((id) => block.destroy(id)))).toEqual([0, 2, 3, 7])
  expect(clips.map((id) => block.getDuration(id))).toEqual([2, 1, 4])
})

test('pictures alone get a shorter film with a transition, of which each lasts as long as before', () => {
  const { clips, after } = makeFilm()
  // Nothing else begins later, so keepStarts changes nothing: the overlap of half a second brings
  // the starts from 2 and 3 to 1.5 and 2.5, and the end from 7 to 6.5.
  expect(after(() => engine.block.setTransition(clips[0], engine.block.createTransition('push')))).toEqual([
    0, 1.5, 2.5, 6.5,
  ])
})
