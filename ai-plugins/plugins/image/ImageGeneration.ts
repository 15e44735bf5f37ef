/*
 * Defines the image plugin: the shared frame gets its features, icons and texts, and `start` does
 * what is particular to images. The panel's action and the quick actions are registered first,
 * then the providers of both slots are created. Only if there is at least one do the canvas menu
 * and the panel follow.
 */
import { initializeProviders } from 'ai-plugins/core'
import {
  createGenerationPlugin,
  type GenerationPluginConfiguration,
  offerPanel,
  registerGenerationPanel,
  registerQuickActionMenu,
} from '../frame'
import { registerQuickAction } from '../quick-actions'
import { imageQuickActionOrder, imageQuickActions } from './quick-actions'

export type ImageGenerationConfiguration = GenerationPluginConfiguration<'text2image' | 'image2image'>

const kind = 'image'

/** Pictures from words and from other pictures: a panel, and what can be done to those in the design. */
export const ImageGeneration = (configuration: ImageGenerationConfiguration = {}) =>
  createGenerationPlugin(configuration, {
    kind,
    features: ['fromText', 'fromImage', 'providerSelect', 'quickAction', 'quickAction.providerSelect'],
    iconSet: '@zelvan/plugin-ai-image-generation',
    texts: {
      'panel.zv.zelvan.ai.image-generation': 'Image Generation',
      'zv.zelvan.ai.image-generation.dock.label': 'AI Image',
      'zv.zelvan.plugin-ai-image-generation-web.defaults.fromText.label': 'Text to Image',
      'zv.zelvan.plugin-ai-image-generation-web.defaults.fromImage.label': 'Image to Image',
    },
    async start({ trelvo, createProviders }) {
      // Offered before the providers are known; `withdraw` is kept for the case that there turn
      // out to be none.
      const withdraw = offerPanel(trelvo, { kind, sceneMode: 'Design', label: 'Generate Image' })
      for (const action of imageQuickActions) registerQuickAction(trelvo, action)
      const [fromText, fromImage] = await Promise.all([createProviders('text2image'), createProviders('image2image')])
      // One provider in either slot is enough, so 0 + 1 goes on. With 0 + 0 the offered action is
      // taken back, and neither menu nor panel is registered.
      if (fromText.length + fromImage.length === 0) return withdraw()

      const { panel, providerInitializationResults } = await initializeProviders(
        kind,
        { fromText, fromImage },
        { trelvo },
        configuration,
      )
      // The menu works with the results of the initialization, so it can't come before it.
      await registerQuickActionMenu(
        { kind, trelvo, providerInitializationResults, defaultOrder: imageQuickActionOrder },
        configuration,
      )
      registerGenerationPanel(trelvo, { kind }, panel.builderRenderFunction)
    },
  })
