/*
 * Runs the studio against a host reduced to the required parts of its snapshot, to show that the
 * interface copes without the optional ones. A script in the page wraps the real bridge as it is
 * assigned, thins out each snapshot and can refuse a save. The test then makes and edits a design,
 * settles a conflict of versions and visits the lists, while errors of the page are gathered and
 * expected to be none.
 */
import type { Page } from 'playwright'
import type { Bridge, Snapshot } from 'renderer/bridge'
import { button, editorIs, makeDesign } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { stored, writeOnCanvas } from './editing'
import { startStudio } from './startStudio'

/** What a host may always be asked for, without the parts that it may leave out while there is nothing in them. */
const needed = [
  'account',
  'analyticsConsentChecked',
  'preferences',
  'welcomeIntro',
  'providers',
  'documents',
  'active',
  'busy',
  'status',
  'runningJobs',
  'handedOver',
  'signingIn',
  'agentActivity',
  'generation',
  'pageStage',
  'styleProgress',
  'permissions',
  'variants',
  'previewRequests',
  'brands',
  'packs',
] satisfies (keyof Snapshot)[]

declare const isNewer: boolean | undefined

/** Puts a host before the page that says no more than it has to, and refuses to write over a newer version unless it is told to. */
async function openPlainly(page: Page): Promise<void> {
  // This function is sent to the page as text, so it can use nothing from the test file. The names
  // come in as an argument and the helpers are defined inside.
  await page.addInitScript((names: readonly string[]) => {
    const isEmpty = (value: unknown) =>
      value === null || value === undefined || (typeof value === 'object' && Object.keys(value).length === 0)
    const plain = (given: object): never => {
      // A part stays only if it is required and has something in it. Empty lists and objects go,
      // while false, 0 and '' stay.
      const parts = Object.entries(given).filter(([name, value]) => names.includes(name) && !isEmpty(value))
      const { providers, ...others } = Object.fromEntries(parts)
      return { ...others, providers: { models: providers.models } } as never
    }
    let bridge: Bridge | undefined
    // The script runs before those of the page, so the setter catches the real bridge whenever it
    // is assigned, and readers get the wrapped one.
    Object.defineProperty(window, 'brisel', {
      get: () => bridge,
      set({ onExportProgress: _, ...host }: Bridge) {
        bridge = {
          ...host,
          // Snapshots arrive by two ways, pushed here and asked for through `invoke`. Both must be
          // thinned, or the optional parts would come back with the next update.
          subscribe: (callback) => host.subscribe((snapshot) => callback(plain(snapshot))),
          async invoke(channel, payload) {
            // `typeof` is needed because the name does not exist until the test sets it on the
            // window, and reading it plainly would throw.
            if (channel === 'save' && typeof isNewer !== 'undefined' && !(payload as { keepMine?: true }).keepMine)
              throw new Error('There is a newer version.')
            const answer = await host.invoke(channel, payload)
            return channel === 'snapshot' ? plain(answer as object) : answer
          },
        }
      },
    })
  }, needed)
  // An init script takes effect only when a page loads, and this one is already open.
  await page.reload()
}

test('the studio works with a host that gives nothing but what it has to', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  const failures: string[] = []
  page.on('pageerror', ({ message }) => failures.push(message))
  page.on('console', (message) => message.type() === 'error' && failures.push(message.text()))
  await openPlainly(page)
  await makeDesign(page, 'A poster for a jazz night on 12 June')
  await writeOnCanvas(page, 'Grand ')
  const { id, tabId } = await stored(page)
  await page.evaluate(() => Object.assign(window, { isNewer: true }))
  // The design also gets a new revision at the host, so the choice to keep one's own is made
  // against a real change.
  await studio.control({ do: 'revision', id, tabId })
  await button(page, 'Keep mine').click()
  await editorIs(page, 'saved')
  expect((await stored(page)).scene).toContain('Grand')

  await button(page, /^Back to/).click()
  for (const view of ['Designs', 'Styles']) {
    await button(page, view).first().click()
    await page.getByRole('heading', { name: view }).first().waitFor()
  }
  // Checked last, so that errors from every step above count.
  expect(failures).toEqual([])
})
