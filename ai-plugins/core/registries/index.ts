/** What the AI plugins of an editor share, though none knows the others. */
export { ActionRegistry } from './ActionRegistry'
export { type ApplyCallbacks, type BlockCallbacks, CallbacksRegistry } from './CallbacksRegistry'
export { checkPluginVersion } from './checkPluginVersion'
export { mergeTranslations, translateWithFallback } from './mergeTranslations'
export { ProviderRegistry } from './ProviderRegistry'
export { addPromptImage, canAddPromptImage, promptImageEntries } from './promptImages'
export { propertyLabelKeys } from './propertyLabelKeys'
