/*
 * Draws the whole settings page in a browser and plays the host with plain functions, to check
 * what the page shows and what it asks for. Account, connections and preferences go in as
 * properties, so they stay as they are until a test pushes others. Servers, experiments, the
 * update channel and the analytics status are answered by promises, so a test waits for their rows
 * with `expect.element` before it reads them. Many expectations compare the arguments of a
 * request, because the page is meant to show the host's answer and not its own guess.
 */
import type {
  Account,
  Experiment,
  Preferences,
  ProviderConnection,
  UpdateChannelState,
  UserServer,
} from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { SettingsPage, type SettingsPageProperties } from './index'

const account: Account = { signedIn: true, checked: true, name: 'Robin Ekholm', email: 'robin@brisel.test', credits: 1 }
const preferences: Preferences = { theme: 'system', onboarded: true, analyticsConsent: null, useCases: ['Print'] }
const analytics = { consent: null, keyed: false, sent: 0, dropped: 3, failed: 0 }

/** The page over a host that answers at once. Gives its callbacks, and how the host pushes something else. */
function openSettings(more: Partial<SettingsPageProperties> = {}) {
  // Made once and outside `settings`, so the calls from before and after a push are counted
  // together.
  const calls = {
    onPreferences: vi.fn(),
    onAccount: vi.fn(),
    onConnect: vi.fn(),
    onCancelSignIn: vi.fn(),
    onWelcome: vi.fn(),
    onEditorTopBar: vi.fn(),
  }
  // The later spread wins: defaults, then the mocks, then `more`, then `pushed`. A callback given
  // in `more` therefore replaces the mock of that name, and the returned mock hears nothing.
  const settings = (pushed: Partial<SettingsPageProperties> = {}) => (
    <SettingsPage
      account={account}
      connections={{}}
      preferences={preferences}
      editorTopBar
      servers={async () => []}
      experiments={async () => []}
      updateChannel={async () => ({ unavailable: 'unsupported' })}
      analyticsStatus={async () => analytics}
      {...calls}
      {...more}
      {...pushed}
    />
  )
  const draw = show(settings())
  // Each push starts again from the defaults and `more`. What an earlier push changed is gone
  // unless it is given again.
  return { ...calls, push: (pushed: Partial<SettingsPageProperties>) => draw(settings(pushed)) }
}

/**
 * Exact, because a name otherwise matches as a part: "Add" would also find "Add server".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const choice = (name: string) => page.getByRole('radio', { name })
const toggle = (name: string) => page.getByRole('switch', { name })
/**
 * Climbs from the title to the row around it, so that the row's whole text can be read.
 */
const rowOf = (title: string) =>
  page.getByText(title, { exact: true }).element().closest('.settings-row') as HTMLElement

test('a preference shows what the host has stored, not what was pressed', async () => {
  const { onPreferences, push } = openSettings()
  await choice('System').click()
  // The arrow moves from System to Dark, which asks for the change and takes the focus.
  await userEvent.keyboard('{ArrowLeft}')
  expect(onPreferences).toHaveBeenLastCalledWith({ theme: 'dark' })
  await expect.element(choice('Dark')).toHaveFocus()
  // Nothing has been pushed, so the stored theme is still "system" and keeps the mark, though the
  // focus is on Dark.
  await expect.element(choice('System')).toBeChecked()

  // Pressed on the description and not on the switch: the words have to work as its label.
  await page.getByText('Play a sound when a design or style is ready.').click()
  expect(onPreferences).toHaveBeenLastCalledWith({ jobSound: true })
  await expect.element(toggle('Sound when ready')).not.toBeChecked()
  // A change carries just the field concerned, but a list goes whole: the stored "Print" plus the
  // new interest.
  await button('Ads in many sizes').click()
  expect(onPreferences).toHaveBeenLastCalledWith({ useCases: ['Print', 'Ads in many sizes'] })
  await toggle('Share usage data').click()
  expect(onPreferences).toHaveBeenLastCalledWith({ analyticsConsent: 'granted' })
  // The checks above look at the last call alone; the count catches a press that asks twice.
  expect(onPreferences).toHaveBeenCalledTimes(5)

  push({ preferences: { ...preferences, theme: 'dark', jobSound: true, analyticsConsent: 'granted' } })
  await expect.element(choice('Dark')).toBeChecked()
  await expect.element(toggle('Sound when ready')).toBeChecked()
  await expect.element(toggle('Share usage data')).toBeChecked()
  // "Print" is the one interest in the pushed record, so pressing it leaves none. The ads picked
  // earlier were never stored and do not come back.
  await button('Print').click()
  expect(onPreferences).toHaveBeenLastCalledWith({ useCases: [] })
})

test('interests that are picked before the host has answered are added to each other', async () => {
  // Never settles, so the first pick is still unanswered when the second is made.
  const onPreferences = vi.fn(() => new Promise<void>(() => {}))
  openSettings({ onPreferences })
  await button('Presentations').click()
  await button('Print').click()
  // From the stored ["Print"], the first press makes ["Print", "Presentations"] and the second
  // takes "Print" out. Counted from the stored list alone, the second would have sent an empty
  // one.
  expect(onPreferences).toHaveBeenLastCalledWith({ useCases: ['Presentations'] })
})

// The texts run together because `textContent` puts nothing between elements: "RE" is the picture,
// "1 cr" the badge. Without a name the address becomes the title and is not repeated below, its
// initials are "RB" from "robin" and "brisel", and credits of null leave the badge out.
test.each<[string, Partial<Account>, string]>([
  ['a signed-in person', {}, 'RERobin Ekholmrobin@brisel.test · Brisel AI Gateway availableDashboard1 cr'],
  ['a person without a name', { name: null, credits: null }, 'RBrobin@brisel.testBrisel AI Gateway availableDashboard'],
  [
    'a failed sign-in',
    { signedIn: false, error: 'login timed out' },
    'Not signed inSign in to use Brisel AI Gateway features such as image generation. login timed outSign in',
  ],
  [
    'a sign-in under way',
    { signedIn: false, pending: true },
    'Signing inFinish signing in in your browser. This page updates by itself.Reopen sign-in pageCancel',
  ],
])('the account says %s', (_, changed, text) => {
  openSettings({ account: { ...account, ...changed } })
  expect(document.querySelector('#settings-account .settings-group')?.textContent).toBe(text)
})

const failed = (detail: string): ProviderConnection => ({ phase: 'error', detail })

// Columns are the state of codex, the state of claude and the expected rows. Equal failures move
// into one banner and both rows say "Not checked"; different ones stay in their own rows.
test.each<[string, ProviderConnection | undefined, ProviderConnection, string[]]>([
  [
    'none and a sign-in',
    undefined,
    { phase: 'waiting', detail: 'Waiting.' },
    ['ChatGPTNot connectedConnect', 'ClaudeWaiting.Open sign-inCancel'],
  ],
  [
    'one on its way and one connected',
    { phase: 'opening', detail: 'Opening…' },
    { phase: 'ready', detail: 'Connected' },
    ['ChatGPTOpening…Connect (off)', 'ClaudeConnectedReconnect'],
  ],
  [
    'failures of their own',
    failed('No network.'),
    failed('No account.'),
    ['ChatGPTNo network.Connect', 'ClaudeNo account.Connect'],
  ],
  [
    'one failure for both',
    failed('No network.'),
    failed('No network.'),
    [
      'Brisel could not check your agents.Connect on an agent tries again.DetailsNo network.',
      'ChatGPTNot checkedConnect',
      'ClaudeNot checkedConnect',
    ],
  ],
])('the agents show %s', (_, codex, claude, texts) => {
  // Without a state for codex the key is left out altogether, as for an agent the host has said
  // nothing about.
  openSettings({ connections: { ...(codex && { codex }), claude } })
  // Matches come in document order, so a banner is first. The welcome row has no `data-provider`
  // and stays out.
  const rows = [...document.querySelectorAll('#settings-agents :is(.settings-banner, [data-provider])')]
  // " (off)" is added here, for a row that holds a disabled control.
  expect(rows.map((row) => `${row.textContent}${row.querySelector(':disabled') ? ' (off)' : ''}`)).toEqual(texts)
})

test('a tool server that is added late leaves the next one that is being typed', async () => {
  // Replaced by the resolver of each request other than a list, so the test decides when the host
  // answers.
  let answer = (_: readonly UserServer[]) => {}
  openSettings({
    servers: ({ op }) => (op === 'list' ? Promise.resolve([]) : new Promise((resolve) => (answer = resolve))),
  })
  await button('Add server').click()
  // Sent with empty fields: this host judges nothing, it only keeps the request open.
  await button('Add').click()
  await button('Cancel').click()
  await button('Add server').click()
  await page.getByLabelText('Name', { exact: true }).fill('crm')
  // Answers the first form's request while the second form is half filled in.
  answer([
    { id: '1', name: 'notes', server: { type: 'http', url: 'https://notes.test' }, state: 'ready', enabled: true },
  ])
  // Waiting for the new row first proves that the answer has been drawn; only then does the
  // untouched "crm" mean anything.
  await expect.element(toggle('Use notes')).toBeVisible()
  await expect.element(page.getByLabelText('Name', { exact: true })).toHaveValue('crm')
})

test('a tool server is added, asked about, kept once and removed, by keyboard alone', async () => {
  // The host's own list. Every request that is not refused is answered with all of it, as it
  // stands afterwards.
  let servers: readonly UserServer[] = []
  const requests: unknown[] = []
  openSettings({
    servers: async (request) => {
      requests.push(request)
      if (request.op === 'add') {
        if (!request.name) throw new Error('Give the server a name.')
        const { name, server } = request
        // Starts without a sign-in and with one tool that is always allowed, so that the sign-in
        // and the permissions both have something to act on.
        servers = [{ id: '1', name, server, state: 'needs_signin', tools: { read: 'always' }, enabled: true }]
      }
      if (request.op === 'signin') servers = servers.map((server) => ({ ...server, state: 'ready' }))
      if (request.op === 'set') servers = servers.map((server) => ({ ...server, tools: {} }))
      if (request.op === 'remove') servers = []
      return servers
    },
  })
  await expect.element(page.getByText('No MCP servers yet.')).toBeVisible()
  ;(button('Add server').element() as HTMLElement).focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByLabelText('Name', { exact: true })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Give the server a name.')

  // Typing goes on without a new focus, so after the refusal the cursor must still be in the name
  // field.
  await userEvent.keyboard('notes{Tab}https://notes.test{Tab}{ArrowDown}{Tab}{Enter}')
  await expect.element(page.getByText('Ready', { exact: true })).toBeVisible()
  expect(page.getByRole('alert').elements()).toEqual([])
  // One Enter leads to both requests: the page goes on to the sign-in by itself once the server is
  // added.
  expect(requests.slice(-2)).toEqual([
    { op: 'add', name: 'notes', server: { type: 'http', url: 'https://notes.test' }, signIn: 'now' },
    { op: 'signin', name: 'notes' },
  ])
  // The form is gone by now, so the focus has to return to the button that opened it.
  await expect.element(button('Add server')).toHaveFocus()

  await page.getByText('Permissions').click()
  await button('Ask each time').click()
  await expect.element(page.getByText('A tool you always allow on a card in the chat is listed here.')).toBeVisible()
  expect(requests.at(-1)).toEqual({ op: 'set', name: 'notes', tools: { read: 'ask' } })

  ;(button('Remove').element() as HTMLElement).focus()
  await userEvent.keyboard('{Enter}')
  // The question opens on the harmless answer: a second Enter keeps the server.
  await expect.element(button('Keep')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(button('Remove')).toHaveFocus()
  // Enter asks again, Shift+Tab steps back from Keep to the button before it, and Enter there
  // removes.
  await userEvent.keyboard('{Enter}{Shift>}{Tab}{/Shift}{Enter}')
  await expect.element(page.getByText('No MCP servers yet.')).toBeVisible()
  expect(requests.at(-1)).toEqual({ op: 'remove', name: 'notes' })
})

test('a trial is switched, sized and reset, and after a refusal shows how it really is', async () => {
  let trial: Experiment = {
    id: 'limit',
    title: 'Limit',
    on: true,
    state: 'default',
    default: true,
    value: 2e9,
    defaultValue: 2e9,
  }
  const requests: unknown[] = []
  openSettings({
    experiments: async (request) => {
      requests.push(request)
      // Puts a frame between request and answer, so the page can be drawn with its controls
      // disabled before they come back.
      await new Promise(requestAnimationFrame)
      if (request.op === 'set') {
        if (request.value === 9e9) throw new Error('The disk is smaller.')
        // The fallback counts only for a request without a value: a reset goes back to 2e9, while
        // the switch keeps the size it had.
        const { state, value = state === 'default' ? 2e9 : trial.value } = request
        trial = { ...trial, state, value, on: state !== 'disabled' }
      }
      // A fresh copy each time, because the size field ties typed text to the record object. The
      // same object again would leave the refused "9" standing.
      return [{ ...trial }]
    },
  })
  const size = page.getByRole('spinbutton', { name: 'Limit in GB' })
  await size.fill('1.5')
  await userEvent.keyboard('{Enter}')
  // Entering 1.5 makes 1.5e9, which differs from the default of 2e9, so Reset appears although the
  // state is still "default".
  await expect.element(button('Reset Limit to its default')).toHaveAttribute('title', 'Back to its default (on)')
  expect(requests.at(-1)).toEqual({ op: 'set', id: 'limit', state: 'default', value: 1.5e9 })

  await size.fill('9')
  await userEvent.tab()
  await expect.element(page.getByRole('alert')).toHaveTextContent('The disk is smaller.')
  await expect.element(size).toHaveValue(1.5)
  // The refused request is followed by a new list, and that brings 1.5 back into the field.
  expect(requests.slice(-2)).toEqual([{ op: 'set', id: 'limit', state: 'default', value: 9e9 }, { op: 'list' }])

  ;(toggle('Limit').element() as HTMLElement).focus()
  await userEvent.keyboard(' ')
  await expect.element(size).toBeDisabled()
  await expect.element(toggle('Limit')).toHaveFocus()
  await button('Reset Limit to its default').click()
  await expect.element(size).toHaveValue(2)
  expect(requests.at(-1)).toEqual({ op: 'set', id: 'limit', state: 'default' })
  // Reset disappears once nothing differs from the default, so the focus moves to the switch of
  // its row.
  await expect.element(toggle('Limit')).toHaveFocus()
})

const channels = [
  { id: 'stable', available: true },
  { id: 'beta', available: false },
]

// Columns are the host's answer, the options, whether one can be chosen, and the lines after the
// fixed text. "beta" has no release, yet it stays selectable where it is the current channel.
test.each<[string, UpdateChannelState, string[], boolean, string]>([
  [
    'ahead of its releases',
    { settable: true, appUpdates: true, channel: 'beta', channels },
    ['stable', 'beta (no release yet)'],
    true,
    '',
  ],
  [
    'unknown',
    { settable: true, appUpdates: false, channels },
    ['Unknown', 'stable', 'beta (no release yet) (off)'],
    true,
    'App updates are off in this build; the channel applies to Brisel.',
  ],
  [
    'decided elsewhere',
    { settable: false, overriddenBy: 'BRISEL_FEED', feed: 'local', appUpdates: true, channel: 'stable', channels },
    ['stable', 'beta (no release yet) (off)'],
    false,
    'Overridden by BRISEL_FEED: localBrisel is not connected: the channel can be chosen once it is.',
  ],
])('an update channel that is %s', async (_, state, options, canChoose, text) => {
  openSettings({ updateChannel: async () => state })
  const select = page.getByRole('combobox', { name: 'Update channel' })
  // The row is not there until the host has answered, so the element may be read only after this.
  await expect.element(select).toBeVisible()
  const element = select.element() as HTMLSelectElement
  expect([...element.options].map(({ text, disabled }) => `${text}${disabled ? ' (off)' : ''}`)).toEqual(options)
  expect(element.disabled).toBe(!canChoose)
  expect(rowOf('Update channel').textContent).toContain(`once it passes your version.${text}`)
})

test('the host says what became of the usage events', async () => {
  openSettings()
  await expect.element(page.getByText('no answer · key compiled in: no · sent 0 · dropped 3 · failed 0')).toBeVisible()
})
