import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'
import type { FontWeight } from 'editor-kit/module'

/** Weight 100 first, then every hundred. */
const classes: readonly { readonly name: FontWeight; readonly subFamily: string }[] = [
  { name: 'thin', subFamily: 'Thin' },
  { name: 'extraLight', subFamily: 'ExtraLight' },
  { name: 'light', subFamily: 'Light' },
  { name: 'normal', subFamily: 'Regular' },
  { name: 'medium', subFamily: 'Medium' },
  { name: 'semiBold', subFamily: 'SemiBold' },
  { name: 'bold', subFamily: 'Bold' },
  { name: 'extraBold', subFamily: 'ExtraBold' },
  { name: 'heavy', subFamily: 'Black' },
]

const clampToHundreds = (weight: number) => clamp(weight, 100, 900)

export const roundToHundred = (weight: number): number => clampToHundreds(Math.round(weight / 100) * 100)

const classOf = (weight: number) => itemAt(classes, roundToHundred(weight) / 100 - 1)

export const weightName = (weight: number): FontWeight => classOf(weight).name

export const weightOfName = (name: FontWeight): number => (classes.findIndex((entry) => entry.name === name) + 1) * 100

export function subFamilyOf(weight: number, isItalic: boolean): string {
  const { subFamily } = classOf(weight)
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
