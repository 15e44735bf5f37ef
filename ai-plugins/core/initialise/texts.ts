/** English texts that every kind's panels need. */
export const sharedTranslations = {
  'zv.zelvan.plugin-ai-generation-web.generate': 'Generate',
  'zv.zelvan.plugin-ai-generation-web.defaults.providerSelect.label': 'Provider',
  'zv.zelvan.plugin-ai-generation-web.defaults.fromText.label': 'Text',
  'zv.zelvan.plugin-ai-generation-web.defaults.fromImage.label': 'Image',
  'zv.zelvan.plugin-ai-generation-web.schema.loading.label': 'Loading…',
  'zv.zelvan.plugin-ai-generation-web.schema.error.title': 'Failed to load schema',
  'zv.zelvan.plugin-ai-generation-web.schema.error.retry': 'Retry',
  'common.ai-generation.failed': "We couldn't generate the asset. Please try again.",
  'common.ai-generation.success': 'Your result is ready.',
  'zv.zelvan.ai.error.insufficientCredits':
    "You've run out of AI credits. Generation is unavailable until more credits are available.",
  'zv.zelvan.ai.error.unauthorized': "AI generation isn't authorized. Please sign in again or contact support.",
  'zv.zelvan.ai.error.notAvailable': "This AI model isn't available on your current plan.",
  'zv.zelvan.ai.error.invalidRequest': "This request couldn't be processed. Please adjust your input and try again.",
  'zv.zelvan.ai.error.serviceUnavailable': 'The AI service is temporarily unavailable. Please try again shortly.',
  'zv.zelvan.ai.error.network': "We couldn't reach the AI service. Please check your connection and try again.",
}

/** English texts that come with the apps panel. */
export const aiAppsTranslations = {
  'common.generate': 'Generate',
  'panel.zv.zelvan.ai.generation.confirmCancel.content': 'Are you sure you want to cancel the generation?',
  'panel.zv.zelvan.ai.generation.confirmCancel.confirm': 'Cancel Generation',
  'panel.zv.zelvan.ai.apps': 'AI',
  'zv.zelvan.ai.apps.dock.label': 'AI',
  'libraries.zv.zelvan.ai.image-generation.history.label': 'AI Generated Images',
  'libraries.zv.zelvan.ai.video-generation.history.label': 'AI Generated Videos',
  'libraries.zv.zelvan.ai.audio-generation.history.label': 'AI Generated Audio',
  'libraries.zv.zelvan.ai.sticker-generation.history.label': 'AI Generated Stickers',
}
