export { CheckboxList } from './CheckboxList'
export { InputGrid, InputGroup } from './InputGroup'
export { LabeledGroup } from './LabeledGroup'
export { ButtonGroup, SegmentedGroup } from './SegmentedGroup'
