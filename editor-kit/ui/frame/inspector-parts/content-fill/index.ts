export { ContentFillAlignmentSelect, isContentFillAlignmentAvailable } from './ContentFillAlignment'
