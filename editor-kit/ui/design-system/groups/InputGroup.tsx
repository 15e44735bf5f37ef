import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import grid from './InputGrid.module.css'
import group from './InputGroup.module.css'

interface GroupProps {
  readonly className?: string
  readonly children?: ReactNode
}

/** Inputs and their buttons in one row. */
export const InputGroup = ({ className, children }: GroupProps) => (
  <div className={classNames(group.block, className)}>{children}</div>
)

/** Inputs and their buttons in two columns. */
export const InputGrid = ({ className, children }: GroupProps) => (
  <div className={classNames(grid.block, className)}>{children}</div>
)
