/*
 * Imports the gateway modules for the given media and returns a function that turns the gateway's
 * models into lists of providers, keyed by id. The waiting happens once, in the outer call; the
 * returned function works at once and can be called again with other models.
 */
import type { ProviderFactory } from 'ai-plugins/core'
import { need } from 'basics/records'
import type { GeneratedMedium } from '../../setups/Setup'
import { accountNotices, aiErrorKind } from '../accountNotices'
import { type GenerationHost, gatewayMiddlewares } from './gatewayMiddlewares'
import { type GatewayModels, gatewayUrl } from './gatewayModels'

/** Each brings its own code, so only what a design can use is fetched. */
const providerModules = {
  text: () => import('ai-plugins/gateway/text'),
  image: () => import('ai-plugins/gateway/image'),
  video: () => import('ai-plugins/gateway/video'),
  speech: () => import('ai-plugins/gateway/audio'),
} satisfies Readonly<Record<GeneratedMedium, () => Promise<unknown>>>

type ProvidersOf = (models: GatewayModels) => Readonly<Record<string, readonly ProviderFactory[]>>

/** Fetches what makes providers of the gateway's models, by what they make of what. */
export async function loadGatewayProviders(
  media: readonly GeneratedMedium[],
  host: GenerationHost,
): Promise<ProvidersOf> {
  // The imports run side by side, and one that fails rejects the whole call.
  const modules = new Map(
    await Promise.all(media.map(async (medium) => [medium, await providerModules[medium]()] as const)),
  )
  const options = {
    gatewayUrl,
    middlewares: gatewayMiddlewares(host),
    onError(error: Error) {
      const kind = aiErrorKind(error)
      // An error without a known kind gives no notice here.
      if (kind) host.notice(accountNotices[kind])
    },
  }
  return ({ ids }) =>
    Object.fromEntries(
      [...ids].map(([{ id, medium, history }, models]) => [
        id,
        models.map((model) => need(modules, medium).GatewayProvider(model, { ...options, history })),
      ]),
    )
}
