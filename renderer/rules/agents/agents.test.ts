/*
 * Checks how stored agent settings survive a change in what is on offer: model keys are resolved
 * against the listed models, effort modes against the levels a model supports. The provider tests
 * combine listed models with connection phases.
 */
import { expect, test } from 'vitest'
import { availableEffortModes, effortModeLine, keepEffortMode, matchEffortMode } from './effortModes'
import { pendingProvider, providerEntries, resolveModelKey } from './modelKeys'

const model = (key: string, label = key) => ({ key, provider: key.split(':')[0]!, label })
/**
 * The last key hides its family, so only its label can match "opus".
 */
const models = [model('codex:gpt-5', 'GPT 5'), model('claude:sonnet'), model('claude:model-x', 'Opus 4.5')]

// The rows go from exact key to the key without its suffix, then the family as key, then the
// family in a label. Another provider's models don't count.
test.each([
  ['claude:sonnet', 'claude:sonnet'],
  ['claude:sonnet[1m]', 'claude:sonnet'],
  ['claude:claude-sonnet-4', 'claude:sonnet'],
  ['claude:claude-opus-4-1', 'claude:model-x'],
  ['codex:sonnet', undefined],
  ['sonnet', undefined],
  [undefined, undefined],
])('the stored model %s is now %s', (stored, key) => {
  expect(resolveModelKey(stored, models)).toBe(key)
})

test('a provider is pending while it connects and lists nothing', () => {
  const connections = { claude: { phase: 'installing' } } as const
  expect(pendingProvider('claude:opus', [], connections)).toBe('claude')
  expect(pendingProvider('claude:opus', models, connections)).toBeUndefined()
  // Without a colon the key names no provider, so nothing can be pending.
  expect(pendingProvider('claude', [], connections)).toBeUndefined()
})

test('providers are listed with their state', () => {
  const entries = providerEntries([model('acme:a')], {
    codex: { phase: 'ready' },
    claude: { phase: 'starting' },
    brisel: { phase: 'error' },
  })
  // Being ready is enough without models, and a listed model is enough without a connection, as
  // for acme.
  expect(entries.map(({ name, state }) => `${name}: ${state}`)).toEqual([
    'ChatGPT: Connected · 0',
    'Claude: Connecting…',
    'Brisel: Not connected',
    'acme: Connected · 1',
  ])
})

const all = ['low', 'medium', 'high', 'xhigh']
test('a model offers the effort modes that differ on it, and a stored one is matched by what it does', () => {
  expect(availableEffortModes(undefined)).toEqual(['auto'])
  // Without "high", balanced and thorough both fall to medium throughout, which auto already
  // gives, so they are dropped.
  expect(availableEffortModes(['low', 'medium'])).toEqual(['auto', 'fast'])
  expect(availableEffortModes(all)).toEqual(['auto', 'fast', 'balanced', 'thorough'])
  expect(matchEffortMode('thorough', ['low', 'medium', 'high'])).toBe('balanced')
  expect(matchEffortMode('thorough', null)).toBe('auto')
  expect(matchEffortMode('high', all)).toBe('auto')
  // Unlike matching, keeping doesn't look for an equivalent: the same input that matched balanced
  // above goes back to auto here.
  expect(keepEffortMode('thorough', ['low', 'medium', 'high'])).toBe('auto')
  expect(keepEffortMode('balanced', all)).toBe('balanced')
})

test('the fast mode tells where Codex falls short of it', () => {
  expect(effortModeLine('fast', 'claude')).toBe('Fast: Quick drafts, low effort for refinements.')
  expect(effortModeLine('fast', 'codex')).toMatch(/refinements\. Codex keeps the turn's starting level\.$/)
})
