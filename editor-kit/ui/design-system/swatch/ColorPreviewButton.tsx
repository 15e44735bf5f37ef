/*
 * Joins the checked backdrop, the colours and a chevron into one button. The preview's props are
 * split off and go to both `previewLabel` and `ColorPreview`, so the spoken name and the visible
 * letters agree, while the rest goes to `Button`. The owner holds `isOpen`, which here just picks
 * the chevron.
 */
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import { Button, type ButtonProps } from '../button'
import { Icon } from '../icon'
import { ColorBackdrop } from './ColorBackdrop'
import { ColorPreview } from './ColorPreview'
import styles from './ColorPreviewButton.module.css'
import { type PreviewProps, previewColors, previewLabel } from './previewColors'

export interface ColorPreviewButtonProps extends PreviewProps, Omit<ButtonProps, 'children'> {
  readonly hideChevron?: boolean
  /**
   * Replaces the triangle, and is not called when `hideChevron` is set.
   */
  readonly renderChevronIcon?: (state: { readonly isOpen: boolean }) => ReactNode
  readonly isOpen?: boolean
}

const triangle = ({ isOpen }: { readonly isOpen: boolean }) => (
  <Icon icon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'} />
)

/** A button full of colour, for what opens a picker. */
export function ColorPreviewButton({
  previewColor,
  hidePreviewLabel,
  customPreviewLabel,
  invertedLabel,
  hideChevron = false,
  renderChevronIcon = triangle,
  isOpen = false,
  className,
  'aria-label': ariaLabel,
  ...button
}: ColorPreviewButtonProps) {
  const preview = { previewColor, hidePreviewLabel, customPreviewLabel, invertedLabel }
  // An `aria-label` of "Fill" with an orange is spoken as "Fill: #FF8000". The filter drops a
  // missing half together with its colon, and when both are missing the attribute is left out
  // instead of being empty.
  return (
    <Button
      {...button}
      aria-label={[ariaLabel, previewLabel(preview)].filter(Boolean).join(': ') || undefined}
      className={classNames(styles.block, className)}
    >
      <span className={styles.colorPreviews}>
        <ColorBackdrop isEmpty={previewColors(previewColor).length === 0} />
        <ColorPreview {...preview} />
      </span>
      {!hideChevron && <span className={styles.iconContainer}>{renderChevronIcon({ isOpen })}</span>}
    </Button>
  )
}
ColorPreviewButton.displayName = 'designsystem/ColorPreviewButton'
