/*
 * Draws a button from its props and the theme's scale, and decides whether it is truly disabled or
 * merely inert. A truly disabled button gets the `disabled` attribute; an inert one stays
 * reachable by keyboard, says so through `aria-disabled` and loses its `onClick`. `useHeldFocus`
 * moves a button from the first kind to the second while it holds the keyboard's focus, and learns
 * of that focus through the focus and blur handlers here.
 */
import { classNames } from 'basics/react'
import { Children, type ComponentPropsWithRef, type ReactNode, useContext } from 'react'
import { drawIcon } from '../icon'
import { CircularProgress } from '../progress'
import { ThemeContext } from '../theme'
import styles from './Button.module.css'
import { useHeldFocus } from './useHeldFocus'

export interface ButtonProps extends Omit<ComponentPropsWithRef<'button'>, 'color'> {
  /** An icon's id, or what is drawn in its place. */
  readonly icon?: ReactNode
  readonly trailingIcon?: ReactNode
  /** `plain` has no ground, border or shadow. */
  readonly variant?: 'regular' | 'plain'
  readonly color?: 'accent' | 'danger'
  readonly size?: 'normal' | 'large'
  readonly isActive?: boolean
  readonly activeStateStyle?: 'outline' | 'pill' | 'none'
  readonly activeStateColor?: 'default' | 'textVariable'
  readonly isSelected?: boolean
  readonly isDisabled?: boolean
  /** Disabled for hand and eye, yet reached by the keyboard, so that its tooltip can say why. */
  readonly isDisabledFocusable?: boolean
  /** Disabled in the same way: the focus stays with whoever has pressed it by key. */
  readonly isLoading?: boolean
  /** 0 to 100; without it the ring turns. */
  readonly loadingProgress?: number
  readonly centered?: boolean
  readonly 'data-cy'?: string
  readonly 'data-ozm-action'?: string
  /**
   * Replaces `isActive` in the attribute only; the classes and `aria-pressed` still go by
   * `isActive`.
   */
  readonly 'data-active'?: boolean
}

/** The editor's one button. */
export function Button({
  children,
  icon,
  trailingIcon,
  variant = 'regular',
  color,
  size = 'normal',
  isActive = false,
  activeStateStyle = 'outline',
  activeStateColor = 'default',
  isSelected = false,
  isDisabled = false,
  isDisabledFocusable = false,
  isLoading = false,
  loadingProgress,
  centered = false,
  className,
  disabled,
  onClick,
  onFocus,
  onBlur,
  ...attributes
}: ButtonProps) {
  const { scale } = useContext(ThemeContext)
  // The modern scale overrides `size`: a large button is drawn as modern there.
  const drawnSize = scale === 'modern' ? 'modern' : size
  // With `none`, neither active nor selected shows in the classes, though `aria-pressed` still
  // tells of both.
  const showsState = activeStateStyle !== 'none'
  const isOff = Boolean(disabled || isDisabled)
  const { isHeld, follow } = useHeldFocus(isOff)
  // The browser still sends clicks to a button without `disabled`, so the handler has to be taken
  // off as well.
  const isInert = isDisabledFocusable || isLoading || isHeld
  return (
    <button
      type="button"
      aria-pressed={isActive || isSelected}
      {...attributes}
      disabled={isOff && !isHeld}
      aria-disabled={isInert || attributes['aria-disabled'] || undefined}
      onClick={isInert ? undefined : onClick}
      onFocus={(event) => {
        // `follow` comes before the caller's handler, so the focus is noted even if that handler
        // throws.
        follow(event)
        onFocus?.(event)
      }}
      onBlur={(event) => {
        // Losing the focus ends the hold, and a button that is off then gets its real `disabled`.
        follow(event)
        onBlur?.(event)
      }}
      data-cy={attributes['data-cy'] ?? attributes.name}
      data-loading={isLoading}
      data-active={attributes['data-active'] ?? isActive}
      className={classNames(
        styles.block,
        drawnSize !== 'normal' && styles[`ozm-size_${drawnSize}`],
        styles[`ozm-variant_${variant}`],
        className,
        isActive && showsState && styles['ozm-state_active'],
        showsState && styles[`ozm-state_active-style_${activeStateStyle}`],
        activeStateColor === 'textVariable' && styles['ozm-state_active-color_text-variable'],
        isSelected && showsState && styles['ozm-state_selected'],
        color && styles[`ozm-color_${color}`],
        centered && styles.centered,
      )}
    >
      <span className={styles.content}>
        {isLoading ? (
          <CircularProgress
            className={styles.spinner}
            strokeWidth={2}
            variant={typeof loadingProgress === 'number' ? 'determinate' : 'indeterminate'}
            value={loadingProgress}
          />
        ) : (
          drawIcon(icon)
        )}
        {Children.map(children, (child) =>
          typeof child === 'string' || typeof child === 'number' ? <span className={styles.text}>{child}</span> : child,
        )}
        {drawIcon(trailingIcon)}
      </span>
    </button>
  )
}
Button.displayName = 'designsystem/Button'
