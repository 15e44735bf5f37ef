/*
 * Joins a text area and an optional row of attachments under one name and one look when disabled.
 * The text itself is handled by the text area controller, which gets the owner's remaining props
 * and the ref and returns what the element needs.
 */
import { classNames } from 'basics/react'
import type { Ref } from 'react'
import { type TextAreaFieldProps, useTextAreaController } from '../text-field'
import styles from './PromptField.module.css'
import { type PromptAttachments, PromptFieldAttachments } from './PromptFieldAttachments'

export interface PromptFieldProps extends Omit<TextAreaFieldProps, 'inputProps' | 'ref'> {
  /**
   * Also begins the names of the attachment buttons: prompt gives prompt-add.
   */
  readonly name: string
  /** Of the text area, for a label outside. */
  readonly id?: string
  /**
   * Falls back to the placeholder.
   */
  readonly 'aria-label'?: string
  readonly attachments?: PromptAttachments
  readonly ref?: Ref<HTMLTextAreaElement>
}

/** What one asks of a machine, with pictures to go by. */
export function PromptField({
  name,
  id,
  placeholder,
  isDisabled = false,
  className,
  'aria-label': label = placeholder,
  attachments,
  ref,
  ...owner
}: PromptFieldProps) {
  // These props are spread after the id, name and disabled state and so win over them, but not
  // over the class name.
  const { textAreaProps } = useTextAreaController(owner, ref)
  return (
    <div className={classNames(styles.block, isDisabled && styles.disabled, className)}>
      <textarea
        id={id}
        name={name}
        placeholder={placeholder}
        aria-label={label}
        disabled={isDisabled}
        {...textAreaProps}
        className={styles.input}
      />
      {attachments && <PromptFieldAttachments name={name} attachments={attachments} isDisabled={isDisabled} />}
    </div>
  )
}
PromptField.displayName = 'designsystem/PromptField'
