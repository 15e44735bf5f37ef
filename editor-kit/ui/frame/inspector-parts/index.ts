/** What inspectors, and the bars that show parts of them, are made with. */
export * from './family'
export { InspectorSection } from './InspectorSection'
export { SwitchedContent } from './SwitchedContent'
export * from './toggles'
export * from './values'
