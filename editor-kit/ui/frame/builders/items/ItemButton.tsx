/*
 * Draws the design system's button inside a tooltip, turning declared icon sources into icons and
 * a shortcut into a hint after the label. Other props pass straight on to the button.
 */
import { Button, type ButtonProps, ConditionalTooltip, KeyboardShortcut } from 'editor-kit/ui/design-system'
import { CustomIcon, type CustomIconSource } from '../../custom-icon'

export interface ItemButtonProps extends Omit<ButtonProps, 'icon' | 'trailingIcon' | 'children'> {
  readonly label?: string
  readonly tooltip?: string
  readonly icon?: CustomIconSource
  readonly trailingIcon?: CustomIconSource
  readonly shortcut?: string
}

/** A declared button. One without a label is called by its tooltip. */
export function ItemButton({ label, tooltip, icon, trailingIcon, shortcut, ...button }: ItemButtonProps) {
  // What the button has opened lies where the tooltip would.
  const isOpen = button['aria-expanded'] === true
  // The spread follows aria-label, so that key among the props replaces the tooltip fallback, even
  // with undefined as its value. The icons follow the spread.
  return (
    <ConditionalTooltip label={tooltip} showTooltip={Boolean(tooltip)} paused={isOpen}>
      <Button
        aria-label={label ? undefined : tooltip}
        {...button}
        icon={icon && <CustomIcon customIcon={icon} iconSize="normal" />}
        trailingIcon={trailingIcon && <CustomIcon customIcon={trailingIcon} iconSize="normal" />}
      >
        {label}
        {shortcut && <KeyboardShortcut shortcut={shortcut} />}
      </Button>
    </ConditionalTooltip>
  )
}
