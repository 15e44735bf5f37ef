/*
 * Plays signing in and connecting an agent as scripted steps with waits, and keeps their state in
 * the settings. Handlers change the settings through a draft and leave the slow part to the
 * background, so the window has its answer before the steps are through. As anything may happen
 * during a wait, the background work looks at the settings again inside its next change and stops
 * if its step has been overtaken. Designs that wait for a sign-in go on once it succeeds or is
 * cancelled.
 */
import type { Account, AccountAction, ProviderConnection } from 'renderer/bridge'
import { staffEmailDomain } from 'renderer/rules'
import { resumeAfterSignIn } from '../agent/conversation'
import { Refusal } from '../Refusal'
import { changeDesign } from '../store/changes'
import type { Draft } from '../store/Draft'
import type { ChannelContext, Handlers } from './Handlers'

type AccountChannels = 'account' | 'connect' | 'auth'
type HostFace = ChannelContext['host']

/**
 * Put into the account whenever a sign-in completes, so signing in again sets the credits back to
 * 480.
 */
export const samplePerson = { email: `robin@${staffEmailDomain}`, name: 'Robin Ekholm', credits: 480 } as const

const signInMs = 2500
const seedMs = 1800

export const accountChannels: Handlers<AccountChannels> = {
  account: async ({ action }, { host, ask }) => {
    // Changes nothing in the settings, which is why `accountActions` has no entry for it.
    if (action === 'dashboard') return ask({ do: 'openPage', path: 'about/account' })
    await host.change((draft) => {
      draft.changeSettings({ account: accountActions[action](draft.settings.account) })
      if (action === 'cancel') goOnWithoutAccount(draft)
    })
    // Begun after the change above, because `signIn` gives up when it doesn't find the account
    // pending.
    if (action === 'login' || action === 'switch') host.inBackground(signIn(host))
  },

  connect: ({ provider }, { host }) => {
    requireProvider(provider)
    // An agent that is ready is already installed, so it starts at "opening", the third step; any
    // other goes through all six.
    const isFirst = host.store.records.settings.connections[provider]?.phase !== 'ready'
    const first = phases.findIndex(({ phase }) => phase === (isFirst ? 'starting' : 'opening'))
    host.inBackground(connectThrough(host, provider, phases.slice(first)))
  },

  auth: async (payload, { host, ask }) => {
    const { provider, action } = payload
    requireProvider(provider)
    if (action === 'cancel') {
      // This also ends a running `connectThrough`: its next step finds a phase other than the one
      // it has shown.
      await setPhase(host, provider, { phase: 'cancelling', detail: 'Cancelling…' })
      await host.pause(500)
      return setPhase(host, provider, { phase: 'idle', detail: '' })
    }
    if (action === 'code') {
      if (payload.code.trim().length < 4)
        throw new Refusal('This code doesn’t match. Copy it again from the sign-in page.')
      // The last two steps are "checking" and "ready". A run still at "waiting" sees the new phase
      // and stops.
      return host.inBackground(connectThrough(host, provider, phases.slice(-2)))
    }
    if (action === 'codePage')
      await host.change((draft) => {
        // The phase stays "waiting", so a run that has shown it isn't interrupted by the switch to
        // a code.
        const known = draft.settings.connections[provider]
        putConnection(draft, provider, { ...known, phase: 'waiting', code: true })
      })
    return ask({ do: 'openPage', path: `about/sign-in?agent=${provider}` })
  },
}

/** Takes credits from the account, as generations do. */
export function spend(draft: Draft, credits: number): void {
  const { account } = draft.settings
  // Never drops below zero: 480 less 500 leaves 0. Without a number of credits, as when signed
  // out, nothing is charged.
  if (typeof account.credits === 'number')
    draft.changeSettings({ account: { ...account, credits: Math.max(0, account.credits - credits) } })
}

const signedOut: Account = { signedIn: false, checked: true, credits: null }

/**
 * `switch` starts from the signed-out state, so the sign-in that follows counts as new and seeds
 * again; `login` keeps `signedIn` as it was.
 */
const accountActions: Readonly<Record<Exclude<AccountAction, 'dashboard'>, (account: Account) => Account>> = {
  login: (account) => ({ ...account, pending: true, error: undefined }),
  cancel: (account) => ({ ...account, pending: false }),
  retry: (account) => ({ ...account, error: undefined, checked: true }),
  logout: () => signedOut,
  switch: () => ({ ...signedOut, pending: true }),
}

/** The person signs in in the browser after a moment, unless the sign-in was cancelled meanwhile. */
async function signIn(host: HostFace): Promise<void> {
  await host.pause(signInMs)
  const isSeeding = await host.change((draft) => {
    const { account, seed } = draft.settings
    if (!account.pending) return false
    // Has to be read before the account is overwritten, or no sign-in would count as new.
    const isNew = !account.signedIn
    const generation = (seed?.generation ?? 0) + 1
    // The first seeding gives round 1 and generation 1. If the person was signed in already, the
    // seed isn't touched.
    draft.changeSettings({
      account: { signedIn: true, checked: true, pending: false, ...samplePerson },
      ...(isNew && { seed: { round: (seed?.round ?? 0) + 1, generation, seeding: true } }),
    })
    for (const design of draft.allDesigns())
      if (design.turn?.awaits === 'signIn')
        changeDesign(draft, design.id, (waiting) => resumeAfterSignIn(waiting, true))
    return isNew
  })
  if (!isSeeding) return
  await host.pause(seedMs)
  await host.change(finishSeeding)
}

function finishSeeding(draft: Draft): void {
  const { seed } = draft.settings
  // The first style with at least one swatch, or none at all.
  const style = draft.allStyles().find(({ document }) => document.swatches.length > 0)?.id
  // Does nothing unless seeding is under way, so it can also be called after a restart.
  if (seed?.seeding) draft.changeSettings({ seed: { ...seed, seeding: false, style } })
}

/** After a restart nobody signs in or connects any more: it can be begun again, and nothing stands before the workspace. */
export function interruptSignIns(draft: Draft): void {
  const { account, connections } = draft.settings
  if (account.pending) draft.changeSettings({ account: { ...account, pending: false } })
  // Phases in between would stay forever, as the run that moved them on is gone; "ready" and
  // "error" are results and remain.
  for (const [provider, { phase }] of Object.entries(connections))
    if (phase !== 'ready' && phase !== 'error') putConnection(draft, provider, { phase: 'idle', detail: '' })
  finishSeeding(draft)
}

function goOnWithoutAccount(draft: Draft): void {
  for (const design of draft.allDesigns())
    if (design.turn?.awaits === 'signIn') changeDesign(draft, design.id, (waiting) => resumeAfterSignIn(waiting, false))
}

interface ConnectionStep extends ProviderConnection {
  readonly waitMs: number
}

/** What connecting an agent looks like; the sign-in itself is played by the wait after "waiting". */
const phases: readonly ConnectionStep[] = [
  { phase: 'starting', detail: 'Starting the agent…', waitMs: 800 },
  { phase: 'installing', detail: 'Installing the agent…', waitMs: 1600 },
  { phase: 'opening', detail: 'Opening the sign-in page…', waitMs: 600 },
  { phase: 'waiting', detail: 'Finish signing in in your browser.', waitMs: 4000 },
  { phase: 'checking', detail: 'Checking the sign-in…', waitMs: 900 },
  { phase: 'ready', detail: 'Connected (scripted)', waitMs: 0 },
]

/** Goes through the phases as long as nobody else changes the connection. */
async function connectThrough(host: HostFace, provider: string, steps: readonly ConnectionStep[]): Promise<void> {
  // Empty for the first step, which therefore takes over whatever phase it finds; the steps after
  // it require their predecessor to be still in place.
  let shown: ProviderConnection | undefined
  for (const { waitMs, ...step } of steps) {
    const next = step.phase === 'waiting' ? { ...step, url: `https://sign-in.brisel.test/${provider}` } : step
    // Check and update share one change, so nobody can cancel between them.
    const goesOn = await host.change((draft) => {
      const now = draft.settings.connections[provider]
      if (shown && now?.phase !== shown.phase) return false
      putConnection(draft, provider, next)
      return true
    })
    if (!goesOn) return
    shown = next
    await host.pause(waitMs)
  }
}

const setPhase = (host: HostFace, provider: string, connection: ProviderConnection) =>
  host.change((draft) => putConnection(draft, provider, connection))

/**
 * Replaces the provider's whole connection: a `url` or `code` that the new one lacks is gone, and
 * other providers are kept.
 */
export function putConnection(draft: Draft, provider: string, connection: ProviderConnection): void {
  draft.changeSettings({ connections: { ...draft.settings.connections, [provider]: connection } })
}

function requireProvider(provider: string): void {
  if (provider !== 'codex' && provider !== 'claude') throw new Refusal('This agent can’t be connected.')
}
