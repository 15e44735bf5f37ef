/*
 * Drives the whole chats screen in a real browser, by keyboard, pointer and made events. `screen`
 * builds it with harmless defaults, and what `show` returns draws it again with other properties,
 * which stands for a push from the host. Much of it is about what has to survive such a push: the
 * focus, an open dialog and the text in it.
 */
import type { DesignSummary } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ChatsScreen, type ChatsScreenProperties } from './ChatsScreen'
import type { DesignAction } from './designAction'

const design = (id: string, fields: Partial<DesignSummary> = {}): DesignSummary => ({
  id,
  title: id,
  revision: 1,
  updatedAt: Date.now(),
  ...fields,
})

/**
 * Makes new arrays and functions each time, so a redraw never passes the same callbacks by
 * accident.
 */
const screen = (properties: Partial<ChatsScreenProperties>) => (
  <ChatsScreen
    designs={[design('Poster'), design('Menu')]}
    styles={[]}
    runningJobs={[]}
    onOpen={() => {}}
    onAction={async () => {}}
    onCreate={() => {}}
    onHome={() => {}}
    {...properties}
  />
)

const trigger = (title: string) => page.getByRole('button', { name: `Actions for ${title}` })
const entry = (name: string) => page.getByRole('menuitem', { name })

// What one test leaves in the browser's storage must not reach the next.
beforeEach(() => localStorage.clear())

test('a design is renamed by keyboard alone', async () => {
  const onAction = vi.fn(async () => {})
  show(screen({ onAction }))
  trigger('Poster').element().focus()
  // The first arrow opens the menu, the second goes on to the entry for renaming.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  await expect.element(page.getByRole('dialog', { name: 'Rename design' })).toBeVisible()
  // The old title is selected when the dialog opens, so the spaces replace it and leave no name to
  // save.
  await userEvent.keyboard('  ')
  await expect.element(page.getByRole('button', { name: 'Save' })).toBeDisabled()
  await userEvent.keyboard('Summer poster {Enter}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(trigger('Poster')).toHaveFocus()
  // The name goes out trimmed, without the two spaces before it and the one after.
  expect(onAction.mock.calls).toEqual([
    [expect.objectContaining({ id: 'Poster' }), 'renameDesign', { id: 'Poster', title: 'Summer poster' }],
  ])
})

test('a refused deletion says why, and can be left', async () => {
  // The rejection's message is what the dialog shows as its alert.
  show(screen({ onAction: () => Promise.reject(new Error('The agent is still working on this design.')) }))
  await trigger('Menu').click()
  await entry('Delete').click()
  await page.getByRole('button', { name: 'Delete' }).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('The agent is still working on this design.')
  await userEvent.keyboard('{Escape}')
  await expect.element(trigger('Menu')).toHaveFocus()
})

test('the conversation about a style shows the style', async () => {
  const styles = [{ id: 'sea', name: 'Tidewater', swatches: ['#17616b'] }]
  show(screen({ designs: [design('Tidewater', { kind: 'brand', brandKitId: 'sea' }), design('Menu')], styles }))
  // The one card without a preview is Menu. Tidewater has none either, but shows its style
  // instead.
  expect(page.getByText('No preview yet').elements()).toHaveLength(1)
})

test('while the agent works on a design, its menu only says so', async () => {
  // A job belongs to the design with the same id.
  show(screen({ runningJobs: [{ id: 'Poster' }] }))
  await expect.element(page.getByText('Creating your design…')).toBeVisible()
  await trigger('Poster').click()
  await expect.element(page.getByRole('menu')).toHaveAccessibleDescription('Available when this job finishes.')
  await expect.element(entry('Pin')).toBeDisabled()
  await userEvent.keyboard('{Escape}')
  await expect.element(trigger('Poster')).toHaveFocus()
})

test('a name that is selected with the pointer past the edge of its dialog stays to be changed', async () => {
  show(screen({}))
  await trigger('Poster').click()
  await entry('Rename').click()
  const field = page.getByLabelText('Design name')
  const dialog = page.getByRole('dialog')
  // Sends single events, so that a press and its click can land on different elements.
  const press = (type: string, target: typeof field) =>
    target.element().dispatchEvent(new PointerEvent(type, { bubbles: true }))
  // When a selection is dragged out of the field, the browser sends the click to an element around
  // both ends. The dialog must not take that for a click beside it.
  press('pointerdown', field)
  press('click', dialog)
  await expect.element(field).toHaveFocus()
  // This time the press begins on the dialog itself, too, and that closes it.
  press('pointerdown', dialog)
  press('click', dialog)
  await expect.element(dialog).not.toBeInTheDocument()
})

test('a push that moves a card keeps its dialog and what is typed there', async () => {
  const redraw = show(screen({}))
  await trigger('Poster').click()
  await entry('Rename').click()
  await userEvent.keyboard('Half a na')
  // Pinning moves the card to another section, so what was typed is lost if it is kept in the card
  // alone.
  redraw(screen({ designs: [design('Poster', { pinned: true }), design('Menu')] }))
  // End puts the caret behind the text, wherever the push may have left it.
  await userEvent.keyboard('{End}me')
  await expect.element(page.getByLabelText('Design name')).toHaveValue('Half a name')
  await userEvent.keyboard('{Escape}')
  await expect.element(trigger('Poster')).toHaveFocus()
})

test('the focus stays at a card that is pinned, and goes on to the next one from a card that is deleted', async () => {
  // The host pushes before it answers.
  const onAction = async (_: DesignSummary, ...[channel]: DesignAction) => {
    // Lets a frame pass before the push. The promise resolves only after the redraw, so the card
    // has already moved or gone when the action is over.
    await new Promise(requestAnimationFrame)
    // Any other action, here the deletion, leaves Menu out of the list altogether.
    const pinned = channel === 'pinDesign' ? [design('Menu', { pinned: true })] : []
    redraw(screen({ designs: [design('Poster'), ...pinned], onAction }))
  }
  // `onAction` uses `redraw` above its declaration, which works because it is called only after
  // `show` has returned.
  const redraw = show(screen({ onAction }))
  await trigger('Menu').click()
  await entry('Pin').click()
  await expect.element(page.getByRole('heading', { name: 'Pinned' })).toBeVisible()
  await expect.element(trigger('Menu')).toHaveFocus()
  // End goes to the last entry of the menu, which deletes.
  await userEvent.keyboard('{ArrowDown}{End}{Enter}')
  await page.getByRole('button', { name: 'Delete' }).click()
  await expect.element(trigger('Menu')).not.toBeInTheDocument()
  await expect.element(trigger('Poster')).toHaveFocus()
})

test('a search finds chats regardless of accents, says when there is none, and ends with Escape', async () => {
  show(screen({ designs: [design('Café menu'), design('Poster')] }))
  await page.getByRole('button', { name: 'Search chats' }).click()
  // Matches “Café menu” although both case and accent differ.
  await userEvent.keyboard('CAFE')
  await expect.element(trigger('Poster')).not.toBeInTheDocument()
  await expect.element(trigger('Café menu')).toBeInTheDocument()
  // Makes the query “CAFEteria ” with a space at its end, which the message leaves out.
  await userEvent.keyboard('teria ')
  await expect.element(page.getByRole('status')).toHaveTextContent('No chats match “CAFEteria”.')
  await userEvent.keyboard('{Escape}')
  await expect.element(trigger('Poster')).toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: 'Search chats' })).toHaveFocus()
})

test('a push draws only the cards that it changes', async () => {
  const drawn: string[] = []
  // Only a card reads how many tabs there are.
  const watched = (title: string) =>
    Object.defineProperty(design(title), 'tabCount', {
      // Reading the count notes the title, so the list tells which cards were drawn.
      get: () => {
        drawn.push(title)
        return 1
      },
    })
  const [poster, menu] = [watched('Poster'), watched('Menu')]
  const redraw = show(screen({ designs: [poster, menu] }))
  // Forgets the first drawing, in which both cards took part.
  drawn.length = 0
  // Poster is the same object as before, though the list and the callbacks around it are new. It
  // must not be drawn again for those.
  redraw(screen({ designs: [poster, watched('Dinner menu')] }))
  expect(drawn).toEqual(['Dinner menu'])
})

test('more chats than the window shows all come, and their sections are in order', async () => {
  // The titles run from 149 down to 0, so the order by name can't come about by just keeping the
  // given one.
  const designs = Array.from({ length: 150 }, (_, index) => design(`Item ${149 - index}`))
  show(screen({ designs }))
  const titles = () => [...document.querySelectorAll('article h3')].map(({ textContent }) => textContent)
  // Polled, since the cards may come in several steps.
  await expect.poll(() => titles().length).toBe(150)
  await page.getByRole('button', { name: 'Sort by last edited' }).click()
  await page.getByRole('menuitemradio', { name: 'Name' }).click()
  // Numbers in names count as numbers: letter by letter, “Item 10” would come before “Item 8”.
  await expect.poll(() => titles().slice(8, 12)).toEqual(['Item 8', 'Item 9', 'Item 10', 'Item 11'])
  await expect.poll(() => titles().length).toBe(150)
})
