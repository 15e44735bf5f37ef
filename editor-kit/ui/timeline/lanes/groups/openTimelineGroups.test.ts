/*
 * Drives the state machine of the open groups without React or an engine, by sending it events and
 * reading its context. A small harness starts a fresh actor for each test and turns its maps into
 * plain arrays and objects that can be compared. Time is faked, so that the half second after
 * which motion ends by itself can be stepped through exactly.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createActor } from 'xstate'
import { openTimelineGroups } from './openTimelineGroups'

const [inner, outer, other, clip] = [1, 2, 3, 4]

beforeEach(() => {
  vi.useFakeTimers()
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => void vi.useRealTimers()
})

function start(reducedMotion = false) {
  const actor = createActor(openTimelineGroups, { input: { reducedMotion } }).start()
  const context = () => actor.getSnapshot().context
  return {
    actor,
    context,
    press: (group: number) => actor.send({ type: 'chevron.pressed', group }),
    select: (selection: number[], ...around: number[]) =>
      actor.send({ type: 'selection.changed', selection, around: new Set(around) }),
    edit: (editing: boolean) => actor.send({ type: 'edit.changed', editing }),
    open: () => [...context().open.keys()],
    motion: () => Object.fromEntries(context().motion),
  }
}

test('groups open around a selection and close behind it, unless a person opened them', () => {
  const groups = start()
  groups.select([clip], inner, outer)
  expect([groups.open(), [...groups.context().revealing]]).toEqual([
    [inner, outer],
    [inner, outer],
  ])
  // The first press closes the group and the second opens it again, now for the reason 'chevron',
  // so it outlasts the empty selection below.
  groups.press(inner)
  groups.press(inner)
  const { open } = groups.context()
  // The selected group itself counts as not left, so nothing changes and even the map stays the
  // same object.
  groups.select([outer])
  expect(groups.context().open).toBe(open)
  groups.select([])
  expect(groups.open()).toEqual([inner])
  groups.actor.send({ type: 'scene.changed' })
  expect([groups.open(), groups.motion()]).toEqual([[], {}])
})

test('a selection made during an edit counts when that ends, the last one only', () => {
  const groups = start()
  groups.edit(true)
  groups.select([clip], inner)
  groups.select([clip], outer)
  expect(groups.open()).toEqual([])
  groups.edit(false)
  expect(groups.open()).toEqual([outer])
})

test('motion ends when its rows say so, or after half a second without anything new', () => {
  const groups = start()
  groups.press(inner)
  vi.advanceTimersByTime(400)
  // This press starts the half second again. At 800 ms only 400 of it have passed, and 100 more
  // end the motion of the outer group.
  groups.press(outer)
  vi.advanceTimersByTime(400)
  // A group that isn't moving may be named too and is passed over.
  groups.actor.send({ type: 'rows.animated', groups: [inner, other] })
  expect(groups.motion()).toEqual({ [outer]: 'opening' })
  vi.advanceTimersByTime(100)
  expect([groups.motion(), groups.actor.getSnapshot().value]).toEqual([{}, 'still'])
})

test('with reduced motion groups open at once', () => {
  const groups = start(true)
  groups.press(inner)
  expect([groups.open(), groups.motion(), groups.actor.getSnapshot().value]).toEqual([[inner], {}, 'still'])
})
