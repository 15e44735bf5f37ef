import { classNames } from 'basics/react'
import { useContext } from 'react'
import { ThemeContext } from '../theme'
import styles from './PlainInput.module.css'

/** The looks of a plain text line in the editor's scale. */
export function usePlainInputClass(): string {
  const { scale } = useContext(ThemeContext)
  return classNames(styles.block, scale === 'modern' && styles.modern)
}
