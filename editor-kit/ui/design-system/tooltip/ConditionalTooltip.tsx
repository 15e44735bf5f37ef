import { Tooltip, type TooltipProps } from './Tooltip'

/** A tooltip that is there only when asked for, such as while a label is cut off. */
export function ConditionalTooltip({
  showTooltip = false,
  ...props
}: TooltipProps & { readonly showTooltip?: boolean }) {
  return <Tooltip {...props} disabled={props.disabled || !showTooltip} />
}
