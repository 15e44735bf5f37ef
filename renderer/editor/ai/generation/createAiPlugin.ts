import { IndexedDBAssetSource, isClosed } from 'ai-plugins/core'
import { AiApps, AudioGeneration, VideoGeneration } from 'ai-plugins/plugins'
import type { TrelvoEngine } from 'editor-kit'
import type { EditorPlugin, TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { GeneratedMedium } from '../../setups/Setup'
import type { GenerationHost } from './gatewayMiddlewares'
import { awaitGatewayModels, capabilitiesFor, loadGatewayModels } from './gatewayModels'
import { loadGatewayProviders } from './loadGatewayProviders'

interface AiPluginOptions {
  readonly media: readonly GeneratedMedium[]
  /** How the gateway knows this window. It is no secret. */
  readonly userId: string
  readonly host: GenerationHost
}

/** Gives an editor all that the gateway's models can make for its design. */
export const createAiPlugin = ({ media, userId, host }: AiPluginOptions): EditorPlugin => ({
  async initialize({ trelvo }: { readonly trelvo?: TrelvoEditorSDK }) {
    if (!trelvo) return
    const { actions, engine } = trelvo
    const [models, providersOf] = await Promise.all([loadGatewayModels(media), loadGatewayProviders(media, host)])
    actions.register('zv.zelvan.ai.getToken', async () => userId)
    addHistories(engine, media, host.designId)
    await trelvo.addPlugin(AiApps({ providers: providersOf(models) }))

    /** Without the gateway's list there are no films and voices. The person can go on with the rest meanwhile. */
    const addFilms = async () => {
      const films = media.filter((medium) => medium === 'video' || medium === 'speech')
      const later = films.length > 0 && (await awaitGatewayModels(films, () => !isClosed(engine)))
      if (!later) return
      const providers = providersOf(later)
      await trelvo.addPlugin(VideoGeneration({ providers }))
      await trelvo.addPlugin(AudioGeneration({ providers }))
    }
    if (!models.isListed)
      addFilms().catch((error) => console.error('[brisel] films and voices are not available', error))
  },
})

/** They outlive the editor: a voice that nobody has placed yet lies nowhere else. Its file is the design's own. */
function addHistories(engine: TrelvoEngine, media: readonly GeneratedMedium[], designId: string): void {
  const ids = new Set(capabilitiesFor(media).flatMap(({ history }) => history || []))
  for (const id of ids) engine.asset.addSource(new IndexedDBAssetSource(id, engine, { dbName: `${id}/${designId}` }))
}
