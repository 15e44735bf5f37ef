import { randomUUID } from 'node:crypto'
import type { Experiment, UpdateChannelState, UserServer, UserServerRequest } from 'renderer/bridge'
import { Refusal } from '../Refusal'
import type { Draft } from '../store/Draft'
import { found } from '../store/Draft'
import type { StoredSettings } from '../store/records'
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

  userServers: (payload, { host }) =>
    host.change((draft) => {
      const servers = changedServers(draft.settings.userServers, payload)
      if (servers !== draft.settings.userServers) draft.changeSettings({ userServers: servers })
      return servers
    }),
}

type ExperimentOffer = Pick<Experiment, 'id' | 'title' | 'description' | 'defaultValue'> & { readonly default: boolean }

const megabyte = 1024 * 1024

const offers: readonly ExperimentOffer[] = [
  {
    id: 'pack-create',
    title: 'Create packs',
    description: 'Turn designs and styles into a pack that others can install.',
    default: false,
  },
  {
    id: 'large-attachments',
    title: 'Larger attachments',
    description: 'Hand the agent bigger files, up to this size.',
    default: true,
    defaultValue: 200 * megabyte,
  },
]

function listExperiments({ experiments }: StoredSettings): Experiment[] {
  return offers.map((offer) => {
    const { state = 'default', value = offer.defaultValue } = experiments[offer.id] ?? {}
    return { ...offer, state, value, on: state === 'default' ? offer.default : state === 'enabled' }
  })
}

function setExperiment(draft: Draft, { id, state, value }: Pick<Experiment, 'id' | 'state' | 'value'>): void {
  const offer = offers.find((each) => each.id === id)
  if (!offer) throw new Refusal('This experiment is no longer offered.')
  if (value != null && !(offer.defaultValue != null && Number.isSafeInteger(value) && value >= 0))
    throw new Refusal('This size can’t be used.')
  const { experiments } = draft.settings
  const kept = state === 'default' ? undefined : (value ?? experiments[id]?.value)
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

function changedServers(servers: readonly UserServer[], request: UserServerRequest): readonly UserServer[] {
  if (request.op === 'list') return servers
  if (request.op === 'add') return [...servers, newServer(servers, request)]
  const server = found(
    servers.find(({ name }) => name === request.name),
    'server',
  )
  if (request.op === 'remove') return servers.filter((each) => each !== server)
  const changed = request.op === 'set' ? settled(server, request) : { ...server, state: 'ready' as const }
  return servers.map((each) => (each === server ? changed : each))
}

type AddRequest = Extract<UserServerRequest, { op: 'add' }>
type SetRequest = Extract<UserServerRequest, { op: 'set' }>

/** No program is started and no address called: the server is only remembered, and its secrets, which nobody would use, are not. */
function newServer(servers: readonly UserServer[], { name, server, signIn }: AddRequest): UserServer {
  if (!name.trim()) throw new Refusal('Give the server a name.')
  if (servers.some((known) => known.name === name)) throw new Refusal(`There is a server named “${name}” already.`)
  if (server.type === 'stdio' && !server.command.trim()) throw new Refusal('Enter the command that starts the server.')
  if (server.type === 'http' && !(URL.canParse(server.url) && /^https?:/i.test(server.url)))
    throw new Refusal('Enter the server’s address, beginning with https://.')
  const needsSignIn = server.type === 'http' && (signIn === 'now' || signIn === 'when-needed')
  const state = needsSignIn ? 'needs_signin' : 'ready'
  return { id: randomUUID(), name, server, state, tools: {}, approvals: 'every-call', enabled: true }
}

function settled(server: UserServer, { enabled, approvals, tools }: SetRequest): UserServer {
  if (enabled !== undefined) return { ...server, enabled, state: enabled ? 'ready' : 'disabled' }
  if (approvals) return { ...server, approvals }
  // "ask" takes a standing rule back.
  const rules = Object.entries({ ...server.tools, ...tools }).filter(([, rule]) => rule !== 'ask')
  return { ...server, tools: Object.fromEntries(rules) }
}
