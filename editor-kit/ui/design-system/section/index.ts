export { Section, type SectionProps } from './Section'
export { SectionBlock } from './SectionBlock'
export { SectionRow } from './SectionRow'
