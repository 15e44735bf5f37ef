/*
 * Offers a panel for stickers made from text and fills it once the providers exist. `start` offers
 * the panel first, then awaits the providers and registers what `initializeProviders` renders for
 * them.
 */
import { initializeProviders } from 'ai-plugins/core'
import {
  createGenerationPlugin,
  type GenerationPluginConfiguration,
  offerPanel,
  registerGenerationPanel,
} from '../frame'

export type StickerGenerationConfiguration = GenerationPluginConfiguration<'text2sticker', never>

const kind = 'sticker'

/** Stickers from words. */
export const StickerGeneration = (configuration: StickerGenerationConfiguration = {}) =>
  createGenerationPlugin(configuration, {
    kind,
    features: ['providerSelect', 'fromText', 'fromImage'],
    iconSet: '@zelvan/plugin-ai-sticker-generation',
    texts: {
      'panel.zv.zelvan.ai.sticker-generation': 'Sticker Generation',
      'zv.zelvan.ai.sticker-generation.dock.label': 'AI Sticker',
    },
    async start({ trelvo, createProviders }) {
      const withdraw = offerPanel(trelvo, { kind, sceneMode: 'Design', label: 'Generate Sticker' })
      const fromText = await createProviders('text2sticker')
      // The offer was made before the providers were known, so it is taken back when none came,
      // and nothing is initialized or registered.
      if (fromText.length === 0) return withdraw()
      const { panel } = await initializeProviders(kind, { fromText, fromImage: [] }, { trelvo }, configuration)
      registerGenerationPanel(trelvo, { kind }, panel.builderRenderFunction)
    },
  })
