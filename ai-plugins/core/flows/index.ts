/** From the Generate button to the place of the result. */
export { applyTemporaryAsset } from './applyTemporaryAsset'
export { closeAiPanels } from './closeAiPanels'
export { createGenerationFlow, type GenerationFlow, type GenerationFlowOptions } from './createGenerationFlow'
export { type GenerateSectionOptions, renderGenerateSection } from './generate-section/renderGenerateSection'
export { registerAiDockComponent } from './registerAiDockComponent'
