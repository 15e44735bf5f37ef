/*
 * Tests the sheet that makes a pack, from its first plan to the saved file, with an invoke that
 * records requests and answers as each test likes. The first test counts the plans that changes
 * ask for and compares the requests sent; the second checks when saving is barred and how it
 * becomes possible again.
 */
import type { PackPlan, PayloadOf, StyleSummary } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { CreatePackSheet, type CreatePackSheetProperties } from './CreatePackSheet'

/**
 * The last style belongs to a pack already. The sheet starts with it too, but the requests
 * expected below name only “tide”.
 */
const brands: readonly StyleSummary[] = [
  { id: 'molen', name: 'Molen Bakery' },
  { id: 'tide', name: 'Café Lumière' },
  { id: 'orchard', name: 'Orchard Press', pack: 'press.orchard' },
]
/**
 * What is used here comes back as the images of the save request.
 */
const plan: PackPlan = {
  used: ['asset:sea'],
  styles: [{ title: 'Café Lumière', id: 'lumiere' }],
  sources: [{ kind: 'typefaces', items: 3 }],
}

type Request = PayloadOf<'packCreate'>

/**
 * Draws the sheet and returns the list of requests, which goes on growing as the sheet works. As
 * invoke is async, an answer that throws becomes a rejected promise, like a failed call.
 */
function showSheet(answer: (request: Request) => unknown, start: Partial<CreatePackSheetProperties['start']> = {}) {
  const requests: Request[] = []
  const invoke = async (request: Request) => {
    requests.push(request)
    return answer(request)
  }
  show(
    <CreatePackSheet
      start={{ designs: [], styles: ['tide', 'orchard'], ...start }}
      brands={brands}
      dark={false}
      invoke={invoke as CreatePackSheetProperties['invoke']}
      onClose={() => {}}
    />,
  )
  return requests
}

afterEach(() => {
  vi.useRealTimers()
})

/**
 * A locator looks for its element at each use, so one constant serves both tests.
 */
const save = page.getByRole('button', { name: 'Save .zelvanpack…' })

test('a pack is planned while its contents change, then saved as it stands', async () => {
  // Only the timeouts that delay a plan are faked; other clocks of the page run on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const requests = showSheet(({ op, id, version, title }) =>
    op === 'plan' ? plan : { title, id, version, path: '/packs/cafe.zelvanpack' },
  )
  await expect.element(page.getByLabelText('Name')).toHaveFocus()
  await vi.advanceTimersByTimeAsync(200)
  await expect.element(page.getByRole('checkbox', { name: '3 Typefaces' })).toBeChecked()
  expect(requests).toHaveLength(1)

  // Neither the licence nor a name with the same id asks for another plan; the version does, once.
  await page.getByLabelText('Name').fill('Cafe Lumiere')
  await page.getByLabelText('Licence').fill('Free to use')
  await vi.advanceTimersByTimeAsync(1000)
  // A licence of nothing but blanks counts as none: the requests below are expected without one.
  await page.getByLabelText('Licence').fill('   ')
  await vi.advanceTimersByTimeAsync(1000)
  expect(requests).toHaveLength(1)
  await page.getByLabelText('Version').fill('1.1.0')
  // The plan for the earlier version no longer counts, so saving waits for the new one.
  await expect.element(save).toBeDisabled()
  await vi.advanceTimersByTimeAsync(200)
  await save.click()
  await expect.element(page.getByRole('dialog', { name: '“Cafe Lumiere” is saved' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus()
  await expect.element(page.getByText('cafe-lumiere 1.1.0 · /packs/cafe.zelvanpack')).toBeVisible()
  // The id is made from the name: “Café Lumière” and “Cafe Lumiere” both give “cafe-lumiere”,
  // which is why the new name asked for no plan.
  const content = { id: 'cafe-lumiere', version: '1.1.0', title: 'Cafe Lumiere', designs: [], styles: ['tide'] }
  // The first plan is skipped. A plan is asked for without images, and the save names those that
  // the plan found.
  expect(requests.slice(1)).toEqual([
    { op: 'plan', ...content, images: [], typefaces: true, colors: true },
    { op: 'save', ...content, images: ['asset:sea'], typefaces: true, colors: true },
  ])
})

test('nothing is saved without content, or before a plan works again', async () => {
  // Nothing is used in this plan, so taking out the one style leaves the pack without content.
  const answer = vi.fn((): PackPlan => ({ ...plan, used: [] }))
  showSheet(answer)
  await expect.element(save).toBeEnabled()
  await page.getByRole('checkbox', { name: 'Style · Café Lumière' }).click()
  await expect.poll(() => answer.mock.calls.length).toBe(2)
  // The second plan has arrived, so it is the lack of content that disables the button and not the
  // wait.
  await expect.element(page.getByRole('checkbox', { name: '3 Typefaces' })).toBeVisible()
  await expect.element(save).toBeDisabled()

  // Fails one plan only. The message is shown without its leading “Error: ”.
  answer.mockImplementationOnce(() => {
    throw new Error('Error: The style can’t be read.')
  })
  await page.getByRole('button', { name: '+ Add style…' }).click()
  await userEvent.selectOptions(page.getByLabelText('Add a style'), 'Molen Bakery')
  await expect.element(page.getByRole('alert')).toHaveTextContent(/^The style can’t be read\.$/)
  // Another id asks for another plan; this one works and clears the error.
  await page.getByLabelText('Pack id').fill('molen')
  await expect.element(save).toBeEnabled()
})
