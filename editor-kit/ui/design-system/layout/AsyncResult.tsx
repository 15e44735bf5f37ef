import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import { CircularProgress } from '../progress'
import styles from './AsyncResult.module.css'

export type AsyncState = 'waiting' | 'success' | 'error'

interface AsyncResultProps {
  readonly asyncState: AsyncState
  readonly showCircularSpinner?: boolean
  readonly className?: string
  /** As a function it is asked only once there is a result. */
  readonly children?: ReactNode | (() => ReactNode)
}

/** What something that takes a while has led to. */
export function AsyncResult({ asyncState, showCircularSpinner = false, className, children }: AsyncResultProps) {
  if (asyncState === 'success') return typeof children === 'function' ? children() : children
  if (asyncState !== 'waiting' || !showCircularSpinner) return null
  return (
    <div className={classNames(styles.block, className)}>
      <CircularProgress className={styles.spinner} />
    </div>
  )
}
