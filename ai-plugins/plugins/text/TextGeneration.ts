/*
 * Registers the quick actions for text and puts them into a menu served by the configured
 * providers. What `initializeProviders` returns for them goes on to `registerQuickActionMenu`,
 * together with the default order and the host's configuration.
 */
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
      // This runs before the first `await` and whatever the providers turn out to be, so the
      // actions stay registered even when the early return below skips their menu.
      for (const action of textQuickActions) registerQuickAction(trelvo, action)
      const providers = await createProviders('text2text', 'provider')
      if (providers.length === 0) return
      const { providerInitializationResults } = await initializeProviders(kind, providers, { trelvo }, configuration)
      await registerQuickActionMenu(
        { kind, trelvo, providerInitializationResults, defaultOrder: textQuickActionOrder },
        configuration,
      )
    },
  })
