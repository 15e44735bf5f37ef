/*
 * Turns a source written as an object with optional methods into the positional list of callbacks
 * that the engine registers. Members that the source lacks become null in their place, since
 * leaving one out would shift those after it. Asynchronous methods are wrapped so that their
 * outcome goes back through an answer handle, with a failure sent as a string.
 */
import type { Answer, ApplyCallback, ApplyToBlockCallback, AssetOperations } from 'editor-kit/module'
import type { AssetSource } from './AssetSource'
import { cleanAssetDefinition, emptyAssetResult, fromAttribution, withAssetContext } from './assetRecords'

/** What the engine takes for a source, in the order in which it takes it. */
export function adaptAssetSource(source: AssetSource): Parameters<AssetOperations['addAssetSource']> {
  // These three are read once, at registration. Most methods are looked up on the source again at
  // each call, but applyAsset and applyAssetToBlock are bound here and stay as they are now.
  const { id, credits, license } = source
  return [
    id,
    answering('findAssets', async (query) => {
      // The source gets a copy of the query, and an answer of null or undefined counts as an empty
      // page.
      const result = (await source.findAssets({ ...query })) ?? emptyAssetResult
      if (!Array.isArray(result.assets)) throw new Error(`The asset source "${id}" answers without a list of assets.`)
      return { ...result, assets: result.assets.map((asset) => withAssetContext(asset, id)) }
    }),
    source.fetchAsset
      ? answering('fetchAsset', async (assetId, locale) => {
          const asset = await source.fetchAsset?.(assetId, { locale })
          return asset ? withAssetContext(asset, id) : null
        })
      : null,
    source.getGroups ? answering('getGroups', async () => (await source.getGroups?.()) ?? []) : null,
    credits ? () => fromAttribution(credits) : null,
    license ? () => fromAttribution(license) : null,
    source.getSupportedMimeTypes ? () => source.getSupportedMimeTypes?.() ?? [] : null,
    adaptApply(source.applyAsset?.bind(source)),
    adaptApplyToBlock(source.applyAssetToBlock?.bind(source)),
    source.applyAssetProperty
      ? answering('applyAssetProperty', async (asset, property) => {
          await source.applyAssetProperty?.(cleanAssetDefinition(asset), property)
          // There is no value to report, and a string would read as a failure, so an empty object
          // says that it is done.
          return {}
        })
      : null,
    source.addAsset ? (asset) => source.addAsset?.(asset) : null,
    source.removeAsset ? (assetId) => source.removeAsset?.(assetId) : null,
  ]
}

export const adaptApply = (apply: AssetSource['applyAsset']): ApplyCallback | null =>
  apply ? answering('applyAsset', (asset) => apply(cleanAssetDefinition(asset))) : null

export const adaptApplyToBlock = (apply: AssetSource['applyAssetToBlock']): ApplyToBlockCallback | null =>
  apply
    ? answering('applyAssetToBlock', async (asset, block) => {
        await apply(cleanAssetDefinition(asset), block)
        return {}
      })
    : null

/** Answers the engine through the handle that comes last. A failure goes to it as its message. */
function answering<Given extends unknown[], Value>(
  name: string,
  ask: (...given: Given) => Promise<Value>,
): (...given: [...Given, Answer<Value>]) => void {
  // The handle is split off before the source is asked: for a call with 'a', 'en' and the handle,
  // ask receives 'a' and 'en'.
  return async (...all) => {
    const answer = all[all.length - 1] as Answer<Value>
    answer.invoke(await settled(name, () => ask(...(all.slice(0, -1) as Given))))
  }
}

async function settled<Value>(name: string, ask: () => Promise<Value>): Promise<Value | string> {
  try {
    return await ask()
  } catch (error) {
    // Object() makes reading message possible even when null or undefined was thrown. A thrown
    // string has no message either and gets the general text.
    const { message } = Object(error) as { message?: unknown }
    return message ? String(message) : `Unknown error in user-defined \`${name}\``
  }
}
