/*
 * Renders a native checkbox with a drawn box and an optional label, controlled by its owner.
 * `checked` and `indeterminate` come in, a press only calls `onChange`, and what is shown changes
 * when the owner renders again with new values. The mixed state takes a detour through a ref, as
 * it has to be written to the input itself.
 */
import { classNames } from 'basics/react'
import { type ReactNode, type Ref, useContext, useLayoutEffect, useRef } from 'react'
import { drawIcon, Icon } from '../icon'
import { ThemeContext } from '../theme'
import { Tooltip } from '../tooltip'
import styles from './Checkbox.module.css'

interface CheckboxProps {
  /**
   * Also the `id` that ties the label to the input, so it must be unique on the page; `data-cy`
   * falls back to it too.
   */
  readonly name: string
  readonly label?: ReactNode
  /**
   * Taken from `label` when that is a string. Any other node gives no default, so a hidden label
   * of that kind needs this one to name the input.
   */
  readonly ariaLabel?: string
  readonly ariaControls?: string
  /**
   * Gets the negation of `checked`, not what the browser made of the input. Without `checked` it
   * gets true at each press.
   */
  readonly onChange?: (checked: boolean) => void
  readonly checked?: boolean
  /** Some of what it stands for is checked, some isn't. */
  readonly indeterminate?: boolean
  readonly isDisabled?: boolean
  readonly labelPosition?: 'left' | 'right'
  readonly icon?: ReactNode
  readonly hideLabel?: boolean
  /** In one line; cut off, the whole label shows in a tooltip. */
  readonly truncateLabel?: boolean
  readonly className?: string
  readonly 'data-cy'?: string
  readonly ref?: Ref<HTMLDivElement>
}

/** A box with its label, which shows what its owner says. */
export function Checkbox({
  name,
  label,
  ariaLabel = typeof label === 'string' ? label : undefined,
  ariaControls,
  onChange,
  checked,
  indeterminate = false,
  isDisabled = false,
  labelPosition = 'left',
  icon,
  hideLabel = false,
  truncateLabel = false,
  className,
  'data-cy': dataCy = name,
  ref,
}: CheckboxProps) {
  const { scale } = useContext(ThemeContext)
  // Filled only while a truncated label is shown; the tooltip gets the span through it.
  const text = useRef<HTMLSpanElement>(null)
  const input = useRef<HTMLInputElement>(null)
  // Mixed wins over `checked`. With neither given this is undefined, and React leaves
  // `data-checked` out.
  const state = indeterminate ? 'mixed' : checked

  // HTML has no attribute for the mixed state, only a DOM property. A layout effect sets it before
  // the browser paints.
  useLayoutEffect(() => {
    if (input.current) input.current.indeterminate = indeterminate
  }, [indeterminate])

  return (
    <Tooltip label={ariaLabel} disabled={!truncateLabel} cutText={text}>
      {/* biome-ignore lint/a11y/useAriaPropsSupportedByRole: for hosts that look for it; the input has the name that counts. */}
      <div
        ref={ref}
        aria-label={ariaLabel}
        className={classNames(
          styles.block,
          isDisabled && styles.disabled,
          labelPosition === 'right' && styles.labelRight,
          scale === 'modern' && styles.modern,
          truncateLabel && styles.truncated,
          className,
        )}
      >
        {!hideLabel && (
          <label htmlFor={name} data-checked={state} className={styles.label}>
            {drawIcon(icon)}
            {truncateLabel ? (
              <span ref={text} className={styles.text}>
                {label}
              </span>
            ) : (
              label
            )}
          </label>
        )}
        <span className={styles.control}>
          <input
            ref={input}
            type="checkbox"
            id={name}
            name={name}
            data-cy={dataCy}
            aria-controls={ariaControls}
            aria-label={hideLabel ? ariaLabel : undefined}
            checked={checked === true}
            disabled={isDisabled}
            onChange={({ currentTarget }) => {
              // A press clears the mixed state by itself, also where the owner keeps it.
              currentTarget.indeterminate = indeterminate
              onChange?.(!checked)
            }}
            className={styles.input}
          />
          <span data-checked={state} className={styles.box}>
            <Icon
              icon={indeterminate ? '@zelvan/CheckboxMixed' : '@zelvan/CheckboxCheckmark'}
              className={styles.mark}
            />
          </span>
        </span>
      </div>
    </Tooltip>
  )
}
Checkbox.displayName = 'designsystem/Checkbox'
