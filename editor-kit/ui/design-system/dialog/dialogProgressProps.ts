import { type CircularProgressProps, percentLabel } from '../progress'

/** How far what a dialog waits for is: of 100, or of its own whole. */
export type DialogProgress = 'indeterminate' | number | { readonly value: number; readonly max: number }

export function dialogProgressProps(progress?: DialogProgress): CircularProgressProps {
  if (progress === undefined || progress === 'indeterminate') return { variant: 'indeterminate' }
  const { value, max } = typeof progress === 'number' ? { value: progress, max: 100 } : progress
  return { variant: 'determinate', value, max, label: percentLabel(value, max) }
}
