export { Popover, type PopoverProps, type PopoverTriggerProps } from './Popover'
export {
  PopoverContext,
  type PopoverContextValue,
  type PopoverReference,
  PopoverReferenceContext,
} from './PopoverContext'
export { triggerLabelProps } from './triggerLabelProps'
