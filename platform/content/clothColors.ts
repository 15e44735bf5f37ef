/** The shirts among the samples, by their names there. */
export const clothColors: Readonly<Record<string, string>> = {
  black: '#26282b',
  gray: '#a4a7a9',
  white: '#f7f7f4',
  red: '#c63a34',
  orange: '#e87c32',
  yellow: '#f3c847',
  green: '#3f7d52',
  cyan: '#55b4c2',
  blue: '#2f5aa6',
  purple: '#6d4b94',
}
