import type { ConnectionPhase, ModelEntry, ProviderConnection } from 'renderer/bridge'

type Connections = Readonly<Record<string, ProviderConnection>>

/** The agents whose plans the person can bring, as they are listed. */
export const agentProviders = ['codex', 'claude'] as const

const providerNames: Readonly<Record<string, string>> = { codex: 'ChatGPT', claude: 'Claude', brisel: 'Brisel' }

export const providerName = (provider: string): string => providerNames[provider] ?? provider

/** The provider part of "<provider>:<model>"; nothing without a colon. */
const providerOf = (key: string): string | undefined => /^([^:]+):/.exec(key)?.[1]

const modelPart = (key: string): string =>
  key
    .slice(key.indexOf(':') + 1)
    .replace(/\[1m\]$/i, '')
    .toLowerCase()

/** Providers rename and retire models; a stored key then means an available model of the same family. */
export function resolveModelKey(stored: string | null | undefined, models: readonly ModelEntry[]): string | undefined {
  if (!stored) return undefined
  if (models.some(({ key }) => key === stored)) return stored
  const provider = providerOf(stored)
  const wanted = modelPart(stored)
  const family = /[a-z]+/.exec(wanted.replace(/^claude-/, ''))?.[0]
  if (!provider || !family) return undefined
  const candidates = models.filter((model) => model.provider === provider)
  const familyWord = new RegExp(`\\b${family}\\b`, 'i')
  return (
    candidates.find(({ key }) => modelPart(key) === wanted) ??
    candidates.find(({ key }) => modelPart(key) === family) ??
    candidates.find(({ key, label }) => familyWord.test(modelPart(key)) || familyWord.test(label))
  )?.key
}

/** The provider gets itself ready and has nothing to show yet. */
export const showsConnectionSpinner = (phase: ConnectionPhase | undefined): boolean =>
  phase === 'starting' || phase === 'installing'

/** The provider of the stored model while it is still connecting and lists nothing. */
export function pendingProvider(
  stored: string | null | undefined,
  models: readonly ModelEntry[],
  connections: Connections,
): string | undefined {
  const provider = providerOf(stored ?? '')
  const listed = models.some((model) => model.provider === provider)
  return provider && !listed && showsConnectionSpinner(connections[provider]?.phase) ? provider : undefined
}

/** A provider as the agent picker lists it. */
export interface ProviderEntry {
  readonly id: string
  readonly name: string
  readonly connected: boolean
  readonly pending: boolean
  readonly state: string
  readonly models: readonly ModelEntry[]
}

export function providerEntries(models: readonly ModelEntry[], connections: Connections): readonly ProviderEntry[] {
  const ids = [
    ...agentProviders,
    ...('brisel' in connections ? ['brisel'] : []),
    ...models.map(({ provider }) => provider),
  ]
  return [...new Set(ids)].map((id) => {
    const own = models.filter(({ provider }) => provider === id)
    const connected = own.length > 0 || connections[id]?.phase === 'ready'
    const pending = !connected && showsConnectionSpinner(connections[id]?.phase)
    const state = connected ? `Connected · ${own.length}` : pending ? 'Connecting…' : 'Not connected'
    return { id, name: providerName(id), connected, pending, state, models: own }
  })
}
