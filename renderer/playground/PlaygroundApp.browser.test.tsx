/*
 * Drives the whole playground window in a browser against a recorded bridge, with the editor
 * replaced by a line that names its setup. `openPlayground` supplies the bridge's answers and
 * hands back a `push`, through which a test changes the snapshot as the host would. The tests then
 * work the tabs, the replay and the settings by role and visible text. Drafts outlive a render, so
 * the storage is cleared before each test.
 */
import type { DesignSummary, FlowReplay, Snapshot } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { PlaygroundApp } from './PlaygroundApp'

// A whole editor is none of this window's rules.
vi.mock('renderer/editor', () => {
  // Offered below both as already loaded and through `fetch`, so either way of getting at the
  // editor finds the same surface.
  const surface = { EditorSurface: ({ config }: { config: { setup: string } }) => <p>Editor of {config.setup}</p> }
  return { editorCode: { loaded: surface, fetch: async () => surface } }
})
beforeEach(() => localStorage.clear())

const preferences = { theme: 'light', onboarded: true, analyticsConsent: 'denied' } as const
const document = (id: string, createdAt: number): DesignSummary => ({
  id,
  title: `Design ${id}`,
  createdAt,
  revision: 1,
})
const replay: FlowReplay = {
  // As older records name it.
  setup: 'K',
  pages: ['One', 'Two', 'Three'].map((label) => ({ label, width: 160, height: 90, missing: true })),
  images: [],
  source: 'steps',
}

/** As if somebody had pressed the fourth milestone as soon as there was one. */
const viewerWithPick = `<html lang="en">Steps<script>
  addEventListener('message', ({ data }) => {
    if (data.type === 'brisel-milestones') parent.postMessage({ type: 'brisel-milestone-pick', step: 3 }, '*')
  })
</script></html>`

/** Two designs, of which the older one has a replay. */
function openPlayground(answers: Parameters<typeof recordBridge>[0] = {}) {
  // Does nothing until the window subscribes; from then on it is the window's own listener.
  let push: (snapshot: Snapshot) => void = () => {}
  const documents = [document('old', 1), document('new', 2), { ...document('style', 3), kind: 'brand' }]
  const snapshot = { preferences, documents } as unknown as Snapshot
  // A test's own `answers` are spread last and so replace these by name.
  const given = {
    snapshot: () => snapshot,
    flowReplays: () => [{ id: 'old', setup: 'K' }],
    flowReplay: () => replay,
    agentViewer: () => ({ html: viewerWithPick }),
    ...answers,
  }
  const subscribe = (listener: typeof push) => {
    push = listener
    return () => {}
  }
  recordBridge(given, { subscribe })
  show(<PlaygroundApp />)
  // Each push starts from the first snapshot, so what an earlier push changed is gone unless it is
  // given again.
  return { push: (changes: Partial<Snapshot>) => push({ ...snapshot, ...changes }) }
}

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const openDesign = async (name: RegExp) => {
  await userEvent.click(page.getByRole('tab', { name: 'Agent explorer' }))
  await userEvent.click(button(name))
}

test('a run is replayed in the editor of its own setup, and waits where the person has a say', async () => {
  openPlayground()
  await expect.element(page.getByText('Editor of vertical-stack')).toBeVisible()
  await openDesign(/^Design new/)
  await expect.element(button('Replay in editor')).toBeDisabled()
  await openDesign(/^Design old/)
  await userEvent.click(button('Replay in editor'))
  await expect.element(page.getByText('Editor of slide-deck')).toBeInTheDocument()

  await userEvent.click(button('First-page review'))
  const step = page.getByText(/^Step \d+ of/)
  await expect.element(page.getByText('You review One')).toBeVisible()
  // On a slow page it would have played on to the next review before anybody looks.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Registered at once, so that the real timers come back even when a later expectation fails.
  onTestFinished(() => void vi.useRealTimers())
  // Asking for changes leads back to the phase before the review and plays from there, which is
  // why the button then says Pause.
  await userEvent.click(button('Request changes'))
  await expect.element(page.getByText('Building One')).toBeVisible()
  await expect.element(button('Pause')).toBeVisible()
  await userEvent.click(button('First-page review'))
  await userEvent.click(button('Approve & continue'))
  await expect.element(page.getByText('Building Two')).toBeVisible()
  await expect.element(step).toHaveTextContent('Pages')
})

test('a design can be replayed as soon as its agent is done', async () => {
  const flowReplays = vi.fn((): readonly object[] => [])
  const { push } = openPlayground({ flowReplays })
  await openDesign(/^Design new/)
  push({ runningJobs: [{ id: 'new' }] })
  // The second call follows the changed list of running jobs. The mock's answer may change only
  // after it, or the replay could turn up while the job still runs.
  await expect.poll(() => flowReplays.mock.calls.length).toBe(2)
  await expect.element(button('Replay in editor')).toBeDisabled()
  flowReplays.mockReturnValue([{ id: 'new', setup: 'K' }])
  push({ runningJobs: [] })
  await userEvent.click(button('Replay in editor'))
  await expect.element(page.getByText('Editor of slide-deck')).toBeInTheDocument()
})

test('a milestone of the viewer leads to its step in the replay, once the editor of its setup is there', async () => {
  openPlayground()
  await openDesign(/^Design old/)
  await expect.element(page.getByRole('region', { name: 'What you saw' })).toBeVisible()
  await userEvent.click(button('Open in replay'))
  // The viewer's `step: 3` counts from zero and the player shows `index + 1`, hence 4. The Play
  // button below tells that the replay stands still there.
  await expect.element(page.getByText(/^Step 4 of/)).toBeVisible()
  await expect.element(button('Play')).toBeVisible()
})

test('settings are tried out on the replay at once, and are there when the window opens again', async () => {
  openPlayground()
  await openDesign(/^Design old/)
  await userEvent.click(button('Replay in editor'))
  const order = page.getByRole('combobox', { name: 'Build order' })
  await userEvent.selectOptions(order, 'Page by page · preview only')
  await expect.element(page.getByText('File: First page, then the rest · Draft: Page by page')).toBeVisible()
  await expect.element(page.getByText('Draft · 1 change')).toBeVisible()

  // The storage isn't cleared in between, so this window has to find the draft there. The first
  // window was never closed, hence `last()` for the newer one.
  openPlayground()
  const again = page.getByRole('tab', { name: 'Editor configurations' }).last()
  await userEvent.click(again)
  await expect.element(page.getByRole('button', { name: 'Slide deck Draft changes' }).last()).toBeVisible()
})

test('a replay that can’t be read is told each time it is opened, until a refresh reads it', async () => {
  const flowReplay = vi.fn((): Promise<object> => Promise.reject(new Error('The steps are gone.')))
  openPlayground({ flowReplay })
  await openDesign(/^Design old/)
  // The second round would fail if the error were told only the first time. Each time the view is
  // also expected to be back at Steps.
  for (const _ of ['first', 'second']) {
    await userEvent.click(button('Replay in editor'))
    await expect.element(page.getByRole('alert')).toHaveTextContent('The steps are gone.')
    await expect.element(button('Steps')).toHaveAttribute('aria-pressed', 'true')
    await userEvent.click(button('Dismiss error'))
    await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
  }
  // Set before the refresh, which is what has to fetch the replay anew.
  flowReplay.mockResolvedValue(replay)
  await userEvent.click(button('Refresh'))
  await userEvent.click(button('Replay in editor'))
  await expect.element(page.getByText(/^Step \d+ of/)).toBeVisible()
})
