export { AlignAndArrangeDropdown } from './AlignAndArrangeDropdown'
export { AlignAndArrangeSectionRow } from './AlignAndArrangeSectionRow'
export { isTransformLockedInPage } from './alignment'
export { GroupButton, UngroupButton } from './GroupButtons'
