export { Heading, type HeadingProps } from './Heading'
export { joinLabels } from './joinLabels'
