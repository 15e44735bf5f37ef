import { AiApps } from 'ai-plugins/plugins'
import type { EditorPlugin, TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { GeneratedMedium } from '../../setups/Setup'
import { accountNotices, aiErrorKind } from '../accountNotices'
import { type RegistryScope, runInRegistryScope, scopeUiRegistrations } from '../registryScopes'
import { type GenerationHost, gatewayMiddlewares } from './gatewayMiddlewares'
import { capabilitiesFor, gatewayUrl, loadGatewayModels } from './gatewayModels'

interface AiPluginOptions {
  readonly media: readonly GeneratedMedium[]
  readonly scope: RegistryScope
  /** How the gateway knows this window. It is no secret. */
  readonly userId: string
  readonly host: GenerationHost
}

/** Each brings its own code, so only what a design can use is fetched. */
const providerModules = {
  text: () => import('ai-plugins/gateway/text'),
  image: () => import('ai-plugins/gateway/image'),
  video: () => import('ai-plugins/gateway/video'),
  speech: () => import('ai-plugins/gateway/audio'),
} satisfies Readonly<Record<GeneratedMedium, () => Promise<unknown>>>

/** Gives an editor all that the gateway's models can make for its design. */
export const createAiPlugin = ({ media, scope, userId, host }: AiPluginOptions): EditorPlugin => ({
  async initialize({ trelvo }: { readonly trelvo?: TrelvoEditorSDK }) {
    if (!trelvo) return
    const { actions, engine, ui } = trelvo
    const [models, ...modules] = await Promise.all([
      loadGatewayModels(media),
      ...media.map(async (medium) => [medium, await providerModules[medium]()] as const),
    ])
    const providerOf = new Map(modules)
    actions.register('zv.zelvan.ai.getToken', async () => userId)
    const histories = new Set(capabilitiesFor(media).flatMap(({ history }) => history || []))
    for (const id of histories) engine.asset.addLocalSource(id)

    const options = {
      gatewayUrl,
      middlewares: gatewayMiddlewares(host),
      onError(error: Error) {
        const kind = aiErrorKind(error)
        if (kind) host.notice(accountNotices[kind])
      },
    }
    const providers = [...models].map(([{ id, medium, history }, ids]) => [
      id,
      ids.map((model) => providerOf.get(medium)!.GatewayProvider(model, { ...options, history })),
    ])
    await runInRegistryScope(scope, () =>
      scopeUiRegistrations(ui, scope, () => trelvo.addPlugin(AiApps({ providers: Object.fromEntries(providers) }))),
    )
  },
})
