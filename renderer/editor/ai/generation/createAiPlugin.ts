import { IndexedDBAssetSource, isClosed } from 'ai-plugins/core'
import { AiApps, AudioGeneration, VideoGeneration } from 'ai-plugins/plugins'
import type { EditorPlugin, TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { GeneratedMedium } from '../../setups/Setup'
import { accountNotices, aiErrorKind } from '../accountNotices'
import { type RegistryScope, runInRegistryScope, scopeUiRegistrations } from '../registryScopes'
import { type GenerationHost, gatewayMiddlewares } from './gatewayMiddlewares'
import { awaitGatewayModels, capabilitiesFor, type GatewayModels, gatewayUrl, loadGatewayModels } from './gatewayModels'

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
    // They outlive the editor: a voice that nobody has placed yet lies nowhere else. Its file is the design's own.
    for (const id of histories)
      engine.asset.addSource(new IndexedDBAssetSource(id, engine, { dbName: `${id}/${host.designId}` }))

    const options = {
      gatewayUrl,
      middlewares: gatewayMiddlewares(host),
      onError(error: Error) {
        const kind = aiErrorKind(error)
        if (kind) host.notice(accountNotices[kind])
      },
    }
    const providersOf = ({ ids }: GatewayModels) =>
      Object.fromEntries(
        [...ids].map(([{ id, medium, history }, models]) => [
          id,
          models.map((model) => providerOf.get(medium)!.GatewayProvider(model, { ...options, history })),
        ]),
      )
    const add = (plugin: EditorPlugin) =>
      runInRegistryScope(scope, () => scopeUiRegistrations(ui, scope, () => trelvo.addPlugin(plugin)))
    await add(AiApps({ providers: providersOf(models) }))

    const films = media.filter((medium) => medium === 'video' || medium === 'speech')
    if (models.isListed || films.length === 0) return
    // The person can go on with texts and pictures meanwhile.
    awaitGatewayModels(films, () => !isClosed(engine))
      .then(async (later) => {
        if (!later) return
        const providers = providersOf(later)
        await add(VideoGeneration({ providers }))
        await add(AudioGeneration({ providers }))
      })
      .catch((error) => console.error('[brisel] films and voices are not available', error))
  },
})
