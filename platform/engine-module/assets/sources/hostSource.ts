/*
 * Adapts the callbacks of a host to the interface of an asset source. Each question is wrapped in
 * a promise that the host settles by invoking the answer object it is given. Callbacks that the
 * host left out give either an empty answer or no member at all.
 */
import type { Answer, ApplyCallback, ApplyToBlockCallback, AssetOperations } from 'editor-kit/module'
import { Failure } from '../../native/Failure'
import type { AssetSource } from './AssetSource'

type Callbacks = Parameters<AssetOperations['addAssetSource']>

/** A source whose assets a host keeps: it is asked through callbacks, and answers when it can. */
export function hostSource([
  id,
  find,
  fetch,
  groups,
  credits,
  license,
  mimeTypes,
  apply,
  applyToBlock,
  applyProperty,
  add,
  remove,
]: Callbacks): AssetSource {
  return {
    find: async (query) => {
      const result = await asked((answer: Answer<Awaited<ReturnType<AssetSource['find']>>>) => find(query, answer))
      // The order of the spread matters: a host's own "active" wins over the default, but the
      // context is set last, so the source id is the one registered here.
      const assets = result.assets.map((asset) => ({ active: false, ...asset, context: { sourceId: id } }))
      return { ...result, assets }
    },
    // Without a callback to fetch, the answer is null at once and no promise is made.
    fetch: (assetId, locale) => (fetch ? asked((answer) => fetch(assetId, locale, answer)) : null),
    groups: () => (groups ? asked((answer: Answer<readonly string[]>) => groups(answer)) : []),
    ...(credits && { credits }),
    ...(license && { license }),
    ...(mimeTypes && { mimeTypes }),
    ...(add && { add }),
    ...(remove && { remove }),
    ...hostApply(apply, applyToBlock),
    ...(applyProperty && {
      applyProperty: (asset, property) => asked((answer: Answer<object>) => applyProperty(asset, property, answer)),
    }),
  }
}

/**
 * Leaves out the member for a missing callback instead of setting it to undefined, so the result
 * can be spread into a source.
 */
export const hostApply = (
  apply: ApplyCallback | null,
  applyToBlock: ApplyToBlockCallback | null,
): Pick<AssetSource, 'apply' | 'applyToBlock'> => ({
  ...(apply && { apply: (asset) => asked((answer) => apply(asset, answer)) }),
  ...(applyToBlock && {
    applyToBlock: (asset, block) => asked((answer: Answer<object>) => applyToBlock(asset, block, answer)),
  }),
})

/** A text in the place of a value says what went wrong. */
const asked = <Value>(ask: (answer: Answer<Value>) => void): Promise<Value> =>
  new Promise((resolve, reject) =>
    ask({
      // The first answer settles the promise and later ones have no effect. A host that never
      // answers leaves it pending.
      invoke: (value) => {
        if (typeof value === 'string') reject(new Failure(value))
        else resolve(value as Value)
      },
    }),
  )
