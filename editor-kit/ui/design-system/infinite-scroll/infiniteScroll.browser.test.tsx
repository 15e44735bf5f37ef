import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { InfiniteScrollAnchor } from '.'

function Pages({ count }: { count: number }) {
  const [loaded, setLoaded] = useState(0)
  const [isLoading, setLoading] = useState(false)
  const load = () => {
    setLoading(true)
    setTimeout(() => {
      setLoaded((pages) => pages + 1)
      setLoading(false)
    }, 30)
  }
  return (
    <div style={{ height: 200, overflow: 'auto' }} data-loaded={loaded}>
      <div style={{ height: 100 * loaded }} />
      <InfiniteScrollAnchor onLoad={load} isLoading={isLoading} hasMoreToLoad={loaded < count} />
    </div>
  )
}

test('pages load until the end is far enough away, and then as one comes near it', async () => {
  const { target } = await showPart(<Pages count={7} />)
  const list = target.querySelector<HTMLElement>('[data-loaded]')!
  const loaded = () => Number(list.dataset.loaded)
  await expect.poll(loaded).toBe(5)
  list.scrollTop = 100
  await expect.poll(loaded).toBe(6)
  list.scrollTop = 1000
  await expect.poll(loaded).toBe(7)
})
