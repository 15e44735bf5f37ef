import styles from './CodeBlock.module.css'

/** Text to read and copy, not to change. */
export const CodeBlock = ({
  value,
  'aria-label': label,
}: {
  readonly value: string
  readonly 'aria-label'?: string
}) => <textarea readOnly spellCheck={false} value={value} aria-label={label} className={styles.block} />
