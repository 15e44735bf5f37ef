/*
 * Runs the whole window in a browser over a recorded bridge. A test gives the host's first state
 * and its answers, acts by mouse or keyboard, and checks what shows, what has focus or which
 * requests went out. Requests are recorded as pairs of channel and payload. Later host states
 * arrive through push, so a test that depends on a change must first let the window draw the
 * earlier state.
 */
import type { Account, Design, GivenSnapshot, Snapshot } from 'renderer/bridge'
import { speakIn } from 'renderer/interface'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { App } from './App'

const preferences: Snapshot['preferences'] = { theme: 'light', onboarded: true, analyticsConsent: 'denied' }
const account: Account = { signedIn: true, checked: true, name: 'Ana Maria López', credits: 1234.9 }
const design = (id: string): Design => ({ id, title: `Design ${id}`, revision: 1, scene: null })

/**
 * Gives a signed-in, onboarded person with one model and no documents, so the workspace shows
 * unless a test says otherwise. The spread replaces whole top-level fields and merges nothing
 * inside them, which is why tests that change one preference spread the preferences themselves.
 */
const snapshot = (more: Partial<Snapshot> = {}): GivenSnapshot => ({
  account,
  analyticsConsentChecked: true,
  preferences,
  providers: { models: [{ key: 'claude:sonnet', provider: 'claude', label: 'Sonnet' }], connections: {} },
  documents: [],
  busy: false,
  ...more,
})

/** Opens the window over a host with this state. Gives its requests, and how the host pushes another state. */
function openWindow(state: Partial<Snapshot> = {}, answers: Parameters<typeof recordBridge>[0] = {}) {
  // Does nothing until the window subscribes; the subscription then puts the real callback here.
  let push = (_: GivenSnapshot) => {}
  // The answers come after the default snapshot, so a test can replace even that one, for instance
  // with a rejection.
  const requests = recordBridge(
    { snapshot: () => snapshot(state), ...answers },
    {
      subscribe: (callback) => {
        push = callback
        return () => {}
      },
    },
  )
  // The element for spoken messages is placed beside App, as in StudioWindow, because App itself
  // doesn't place one.
  show(
    <>
      <div ref={speakIn} />
      <App />
    </>,
  )
  // Looks up the callback when it is called, not now, since the window may subscribe later. The
  // pushed state starts from the defaults again: push({}) undoes whatever the test opened the
  // window with.
  return { requests, push: (next: Partial<Snapshot>) => push(snapshot(next)) }
}

const alert = page.getByRole('alert')

test('a host that gives no state is told on the loading screen', async () => {
  openWindow({}, { snapshot: () => Promise.reject(new Error('The data folder can’t be read.')) })
  await expect.element(page.getByText('The data folder can’t be read.')).toBeVisible()
})

test('designs that were opened from outside before the window was there are opened now', async () => {
  // The host held two designs, and the last of them is the one the window goes to. The answer to
  // open is the same design b.
  const { requests } = openWindow({}, { takeOpenedDesigns: () => [design('a'), design('b')], open: () => design('b') })
  await vi.waitFor(() => expect(requests).toContainEqual(['open', { id: 'b' }]))
  expect(requests).not.toContainEqual(['open', { id: 'a' }])
})

test.each<[string, Partial<Snapshot>, string]>([
  ['a new person', { preferences: { ...preferences, onboarded: false } }, 'Get started'],
  ['a workspace in the making', { seed: { generation: 1, seeding: true } }, 'Preparing your workspace…'],
  ['someone signed out', { account: { signedIn: false, checked: true } }, 'Sign in to start'],
])('%s comes before the workspace', async (_, state, text) => {
  const { push } = openWindow({ welcomeIntro: 'off', ...state })
  await expect.element(page.getByText(text)).toBeVisible()
  // The workspace may be absent or already drawn but inert behind the first screen; both count as
  // not yet reachable.
  expect(document.querySelector('.main:not([inert])')).toBeNull()
  push({})
  await expect.element(page.getByRole('heading', { name: 'What’s your next design?' })).toBeVisible()
  expect(document.querySelector('.main:not([inert])')).not.toBeNull()
  await expect.element(page.getByRole('textbox', { name: 'Design brief' })).toHaveFocus()
})

test('in half a screen the sidebar gives way, and nothing is cut off', async () => {
  // Registered before the width changes, so that the viewport is set back to 1200 by 800 even when
  // an expectation fails.
  onTestFinished(() => page.viewport(1200, 800))
  await page.viewport(720, 800)
  openWindow()
  await expect.element(page.getByRole('button', { name: 'Launch something good' })).toBeVisible()
  // These edges are measured once, without retrying, so the wait for a visible button has to come
  // first.
  const ends = [...document.querySelectorAll('.idea')].map((idea) => idea.getBoundingClientRect().right)
  expect(Math.max(...ends)).toBeLessThan(720)
})

test('an idea takes the place of what was typed, and undo brings that back', async () => {
  // Storage outlives a test in the same page, so what the window kept there must not reach the
  // next one.
  onTestFinished(() => localStorage.clear())
  openWindow()
  const brief = page.getByRole('textbox', { name: 'Design brief' })
  await userEvent.fill(brief, 'A poster for the harbour run')
  await page.getByRole('button', { name: 'Make a photo book' }).click()
  await expect.element(brief).toHaveValue(expect.stringContaining('photo book'))
  // The keys go to whatever has focus, so the click on the idea must have left the focus in the
  // brief.
  await userEvent.keyboard('{Control>}z{/Control}')
  await expect.element(brief).toHaveValue('A poster for the harbour run')
})

test('the question for usage data is asked once, even while its answer is not stored', async () => {
  // The type doesn't allow undefined here, hence the cast. The consent check is already done in
  // the default state, so the question may show.
  const { requests, push } = openWindow({ preferences: { ...preferences, analyticsConsent: undefined as never } })
  await page.getByRole('button', { name: 'No, thanks' }).click()
  // The host still reports no answer, here as null, along with an unrelated change. The dialog
  // must stay closed on the strength of the click alone.
  push({ preferences: { ...preferences, analyticsConsent: null }, busy: true })
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(requests).toContainEqual(['preferences', { analyticsConsent: 'denied' }])
})

test('a refused request tells why, until the person has read it or gone on', async () => {
  const refuse = () => Promise.reject(new Error('This design no longer exists.'))
  openWindow({ documents: [design('a')] }, { open: refuse })
  const chat = page.getByRole('button', { name: 'Design a' })
  await chat.click()
  await expect.element(alert).toHaveTextContent('This design no longer exists.')
  // The first round dismisses by mouse, and the focus goes back to the chat that was clicked.
  await page.getByRole('button', { name: 'Dismiss error' }).click()
  await expect.element(alert).not.toBeInTheDocument()
  await expect.element(chat).toHaveFocus()
  await chat.click()
  await expect.element(alert).toBeVisible()
  const brief = page.getByLabelText('Design brief')
  // This round moves the focus by hand from the brief to the dismiss button. It must return to the
  // brief, where it was last, and not to the chat that caused the error.
  brief.element().focus()
  page.getByRole('button', { name: 'Dismiss error' }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(brief).toHaveFocus()
  // The third refusal isn't dismissed: moving on to another view has to take the alert away.
  await chat.click()
  await page.getByRole('button', { name: 'Styles', exact: true }).click()
  await expect.element(alert).not.toBeInTheDocument()
})

test('the window says to whoever listens that a design is ready', async () => {
  // No message from the host says that a design is ready. The window has to conclude it from a job
  // that was in one state and is gone from the next.
  const { push } = openWindow({ documents: [design('a')], runningJobs: [{ id: 'a' }] })
  // Without this wait the second state could come before the window has seen the job running, and
  // there would be no change to announce.
  await expect.element(page.getByRole('heading', { name: 'What’s your next design?' })).toBeVisible()
  push({ documents: [design('a')] })
  await expect.element(page.getByRole('status').first()).toHaveTextContent('Design a is ready.')
})

test('the account menu has everything by keyboard, and says credits in words', async () => {
  const { requests } = openWindow()
  const opener = page.getByRole('button', { name: 'Account menu for Ana Maria López' })
  // Text content joins the parts without spaces: the initials AL, the name, then the credits.
  // 1234.9 shows as 1.234, so the fraction is cut off and not rounded up.
  await expect.element(opener).toHaveTextContent('ALAna Maria López1.234 cr')
  opener.element().focus()
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(page.getByRole('menuitem', { name: 'Dashboard, 1234 credits' })).toHaveFocus()
  // The menu stays open after a theme is chosen, because the keys on the later line still go to
  // it: End moves to the last item, which signs out.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  expect(requests).toContainEqual(['preferences', { theme: 'dark' }])
  await userEvent.keyboard('{End}{Enter}')
  await vi.waitFor(() => expect(requests).toContainEqual(['account', { action: 'logout' }]))
  await expect.element(opener).toHaveFocus()
})

test('an idea fills the composer, and Enter sends it', async () => {
  const { requests } = openWindow({}, { create: () => design('new') })
  await page.getByRole('button', { name: 'Make an announcement' }).click()
  const brief = page.getByRole('textbox', { name: 'Design brief' })
  await expect.element(brief).toHaveFocus()
  // Enter must send and not add a line: the pattern below wants the text to end right after the
  // typed words.
  await userEvent.keyboard('{End} By tram.{Enter}')
  // A design has to be created before the brief can be sent to it, so send comes some time after
  // the key. Its id is the one that create answered with.
  await vi.waitFor(() => expect(requests.map(([channel]) => channel)).toContain('send'))
  const sent = requests.find(([channel]) => channel === 'send')?.[1]
  expect(sent).toMatchObject({ id: 'new', modelKey: 'claude:sonnet', text: expect.stringMatching(/ By tram\.$/) })
})

test('the brief takes dropped files, and leaves dragged text to its field', async () => {
  const picks = [{ kind: 'file', path: 'menu.pdf' }]
  openWindow({}, { attachments: () => picks })
  const brief = page.getByRole('textbox', { name: 'Design brief' })
  await expect.element(brief).toBeVisible()
  // dispatchEvent returns false when a listener prevented the default, so the negation says that
  // the composer took the drop.
  const isTaken = (dataTransfer: DataTransfer) =>
    !brief.element().dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true }))
  const dragged = new DataTransfer()
  dragged.setData('text/plain', 'a word')
  expect(isTaken(dragged)).toBe(false)
  // The same transfer now carries the text and a file, and the file decides.
  dragged.items.add(new File([], 'menu.pdf'))
  expect(isTaken(dragged)).toBe(true)
  await expect.element(page.getByText('menu.pdf')).toBeVisible()
})

test('an agent that isn’t connected leads to its button in Settings, which asks the host', async () => {
  // Settings asks for these when it opens, so they get empty answers.
  const { requests } = openWindow({}, { experiments: () => [], userServers: () => [], updateChannel: () => ({}) })
  await page.getByRole('button', { name: /^Model and mode/ }).click()
  await page.getByText('ChatGPT').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Connect' }).click()
  const connect = page.getByRole('button', { name: 'Connect' }).first()
  await expect.element(connect).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  // What the person sees as ChatGPT goes to the host under the provider key codex.
  expect(requests).toContainEqual(['connect', { provider: 'codex', action: 'reopen' }])
})
