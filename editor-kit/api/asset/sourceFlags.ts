/*
 * Keeps one boolean per asset source id for each engine, so that separate API objects over one
 * engine get the same answer. An entry lasts until its source or the whole engine is forgotten,
 * and the weak keys don't keep an engine alive by themselves.
 */
import type { NativeEngine } from 'editor-kit/module'
import { documentationHost } from '../frame/makerHosts'
import type { AssetSource } from './AssetSource'

/** What the engine doesn't keep about a source. Every API over the same engine shares it. */
const flags = new WeakMap<NativeEngine, Map<string, boolean>>()

const explanation = `${documentationHost}/docs/trelvo/js/user-interface/customization/asset-library/`

export function rememberSourceFlags(engine: NativeEngine, { id, canManageAssets = false }: AssetSource): void {
  if (canManageAssets) {
    console.warn(
      `\nDEPRECATION WARNING:\n\n'canManageAssets' flag was found for asset source with the id '${id}'.\n\nThis flag is deprecated and will be removed in the next version. If you have used it to control if an upload buttons is rendered in the asset library, use the 'canAdd' options on an asset library entry. See documentation here: ${explanation}`,
    )
  }
  // Remembering an id again overwrites its flag, so a source added again without the flag reads
  // false.
  const ofEngine = flags.get(engine) ?? new Map()
  flags.set(engine, ofEngine.set(id, canManageAssets))
}

export const canManageAssets = (engine: NativeEngine, id: string): boolean => flags.get(engine)?.get(id) ?? false
export const forgetSourceFlags = (engine: NativeEngine, id: string): unknown => flags.get(engine)?.delete(id)
export const forgetEngineFlags = (engine: NativeEngine): unknown => flags.delete(engine)
