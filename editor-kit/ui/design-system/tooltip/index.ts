export { ConditionalTooltip } from './ConditionalTooltip'
export { Tooltip, type TooltipProps } from './Tooltip'
