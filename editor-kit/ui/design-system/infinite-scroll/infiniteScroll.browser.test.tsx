/*
 * Lets the anchor fill a scrolling box 200 pixels high in a real browser, where each loaded page
 * adds 100 pixels, and reads the number of pages from `data-loaded`.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { InfiniteScrollAnchor } from '.'

function Pages({ count, delay }: { count: number; delay: number }) {
  const [loaded, setLoaded] = useState(0)
  const [isLoading, setLoading] = useState(false)
  const arrive = () => {
    setLoaded((pages) => pages + 1)
    setLoading(false)
  }
  const load = () => {
    setLoading(true)
    // With a delay of 0 both changes of `isLoading` fall into one batch, so the anchor never sees
    // it true.
    if (delay > 0) setTimeout(arrive, delay)
    else arrive()
  }
  return (
    <div style={{ height: 200, overflow: 'auto' }} data-loaded={loaded}>
      <div style={{ height: 100 * loaded }} />
      <InfiniteScrollAnchor onLoad={load} isLoading={isLoading} hasMoreToLoad={loaded < count} />
    </div>
  )
}

test.each([30, 0])(
  'pages that take %d ms load until the end is far enough away, and then as one comes near it',
  async (delay) => {
    const { target } = await showPart(<Pages count={7} delay={delay} />)
    const list = target.querySelector<HTMLElement>('[data-loaded]')!
    const loaded = () => Number(list.dataset.loaded)
    await expect.poll(loaded).toBe(5)
    list.scrollTop = 100
    await expect.poll(loaded).toBe(6)
    // The browser stops at the greatest offset there is; page seven then makes `hasMoreToLoad`
    // false.
    list.scrollTop = 1000
    await expect.poll(loaded).toBe(7)
  },
)
