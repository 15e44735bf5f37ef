/** What starts runs in the editor, for tests that go through whole sessions. */
export { createGenerationFlow } from '../flows/createGenerationFlow'
export { createQuickActionGenerate } from '../quick-actions/run/createQuickActionGenerate'
export { promised } from './promised'
