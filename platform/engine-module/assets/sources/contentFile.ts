/*
 * Reads the JSON text of a content file into an id and a list of assets. The text is parsed and
 * checked first, then assets are chosen by id, and last the base token in their addresses is
 * replaced. Damaged JSON, a missing id or a missing list ends in a Failure.
 */
import type { AssetDefinition } from 'editor-kit/module'
import { pattern } from '../../actions'
import { Failure } from '../../native/Failure'

export interface ContentFile {
  readonly id: string
  readonly assets: readonly AssetDefinition[]
}

const baseToken = '{{base_url}}'

/**
 * The assets of a content file. Files name their own place by a token, so that they can be served from anywhere. `matchers` are
 * patterns of asset ids.
 */
export function readContentFile(text: string, base: string | null, matchers: readonly string[] = []): ContentFile {
  const content = parse(text)
  // JSON such as "null" parses without error, hence the optional access: it fails here with the
  // same message as a file without an id.
  if (typeof content?.id !== 'string') throw new Failure('The content file does not say whose assets it holds.')
  if (!Array.isArray(content.assets)) throw new Failure(`Invalid content.json for assets: ${content.id}`)
  const patterns = matchers.map(pattern)
  // Without matchers every asset stays; otherwise one matching pattern is enough.
  const assets = (content.assets as readonly AssetDefinition[]).filter(
    ({ id }) => patterns.length === 0 || patterns.some((matcher) => matcher.test(id)),
  )
  // A base of null leaves the tokens in the addresses as they are.
  return { id: content.id, assets: base === null ? assets : assets.map((asset) => placed(asset, base)) }
}

/** `<base>/<id>/content.json` lies two steps below its base. */
export const baseOfFile = (address: string): string => address.replace(/(\/[^/]*){2}$/, '')

function parse(text: string): Partial<Record<keyof ContentFile, unknown>> | undefined {
  try {
    return JSON.parse(text)
  } catch {
    throw new Failure('The content file is damaged: it is no JSON.')
  }
}

/** Gives addresses with the token their place. */
export function placing(base: string): (uri: string) => string {
  // Slashes at the end of the base are cut, because the token is followed by one of its own: base
  // "a/b/" turns "{{base_url}}/c.png" into "a/b/c.png", not "a/b//c.png".
  const start = base.replace(/\/+$/, '')
  return (uri) => uri.replaceAll(baseToken, start)
}

function placed(asset: AssetDefinition, base: string): AssetDefinition {
  const placeText = placing(base)
  const place = (value: unknown): unknown => (typeof value === 'string' ? placeText(value) : value)
  // Tokens are replaced in the direct values of meta and in the uri of fonts and source set
  // entries. Other fields are passed on unchanged.
  const { meta, payload } = asset
  const { typeface, sourceSet } = payload ?? {}
  const placedEntries = <Entry extends { readonly uri: string }>(entries: readonly Entry[]) =>
    entries.map((entry) => ({ ...entry, uri: place(entry.uri) as string }))
  return {
    ...asset,
    ...(meta && { meta: Object.fromEntries(Object.entries(meta).map(([key, value]) => [key, place(value)])) }),
    ...(payload && {
      payload: {
        ...payload,
        ...(typeface && { typeface: { ...typeface, fonts: placedEntries(typeface.fonts) } }),
        ...(sourceSet && { sourceSet: placedEntries(sourceSet) }),
      },
    }),
  }
}
