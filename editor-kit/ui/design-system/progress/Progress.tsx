/*
 * Draws a native progress element for a known share, and plain elements with the same role for an
 * unknown length.
 */
import styles from './Progress.module.css'

/**
 * The literal types kept here make up the type of the variant prop.
 */
const Variant = { Determinate: 'determinate', Indeterminate: 'indeterminate' } as const

interface ProgressProps {
  readonly variant?: (typeof Variant)[keyof typeof Variant]
  /**
   * Without a value, the browser treats the native element as indeterminate.
   */
  readonly value?: number
  readonly max?: number
}

/** A bar that fills, or that sweeps while something of unknown length goes on. */
export const Progress = Object.assign(
  ({ variant = Variant.Determinate, value, max = 100 }: ProgressProps) =>
    variant === Variant.Determinate ? (
      <progress className={styles.block} value={value} max={max} />
    ) : (
      <div className={styles.indeterminateProgress} role="progressbar">
        <div className={styles.indeterminateProgressFill} />
      </div>
    ),
  { Variant, displayName: 'designsystem/Progress' },
)
