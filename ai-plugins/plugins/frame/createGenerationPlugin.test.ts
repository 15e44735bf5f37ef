/*
 * Checks which providers a plugin's `start` is given for one slot, depending on where the
 * configuration names them. Each row holds a configuration, the ids expected in their order and
 * the number of warnings. The plugin gets a minimal spec whose `start` asks for the slot and
 * records the ids it finds.
 */
import type { GenerationProvider } from 'ai-plugins/core'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { beforeEach, expect, test, vi } from 'vitest'
import { createGenerationPlugin, type GenerationPluginConfiguration } from './createGenerationPlugin'

const named = (id: string) => async () => ({ id }) as GenerationProvider
const [current, other, former] = [named('current'), named('other'), named('former')]

let warn: ReturnType<typeof vi.spyOn>
// Cleared before each row, so that a warning from one row can't be counted in the next.
beforeEach(() => {
  warn = vi.spyOn(console, 'warn').mockClear().mockReturnValue()
})

type Configuration = GenerationPluginConfiguration<'text2image'>

test.each<[string, Configuration, string[], number]>([
  ['one', { providers: { text2image: current } }, ['current'], 0],
  ['several', { providers: { text2image: [current, other] } }, ['current', 'other'], 0],
  ['none', {}, [], 0],
  ['one in the former place', { text2image: former }, ['former'], 0],
  ['one in each place', { providers: { text2image: current }, text2image: former }, ['current'], 0],
  [
    'one in each place, debugged',
    { providers: { text2image: current }, text2image: former, debug: true },
    ['current'],
    1,
  ],
])('a slot may hold %s', async (_, configuration, ids, warnings) => {
  const found: string[] = []
  const plugin = createGenerationPlugin<'text2image'>(configuration, {
    kind: 'image',
    features: [],
    texts: {},
    start: async ({ createProviders }) => {
      found.push(...(await createProviders('text2image')).map(({ id }) => id))
    },
  })
  // Just enough of an editor: with no features and no icon set in the spec, `initialize` touches
  // neither `feature` nor `addIconSet`.
  const state = { getGlobalStateValue: () => '1.85.3', setGlobalStateValue() {} }
  const trelvo = { ui: { experimental: state }, i18n: { getTranslations: () => ({}) } } as unknown as TrelvoEditorSDK
  await plugin.initialize!({ trelvo, engine: trelvo.engine })
  expect(found).toEqual(ids)
  // Compares the whole list of calls, so a count of 0 also proves that the former place alone
  // stays silent, as do both places without `debug`.
  expect(warn.mock.calls).toEqual(
    Array(warnings).fill([
      '[ImageGeneration]: Both `providers.text2image` and `text2image` configuration is provided. Since `text2image` is deprecated, only `providers.text2image` will be used.',
    ]),
  )
})
