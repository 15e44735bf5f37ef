/*
 * Checks the sidebar list in a real browser, since the moving title depends on measured widths.
 * Each test draws the list at a fixed width of 240 pixels with ten made-up chats and overrides
 * only the props it is about. The status test redraws one mounted list, because what finished
 * unseen is known only by comparing successive renders.
 */
import type { DesignSummary } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { RecentChats, type RecentChatsProperties } from './RecentChats'

/**
 * A higher index is a later edit, so d9 is the newest, and d0 and d1 are the two that fall outside
 * the latest eight.
 */
const designs: readonly DesignSummary[] = Array.from({ length: 10 }, (_, index) => ({
  id: `d${index}`,
  title: index === 9 ? 'A title that is much too long for the narrow row it stands in' : `Chat ${index}`,
  revision: 1,
  updatedAt: index,
}))

const list = (properties: Partial<RecentChatsProperties>) => (
  <div style={{ width: 240 }}>
    <RecentChats
      designs={designs}
      styles={[]}
      runningJobs={[]}
      permissions={{}}
      signingIn={[]}
      openId={null}
      onOpen={() => {}}
      onShowAll={() => {}}
      {...properties}
    />
  </div>
)

// Nothing stored by one test may reach the next.
beforeEach(() => localStorage.clear())

test('the eight latest chats show, and how many more there are', async () => {
  show(list({}))
  // Ten chats less the eight shown leaves 2. The button is found by its label, which differs from
  // its visible text.
  await expect.element(page.getByRole('button', { name: 'Show all chats (2 more)' })).toHaveTextContent('Show more')
  await expect.element(page.getByTitle('Chat 2')).toBeInTheDocument()
  await expect.element(page.getByTitle('Chat 1', { exact: true })).not.toBeInTheDocument()
})

test('a chat that asks or is finished while the person looks elsewhere says so', async () => {
  const redraw = show(list({ runningJobs: [{ id: 'd8' }] }))
  await expect.element(page.getByRole('img', { name: 'Working' })).toBeVisible()
  const request = { id: 'p', server: 'notes', tool: 'update_page', fields: [], raw: '' }
  // The chat is still running here, so this also shows that a question outranks the working state.
  redraw(list({ runningJobs: [{ id: 'd8' }], permissions: { d8: [request] } }))
  await expect.element(page.getByRole('img', { name: 'Waiting for your answers' })).toBeVisible()
  // The job has left the running list while no chat is open, which counts as finished unseen.
  redraw(list({}))
  await expect.element(page.getByRole('img', { name: 'Done' })).toBeVisible()
  redraw(list({ openId: 'd8' }))
  await expect.element(page.getByRole('img', { name: 'Done' })).not.toBeInTheDocument()
})

test('only a title that is cut off moves under the pointer, as far as it is cut off', async () => {
  show(list({}))
  // Looked up afresh on each call, as the class comes and goes with the pointer.
  const moving = () => document.querySelector<HTMLElement>('.is-marquee')
  await page.getByTitle('Chat 8').hover()
  expect(moving()).toBeNull()
  await page.getByTitle(/much too long/).hover()
  const title = moving()!
  const overflow = title.scrollWidth - title.clientWidth
  // The shift is negative: a title 150 pixels too wide would move by -150px, to the left.
  expect(title.style.getPropertyValue('--marquee-shift')).toBe(`${-overflow}px`)
  expect(overflow).toBeGreaterThan(100)
  await page.getByTitle('Chat 8').hover()
  expect(moving()).toBeNull()
})
