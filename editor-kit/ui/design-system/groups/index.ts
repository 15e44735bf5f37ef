export { CheckboxList } from './CheckboxList'
export { InputGrid, InputGroup } from './InputGroup'
export { ButtonGroup, type ButtonGroupProps, SegmentedGroup, type SegmentedGroupProps } from './SegmentedGroup'
