export { startInlineWorker } from './startInlineWorker'
