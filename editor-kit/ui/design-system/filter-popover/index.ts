export { FilterPopover, type FilterPopoverProps } from './FilterPopover'
