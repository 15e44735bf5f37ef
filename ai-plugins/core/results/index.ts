/** What becomes of an answer: assets for the design and the history, and notices for the person. */
export { createPlaceholderAsset } from './createPlaceholderAsset'
export { createResultAsset } from './createResultAsset'
export { handleGenerationError } from './handleGenerationError'
export { showSuccessNotification } from './notifications'
