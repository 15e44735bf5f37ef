/** From the Generate button to the place of the result. */
export { closeAiPanels } from './closeAiPanels'
export { renderGenerateSection } from './generate-section/renderGenerateSection'
export { registerAiDockComponent } from './registerAiDockComponent'
