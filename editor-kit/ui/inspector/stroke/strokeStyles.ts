import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, StrokeCap, StrokeStyle } from 'editor-kit/module'
import type { TranslationKey } from 'editor-kit/ui/translations'

interface StrokeStylePreset {
  readonly value: StrokeStyle
  readonly label: TranslationKey
  readonly icon: string
  /** Lengths on and off, in multiples of the stroke's width. */
  readonly dashes: readonly number[]
  /** Of both ends of a dash. */
  readonly cap: StrokeCap
}

const dash = '@zelvan/StrokeDash'

export const strokeStylePresets: readonly StrokeStylePreset[] = [
  { value: 'Solid', label: 'property.strokeStyle.solid', icon: '@zelvan/StrokeSolid', dashes: [], cap: 'Butt' },
  { value: 'Dashed', label: 'property.strokeStyle.dashed', icon: dash, dashes: [2, 2], cap: 'Butt' },
  { value: 'DashedRound', label: 'property.strokeStyle.dashedRound', icon: dash, dashes: [1, 3], cap: 'Round' },
  { value: 'LongDashed', label: 'property.strokeStyle.longDashed', icon: dash, dashes: [4, 4], cap: 'Butt' },
  { value: 'LongDashedRound', label: 'property.strokeStyle.longDashedRound', icon: dash, dashes: [3, 5], cap: 'Round' },
  {
    value: 'Dotted',
    label: 'property.strokeStyle.dotted',
    icon: '@zelvan/StrokeDotted',
    dashes: [0, 2],
    cap: 'Round',
  },
]

const isNear = (length: number, preset: number) => Math.abs(length - preset) <= Math.max(0.001, 0.001 * preset)

/** The style that a stroke looks like, whichever way it came to its dashes; nothing for a pattern of its own. */
export function shownStrokeStyle({ block: api }: Pick<TrelvoEngine, 'block'>, block: BlockId): StrokeStyle | undefined {
  const pattern = api.getStrokeDashArray(block)
  if (pattern.length === 0) return api.getStrokeStyle(block)
  const width = api.getStrokeWidth(block)
  const caps = [api.getStrokeDashStartCap(block), api.getStrokeDashEndCap(block)]
  return strokeStylePresets.find(
    ({ dashes, cap }) =>
      dashes.length === pattern.length &&
      dashes.every((length, index) => isNear(pattern[index]!, length * width)) &&
      caps.every((each) => each === cap),
  )?.value
}
