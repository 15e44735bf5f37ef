/*
 * Turns a numeric font weight into the kit's weight name or into the name of a subfamily. Both
 * round to a hundred first.
 */
import { itemAt } from 'basics/lists'
import { type FontWeight, fontWeightName } from 'editor-kit/module'
import { roundToHundred } from 'renderer/style/document'

/** Weight 100 first, then every hundred. */
const subFamilies = ['Thin', 'ExtraLight', 'Light', 'Regular', 'Medium', 'SemiBold', 'Bold', 'ExtraBold', 'Black']

export const weightName = (weight: number): FontWeight => fontWeightName(roundToHundred(weight))

export function subFamilyOf(weight: number, isItalic: boolean): string {
  // A weight of 430 becomes 400 and so index 3, Regular. In italics that is plain Italic, while
  // 700 gives Bold Italic.
  const subFamily = itemAt(subFamilies, roundToHundred(weight) / 100 - 1)
  if (!isItalic) return subFamily
  return subFamily === 'Regular' ? 'Italic' : `${subFamily} Italic`
}
