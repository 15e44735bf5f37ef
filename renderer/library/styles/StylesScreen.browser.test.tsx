import type { StyleSummary } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { StylesScreen, type StylesScreenProperties } from './StylesScreen'

/**
 * Later fields win, so a test names only what differs from a finished style without a pack.
 */
const style = (fields: Partial<StyleSummary>): StyleSummary => ({ id: 's', name: 'Tidewater', ready: true, ...fields })

const showScreen = (properties: Partial<StylesScreenProperties>) =>
  show(
    <StylesScreen
      brands={[style({})]}
      onOpen={() => {}}
      onCreate={() => {}}
      onError={() => {}}
      onHome={() => {}}
      {...properties}
    />,
  )

/**
 * The label contains the style's name, so this finds the menu only while the name is Tidewater.
 */
const openMenu = () => page.getByRole('button', { name: 'Actions for Tidewater' }).click()

beforeEach(() => localStorage.clear())

// Each row gives a name for the test, the changed fields, the expected words and the expected
// menu. The last row has 2 problems as well as a pack, to show that the pack's badge wins.
test.each<[string, Partial<StyleSummary>, string, string[]]>([
  ['a finished one', {}, 'Style', ['Create pack…', 'Delete']],
  ['one that needs work', { ready: false, problems: 2 }, '2 to fix Style · Draft', ['Create pack…', 'Delete']],
  ['an empty one', { ready: false, level: 'invalid' }, 'Style · Not started', ['Create pack…', 'Delete']],
  [
    'one of a pack',
    { pack: 'press.orchard', problems: 2 },
    'Pack Style · From press.orchard, read-only',
    ['Duplicate to edit', 'Remove pack'],
  ],
])('a tile says how it stands with a style, and offers what can be done: %s', async (_, fields, text, entries) => {
  // The handler is passed for each row, so its entry is missing in the last one because of the
  // pack alone.
  showScreen({ brands: [style(fields)], onCreatePack: () => {} })
  // The title is cut out and runs of spaces are joined, which leaves badge and details: "2 to fix
  // Style · Draft".
  const words = page.getByRole('article').element().textContent?.replace('Tidewater', ' ').trim()
  expect(words?.replace(/\s+/g, ' ')).toBe(text)
  await openMenu()
  expect(
    page
      .getByRole('menuitem')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(entries)
})

test('a pack is removed only after a question, and a refusal is told', async () => {
  const requests = recordBridge({
    packRemove: () => {
      throw new Error('The pack is in use.')
    },
  })
  // The first question is answered with no, each later one with yes.
  const ask = vi.spyOn(window, 'confirm').mockReturnValueOnce(false).mockReturnValue(true)
  const onError = vi.fn()
  showScreen({ brands: [style({ pack: 'press.orchard' })], onError })
  for (const answers of [1, 2]) {
    await openMenu()
    await page.getByRole('menuitem', { name: 'Remove pack' }).click()
    // The question comes after an asynchronous step, so the next round waits until it has been
    // asked.
    await expect.poll(() => ask.mock.calls.length).toBe(answers)
  }
  expect(ask).toHaveBeenCalledWith(
    'Remove the pack “press.orchard”? Its styles and sources go; designs made from it stay.',
  )
  // One message after two rounds: the refused one caused no error.
  await expect.poll(() => onError.mock.calls).toEqual([['The pack is in use.']])
  // Two questions but one request, so nothing was sent after the no.
  expect(requests).toEqual([['packRemove', { id: 'press.orchard' }]])
})

test('a logo that can’t be loaded gives way to the colours', async () => {
  showScreen({ brands: [style({ logo: { file: 'none.svg' }, swatches: ['#123456', '#abcdef'] })] })
  // Two swatches make two strips of colour, and they appear only after the image has failed, hence
  // the polling.
  await expect.poll(() => document.querySelectorAll('.library-tile-swatches i').length).toBe(2)
})

test('the chosen view and order are still there next time', async () => {
  const redraw = showScreen({})
  await page.getByRole('button', { name: 'List' }).click()
  await page.getByRole('button', { name: 'Sort by last edited' }).click()
  // End moves to the last entry of the sort menu and Enter takes it, which is the order by name.
  await userEvent.keyboard('{End}{Enter}')
  // Takes the screen away, so that the next one starts with fresh state and can know the choices
  // only from storage.
  redraw(null)
  showScreen({})
  await expect.element(page.getByRole('button', { name: 'List' })).toHaveAttribute('aria-pressed', 'true')
  await expect.element(page.getByRole('button', { name: 'Sort by name' })).toBeVisible()
})
