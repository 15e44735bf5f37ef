/*
 * Shows a string in a textarea that can be focused and selected from; `readOnly` also lets React
 * take a `value` without an `onChange`.
 */
import { classNames } from 'basics/react'
import { usePlainInputClass } from '../field'
import styles from './CodeBlock.module.css'

interface CodeBlockProps {
  readonly value: string
  readonly 'aria-label'?: string
}

/** Text to read and copy, not to change. */
export function CodeBlock({ value, 'aria-label': label }: CodeBlockProps) {
  const plainInput = usePlainInputClass()
  return (
    <textarea
      readOnly
      spellCheck={false}
      value={value}
      aria-label={label}
      className={classNames(plainInput, styles.block)}
    />
  )
}
