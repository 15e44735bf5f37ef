/*
 * Tests with pseudo-random edits that timeline rows can be read and written back without loss. For
 * each seed a film is built, and twenty operations are drawn and tried on it, with a rewrite of
 * the rows after each. Every operation that reports a change adds an undo step and a snapshot, and
 * in the end undo has to lead back through the snapshots in reverse.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { createBackgroundTrack, isGroupBlock } from 'editor-kit/ui/design-rules'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import {
  canSplitAt,
  getShownTimeRange,
  insertPushClip,
  moveClipToAdjacentTrack,
  moveClipToNewTrack,
  nudgeClipToFreeGap,
  pageTimelineTracks,
  splitClipAt,
  trimClipEdgeByStep,
  writeTimelineTracks,
} from '.'
import { pageInTime } from './testing/pageInTime'

let engine: TrelvoEngine

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

/** A film with a background, clips over it that transitions join, a group in a group, a sound and captions. */
function createFilm(): BlockId {
  const { block } = engine
  const { page, addClip, addTrack, addGroup } = pageInTime(engine)
  const background = createBackgroundTrack(engine, page)
  for (const duration of [4, 3, 5]) addClip([0, duration], background)
  const [overlays] = addTrack([0, 2], [2, 3], [5, 2])
  for (const track of [background, overlays]) {
    // The last of the three clips gets no transition, as no clip follows it.
    const [first, second] = block.getChildren(track)
    for (const clip of [first!, second!]) block.setTransition(clip, block.createTransition('push'))
  }
  addClip([1, 4], page, 'text')
  // The groups fit their members exactly: the later clip of the inner one runs from 1 to 3, so
  // that group lasts 3 seconds.
  const inner = addGroup([1, 3], [addClip([0, 2]), addClip([1, 2], page, 'text')])
  addGroup([0, 5], [inner, addClip([0, 5])])
  addClip([0, 9], page, 'audio')
  const captions = block.create('captionTrack')
  block.appendChild(page, captions)
  for (const start of [0, 2]) addClip([start, 2], captions, 'caption')
  return page
}

type Layer = readonly [type: string, start: number, duration: number, ...layers: unknown[]]

/** All that a person would notice of a page, without the ids. */
function layersOf(id: BlockId): Layer {
  // A time that a block doesn't support counts as 0. Children keep their order, so a mere change
  // of stacking makes two snapshots differ as well.
  const { block } = engine
  const times = [
    block.supportsTimeOffset(id) ? block.getTimeOffset(id) : 0,
    block.supportsDuration(id) ? block.getDuration(id) : 0,
  ] as const
  return [block.getType(id), ...times, ...block.getChildren(id).map(layersOf)]
}

/** Always the same numbers between 0 and 1 for the same seed. */
function randomFrom(seed: number): () => number {
  // The state must not become 0, or it would stay there. Seed 7919 gives 7919 * 16807 = 133094633
  // first, about 0.062. The result stays below 1, so an index drawn with it stays within its list.
  let state = seed
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}

test.each([1, 2, 3])('a film is read and written unchanged, also after twenty changes and their undo (%d)', (seed) => {
  const { block, editor } = engine
  const page = createFilm()
  const random = randomFrom(seed * 7919)
  const pick = <T>(items: readonly T[]): T => items[Math.floor(random() * items.length)]!
  const isClip = (id: BlockId) => block.supportsTimeOffset(id)
  // Goes down through tracks and groups, so clips in nested groups can be drawn too.
  const clipsIn = (id: BlockId): BlockId[] => block.getChildren(id).flatMap((child) => [child, ...clipsIn(child)])
  const operations = [
    (clip: BlockId) => nudgeClipToFreeGap(engine, page, clip, pick([-1, -0.1, 0.1, 1])),
    (clip: BlockId) => insertPushClip(engine, page, clip, pick([-1, 1])),
    (clip: BlockId) => moveClipToAdjacentTrack(engine, page, clip, pick(['up', 'down'])),
    (clip: BlockId) => moveClipToNewTrack(engine, page, clip, pick(['up', 'down'])),
    (clip: BlockId) => trimClipEdgeByStep(engine, page, clip, pick([-0.1, 0.1]), pick(['in', 'out'])),
    (clip: BlockId) => {
      // Splitting reports whether it did anything, as the other operations do with their result,
      // because the loop below relies on that answer.
      const { start, end } = getShownTimeRange(engine, clip)
      const time = start + random() * (end - start)
      const isSplit = !isGroupBlock(engine, clip) && canSplitAt(engine, clip, time)
      if (isSplit) splitClipAt(engine, clip, time)
      return isSplit
    },
  ]
  const rewrite = () => {
    const rows = pageTimelineTracks(engine, page)
    writeTimelineTracks(engine, page, rows)
    expect(pageTimelineTracks(engine, page)).toEqual(rows)
  }
  // The first rewrite comes before the first undo step and snapshot, so whatever it settles
  // belongs to the starting state.
  rewrite()
  editor.addUndoStep()

  const states = [layersOf(page)]
  for (let count = 0; count < 20; count++) {
    const clip = pick(clipsIn(page).filter(isClip))
    const isChanged = pick(operations)(clip)
    const state = layersOf(page)
    // An operation that returns false must have left the page as the last snapshot shows it, and
    // it adds no undo step.
    if (isChanged) {
      editor.addUndoStep()
      expect(state).not.toEqual(states.at(-1))
      states.push(state)
    } else expect(state).toEqual(states.at(-1))
    rewrite()
    expect(layersOf(page), 'written unchanged').toEqual(state)
  }
  // The newest state is the one the page is in, so each state is compared before its undo.
  for (const state of states.toReversed()) {
    expect(layersOf(page)).toEqual(state)
    editor.undo()
  }
})
