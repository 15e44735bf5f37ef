/*
 * Connects an editor to the models of a gateway and puts the AI features into its interface.
 * `addAi` asks the gateway for its models by capability, makes a provider factory for each one
 * that `modules` can serve, and hands them all to the AI plugin. Stickers have a factory of their
 * own, which wraps an image provider and renames what goes in and comes out.
 */
import { BackgroundRemovalPlugin } from 'ai-plugins/background-removal'
import type { ImageOutput, ProviderFactory, SchemaPanel } from 'ai-plugins/core'
import audio from 'ai-plugins/gateway/audio'
import image from 'ai-plugins/gateway/image'
import text from 'ai-plugins/gateway/text'
import video from 'ai-plugins/gateway/video'
import { AiApps } from 'ai-plugins/plugins'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

const gatewayUrl = 'brisel://gateway'

/** Which of the gateway's kinds makes what. */
const modules = {
  text2text: text,
  text2image: image,
  image2image: image,
  text2video: video,
  image2video: video,
  text2speech: audio,
}

/** The gateway has no model for stickers, so its pictures serve as some. */
const stickers: ProviderFactory = async ({ trelvo }) => {
  // The factory is called with the same editor at once, because the wrapper below needs the
  // finished provider to copy its parts.
  const painter = await image.GatewayProvider('google/nano-banana-2', { gatewayUrl, history: false })({ trelvo })
  const { panel } = painter.input as { readonly panel: SchemaPanel }
  return {
    ...painter,
    id: 'stickers',
    kind: 'sticker',
    input: {
      panel: { ...panel, getBlockInput: async (input) => ({ sticker: (await panel.getBlockInput(input)).image }) },
    },
    output: {
      ...painter.output,
      // The picture is still made by the painter; only its URL is kept and passed on under the
      // sticker kind.
      generate: async (...given) => ({
        kind: 'sticker',
        url: ((await painter.output.generate(...given)) as ImageOutput).url,
      }),
    },
  }
}

/** Gives an editor everything that the local gateway can do. */
export async function addAi(trelvo: TrelvoEditorSDK): Promise<void> {
  // Registered before the plugins are added, so the action exists by the time one of them is set
  // up.
  trelvo.actions.register('zv.zelvan.ai.getToken', async () => 'editor-page')
  const answer = await fetch(`${gatewayUrl}/v1/models?groupBy=capability`)
  const models: Readonly<Record<string, readonly { readonly id: string }[]>> = await answer.json()
  // Keeps the capability as the key and turns its models into factories. A capability that the
  // answer lacks gets an empty list; one that only the gateway knows is left out, since the
  // entries come from `modules`.
  const factoriesFor = ([capability, { GatewayProvider }]: [string, typeof image]): [string, ProviderFactory[]] => [
    capability,
    (models[capability] ?? []).map(({ id }) => GatewayProvider(id, { gatewayUrl, debug: true })),
  ]
  const providers = Object.fromEntries(Object.entries(modules).map(factoriesFor))
  // `stickers` is added by hand, as `modules` has no entry for it.
  await trelvo.addPlugin(AiApps({ providers: { ...providers, text2sticker: stickers } }))

  await trelvo.addPlugin(BackgroundRemovalPlugin({ ui: { locations: ['inspectorBar'] } }))

  const { ui } = trelvo
  ui.insertOrderComponent({ in: 'zv.zelvan.dock', position: 'start' }, [
    'zv.zelvan.ai.apps.dock',
    'zv.zelvan.separator',
  ])
  for (const kind of ['image', 'text'])
    ui.insertOrderComponent({ in: 'zv.zelvan.canvas.menu', position: 'start' }, `zv.zelvan.ai.${kind}.canvasMenu`)
}
