import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './GenericLabel.module.css'

interface GenericLabelProps extends Omit<ComponentPropsWithRef<'label'>, 'htmlFor'> {
  readonly labelFor?: string
  readonly isDisabled?: boolean
}

/** The name beside a control. Hidden from screen readers (`aria-hidden`) where the control says it as well. */
export function GenericLabel({ labelFor, isDisabled = false, className, ...attributes }: GenericLabelProps) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: its control stands beside it.
    <label
      {...attributes}
      htmlFor={labelFor}
      className={classNames(styles.block, isDisabled && styles.disabled, className)}
    />
  )
}
