/** All of the AI's code, which comes when a design may use it for the first time. */
export { askGenerationConsent } from './askGenerationConsent'
export { createAiPlugin } from './createAiPlugin'
export { keepPrompts } from './keepPrompts'
export { persistGeneratedResource } from './persistGeneratedResource'
export { type ResultShelf, type UndecidedResult, UndecidedResults } from './UndecidedResults'
