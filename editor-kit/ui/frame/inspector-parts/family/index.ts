export { BarPopover } from './BarPopover'
export { followsDesign } from './followsDesign'
export {
  type BlockRowProps,
  type BlockSubject,
  type ControlProps,
  type FamilyControlProps,
  type FindSubject,
  inspectorFamily,
  selectedBlock,
  selectionControl,
} from './inspectorFamily'
export { PanelControl, type PanelControlProps } from './PanelControl'
export { inspectorPanelId, SubInspectorPanel, type SubInspectorPanelProps } from './SubInspectorPanel'
