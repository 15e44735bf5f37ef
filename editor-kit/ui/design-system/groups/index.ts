export { CheckboxList } from './CheckboxList'
export { InputGrid, InputGroup } from './InputGroup'
export { LabeledGroup } from './LabeledGroup'
export { ButtonGroup, type ButtonGroupProps, SegmentedGroup, type SegmentedGroupProps } from './SegmentedGroup'
