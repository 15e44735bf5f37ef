import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import { Tooltip } from '../tooltip'
import styles from './DisabledOverlay.module.css'

interface DisabledOverlayProps {
  readonly isDisabled: boolean
  /** What a press on the cover does: usually it switches on what is covered. */
  readonly onClick?: () => void
  readonly label?: string
  readonly className?: string
  readonly children?: ReactNode
  readonly 'data-cy'?: string
}

/** Lies over content that is switched off and takes the presses in its place. */
export function DisabledOverlay({
  isDisabled,
  onClick,
  label,
  className,
  children,
  'data-cy': dataCy,
}: DisabledOverlayProps) {
  return (
    <div className={classNames(styles.block, className)}>
      <div className={isDisabled ? styles.content : undefined} data-cy={isDisabled ? dataCy : undefined}>
        {children}
      </div>
      {isDisabled && (
        <Tooltip label={label}>
          {/* biome-ignore lint/a11y/useSemanticElements: a button would bring looks of its own. */}
          <div
            role="button"
            aria-label={label}
            aria-hidden="false"
            aria-disabled={!onClick}
            tabIndex={onClick && 0}
            className={classNames(styles.overlay, !!onClick && styles.interactive)}
            onClick={onClick}
            onKeyDown={(event) => {
              if (!onClick || (event.key !== 'Enter' && event.key !== ' ')) return
              event.preventDefault()
              onClick()
            }}
          />
        </Tooltip>
      )}
    </div>
  )
}
