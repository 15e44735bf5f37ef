import type { ConnectionPhase, ProviderConnection } from 'renderer/bridge'
import { agentProviders } from 'renderer/rules'

export type Connections = Readonly<Record<string, ProviderConnection>>

const notConnected: ProviderConnection = { phase: 'idle' }

export const connectionOf = (connections: Connections, provider: string): ProviderConnection =>
  connections[provider] ?? notConnected

/** The connection changes by itself in a moment. */
export const busyAgentPhases: readonly ConnectionPhase[] = ['starting', 'installing', 'opening', 'cancelling']

/** What keeps several agents from being checked, when it is the same for all of them. */
export function sharedError(connections: Connections): string | undefined {
  const failures = agentProviders
    .map((provider) => connectionOf(connections, provider))
    .filter(({ phase }) => phase === 'error')
    .map(({ detail }) => detail || '')
  return failures.length > 1 && failures.every((detail) => detail === failures[0]) ? failures[0] : undefined
}
