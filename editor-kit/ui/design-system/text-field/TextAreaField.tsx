/*
 * Binds a textarea to the shared text field controller in immediate mode, so typing is written
 * letter by letter and no draft waits for Enter. The hook yields the ref, value and handlers for a
 * textarea, and the component adds the look and the plain attributes around them.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithoutRef, type Ref, type RefObject, useMemo, useRef } from 'react'
import { usePlainInputClass } from '../field'
import { mergeRefs } from '../react/mergeRefs'
import styles from './TextAreaField.module.css'
import { type TextFieldControllerProps, useTextFieldController } from './useTextFieldController'

/**
 * The hook sets the element ref and the commit mode itself. pastedText isn't offered, so pasting
 * is left to the browser and arrives as an ordinary change.
 */
type ControllerProps = Omit<TextFieldControllerProps<HTMLTextAreaElement>, 'elementRef' | 'commitMode' | 'pastedText'>

/** Ties a text area to its owner, who stores each change at once. */
export function useTextAreaController(props: ControllerProps, forwardedRef?: Ref<HTMLTextAreaElement>) {
  const textAreaRef: RefObject<HTMLTextAreaElement | null> = useRef(null)
  const { text, listenerRef, elementHandlers } = useTextFieldController({
    ...props,
    commitMode: 'immediate',
    elementRef: textAreaRef,
  })
  // Memoized because React detaches and attaches a ref again whenever it gets a new function.
  const ref = useMemo(() => mergeRefs(textAreaRef, listenerRef, forwardedRef), [listenerRef, forwardedRef])
  return { textAreaRef, textAreaProps: { ref, value: text, ...elementHandlers } }
}

export interface TextAreaFieldProps
  extends Pick<ControllerProps, 'value' | 'onWrite' | 'onChangeEnd' | 'showValueWhileFocused'> {
  readonly name?: string
  readonly placeholder?: string
  readonly isDisabled?: boolean
  readonly className?: string
  readonly inputProps?: ComponentPropsWithoutRef<'textarea'>
  readonly ref?: Ref<HTMLTextAreaElement>
}

/** Lines of text that their owner stores. */
export function TextAreaField({
  name,
  placeholder,
  isDisabled = false,
  className,
  inputProps = {},
  ref,
  ...owner
}: TextAreaFieldProps) {
  // These three are handed to the controller because its own handlers are spread after inputProps
  // and would otherwise replace them unheard.
  const { onFocus, onBlur, onPaste } = inputProps
  const plainInput = usePlainInputClass()
  const { textAreaProps } = useTextAreaController({ ...owner, onFocus, onBlur, onPaste }, ref)
  return (
    <textarea
      name={name}
      placeholder={placeholder}
      disabled={isDisabled}
      {...inputProps}
      {...textAreaProps}
      className={classNames(plainInput, styles.block, className)}
    />
  )
}
TextAreaField.displayName = 'designsystem/TextAreaField'
