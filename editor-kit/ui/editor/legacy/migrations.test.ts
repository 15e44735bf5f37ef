/*
 * Runs both migrators over one configuration with a stubbed asset API, then checks the assets that
 * were added and the number of warnings.
 */
import { applyMigrationFallbacks, collectMigrationWarnings, type TrelvoEngine } from 'editor-kit/engine'
import { expect, test, vi } from 'vitest'
import type { EditorOptions } from '../configuration/normalizeEditorConfig'
import { editorConfigMigrators } from './migrations'

test('former page formats and palettes become assets, no colour lost', () => {
  const options: EditorOptions = {
    ui: {
      pageFormats: { flyer: { width: 100, height: 50, unit: 'Millimeter' } },
      colorPalette: ['#ff0000', '#fe0000', { r: 0, g: 1, b: 0, a: 1 }],
    },
  }
  type Added = [source: string, asset: Record<string, unknown>]
  const addAssetToSource = vi.fn()
  applyMigrationFallbacks(editorConfigMigrators, options, {
    asset: { addLocalSource() {}, addAssetToSource },
  } as unknown as TrelvoEngine)
  const [[, flyer], ...colors] = addAssetToSource.mock.calls as [Added, ...Added[]]
  // For a page of 100 × 50 the outline ends 10 before each far edge, hence H90 and V40.
  expect(flyer).toMatchObject({ id: 'flyer', meta: { vectorPath: 'M10 10 H90 V40 H10 Z', migrated: true } })
  expect(colors.map(([, { label }]) => label)).toEqual([{ en: '#ff0000' }, { en: '#fe0000' }, { en: '#00ff00' }])
  // The two reds are so close that they may get the same colour name, yet three different ids must
  // come out.
  expect(new Set(colors.map(([, { id }]) => id)).size).toBe(3)
  expect(collectMigrationWarnings(editorConfigMigrators, options)).toHaveLength(2)
})
