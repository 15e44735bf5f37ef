import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'
import { type FontWeight, fontWeightName } from 'editor-kit/module'

/** Weight 100 first, then every hundred. */
const subFamilies = ['Thin', 'ExtraLight', 'Light', 'Regular', 'Medium', 'SemiBold', 'Bold', 'ExtraBold', 'Black']

const clampToHundreds = (weight: number) => clamp(weight, 100, 900)

export const roundToHundred = (weight: number): number => clampToHundreds(Math.round(weight / 100) * 100)

export const weightName = (weight: number): FontWeight => fontWeightName(roundToHundred(weight))

export function subFamilyOf(weight: number, isItalic: boolean): string {
  const subFamily = itemAt(subFamilies, roundToHundred(weight) / 100 - 1)
  if (!isItalic) return subFamily
  return subFamily === 'Regular' ? 'Italic' : `${subFamily} Italic`
}

/** Every hundred that a font file can show: one, or all that its range covers. */
export function weightsOfFile(weight: number | null, range?: readonly [number, number] | null): readonly number[] {
  if (range) {
    const [low, high] = [
      clampToHundreds(Math.ceil(range[0] / 100) * 100),
      clampToHundreds(Math.floor(range[1] / 100) * 100),
    ]
    const covered = Array.from({ length: Math.max(0, (high - low) / 100 + 1) }, (_, step) => low + step * 100)
    if (covered.length) return covered
  }
  return [roundToHundred(weight ?? 400)]
}
