import { classNames } from 'basics/react'
import { Button, type ButtonProps } from './Button'
import styles from './PlainToggleButton.module.css'

/** A button without a ground that is switched on and off. */
export function PlainToggleButton({ className, ...props }: ButtonProps) {
  return <Button {...props} variant="plain" className={classNames(styles.block, className)} />
}
PlainToggleButton.displayName = 'designsystem/PlainToggleButton'
