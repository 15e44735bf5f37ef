/*
 * Shows a description and a button below it that calls `onConvert`.
 */
import { Button } from '../../button'
import styles from './ColorModeMismatchNotice.module.css'

interface ColorModeMismatchNoticeProps {
  readonly description: string
  readonly convertButtonLabel: string
  /**
   * The notice holds no state and doesn't hide itself after the press; whoever draws it has to
   * leave it out once the colour is converted.
   */
  readonly onConvert: () => void
}

/** Says that a colour doesn't suit the document, and mends it. */
export const ColorModeMismatchNotice = ({
  description,
  convertButtonLabel,
  onConvert,
}: ColorModeMismatchNoticeProps) => (
  <>
    <p className={styles.mismatchDescription} data-cy="color-picker-mode-mismatch">
      {description}
    </p>
    <Button name="convert-color-mode" color="accent" centered className={styles.convertButton} onClick={onConvert}>
      {convertButtonLabel}
    </Button>
  </>
)
ColorModeMismatchNotice.displayName = 'designsystem/ColorModeMismatchNotice'
