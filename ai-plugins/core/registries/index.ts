/** What the AI plugins of an editor share, though none knows the others. */
export { type ActionEvent, type ActionFilter, ActionRegistry, type ActionSubscriber } from './ActionRegistry'
export { type ApplyCallbacks, type BlockCallbacks, CallbacksRegistry } from './CallbacksRegistry'
export { checkPluginVersion } from './checkPluginVersion'
export { mergeTranslations, translateWithFallback } from './mergeTranslations'
export { ProviderRegistry } from './ProviderRegistry'
export {
  addPromptImage,
  canAddPromptImage,
  type PromptImageSlot,
  promptImageEntries,
  readPromptImages,
} from './promptImages'
export { propertyLabelKeys } from './propertyLabelKeys'
