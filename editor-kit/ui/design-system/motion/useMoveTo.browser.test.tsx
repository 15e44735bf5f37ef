/*
 * Mounts a small component that uses the hook, moves its element through the function the hook
 * returns, and measures where it stands. Then it unmounts the component and checks that no
 * animation is left on the element.
 */
import { useImperativeHandle, useRef } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { useMoveTo } from './useMoveTo'

type MoveTo = ReturnType<typeof useMoveTo>

function Moved({ ref }: { readonly ref: { current: MoveTo | null } }) {
  const element = useRef<HTMLDivElement>(null)
  const moveTo = useMoveTo(element)
  // Passes the hook's function out to the test, which calls it from outside React.
  useImperativeHandle(ref, () => moveTo)
  return <div ref={element} style={{ position: 'fixed', left: 10, top: 20 }} />
}

test('an element stands where it was last moved to, on the pixel, and nothing keeps it once it has gone', () => {
  const host = document.body.appendChild(document.createElement('div'))
  const root = createRoot(host)
  const moveTo = { current: null as MoveTo | null }
  // `flushSync` finishes the render at once, so the element and the ref are there for the next
  // lines.
  flushSync(() => root.render(<Moved ref={moveTo} />))
  const element = host.firstElementChild!
  const places = [
    [300, 45],
    [-7, 1234],
    [0, 0.5],
  ].map(([x, y]) => {
    moveTo.current!(x!, y!)
    const { left, top } = element.getBoundingClientRect()
    return [left, top]
  })
  expect(places).toEqual([
    [310, 65],
    [3, 1254],
    [10, 20.5],
  ])
  // The hook's cleanup has run by the time this returns.
  flushSync(() => root.unmount())
  expect(element.getAnimations()).toEqual([])
  host.remove()
})
