export { CodeBlock } from './CodeBlock'
export { ContentBox, type ContentBoxProps } from './ContentBox'
export { InteractiveBox } from './InteractiveBox'
