/*
 * Puts a small `SwatchStack` in the icon's place of a plain `Button`, with the children as its
 * visible name. The swatch's props are split off and the rest goes to the button. The colour's
 * code stays hidden unless `hidePreviewLabel` is passed as false.
 */
import { classNames } from 'basics/react'
import { Button, type ButtonProps } from '../button'
import styles from './ColorPreviewFieldButton.module.css'
import { SwatchStack, type SwatchStackProps } from './SwatchStack'

interface ColorPreviewFieldButtonProps extends Omit<SwatchStackProps, 'ref' | 'isSmall'>, ButtonProps {
  /**
   * Drops the children and centres the swatch, so the button then needs an `aria-label` to have a
   * name.
   */
  readonly hideLabel?: boolean
}

/** A swatch with its property's name, for bars. */
export function ColorPreviewFieldButton({
  previewColor,
  hidePreviewLabel = true,
  customPreviewLabel,
  invertedLabel,
  strikeThrough,
  donutHole,
  hideLabel = false,
  className,
  children,
  ...button
}: ColorPreviewFieldButtonProps) {
  const swatch = { previewColor, hidePreviewLabel, customPreviewLabel, invertedLabel, strikeThrough, donutHole }
  return (
    <Button
      centered={hideLabel}
      {...button}
      variant="plain"
      className={classNames(styles.block, hideLabel && styles.colorPreviewOnly, className)}
      icon={<SwatchStack {...swatch} isSmall />}
    >
      {!hideLabel && children}
    </Button>
  )
}
ColorPreviewFieldButton.displayName = 'designsystem/ColorPreviewFieldButton'
