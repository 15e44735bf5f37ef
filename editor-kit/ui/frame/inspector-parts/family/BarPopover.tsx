import { Button, Popover, Tooltip } from 'editor-kit/ui/design-system'
import type { ReactNode } from 'react'
import styles from './BarPopover.module.css'

interface BarPopoverProps {
  readonly name: string
  readonly icon: string
  readonly label: string
  /** What the button is for, where its label doesn't say so. */
  readonly tooltip?: string
  /** What the property is at present: shown in place of the label, and said after it. */
  readonly value?: string
  /** The icon tells all. */
  readonly iconOnly?: boolean
  readonly isDisabled?: boolean
  readonly children: (close: () => void) => ReactNode
}

/** A property as a button of a bar, which opens its rows. */
export function BarPopover(props: BarPopoverProps) {
  const { label, tooltip = label, value, iconOnly = false, children, ...button } = props
  return (
    <Popover placement="bottom">
      {(trigger, { isOpen }) => (
        <Tooltip label={tooltip} paused={isOpen}>
          <Button
            {...trigger}
            {...button}
            data-cy={button.name}
            variant="plain"
            aria-label={value ? `${label}: ${value}` : label}
          >
            {!iconOnly && (value ?? label)}
          </Button>
        </Tooltip>
      )}
      {({ closePopover }) => <div className={styles.rows}>{children(closePopover)}</div>}
    </Popover>
  )
}
