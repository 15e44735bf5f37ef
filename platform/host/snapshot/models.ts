import type { Account, ModelEntry, ProviderConnection } from 'renderer/bridge'

/** No model stands behind these: the agent is scripted, and says so. */
const models: readonly ModelEntry[] = [
  {
    key: 'claude:sonnet',
    provider: 'claude',
    label: 'Sonnet (scripted)',
    description: 'Plays a prepared script, no model runs',
    effortLevels: ['minimal', 'low', 'medium', 'high', 'xhigh', 'max', 'ultra'],
  },
  {
    key: 'claude:opus',
    provider: 'claude',
    label: 'Opus (scripted)',
    description: 'The same script under another name',
    effortLevels: ['low', 'medium', 'high'],
  },
  {
    key: 'codex:default',
    provider: 'codex',
    label: 'Default (scripted)',
    description: 'Plays a prepared script, no model runs',
    effortLevels: ['low', 'medium'],
  },
  {
    key: 'brisel:included',
    provider: 'brisel',
    label: 'Included (scripted)',
    description: 'Comes with the account, plays the same script',
  },
]

type Connections = Readonly<Record<string, ProviderConnection>>

/** The models that can be chosen now: those of connected agents, and the account's own while signed in. */
export const offeredModels = (account: Account, connections: Connections): readonly ModelEntry[] =>
  models.filter(({ provider }) => (provider === 'brisel' ? account.signedIn : connections[provider]?.phase === 'ready'))
