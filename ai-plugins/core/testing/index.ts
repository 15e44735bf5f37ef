/** What starts runs in the editor, for tests that go through whole sessions. */
export { createGenerationFlow } from '../flows/createGenerationFlow'
export { createQuickActionGenerate } from '../quick-actions/run/createQuickActionGenerate'
export { leaveNeededOperations } from './leaveNeededOperations'
export { promised } from './promised'
