/*
 * Checks how a configuration becomes usable: addresses are resolved, defaults filled in and
 * outdated keys reported or carried over. The logger and the asset interface are mocks, so no
 * engine has to run.
 */
import { expect, test, vi } from 'vitest'
import { normalizeBaseURL } from './addresses'
import { applyMigrationFallbacks, collectMigrationWarnings } from './ConfigMigration'
import type { EngineOptions } from './EngineConfig'
import { engineMigrations } from './engineMigrations'
import { normalizeEngineConfig } from './normalizeEngineConfig'

// Without a closing slash the last segment of the base counts as a file and is replaced, which is
// why `assets` disappears in the first row but stays in the second. A missing address resolves to
// the base itself.
test.each([
  ['core/', 'https://host.test/assets', 'https://host.test/core/'],
  ['core/', 'https://host.test/assets/', 'https://host.test/assets/core/'],
  ['assets///', 'https://host.test/page/', 'https://host.test/page/assets/'],
  [undefined, 'https://host.test/page', 'https://host.test/page/'],
])('the base address %s on %s', (url, base, address) => {
  expect(normalizeBaseURL(url, base)).toBe(address)
})

test('an empty configuration points to the maker and says so; a given one lies below its own base', () => {
  const logger = vi.fn()
  const config = normalizeEngineConfig({ logger })
  expect(config.core.baseURL).toBe(`${config.baseURL}core/`)
  expect(logger).toHaveBeenCalledWith(expect.stringMatching(/^Using Zelvan CDN \(/), 'Warning')
  // Frozen, so the test would fail with a TypeError if the normalization wrote the absolute
  // address into the caller's object.
  const core = Object.freeze({ baseURL: 'core/' })
  const own = normalizeEngineConfig({ baseURL: 'https://host.test/assets', core, logger })
  expect(own.core.baseURL).toBe('https://host.test/assets/core/')
  // Still the one call from the empty configuration: a host of one's own brings no further
  // warning.
  expect(logger).toHaveBeenCalledTimes(1)
})

test('outdated keys are warned of in order, and old typefaces become assets', () => {
  const config = {
    presets: {
      images: {},
      typefaces: { inter: { family: 'Inter', fonts: [{ fontURL: 'inter.ttf', weight: 'bold', style: 'italic' }] } },
    },
  } as EngineOptions
  // The empty `images` object is enough for the first warning, since any truthy value counts. The
  // order is that of `engineMigrations`.
  expect(collectMigrationWarnings(engineMigrations, config)).toEqual([
    expect.stringMatching(/^Your configuration contains keys that are no longer supported/),
    expect.stringMatching(/^The `presets.typefaces` configuration option is deprecated/),
  ])
  const asset = { addLocalSource: vi.fn(), addAssetToSource: vi.fn() }
  applyMigrationFallbacks(engineMigrations, config, { asset })
  const fonts = [{ subFamily: 'bold italic', style: 'italic', uri: 'inter.ttf', weight: 'bold' }]
  expect(asset.addAssetToSource).toHaveBeenCalledWith('apiFallbackTypefaces', {
    id: 'inter',
    payload: { typeface: { name: 'Inter', fonts } },
  })
})
