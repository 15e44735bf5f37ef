/**
 * Puts a font weight into words by exact match, without rounding: 650 has no entry, so its name is
 * undefined.
 */
const names: Readonly<Record<number, string>> = {
  100: 'Thin',
  200: 'Extra light',
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'Semibold',
  700: 'Bold',
  800: 'Extra bold',
  900: 'Black',
}

export const weightName = (weight: number): string | undefined => names[weight]

/** "Bold 700"; "Weight 650" where a weight has no name. */
export const weightLabel = (weight: number): string => `${names[weight] ?? 'Weight'} ${weight}`
