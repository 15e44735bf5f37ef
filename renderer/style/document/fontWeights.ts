import { clamp } from 'basics/numbers'
import type { FontFile, StyleDocument, TextStyle } from 'renderer/bridge'
import { isItalic, statedWeight } from './textStyles'

const hundreds = [100, 200, 300, 400, 500, 600, 700, 800, 900]

/** The weights that a font file can show; a variable file every hundred in its range. */
export function fileWeights({ range, weight }: FontFile): readonly number[] {
  if (!range) return [weight ?? 400]
  const [low, high] = range
  const inside = hundreds.filter((step) => step >= low && step <= high)
  return inside.length ? inside : [low]
}

/** The upright or the slanted files; all of them where the typeface has none of that kind. */
export function filesInSlant(files: readonly FontFile[], italic: boolean): readonly FontFile[] {
  const slanted = files.filter(({ style }) => (style === 'italic') === italic)
  return slanted.length > 0 ? slanted : files
}

const clampToHundreds = (weight: number) => clamp(weight, 100, 900)

export const roundToHundred = (weight: number): number => clampToHundreds(Math.round(weight / 100) * 100)

/** One of the weights in which a design can be set: editors know every hundred. */
export interface FontVariant {
  readonly file: string
  readonly weight: number
  readonly style: FontFile['style']
}

/** All that the files of a typeface can show, each weight by the first file that has it. A variable file shows several. */
export function fontVariants(files: readonly FontFile[]): readonly FontVariant[] {
  const variants = new Map<string, FontVariant>()
  for (const { file, weight, style, range } of files) {
    const covered = range ? hundreds.filter((step) => step >= range[0] && step <= range[1]) : []
    for (const shown of covered.length > 0 ? covered : [roundToHundred(weight ?? 400)]) {
      const key = `${shown} ${style}`
      if (!variants.has(key)) variants.set(key, { file, weight: shown, style })
    }
  }
  return [...variants.values()]
}

export const distinctAscending = (values: readonly number[]): readonly number[] =>
  [...new Set(values)].sort((a, b) => a - b)

/** The weight that a browser would show for `target`. */
export function nearestWeight(target: number, weights: readonly number[]): number | undefined {
  if (weights.includes(target)) return target
  const lighter = distinctAscending(weights).findLast((weight) => weight < target)
  const heavier = distinctAscending(weights).find((weight) => weight > target)
  if (target < 400) return lighter ?? heavier
  if (target > 500) return heavier ?? lighter
  return heavier !== undefined && heavier <= 500 ? heavier : (lighter ?? heavier)
}

/** The weight nearest to `target`; of two as near, the first in `weights`. */
const closest = (target: number, weights: readonly number[]) =>
  weights.reduce<number | undefined>(
    (best, weight) => (best === undefined || Math.abs(weight - target) < Math.abs(best - target) ? weight : best),
    undefined,
  )

interface FontWeightChoices {
  readonly weights: readonly number[]
  readonly current: number | undefined
  readonly bold: { readonly available: boolean; readonly pressed: boolean; readonly next: number | undefined }
  readonly italic: { readonly available: boolean; readonly pressed: boolean }
  /** There are more weights than a switch between two can offer. */
  readonly menu: boolean
  /** The style has no such file, though the catalogue could supply it. */
  readonly missing: (weight: number, italic: boolean) => boolean
}

export function fontWeightChoices(
  document: StyleDocument,
  textStyle: TextStyle,
  useCatalogue = true,
): FontWeightChoices {
  const font = document.fonts.find(({ face }) => face === textStyle.font)
  const files = font?.files ?? []
  const catalogue = (useCatalogue && font?.catalogue) || undefined
  const wantsItalic = isItalic(textStyle)
  const inStyle = (italic: boolean) => files.filter(({ style }) => (style === 'italic') === italic)
  const ownWeights = filesInSlant(files, wantsItalic).flatMap(fileWeights)
  const weights = distinctAscending([...ownWeights, ...(catalogue?.weights ?? [])])

  const current = nearestWeight(statedWeight(textStyle), weights)
  const regular = closest(400, weights.filter((weight) => weight <= 500).reverse())
  const bold = closest(
    700,
    weights.filter((weight) => weight >= 600),
  )
  const pressed = current !== undefined && current >= 600
  const available = regular !== undefined && bold !== undefined
  return {
    weights,
    current,
    bold: { available, pressed, next: available ? (pressed ? regular : bold) : undefined },
    italic: { available: inStyle(true).length > 0 || !!catalogue?.italics, pressed: wantsItalic },
    menu: weights.length > 2,
    missing: (weight, italic) => !!catalogue && !inStyle(italic).some((file) => fileWeights(file).includes(weight)),
  }
}
