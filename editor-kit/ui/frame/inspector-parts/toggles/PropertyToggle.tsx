/*
 * Puts a button after a property's controls that switches the property on or off. The current
 * state comes in as `isEnabled`, and a click hands the owner a function that inverts it, followed
 * by a UI event. Icon, tooltip and optional wording follow the state, and `PropertyToggleGap`
 * fills the same place where a section has no toggle.
 */
import { classNames } from 'basics/react'
import { Button, type ButtonProps, PlainToggleButton, ThemeContext, Tooltip } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { useContext } from 'react'
import { useUIEventEmit } from '../../interface-events'
import styles from './PropertyToggle.module.css'

/**
 * `onClick` is left out because the component needs it for the toggling itself.
 */
interface PropertyToggleProps extends Omit<ButtonProps, 'onClick'> {
  /** The property's name. */
  readonly label: string
  readonly isEnabled: boolean
  /** Takes what the new value follows from. */
  readonly toggleProperty: (invert: (isEnabled: boolean) => boolean) => void
  readonly isVisible?: boolean
  readonly withButtonLabel?: boolean
  /**
   * The icon and the wording name the present state, whereas the tooltip names what a click will
   * do.
   */
  readonly enabledIcon?: string
  readonly disabledIcon?: string
  readonly enabledButtonLabel?: string
  readonly disabledButtonLabel?: string
}

/** The eye that switches a property on and off; its children stand before it. */
export function PropertyToggle({
  label,
  isEnabled,
  toggleProperty,
  children,
  isVisible = true,
  withButtonLabel = false,
  enabledIcon = '@zelvan/EyeOpen',
  disabledIcon = '@zelvan/EyeClosed',
  enabledButtonLabel,
  disabledButtonLabel,
  className,
  ...button
}: PropertyToggleProps) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { scale } = useContext(ThemeContext)
  // Hiding the toggle keeps the controls before it. The hooks stand above this return so that
  // their order is the same either way.
  if (!isVisible) return children
  const tooltip = t(isEnabled ? 'input.propertyToggle.disable' : 'input.propertyToggle.enable', { property: label })
  const icon = isEnabled ? enabledIcon : disabledIcon
  // The caller's props are spread after the defaults, so a name or an `aria-label` can be
  // replaced, but before `onClick`, which can't.
  const shared: ButtonProps = {
    name: 'toggleProperty',
    'aria-label': t('input.propertyToggle.enable', { property: label }),
    isActive: isEnabled,
    activeStateStyle: 'none',
    ...button,
    onClick: () => {
      // A function and not a value, so an owner with several items can invert each: true and false
      // become false and true.
      toggleProperty((wasEnabled) => !wasEnabled)
      emit('action.property.update')
    },
  }
  return (
    <>
      {children}
      <Tooltip label={tooltip} data-cy={`${tooltip}-tooltip`}>
        {withButtonLabel ? (
          <Button {...shared} variant="plain" className={className} trailingIcon={icon}>
            {isEnabled
              ? (enabledButtonLabel ?? t('input.propertyToggle.visible'))
              : (disabledButtonLabel ?? t('input.propertyToggle.hidden'))}
          </Button>
        ) : (
          <PlainToggleButton
            {...shared}
            icon={icon}
            centered
            className={classNames(styles.block, scale === 'modern' && styles.modern, className)}
          />
        )}
      </Tooltip>
    </>
  )
}

/** Keeps the place of a toggle, so that the controls of a section line up. */
export function PropertyToggleGap() {
  // Follows the theme's scale as the toggle does.
  const { scale } = useContext(ThemeContext)
  return <div className={classNames(styles.emptyGap, scale === 'modern' && styles.modern)} />
}
