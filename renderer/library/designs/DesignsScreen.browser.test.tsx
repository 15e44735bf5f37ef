/*
 * Tests the screen of saved designs in a browser: loading and retrying, deleting, choosing files
 * for a pack, and importing an earlier workspace. Each test draws the Screen wrapper, which fills
 * in harmless callbacks and holds the selection, and then works with the page by roles and names.
 * What the screen asks of its surroundings is seen in mocks that stand in for its callbacks.
 */
import { useState } from 'react'
import type { DesignSummary, LibraryDesign } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { DesignsScreen, type DesignsScreenProperties, type LibrarySelection } from './DesignsScreen'

/**
 * The uri follows from the title, so files within one test need different titles. The fields come
 * last and replace the defaults, as with a null thumbnail.
 */
const file = (title: string, fields: Partial<LibraryDesign> = {}): LibraryDesign => ({
  uri: `design:${title}`,
  title,
  thumbnail: 'data:,',
  savedAt: Date.now(),
  ...fields,
})

/**
 * Holds the selection as the owner of the screen does, since the screen only reports changes to
 * it. The given properties are spread last and win. The default load is a new function on each
 * render, which would start another load each time, so the tests pass one that stays the same.
 */
function Screen(properties: Partial<DesignsScreenProperties>) {
  const [selection, setSelection] = useState<LibrarySelection | null>(null)
  return (
    <DesignsScreen
      load={async () => []}
      hasDesigns
      onOpen={() => {}}
      onReveal={async () => {}}
      onDelete={async () => {}}
      onCreate={() => {}}
      freshStart={null}
      onImport={() => Promise.reject(new Error('Nothing to import.'))}
      onDismiss={async () => {}}
      selection={selection}
      onSelection={setSelection}
      documents={[]}
      {...properties}
    />
  )
}

const actionsFor = (title: string) => page.getByRole('button', { name: `Actions for ${title}` })

// Keeps what one test leaves in the browser's storage from reaching the next.
beforeEach(() => localStorage.clear())
// Runs after a failed test too, so that fake timers don't stop the ones that follow.
afterEach(() => {
  vi.useRealTimers()
})

test('pictures that the host still makes are asked for again, but not forever', async () => {
  vi.useFakeTimers()
  const load = vi.fn(async () => [file('Poster', { thumbnail: null })])
  show(<Screen load={load} />)
  await vi.advanceTimersByTimeAsync(5000)
  // One load when the screen appears and one after the 5000 ms of the first retry.
  expect(load).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(1_000_000)
  // The first load and 24 retries make 25. At 5000 ms each, 1,000,000 ms would have room for 200
  // more, so it is the limit that ends them and not the time.
  expect(load).toHaveBeenCalledTimes(25)
})

test('a library that can’t be loaded is an empty one until the host is back, and one that is known stays', async () => {
  const load = vi.fn(async () => [file('Poster')])
  // Only the first call fails; later ones fall back to the list with the poster.
  load.mockRejectedValueOnce(new Error('No answer.'))
  show(<Screen load={load} />)
  await expect.element(page.getByRole('heading', { name: 'Your next idea starts here.' })).toBeVisible()
  // useSavedDesigns listens for this event on the window and loads again without a new render.
  window.dispatchEvent(new Event('online'))
  await expect.element(actionsFor('Poster')).toBeVisible()
  load.mockRejectedValueOnce(new Error('No answer.'))
  window.dispatchEvent(new Event('online'))
  // The poster is on the page already, so the third call is awaited first; otherwise the next
  // check could pass before the failing load has begun.
  await expect.poll(() => load).toHaveBeenCalledTimes(3)
  await expect.element(actionsFor('Poster')).toBeVisible()
})

test('a file is deleted after a question that names the chats it is open in; a file never saved has no actions', async () => {
  // Deleting replaces this list, and load reads it at the time of the call, so the load after the
  // deletion no longer has the poster.
  let files = [file('Poster', { chats: 2 }), file('Draft', { unsaved: true })]
  const load = async () => files
  const onDelete = vi.fn(async () => {
    files = files.slice(1)
  })
  const ask = vi.spyOn(window, 'confirm').mockReturnValue(true)
  show(<Screen load={load} onDelete={onDelete} />)
  await actionsFor('Draft').click()
  // An unsaved file has an empty list of actions, which leaves just the note in its menu.
  await expect.element(page.getByRole('menu')).toHaveTextContent(/^Open it to rename or change it\.$/)
  await actionsFor('Poster').click()
  await page.getByRole('menuitem', { name: 'Delete' }).click()
  await expect.element(actionsFor('Poster')).not.toBeInTheDocument()
  // The button that had the focus went away with its tile, so the focus has to land on the tile
  // that is left.
  await expect.element(actionsFor('Draft')).toHaveFocus()
  expect(ask).toHaveBeenCalledExactlyOnceWith(
    'Move “Poster” to the trash? It is open in 2 chats, which keep their messages.',
  )
})

test('files are chosen for a pack, with the styles that they apply', async () => {
  const onCreatePack = vi.fn()
  const onOpen = vi.fn()
  const [poster, menu, card] = [file('Poster'), file('Menu'), file('Card')] as const
  const applying = (designUri: string, designBrandId: string | null) => ({ designUri, designBrandId })
  // Chats come in two shapes here: with tabs, and with the design's fields on the chat itself. The
  // menu is in two chats, once with a style and once with null, which adds nothing to the styles.
  const documents = [
    { id: 'a', tabs: [applying(poster.uri, 'tidewater'), applying(card.uri, 'molen')] },
    { id: 'b', ...applying(menu.uri, 'tidewater') },
    { id: 'c', tabs: [applying(menu.uri, null)] },
  ] as unknown as DesignSummary[]
  const load = async () => [poster, menu, card]
  show(<Screen load={load} documents={documents} onOpen={onOpen} onCreatePack={onCreatePack} />)
  await page.getByRole('button', { name: 'Select' }).click()
  await expect.element(page.getByRole('button', { name: 'Create pack…' })).toBeDisabled()
  // A tile's own button and its checkbox do the same while files are chosen. The card is added
  // with one and taken out with the other, which leaves two files and drops its style, “molen”.
  await page.getByRole('button', { name: 'Select Poster' }).click()
  await page.getByRole('checkbox', { name: 'Select Menu' }).click()
  await page.getByRole('checkbox', { name: 'Select Card' }).click()
  await page.getByRole('button', { name: 'Select Card' }).click()
  await expect.element(page.getByRole('toolbar')).toHaveTextContent('2 selected')
  await page.getByRole('button', { name: 'Create pack…' }).click()
  expect(onOpen).not.toHaveBeenCalled()
  expect(onCreatePack).toHaveBeenCalledExactlyOnceWith({
    designs: [
      { uri: poster.uri, title: 'Poster' },
      { uri: menu.uri, title: 'Menu' },
    ],
    styles: ['tidewater'],
  })
})

test('the earlier workspace is brought in, also after a first failure', async () => {
  const result = { designs: 3, styles: 1, assets: 0, failed: 0, skipped: 1 }
  const onImport = vi.fn(async () => result).mockRejectedValueOnce(new Error('The disk is full.'))
  const notice = { notice: 'Kept in the folder “Earlier”.' }
  const load = async () => []
  // This offer doesn't say that it can be dismissed, so the banner has no Dismiss button.
  const redraw = show(<Screen load={load} freshStart={notice} onImport={onImport} />)
  await expect.element(page.getByRole('button', { name: 'Dismiss' })).not.toBeInTheDocument()
  const start = page.getByRole('button', { name: 'Import my earlier designs' })
  await start.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('The disk is full.')
  await start.click()
  const summary = page.getByText(
    'Imported 3 designs, 1 style and 0 assets. 1 stays in your earlier workspace: it could not be imported.',
  )
  await expect.element(summary).toBeVisible()
  // The offer is withdrawn, yet the summary stays, since the banner holds the result itself until
  // Close is pressed.
  redraw(<Screen load={load} freshStart={null} />)
  await page.getByRole('button', { name: 'Close', exact: true }).click()
  await expect.element(summary).not.toBeInTheDocument()
})
