/*
 * Checks the following of a list against real layout and real scroll events. Redrawing scrolls
 * before `show` returns, so those positions are read at once, whereas scroll and resize events
 * arrive later and are polled for. The fade properties often serve as the sign that such an event
 * has been handled.
 */
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { useFollowLatest } from '../index'

/**
 * Rows are 50 pixels high in a box of 300, so 20 of them make 1000 and leave 700 to scroll.
 */
const Messages = ({ of, count }: { readonly of: string; readonly count: number }) => {
  const { container, content, followLatest } = useFollowLatest(of, count)
  return (
    <>
      <div ref={container} id="list" style={{ height: 300, overflow: 'auto' }}>
        <div ref={content}>
          {Array.from({ length: count }, (_, index) => (
            <p key={index} style={{ height: 50 }} />
          ))}
        </div>
      </div>
      <button type="button" onClick={followLatest} />
    </>
  )
}
const list = () => document.querySelector<HTMLElement>('#list')!
const below = () => list().scrollHeight - list().scrollTop - list().clientHeight

test('a list follows its latest entry until the reader scrolls away, and then again on their return', async () => {
  const draw = show(<Messages of="a" count={20} />)
  expect(below()).toBe(0)
  draw(<Messages of="a" count={22} />)
  expect(below()).toBe(0)

  // One pixel past the 100 that still count as near the end, so this is just enough to stop the
  // following.
  list().scrollTop -= 101
  // Waits until the scroll event was handled. Drawing earlier would find the list still following
  // and pull it back to the end.
  await expect.poll(() => list().style.getPropertyValue('--fade-bottom')).toBe('32px')
  draw(<Messages of="a" count={24} />)
  // The 101 pixels scrolled away plus two new rows of 50.
  expect(below()).toBe(201)

  document.querySelector('button')?.click()
  expect(below()).toBe(0)
  await expect.poll(() => list().style.getPropertyValue('--fade-bottom')).toBe('0px')
  // The end no longer fades, but rows are still hidden above, so the attribute stays.
  expect(list().hasAttribute('data-fade')).toBe(true)

  list().scrollTop = 0
  await expect.poll(() => list().style.getPropertyValue('--fade-top')).toBe('0px')
  // The count is the same and only the list's name differs, which alone makes it follow again.
  draw(<Messages of="b" count={24} />)
  await expect.poll(below).toBe(0)
})

test('an entry that grows late, as a picture does, keeps the list at its end', async () => {
  show(<Messages of="a" count={20} />)
  list().querySelector('p')!.style.height = '500px'
  // Nineteen rows of 50 and one of 500. Nothing is drawn again here, so only the observed size can
  // bring the list to its end.
  await expect.poll(() => list().scrollHeight).toBe(1450)
  await expect.poll(below).toBe(0)
})

test('what the reader opens stays where it is', async () => {
  show(<Messages of="a" count={20} />)
  const entry = list().querySelector<HTMLElement>('p:last-child')!
  // The attribute makes the click count as unfolding, so the growth that follows is not taken for
  // a new entry.
  entry.ariaExpanded = 'false'
  const { scrollTop } = list()
  entry.addEventListener('click', () => {
    entry.style.height = '500px'
  })
  entry.click()
  // The entry grew by 450 pixels below the view, so the lower edge fades fully while the position
  // holds.
  await expect.poll(() => list().style.getPropertyValue('--fade-bottom')).toBe('32px')
  expect(list().scrollTop).toBe(scrollTop)
})

test('a notice below the list moves nothing in it', async () => {
  show(
    <div style={{ display: 'flex', flexDirection: 'column', height: 300 }}>
      <Messages of="a" count={20} />
      <p id="notice" style={{ flex: 'none' }} />
    </div>,
  )
  // Once its first size has been told.
  await new Promise((told) => requestAnimationFrame(() => setTimeout(told)))
  const { scrollTop } = list()
  // At 40 the notice takes room from the list and hides 40 pixels, which fade as 32; at 0 the room
  // returns. The position must hold both ways.
  for (const height of [40, 0]) {
    document.querySelector<HTMLElement>('#notice')!.style.height = `${height}px`
    await expect.poll(() => list().style.getPropertyValue('--fade-bottom')).toBe(height ? '32px' : '0px')
    expect(list().scrollTop).toBe(scrollTop)
  }
})
