/*
 * Draws a one-line input with optional icon, inner label, clear button and further actions, and
 * leaves every decision about the text to useTextFieldController. The input shows the controller's
 * text, which may be a draft, while the clear button goes by the value that the owner has passed
 * in. Focus, blur and paste handlers travel from inputProps through the controller, which calls
 * them at its own time.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithoutRef, type ReactNode, type Ref, useMemo, useRef } from 'react'
import { Button } from '../button'
import { useFieldIds, usePlainInputClass } from '../field'
import { mergeRefs } from '../react/mergeRefs'
import { Tooltip } from '../tooltip'
import styles from './TextField.module.css'
import { type TextFieldControllerProps, useTextFieldController } from './useTextFieldController'

/**
 * The three handlers are left out because callers give them in inputProps, and the element ref
 * because the field makes its own.
 */
type ControllerProps = Omit<TextFieldControllerProps<HTMLInputElement>, 'elementRef' | 'onFocus' | 'onBlur' | 'onPaste'>

export interface TextFieldProps extends ControllerProps {
  readonly name?: string
  readonly isDisabled?: boolean
  /** Of the input. */
  readonly className?: string
  /** A short text inside the field, at its end. */
  readonly innerLabel?: ReactNode
  readonly leadingIcon?: ReactNode
  readonly trailingActions?: ReactNode
  /** With it there is a button of this name that empties the field. */
  readonly clearLabel?: string
  readonly clearIcon?: string
  readonly inputProps?: ComponentPropsWithoutRef<'input'> & { readonly [data: `data-${string}`]: string | undefined }
  readonly ref?: Ref<HTMLInputElement>
}

/** A line of text that its owner stores. */
export function TextField({
  name,
  isDisabled = false,
  className,
  innerLabel,
  leadingIcon,
  trailingActions,
  clearLabel,
  clearIcon = '@zelvan/Cross',
  inputProps = {},
  ref,
  ...owner
}: TextFieldProps) {
  const elementRef = useRef<HTMLInputElement>(null)
  // Taken out here since the controller's handlers are spread over inputProps. For the same reason
  // an onChange, value or disabled in inputProps has no effect.
  const { onFocus, onBlur, onPaste } = inputProps
  const controller = useTextFieldController({ ...owner, elementRef, onFocus, onBlur, onPaste })
  // One element serves three takers: the field itself, the controller's listener and the caller.
  // The memo keeps them from being detached and attached again at each render.
  const merged = useMemo(() => mergeRefs(elementRef, controller.listenerRef, ref), [controller.listenerRef, ref])
  const plainInput = usePlainInputClass()
  // Outside a field there may be no ids, and then the input gets none from here; an id in
  // inputProps wins in either case.
  const ids = useFieldIds()
  const hasTrail = Boolean(clearLabel || trailingActions)
  return (
    <div
      className={classNames(
        styles.block,
        Boolean(innerLabel) && styles.withInnerLabel,
        Boolean(leadingIcon) && styles.withLeadingIcon,
        Boolean(clearLabel) && styles.withClearButton,
        Boolean(trailingActions) && styles.withTrailingActions,
      )}
    >
      {leadingIcon && <span className={styles.leadingIcon}>{leadingIcon}</span>}
      <input
        type="text"
        name={name}
        id={ids?.id}
        autoComplete="off"
        {...inputProps}
        disabled={isDisabled}
        value={controller.text}
        {...controller.elementHandlers}
        ref={merged}
        className={classNames(plainInput, styles.input, className)}
      />
      {innerLabel && <span className={styles.innerLabel}>{innerLabel}</span>}
      {hasTrail && (
        <span className={styles.trailingActions}>
          {clearLabel && (
            <Tooltip label={clearLabel}>
              <Button
                variant="plain"
                name="clear-input"
                icon={clearIcon}
                aria-label={clearLabel}
                isDisabled={isDisabled || !owner.value}
                className={classNames(styles.clearButton, !owner.value && styles.hide)}
                onClick={() => {
                  // In confirm mode this writes the empty text at once, without waiting for Enter.
                  // Emptying the input by hand doesn't do that.
                  controller.clear()
                  // The button goes with the text, and would take the focus along.
                  elementRef.current?.focus()
                }}
              />
            </Tooltip>
          )}
          {trailingActions}
        </span>
      )}
    </div>
  )
}
TextField.displayName = 'designsystem/TextField'
