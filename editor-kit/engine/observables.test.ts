/*
 * Settles when listeners are called and, just as much, when they are not: equal values and
 * combined results that stay the same are silent. `dequal` compares content where fresh objects
 * would differ by identity.
 */
import { dequal } from 'dequal'
import { expect, test, vi } from 'vitest'
import { combineObservables, createDerivedObservable, createEmitter, createObservable } from './observables'

test('an observable tells its listeners of other values only, and a new one at once when asked', () => {
  const size = createObservable({ x: 1 }, { equals: dequal, emitOnSubscribe: true })
  const heard = vi.fn()
  const unsubscribe = size.subscribe(heard)
  size.update({ x: 1 })
  size.update({ x: 2 })
  unsubscribe()
  size.update({ x: 3 })
  expect(heard.mock.calls).toEqual([[{ x: 1 }], [{ x: 2 }]])
})

test('a derived observable listens to its source only while somebody listens to it', () => {
  const source = createEmitter()
  let sourceListeners = 0
  let zoom = 1
  const derived = createDerivedObservable(
    () => zoom,
    (value) => {
      zoom = value
    },
    (listener) => {
      sourceListeners++
      const stop = source(listener)
      return () => {
        sourceListeners--
        stop()
      }
    },
  )
  const heard = vi.fn()
  // Both subscriptions share one listener at the source, and the count is back at 0 once both have
  // stopped.
  const stops = [derived.subscribe(heard), derived.subscribe(() => {})]
  source.emit()
  // Writing alone tells nobody; `heard` gets the 2 only when the source emits.
  derived.update(2)
  source.emit()
  for (const stop of stops) stop()
  derived.update(3)
  source.emit()
  expect([heard.mock.calls, derived.value(), sourceListeners]).toEqual([[[2]], 3, 0])
})

test('a combined value is silent when a change does not reach it', () => {
  const clamp = createObservable({ scene: 1, scroll: { x: 0 } })
  const scroll = combineObservables([clamp], ({ scroll }) => ({ ...scroll }), dequal)
  const heard = vi.fn()
  scroll.subscribe(heard)
  const before = scroll.value()
  clamp.update({ scene: 2, scroll: { x: 0 } })
  // `combine` spreads a new object each time, but an equal one gives way to the one held.
  expect(scroll.value()).toBe(before)
  clamp.update({ scene: 2, scroll: { x: 5 } })
  expect(heard.mock.calls).toEqual([[{ x: 5 }]])
})
