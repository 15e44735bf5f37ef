export { ColorControl, type ColorControlProps } from './ColorControl'
export type { ColorPropertyState } from './ColorPropertyState'
export { ColorSubInspector, type ColorSubInspectorProps } from './ColorSubInspector'
