/*
 * Shows a property's colour as a trigger and puts its picker into a popover. `Popover` takes two
 * functions as children: the first draws the trigger from the props it has to carry and the open
 * state, the second draws the picker. A given `renderReference` takes precedence over both
 * swatches; otherwise `mode` picks the small or the wide one. Props not named in the signature
 * travel through `preview` to the swatch.
 */
import type { ReactNode } from 'react'
import { joinLabels } from '../labels'
import { Popover, type PopoverProps, type PopoverTriggerProps } from '../popover'
import { Tooltip } from '../tooltip'
import { ColorPreviewButton } from './ColorPreviewButton'
import { ColorPreviewFieldButton } from './ColorPreviewFieldButton'
import type { PreviewProps } from './previewColors'

interface ColorPreviewFieldProps extends PreviewProps {
  readonly id?: string
  readonly name?: string
  readonly label?: string
  readonly 'aria-label'?: string
  /** The picker. */
  readonly children?: ReactNode
  /** What opens it, in place of the swatch. */
  readonly renderReference?: (trigger: PopoverTriggerProps) => ReactNode
  readonly onClose?: () => void
  readonly closeOnWheel?: boolean
  /**
   * `onClose` and `closeOnWheel` are set after these options, even when undefined, so they have to
   * be passed to the field itself.
   */
  readonly popoverOptions?: Partial<Omit<PopoverProps, 'children'>>
  readonly isDisabled?: boolean
  readonly isPropertyEnabled?: boolean
  readonly hideChevron?: boolean
  readonly donutHole?: boolean
  /** `minimal` is a small swatch with its label; `none` shows the picker at once. */
  readonly mode?: 'default' | 'minimal' | 'none'
}

/** A property's colour, which opens its picker. */
export function ColorPreviewField({
  id,
  name,
  label,
  'aria-label': ariaLabel,
  children,
  renderReference,
  onClose,
  closeOnWheel,
  popoverOptions,
  isDisabled = false,
  isPropertyEnabled = true,
  hideChevron = false,
  donutHole = false,
  mode = 'default',
  ...preview
}: ColorPreviewFieldProps) {
  // The picker stands alone here, without a popover, so `onClose` and the popover's options have
  // no effect.
  if (mode === 'none') return children
  // A property that is off disables its swatch just as `isDisabled` does; the minimal swatch is
  // struck through as well. `trigger` is spread after these props, so it wins where both set the
  // same one.
  const swatch = { id, name, isDisabled: isDisabled || !isPropertyEnabled, ...preview }
  return (
    <Popover {...popoverOptions} onClose={onClose} closeOnWheel={closeOnWheel}>
      {(trigger, { isOpen }) =>
        renderReference ? (
          renderReference(trigger)
        ) : (
          <Tooltip label={ariaLabel}>
            {mode === 'minimal' ? (
              <ColorPreviewFieldButton
                {...swatch}
                {...trigger}
                aria-label={joinLabels(label, ariaLabel)}
                strikeThrough={!isPropertyEnabled}
                donutHole={donutHole}
              >
                {label}
              </ColorPreviewFieldButton>
            ) : (
              <ColorPreviewButton
                {...swatch}
                {...trigger}
                aria-label={ariaLabel}
                isOpen={isOpen}
                hideChevron={hideChevron}
              />
            )}
          </Tooltip>
        )
      }
      {() => <div>{children}</div>}
    </Popover>
  )
}
ColorPreviewField.displayName = 'designsystem/ColorPreviewField'
