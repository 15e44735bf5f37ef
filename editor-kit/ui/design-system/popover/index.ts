export { Popover, type PopoverProps, type PopoverTriggerProps } from './Popover'
export { PopoverContext, PopoverReferenceContext } from './PopoverContext'
export { triggerLabelProps } from './triggerLabelProps'
