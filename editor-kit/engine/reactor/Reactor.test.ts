/*
 * Runs the reactor over a small object whose numbers change either through `set`, which is marked
 * as a setter, or unannounced through the `values` map. Reactions track reads,
 * `updateDirtyReactions` calls their handlers, and the tests count calls and reads. Several flush
 * twice, since a change told again would show only at the second flush.
 */
import { getter, setter } from 'editor-kit/api'
import { expect, test, vi } from 'vitest'
import { Reactor } from './Reactor'

/** An API object over two numbers, with counted reads. */
class Numbers {
  values = new Map([
    [1, 10],
    [2, 20],
  ])
  reads = 0
  get = getter()((id: number): number => {
    this.reads++
    const value = this.values.get(id)
    if (value === undefined) throw new Error(`no number ${id}`)
    return value
  })
  list(): number[] {
    return [...this.values.values()]
  }
  set(id: number, value: number): void {
    this.values.set(id, value)
  }
}
// Called as plain functions with their result dropped, so the mark has to reach the reactor by way
// of the method itself.
getter({ disabledInModes: ['Playback'] })(Numbers.prototype.list)
setter()(Numbers.prototype.set)

function setUp() {
  const reactor = new Reactor('Transform')
  const numbers = new Numbers()
  const undo = reactor.decorateObject(numbers)
  // `updated` tracks again on each call, as a reaction keeps only the reads of its last run. The
  // first read happens outside it, so its count begins at 0.
  const follow = (read: () => unknown) => {
    const reaction = reactor.createReaction('test')
    const updated = vi.fn(() => void reaction.track(read))
    reaction.track(read)
    const unsubscribe = reaction.subscribe(updated)
    return { updated, unsubscribe }
  }
  return { reactor, numbers, undo, follow }
}

test('a reaction hears once of a change in what it read, and never of other changes', () => {
  const { reactor, numbers, follow } = setUp()
  const first = follow(() => numbers.get(1) + numbers.get(1))
  const list = follow(() => numbers.list())
  // The second `get(1)` is answered without asking the object; `list` does not count its reads.
  expect(numbers.reads).toBe(1)

  numbers.set(2, 21)
  numbers.set(2, 22)
  reactor.updateDirtyReactions()
  reactor.updateDirtyReactions()
  expect([first.updated.mock.calls.length, list.updated.mock.calls.length]).toEqual([0, 1])

  // The value read was 10 and is 10 again at the flush, so nothing is told.
  numbers.values.set(1, 11)
  numbers.values.set(1, 10)
  reactor.updateDirtyReactions()
  expect(first.updated).not.toHaveBeenCalled()

  first.unsubscribe()
  numbers.set(1, 12)
  reactor.updateDirtyReactions()
  expect(first.updated).not.toHaveBeenCalled()
})

test('equal values keep their identity, and a read after a marked change is fresh', () => {
  const { reactor, numbers } = setUp()
  const reaction = reactor.createReaction()
  reaction.subscribe(() => {})
  const before = reaction.track(() => numbers.list())
  // Writes the value already there. `list` builds a new array, yet the former one comes back
  // because its content is equal.
  numbers.set(1, 10)
  expect(reaction.track(() => numbers.list())).toBe(before)
  reaction.track(() => {
    numbers.set(1, 5)
    expect(numbers.list()).toEqual([5, 20])
  })
})

test('a value read between two flushes and changed back is told', () => {
  const { reactor, numbers, follow } = setUp()
  const { updated } = follow(() => numbers.get(1))
  numbers.set(1, 11)
  // This call by hand reads the 11. Going back to 10 must then be told, although 10 is also what
  // was read first; that makes the second call.
  updated()
  numbers.set(1, 10)
  reactor.updateDirtyReactions()
  expect(updated).toHaveBeenCalledTimes(2)
})

test('a read that starts or stops failing is told once', () => {
  const { reactor, numbers, follow } = setUp()
  const { updated } = follow(() => {
    try {
      return numbers.get(3)
    } catch {
      return undefined
    }
  })
  const flush = () => {
    reactor.updateDirtyReactions()
    reactor.updateDirtyReactions()
    return updated.mock.calls.length
  }
  expect(flush()).toBe(0)
  numbers.set(3, 30)
  expect(flush()).toBe(1)
  numbers.values.delete(3)
  expect(flush()).toBe(2)
})

test('reads that are off in a mode wake their reaction after it', () => {
  const { reactor, numbers, follow } = setUp()
  const { updated } = follow(() => numbers.list())
  reactor.currentMode = 'Playback'
  numbers.set(1, 11)
  // The change is not told during Playback, but not lost either: one call follows the return to
  // Transform.
  reactor.updateDirtyReactions()
  expect(updated).not.toHaveBeenCalled()
  reactor.currentMode = 'Transform'
  reactor.updateDirtyReactions()
  expect(updated).toHaveBeenCalledTimes(1)
})

test('a reaction that subscribes after a flush still follows what it read before', async () => {
  const { reactor, numbers } = setUp()
  const reaction = reactor.createReaction()
  const updated = vi.fn()
  reaction.track(() => numbers.get(1))
  reactor.updateDirtyReactions()
  reaction.subscribe(updated)
  numbers.set(1, 11)
  // Taken before the flush; it notes the count when it resolves, by which time the handler must
  // have run.
  const next = reactor.nextReaction.then(() => updated.mock.calls.length)
  reactor.updateDirtyReactions()
  expect(await next).toBe(1)
})

test('a change that was told between a read and the subscription to it is told once more', () => {
  const { reactor, numbers, follow } = setUp()
  follow(() => numbers.get(1))
  // Both read before the change and subscribe after the flush that told the first follower. Their
  // own first call counts 1, so [2, 1] means that only the reader of number 1 is told, and once.
  const late = [1, 2].map((id) => {
    const reaction = reactor.createReaction()
    const updated = vi.fn(() => void reaction.track(() => numbers.get(id)))
    updated()
    return { reaction, updated }
  })
  numbers.set(1, 11)
  reactor.updateDirtyReactions()
  for (const { reaction, updated } of late) reaction.subscribe(updated)
  reactor.updateDirtyReactions()
  reactor.updateDirtyReactions()
  expect(late.map(({ updated }) => updated.mock.calls.length)).toEqual([2, 1])
})

test('the engine is asked only for what somebody still follows', () => {
  const { reactor, numbers, follow } = setUp()
  let id = 1
  const moving = follow(() => numbers.get(id))
  const staying = follow(() => numbers.get(1))
  // The first flush lets reactions track anew; only the reads of the second are counted.
  const readsOfFlush = () => {
    reactor.updateDirtyReactions()
    const before = numbers.reads
    reactor.updateDirtyReactions()
    return numbers.reads - before
  }
  expect(readsOfFlush()).toBe(1)
  // The new id counts only once `moving` tracks again, which the change of number 1 brings about;
  // then 1 and 2 are both asked for.
  id = 2
  numbers.set(1, 11)
  expect(readsOfFlush()).toBe(2)
  staying.unsubscribe()
  expect(readsOfFlush()).toBe(1)
  moving.unsubscribe()
  expect(readsOfFlush()).toBe(0)
})

test('a handler that throws ends the flush; the others hear of the change at the next one', () => {
  const { reactor, numbers, follow } = setUp()
  const broken = follow(() => numbers.get(1))
  const other = follow(() => numbers.get(1))
  broken.updated.mockImplementationOnce(() => {
    throw new Error('broken part')
  })
  numbers.set(1, 11)
  expect(() => reactor.updateDirtyReactions()).toThrow('broken part')
  reactor.updateDirtyReactions()
  // One call after two flushes: the change was neither lost nor told twice.
  expect(other.updated).toHaveBeenCalledTimes(1)
})

test('wrappers kept beyond the undoing refuse, and the object reads as before', () => {
  const { numbers, undo } = setUp()
  const { get, set } = numbers
  undo()
  expect(() => get(1)).toThrow('Disposed @getter proxy called')
  expect(() => set(1, 2)).toThrow('Disposed @setter proxy called')
  expect(numbers.get(1)).toBe(10)
  // Nothing that the decorating may have put in between stays in the prototype chain.
  expect(Object.getPrototypeOf(numbers)).toBe(Numbers.prototype)
})
