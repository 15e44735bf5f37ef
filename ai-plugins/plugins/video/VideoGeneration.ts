/*
 * Builds the plugin that makes videos from text or from an image. On start it offers a panel
 * first, then asks for the providers of both kinds at once. Without any provider the offer is
 * withdrawn and nothing else is registered. Otherwise the providers are initialised together, and
 * the panel is registered with the render function that comes out of that.
 */
import { initializeProviders } from 'ai-plugins/core'
import {
  createGenerationPlugin,
  type GenerationPluginConfiguration,
  offerPanel,
  registerGenerationPanel,
} from '../frame'
import { registerQuickAction } from '../quick-actions'
import { animateBetweenImages, createVideo } from './quickActions'

export type VideoGenerationConfiguration = GenerationPluginConfiguration<'text2video' | 'image2video'>

const kind = 'video'

/** Clips from words and from pictures: a panel, and ways into it from pictures of the design. */
export const VideoGeneration = (configuration: VideoGenerationConfiguration = {}) =>
  createGenerationPlugin(configuration, {
    kind,
    features: ['fromText', 'fromImage', 'providerSelect', 'quickAction', 'quickAction.providerSelect'],
    texts: {
      'panel.zv.zelvan.ai.video-generation': 'Video Generation',
      'zv.zelvan.ai.video-generation.dock.label': 'AI Video',
      'zv.zelvan.plugin-ai-video-generation-web.defaults.fromText.label': 'Text to Video',
      'zv.zelvan.plugin-ai-video-generation-web.defaults.fromImage.label': 'Image to Video',
      'zv.zelvan.ai.video.generation.hint':
        "Video generation may take up to a few minutes. This panel can be closed and you'll be notified when it's ready.",
    },
    async start({ trelvo, createProviders }) {
      const withdraw = offerPanel(trelvo, { kind, sceneMode: 'Video', label: 'Generate Video' })
      const [fromText, fromImage] = await Promise.all([createProviders('text2video'), createProviders('image2video')])
      // One provider of either kind is enough to go on: lengths 0 and 1 add up to 1, so the panel
      // and both quick actions are registered even if only one way of making videos has a
      // provider.
      if (fromText.length + fromImage.length === 0) return withdraw()

      const { panel } = await initializeProviders(kind, { fromText, fromImage }, { trelvo }, configuration)
      for (const action of [createVideo, animateBetweenImages]) registerQuickAction(trelvo, action)
      // This has to follow `initializeProviders`, which yields the function that draws the panel.
      registerGenerationPanel(trelvo, { kind }, panel.builderRenderFunction)
    },
  })
