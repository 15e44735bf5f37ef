/*
 * Runs the clip commands on a real engine and compares the film, the events, the focus and the
 * selection afterwards. A case writes its film in words, one string for each track, with the start
 * and end of its clips in seconds. Only the facade around the engine is mocked.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { filmInWords } from 'editor-kit/ui/clips/testing/filmInWords'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { clipActions } from './clipActions'

/**
 * One engine serves all cases; each case builds its own film in it.
 */
let engine: TrelvoEngine

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

type Action = keyof ReturnType<typeof clipActions>
/**
 * Without `after`, the command has to leave the film as it was, with no event and no change of
 * focus.
 */
type Case = readonly [action: Action, selected: string, before: readonly string[], after?: readonly string[]]

/** What happens to a film, whose selected clips are named in the order in which they were selected. */
const cases: readonly Case[] = [
  ['timeline.clip.moveEarlier', 'B', ['A 0-1, B 2-3'], ['A 0-1, B 1.9-2.9']],
  ['timeline.clip.moveEarlier', 'A', ['A 0-1, B 2-3']],
  ['timeline.clip.moveEarlierExtended', 'B', ['A 0-1, B 1.5-3, C 4-5']],
  ['timeline.clip.moveLater', 'A', ['A 0-1, B 2-3'], ['A 0.1-1.1, B 2-3']],
  ['timeline.clip.moveLater', 'AB', ['A 0-1, B 1-2, C 3-4'], ['A 0.1-1.1, B 1.1-2.1, C 3-4']],
  ['timeline.clip.moveEarlier', 'BA', ['A 1-2, B 2-3'], ['A 0.9-1.9, B 1.9-2.9']],
  ['timeline.clip.moveLaterExtended', 'Ab', ['A 0-1', 'b 0-1'], ['A 1-2', 'b 1-2']],
  ['timeline.clip.insertPushEarlier', 'B', ['A 0-2, B 2-5'], ['B 0-3, A 3-5']],
  ['timeline.clip.insertPushLater', 'AB', ['A 0-1, B 1-2, C 2-3'], ['C 2-3, A 3-4, B 4-5']],
  ['timeline.clip.insertPushLater', 'B', ['A 0-2, B 2-5']],
  ['timeline.clip.moveToTrackAbove', 'CB', ['A 0-1', 'B 1-2', 'C 2-3'], ['A 0-1, B 1-2', 'C 2-3']],
  ['timeline.clip.moveToTrackAbove', 'A', ['A 0-1', 'B 2-3']],
  ['timeline.clip.moveToTrackBelow', 'A', ['A 0-1', 'B 2-3'], ['A 0-1, B 2-3']],
  ['timeline.clip.newTrackAbove', 'AB', ['A 0-1, B 1-2, C 2-3'], ['A 0-1', 'B 1-2', 'C 2-3']],
  ['timeline.clip.newTrackBelow', 'A', ['A 0-1', 'B 2-3']],
  ['trim.moveInEarlier', 'A', ['A 0-1']],
  ['trim.moveInEarlier', 'AB', ['A 0-1, B 2-3'], ['A 0-1, B 1.9-3']],
  ['trim.moveInLater', 'A', ['A 0-1'], ['A 0.1-1']],
  ['trim.moveOutEarlier', 'A', ['A 0-0.1']],
  ['trim.moveOutLater', 'Ab', ['A 0-1', 'b 0-1'], ['A 0-1.1', 'b 0-1.1']],
]

test.each(cases.map((each) => ({ name: each.slice(0, 3).join(' '), each })))('$name', ({ each }) => {
  const [action, selected, before, after] = each
  const { block } = engine
  const film = filmInWords(engine, ...before)
  // Every character is the name of one clip, so `Ab` selects clip A and then clip b.
  const [first, ...others] = [...selected].map((name) => film.clips[name]!)
  block.select(first!)
  for (const id of others) block.setSelected(id, true)
  const emit = vi.fn()
  const requestFocus = vi.fn()
  const facade = { engine, requestFocus, getUIEventEmitter: () => ({ emit }) }
  clipActions(facade as unknown as Parameters<typeof clipActions>[0])[action]()
  expect(film.read()).toEqual(after ?? before)
  // The direction has to follow `move` directly, so `moveToTrackAbove` and `trim.moveInEarlier`
  // don't count as moves and expect the property event.
  const isMove = /move(Earlier|Later)|insertPush/.test(action)
  const isTrim = action.startsWith('trim.')
  expect(emit.mock.calls).toEqual(after ? [[isMove ? 'action.block.move' : 'action.property.update']] : [])
  // Focus goes to the clip selected first, even where another has to move first, as in the case
  // `BA`. Trimming leaves the focus alone.
  expect(requestFocus.mock.calls).toEqual(after && !isTrim ? [[first]] : [])
  // The selection has to keep its clips and their order through the command.
  expect(block.findAllSelected()).toEqual([first, ...others])
})
