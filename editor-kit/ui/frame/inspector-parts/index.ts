/** What inspectors, and the bars that show parts of them, are made with. */
export * from './arrange'
export * from './family'
export { InspectorSection } from './InspectorSection'
export * from './layer'
export { SwitchedContent } from './SwitchedContent'
export * from './toggles'
export * from './values'
