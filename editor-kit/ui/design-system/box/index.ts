export { CodeBlock } from './CodeBlock'
export { ContentBox } from './ContentBox'
export { InteractiveBox } from './InteractiveBox'
