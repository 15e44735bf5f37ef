import type { EditorObject } from 'editor-kit/ui/editor-context'
import { createGatewayClient, type GatewayClient } from './GatewayClient'

export interface GatewayClientOptions {
  readonly gatewayUrl?: string
  /** The editor action that yields the token. */
  readonly tokenActionId?: string
  readonly headers?: Readonly<Record<string, string>>
  /** In milliseconds. */
  readonly tokenCacheTTL?: number
}

const defaultGatewayUrl = 'brisel://gateway'
const defaultTokenActionId = 'zv.zelvan.ai.getToken'
/** How the gateway's own secret keys begin, which have no place in a window. */
const rawKeyPrefix = 'sk_'

const clients = new WeakMap<object, Map<string, GatewayClient>>()

/** The one client of an editor for a gateway and a token action; headers and lifetime are those of its first user. */
export function getGatewayClient(
  trelvo: Pick<EditorObject, 'actions'>,
  {
    gatewayUrl = defaultGatewayUrl,
    tokenActionId = defaultTokenActionId,
    headers,
    tokenCacheTTL,
  }: GatewayClientOptions = {},
): GatewayClient {
  const ofEditor = clients.get(trelvo) ?? new Map<string, GatewayClient>()
  clients.set(trelvo, ofEditor)
  const key = `${gatewayUrl}\0${tokenActionId}`
  const client =
    ofEditor.get(key) ??
    createGatewayClient(
      gatewayUrl,
      async () => tokenFrom(await trelvo.actions.run(tokenActionId), tokenActionId),
      headers,
      tokenCacheTTL,
    )
  ofEditor.set(key, client)
  return client
}

function tokenFrom(result: unknown, actionId: string): string {
  if (typeof result === 'string') {
    if (result.startsWith(rawKeyPrefix))
      throw new Error(
        `The token action '${actionId}' returned a raw API key. Exposing API keys in client-side code is a security risk. If this is intentional, return { dangerouslyExposeApiKey: '${rawKeyPrefix}...' } instead.`,
      )
    if (!result) throw new Error(`Action '${actionId}' returned an empty token string`)
    return result
  }
  if (typeof result !== 'object' || result === null || !('dangerouslyExposeApiKey' in result))
    throw new Error(`Action '${actionId}' must return either a token string or { dangerouslyExposeApiKey: string }`)
  const key = result.dangerouslyExposeApiKey
  if (typeof key !== 'string' || !key)
    throw new Error(`Action '${actionId}' returned { dangerouslyExposeApiKey } but the value is not a valid string`)
  return key
}
