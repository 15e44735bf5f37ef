import { classNames } from 'basics/react'
import { Button, type ButtonProps, ThemeContext, Tooltip } from 'editor-kit/ui/design-system'
import { useContext } from 'react'
import styles from './RowButton.module.css'

interface RowButtonProps extends ButtonProps {
  readonly label: string
  /** Says more than the label. */
  readonly tooltip?: string
}

/** A small button at the end of a row, as wide as the eyes of those around it. */
export function RowButton({ label, tooltip = label, ...button }: RowButtonProps) {
  const { scale } = useContext(ThemeContext)
  return (
    <Tooltip label={tooltip}>
      <Button
        {...button}
        variant="plain"
        centered
        aria-label={label}
        className={classNames(styles.block, scale === 'modern' && styles.modern)}
      />
    </Tooltip>
  )
}
