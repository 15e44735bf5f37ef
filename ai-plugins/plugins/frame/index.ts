/** What the plugins of all kinds have alike: how they start, their panels, their part of the canvas menu. */
export {
  type AiPlugin,
  createGenerationPlugin,
  type GenerationPluginConfiguration,
  type ProviderSlot,
} from './createGenerationPlugin'
export { generationPanelId, offerPanel, registerGenerationPanel } from './generationPanels'
export { registerQuickActionMenu } from './registerQuickActionMenu'
