export { ConditionalTooltip } from './ConditionalTooltip'
export { Tooltip, type TooltipProps } from './Tooltip'
export { useIsTruncated } from './useIsTruncated'
