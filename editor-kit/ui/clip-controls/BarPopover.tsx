import { Button, Popover, Tooltip } from 'editor-kit/ui/design-system'
import type { ReactNode } from 'react'
import styles from './BarPopover.module.css'

interface BarPopoverProps {
  readonly name: string
  readonly icon: string
  readonly label: string
  readonly tooltip?: string
  /** What the property is at present, said after its name. */
  readonly value: string
  /** The icon tells the value already. */
  readonly hidesValue?: boolean
  readonly isDisabled?: boolean
  readonly children: ReactNode
}

/** A property as a button of a bar, which opens its rows. */
export function BarPopover(props: BarPopoverProps) {
  const { label, tooltip = label, value, hidesValue, children, ...button } = props
  return (
    <Popover placement="bottom">
      {(trigger) => (
        <Tooltip label={tooltip}>
          <Button {...trigger} {...button} data-cy={button.name} variant="plain" aria-label={`${label}: ${value}`}>
            {!hidesValue && value}
          </Button>
        </Tooltip>
      )}
      {() => <div className={styles.rows}>{children}</div>}
    </Popover>
  )
}
