import { initializeProviders } from 'ai-plugins/core'
import { createGenerationPlugin, type GenerationPluginConfiguration, registerQuickActionMenu } from '../frame'
import { registerQuickAction } from '../quick-actions'
import { textQuickActionOrder, textQuickActions } from './quick-actions'

export type TextGenerationConfiguration = GenerationPluginConfiguration<'text2text', 'provider'>

const kind = 'text'

/** Writes texts of the design anew, from the canvas menu. */
export const TextGeneration = (configuration: TextGenerationConfiguration = {}) =>
  createGenerationPlugin(configuration, {
    kind,
    features: ['providerSelect', 'quickAction', 'quickAction.providerSelect'],
    iconSet: '@zelvan/plugin-ai-text-generation',
    texts: { 'common.apply': 'Apply', 'common.back': 'Back' },
    async start({ trelvo, createProviders }) {
      for (const action of textQuickActions) registerQuickAction(trelvo, action)
      const fromText = await createProviders('text2text', 'provider')
      if (fromText.length === 0) return
      const { providerInitializationResults } = await initializeProviders(
        kind,
        { fromText, fromImage: [] },
        { trelvo },
        configuration,
      )
      await registerQuickActionMenu({
        kind,
        providerInitializationResults,
        trelvo,
        engine: trelvo.engine,
        debug: configuration.debug,
        dryRun: configuration.dryRun,
        defaultOrder: textQuickActionOrder,
      })
    },
  })
