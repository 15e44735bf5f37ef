/*
 * Draws the bracket and link button that tie a width to a height. The component holds no state: it
 * shows `isLocked` and asks its owner for the opposite on a click, so nothing changes until the
 * owner passes the new value back.
 */
import { classNames } from 'basics/react'
import { PlainToggleButton, ThemeContext, Tooltip } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { type ComponentPropsWithRef, type CSSProperties, useContext } from 'react'
import styles from './AspectLock.module.css'

interface AspectLockProps {
  readonly isLocked: boolean
  /**
   * Receives the wanted state, not a request to flip: with `isLocked` true a click passes false.
   */
  readonly setIsLocked: (isLocked: boolean) => void
  readonly isDisabled?: boolean
  /** How many rows of inputs it binds together. */
  readonly rows?: number
  readonly name?: string
  /**
   * Already translated, as is the tooltip's text; either one falls back to a general wording when
   * left out.
   */
  readonly label?: string
  readonly tooltipLabel?: string
}

/** Links the inputs of a width and a height. What the link does is its owner's to say. */
export function AspectLock({
  isLocked,
  setIsLocked,
  isDisabled = false,
  rows = 2,
  name = 'toggleAspectLock',
  label,
  tooltipLabel,
}: AspectLockProps) {
  const t = useTranslate()
  const { scale } = useContext(ThemeContext)
  // The number of rows reaches the stylesheet as a custom property. The cast is there because
  // `CSSProperties` doesn't know such names.
  return (
    <div
      className={classNames(
        styles.aspectLock,
        scale === 'modern' && styles.modern,
        !isLocked && styles.aspectIsUnlocked,
      )}
      style={{ '--ozm_internal-aspectLock-rows': rows } as CSSProperties}
    >
      <div className={styles.aspectLockBracket}>
        <AspectLockBracket className={styles.aspectLockVector} />
        <span className={styles.aspectLockStem} />
        <Tooltip label={tooltipLabel ?? t('input.aspectLock.description')}>
          <PlainToggleButton
            className={styles.aspectLockButton}
            name={name}
            aria-label={label ?? t('input.aspectLock')}
            icon={isLocked ? '@zelvan/LinkClosed' : '@zelvan/LinkOpen'}
            isActive={isLocked}
            activeStateStyle="none"
            centered
            isDisabled={isDisabled}
            onClick={() => setIsLocked(!isLocked)}
          />
        </Tooltip>
        <span className={styles.aspectLockStem} />
        <AspectLockBracket className={styles.aspectLockVector} style={{ transform: 'scaleY(-1)' }} />
      </div>
    </div>
  )
}

/**
 * One end of the bracket; the lower end is the same drawing mirrored with `scaleY(-1)`. The props
 * are spread last, so a caller can override the size or any other default.
 */
export const AspectLockBracket = (props: ComponentPropsWithRef<'svg'>) => (
  <svg width="12" height="8" viewBox="0 0 12 8" fill="none" aria-hidden="true" {...props}>
    <path d="M0 0.5H5.5C8.81371 0.5 11.5 3.18629 11.5 6.5V8" stroke="currentColor" strokeOpacity={0.5} />
  </svg>
)
