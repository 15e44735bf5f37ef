import { expect, test } from 'vitest'
import type { GenerationKind, ProviderInitializationResult, QuickActionDefinition } from '../../contract'
import { listMenuEntries } from './listMenuEntries'

const separator = 'zv.zelvan.separator'
const action = (id: string): QuickActionDefinition => ({ type: 'quick', id, kind: 'image', render() {} })
const provider = (id: string, kind: GenerationKind, ...supported: string[]): ProviderInitializationResult => ({
  provider: {
    id,
    kind,
    input: { quickActions: { supported: Object.fromEntries(supported.map((name) => [name, true])) } },
    output: { generate: async () => undefined },
  },
  generate: async () => ({ status: 'aborted' }),
})
const film = provider('film', 'video', 'animate')

/** Each provider with its actions; after a colon, who else does them. */
const offered = (order: string, ...results: ProviderInitializationResult[]) => {
  const actions = order.split(' ').map((id) => (id === '-' ? separator : action(id)))
  return listMenuEntries('image', results, [film, ...results], actions).map(
    ({ providerInitializationResult, quickActions }) => [
      providerInitializationResult.provider.id,
      quickActions
        .map((item) => {
          if (item === separator) return '-'
          const other = item.providerInitializationResult?.provider.id
          return item.definition.id + (other ? `:${other}` : '')
        })
        .join(' '),
    ],
  )
}

test.each<[why: string, order: string, results: ProviderInitializationResult[], entries: string[][]]>([
  [
    'separators stand between actions only',
    '- edit - - unknown - remix -',
    [provider('a', 'image', 'edit', 'remix')],
    [['a', 'edit - remix']],
  ],
  [
    'what a provider cannot do is done by one of another kind',
    'edit - animate',
    [provider('a', 'image', 'edit'), provider('b', 'image', 'remix')],
    [['a', 'edit - animate:film']],
  ],
  [
    'without any of the kind, the others remain',
    'edit - animate',
    [provider('a', 'image')],
    [['film', 'animate:film']],
  ],
  ['nobody can do anything', 'edit', [provider('a', 'image')], []],
])('%s', (_, order, results, entries) => {
  expect(offered(order, ...results)).toEqual(entries)
})
