/*
 * Reads and changes the settings for experiments, the update channel and the person's own servers.
 * A request names its operation, and the answer is the state after it, so listing and changing
 * take the same path. The functions below the handlers check a request and work out the new value;
 * the handlers store it within `host.change`. For servers, secrets go to the connectors and not
 * into the settings, and the servers are greeted once the change is through.
 */
import { randomUUID } from 'node:crypto'
import type { Experiment, UpdateChannelState, UserServer, UserServerRequest } from 'renderer/bridge'
import { Refusal } from '../Refusal'
import type { Draft } from '../store/Draft'
import { found } from '../store/Draft'
import type { StoredServer, StoredSettings } from '../store/records'
import type { Handlers } from './Handlers'

type SettingsChannels = 'experiments' | 'updateChannel' | 'analyticsStatus' | 'userServers'

export const settingsChannels: Handlers<SettingsChannels> = {
  experiments: (payload, { host }) =>
    host.change((draft) => {
      if (payload.op === 'set') setExperiment(draft, payload)
      return listExperiments(draft.settings)
    }),

  updateChannel: (payload, { host }) =>
    host.change((draft) => {
      if (payload.op === 'set') {
        // A channel must be both known and available: "nightly" is listed, yet choosing it is
        // refused.
        if (!updateChannels.some(({ id, available }) => available && id === payload.channel))
          throw new Refusal('This update channel has no release yet.')
        draft.changeSettings({ updateChannel: payload.channel })
      }
      return updateState(draft.settings)
    }),

  analyticsStatus: (_, { host }) =>
    host.change((draft) => ({
      consent: draft.settings.preferences.analyticsConsent,
      keyed: false,
      sent: 0,
      dropped: host.droppedEvents,
      failed: 0,
    })),

  userServers: async (payload, { host }) => {
    const { connectors } = host
    const servers = await host.change(async (draft) => {
      const known = draft.settings.userServers
      // Checks the request as well, and throws before any secret is kept or dropped.
      const changed = changedServers(known, payload)
      // The added server is the one whose id wasn't known before. Its id is made in `newServer`,
      // so it is picked out by comparing the lists.
      for (const { id } of changed)
        if (payload.op === 'add' && !known.some((each) => each.id === id))
          await connectors.keepSecrets(id, payload.secrets)
      // A server that is gone from the new list loses its secrets too.
      for (const { id } of known)
        if (!changed.some((each) => each.id === id)) await connectors.keepSecrets(id, undefined)
      // Works by identity: "list" gets the very same array back, and then nothing is written.
      if (changed !== known) draft.changeSettings({ userServers: changed })
      return changed
    })
    // Outside the change, so that a slow server doesn't hold up other changes. "list" greets all
    // servers, other requests the one they name, and after "remove" none is left by that name.
    await connectors.greet(payload.op === 'list' ? servers : servers.filter(({ name }) => name === payload.name))
    // The state is asked for after the greeting. `needsSignIn` goes into it but isn't shown
    // itself.
    const shown = servers.map(
      ({ needsSignIn, ...server }): UserServer => ({
        ...server,
        state: connectors.stateOf({ needsSignIn, ...server }),
      }),
    )
    // `changedServers` has set `needsSignIn` to false for this request. If the state after the
    // greeting still asks for a sign-in, the attempt has failed.
    if (payload.op === 'signin' && shown.some(({ name, state }) => name === payload.name && state === 'needs_signin'))
      throw new Refusal(
        `“${payload.name}” wants a sign-in in the browser, which Brisel can’t do yet. Add it again with a header that lets you in.`,
      )
    return shown
  },
}

/**
 * `default` tells whether the experiment is on while nobody has chosen; `defaultValue` exists only
 * for one that carries a size.
 */
type ExperimentOffer = Pick<Experiment, 'id' | 'title' | 'description' | 'defaultValue'> & { readonly default: boolean }

const offers: readonly ExperimentOffer[] = [
  {
    id: 'pack-create',
    title: 'Create packs',
    description: 'Turn designs and styles into a pack that others can install.',
    default: false,
  },
  {
    id: 'attachment-limit',
    title: 'Attachment limit',
    description: 'Keep files that are larger than this out of the chat.',
    default: false,
    defaultValue: 500e6,
  },
]

/**
 * Lays the stored choices over the offers, so an experiment without a choice still appears. For
 * "attachment-limit" with nothing stored this gives state "default", value 500e6 and `on` false.
 * Stored choices for experiments that aren't offered are left out.
 */
function listExperiments({ experiments }: StoredSettings): Experiment[] {
  return offers.map((offer) => {
    const { state = 'default', value = offer.defaultValue } = experiments[offer.id] ?? {}
    return { ...offer, state, value, on: state === 'default' ? offer.default : state === 'enabled' }
  })
}

/** How many bytes a file for the agent may have. */
export function largestAttachment(settings: StoredSettings): number {
  const limit = listExperiments(settings).find(({ id }) => id === 'attachment-limit')
  // Enabled without a size of its own it gives 500,000,000. Switched off, or with a size of 0,
  // there is no limit and the result is Infinity.
  return (limit?.on && limit.value) || Number.POSITIVE_INFINITY
}

function setExperiment(draft: Draft, { id, state, value }: Pick<Experiment, 'id' | 'state' | 'value'>): void {
  const offer = offers.find((each) => each.id === id)
  if (!offer) throw new Refusal('This experiment is no longer offered.')
  // A size may be left out. If given, the experiment must have a default size, and the number must
  // be whole and not below 0.
  if (value != null && !(offer.defaultValue != null && Number.isSafeInteger(value) && value >= 0))
    throw new Refusal('This size can’t be used.')
  const { experiments } = draft.settings
  // Back to the default without a new size means its default size, too.
  const kept = value ?? (state === 'default' ? undefined : experiments[id]?.value)
  // With 2e6 stored, disabling without a size keeps 2e6 for the next time; going back to "default"
  // stores none, and the list shows 500e6 again.
  draft.changeSettings({ experiments: { ...experiments, [id]: { state, value: kept } } })
}

const updateChannels = [
  { id: 'stable', available: true },
  { id: 'beta', available: true },
  { id: 'nightly', available: false },
]

const updateState = ({ updateChannel }: StoredSettings): UpdateChannelState => ({
  appVersion: '0.1.0',
  runtimeVersion: '0.1.0',
  settable: true,
  feed: 'https://updates.brisel.test',
  appUpdates: true,
  channel: updateChannel,
  channels: updateChannels,
})

function changedServers(servers: readonly StoredServer[], request: UserServerRequest): readonly StoredServer[] {
  // Must stay the same array, because the caller takes a different one as a change to store.
  if (request.op === 'list') return servers
  if (request.op === 'add') return [...servers, newServer(servers, request)]
  // One that is gone already needs no second removal.
  if (request.op === 'remove') return servers.filter(({ name }) => name !== request.name)
  // From here on the request is "set" or "signin", and both need a server that exists.
  const server = found(
    servers.find(({ name }) => name === request.name),
    'server',
  )
  const changed = request.op === 'set' ? settled(server, request) : { ...server, needsSignIn: false }
  // Replaced at its place, so the order of the list stays.
  return servers.map((each) => (each === server ? changed : each))
}

type AddRequest = Extract<UserServerRequest, { op: 'add' }>
type SetRequest = Extract<UserServerRequest, { op: 'set' }>

function newServer(servers: readonly StoredServer[], { name, server, signIn }: AddRequest): StoredServer {
  if (!name.trim()) throw new Refusal('Give the server a name.')
  // Names have to be unique, as the other requests find their server by name.
  if (servers.some((known) => known.name === name)) throw new Refusal(`There is a server named “${name}” already.`)
  if (server.type === 'stdio' && !server.command.trim()) throw new Refusal('Enter the command that starts the server.')
  // Both tests are needed: a bare host name doesn't parse, and an address with another scheme
  // parses but fails the second.
  if (server.type === 'http' && !(URL.canParse(server.url) && /^https?:/i.test(server.url)))
    throw new Refusal('Enter the server’s address, beginning with https://.')
  // A server started by a command never needs a sign-in, whatever the request says.
  const needsSignIn = server.type === 'http' && (signIn === 'now' || signIn === 'when-needed')
  return { id: randomUUID(), name, server, needsSignIn, tools: {}, approvals: 'every-call', enabled: true }
}

/**
 * Applies one kind of setting per request: `enabled` goes before `approvals`, and that before
 * `tools`.
 */
function settled(server: StoredServer, { enabled, approvals, tools }: SetRequest): StoredServer {
  // Compared with undefined because false is a choice, too.
  if (enabled !== undefined) return { ...server, enabled }
  if (approvals) return { ...server, approvals }
  // "ask" takes a standing rule back.
  const rules = Object.entries({ ...server.tools, ...tools }).filter(([, rule]) => rule !== 'ask')
  // With rules stored for tools a and b, a request that sets a to "ask" leaves the rule for b
  // alone.
  return { ...server, tools: Object.fromEntries(rules) }
}
