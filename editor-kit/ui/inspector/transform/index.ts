export { LayerSection } from './LayerSection'
export { TransformPanel } from './TransformPanel'
