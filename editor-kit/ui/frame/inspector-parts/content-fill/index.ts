export {
  ContentFillAlignmentControl,
  ContentFillAlignmentGrid,
  ContentFillAlignmentSelect,
  isContentFillAlignmentAvailable,
} from './ContentFillAlignment'
