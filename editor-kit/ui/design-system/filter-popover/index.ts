export { FilterPopover } from './FilterPopover'
