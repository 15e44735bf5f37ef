/*
 * Picks the sign beside a dialog's message: none, a progress circle or a fixed icon, by the
 * dialog's type.
 */
import { classNames } from 'basics/react'
import { Icon } from '../icon'
import { CircularProgress } from '../progress'
import styles from './Dialog.module.css'
import { type DialogProgress, dialogProgressProps } from './dialogProgressProps'

export type DialogType = 'regular' | 'info' | 'success' | 'warning' | 'error' | 'loading'

/**
 * Has no entry for regular and loading, which must therefore return before the lookup.
 */
const icons = {
  info: '@zelvan/Info',
  success: '@zelvan/Success',
  warning: '@zelvan/Warning',
  error: '@zelvan/Error',
}

interface DialogTypeIconProps {
  readonly type: DialogType
  readonly progress?: DialogProgress
}

/** Says at a glance what kind of message it is. */
export function DialogTypeIcon({ type, progress }: DialogTypeIconProps) {
  if (type === 'regular') return null
  // Only this type uses progress; undefined gives a circle without a percentage.
  if (type === 'loading') return <CircularProgress className={styles.icon} {...dialogProgressProps(progress)} />
  return <Icon icon={icons[type]} className={classNames(styles.icon, styles[type])} />
}
