/*
 * Puts two generators into one plugin, each with its own slot, providers, action and panel. Both
 * actions are offered at once and withdrawn again if no provider turns up for them. The providers
 * of a slot are then initialised together, and the rendering they yield becomes its panel.
 */
import { initializeProviders } from 'ai-plugins/core'
import {
  createGenerationPlugin,
  type GenerationPluginConfiguration,
  offerPanel,
  registerGenerationPanel,
} from '../frame'

export type AudioGenerationConfiguration = GenerationPluginConfiguration<'text2speech' | 'text2sound'>

const kind = 'audio'

/** Voices and sounds from words, each with a panel of its own. */
export const AudioGeneration = (configuration: AudioGenerationConfiguration = {}) =>
  createGenerationPlugin(configuration, {
    kind,
    features: ['speech.providerSelect', 'sound.providerSelect'],
    texts: {
      'panel.zv.zelvan.ai.audio-generation.speech': 'AI Voice',
      'panel.zv.zelvan.ai.audio-generation.sound': 'Sound Generation',
    },
    async start({ trelvo, createProviders }) {
      const offer = (slot: string, label: string) => offerPanel(trelvo, { kind, slot, sceneMode: 'Video', label })
      // Offered before the first await, so the order of registration, sound and then speech,
      // doesn't depend on how long providers take.
      const withdrawSound = offer('sound', 'Generate Sound')
      const withdrawSpeech = offer('speech', 'AI Voice')
      // If either creation fails, the start fails before any panel is registered.
      const [speech, sound] = await Promise.all([createProviders('text2speech'), createProviders('text2sound')])
      if (speech.length === 0) withdrawSpeech()
      if (sound.length === 0) withdrawSound()
      if (speech.length + sound.length === 0) return

      // The keys serve as slot names; speech is finished before sound begins.
      for (const [slot, providers] of Object.entries({ speech, sound })) {
        const { panel } = await initializeProviders(kind, providers, { trelvo, slot }, configuration)
        registerGenerationPanel(trelvo, { kind, slot }, panel.builderRenderFunction)
      }
    },
  })
