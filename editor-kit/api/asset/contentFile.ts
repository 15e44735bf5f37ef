/*
 * Reads the `content.json` of an asset source and puts real addresses where its entries have the
 * base token. `fetchAssets` returns the entries as they stand in the file; callers place them
 * afterwards with `placeAsset`, or with `placeMeta` for the meta values alone. Placing makes
 * copies and leaves the given asset unchanged.
 */
import type { AssetDefinition, Typeface } from 'editor-kit/module'
import { type Fetch, fetchFile } from './fetchFile'

const baseToken = '{{base_url}}'

export const joinUrlPath = (base: string, path: string): string => `${trimEnd(base)}/${path.replace(/^\/+/, '')}`

const trimEnd = (base: string) => base.replace(/\/+$/, '')

/** The assets of a source, from the file that its folder holds. */
export async function fetchAssets(
  id: string,
  baseURL: string,
  fetch: Fetch = fetchFile,
): Promise<readonly AssetDefinition[]> {
  const response = await fetch(joinUrlPath(baseURL, `/${id}/content.json`))
  // HTTP/2 has no status texts.
  if (!response.ok) throw new Error(response.statusText || `No content.json for assets: ${id} (${response.status})`)
  const { assets } = (await response.json()) as { assets?: AssetDefinition[] }
  // An empty list is valid and passes; a file without the list is an error.
  if (!assets) throw new Error(`Invalid content.json for assets: ${id}`)
  return assets
}

/** Content files name their own place by a token, so that they can be served from anywhere. */
function place<Value>(value: Value, baseURL: string): Value | string {
  const text = String(value)
  // Values without the token come back as they were, so a width of 5 stays a number instead of
  // turning into text.
  return text.includes(baseToken) ? text.replaceAll(baseToken, trimEnd(baseURL)) : value
}

export function placeMeta(asset: AssetDefinition, baseURL: string): AssetDefinition {
  const { meta } = asset
  if (!meta) return asset
  return {
    ...asset,
    meta: Object.fromEntries(Object.entries(meta).map(([key, value]) => [key, place(value, baseURL)])),
  }
}

/** Content lies two steps below its base: `<base>/<id>/<file>`. */
export const baseOfFile = (address: string): string => address.replace(/(\/[^/]*){2}$/, '')

export const placeTypeface = (typeface: Typeface, baseURL: string): Typeface => ({
  ...typeface,
  fonts: placeFiles(typeface.fonts, baseURL),
})

const placeFiles = <Entry extends { readonly uri: string }>(entries: readonly Entry[], baseURL: string) =>
  entries.map((entry) => ({ ...entry, uri: place(entry.uri, baseURL) }))

export function placeAsset(asset: AssetDefinition, baseURL: string): AssetDefinition {
  // Without a typeface or source set, the payload passes through as it is; otherwise its other
  // fields are kept beside the placed ones.
  const { typeface, sourceSet } = asset.payload ?? {}
  return {
    ...placeMeta(asset, baseURL),
    ...((typeface || sourceSet) && {
      payload: {
        ...asset.payload,
        ...(typeface && { typeface: placeTypeface(typeface, baseURL) }),
        ...(sourceSet && { sourceSet: placeFiles(sourceSet, baseURL) }),
      },
    }),
  }
}
