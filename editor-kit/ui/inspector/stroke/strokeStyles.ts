/*
 * Lists the preset styles for the select and works out which of them a stroke looks like. The
 * comparison uses the stroke's dashes, width and end caps, so a pattern typed by hand can be
 * recognised as a preset too.
 */
import { isSameList } from 'basics/lists'
import type { TrelvoEngine } from 'editor-kit/engine'
import { type BlockId, type StrokeStyle, strokePatterns, strokeStyles } from 'editor-kit/module'
import type { TranslationKey } from 'editor-kit/ui/translations'

interface StrokeStylePreset {
  readonly value: StrokeStyle
  readonly label: TranslationKey
  readonly icon: string
}

const dash = '@zelvan/StrokeDash'

export const strokeStylePresets: readonly StrokeStylePreset[] = [
  { value: 'Solid', label: 'property.strokeStyle.solid', icon: '@zelvan/StrokeSolid' },
  { value: 'Dashed', label: 'property.strokeStyle.dashed', icon: dash },
  { value: 'DashedRound', label: 'property.strokeStyle.dashedRound', icon: dash },
  { value: 'LongDashed', label: 'property.strokeStyle.longDashed', icon: dash },
  { value: 'LongDashedRound', label: 'property.strokeStyle.longDashedRound', icon: dash },
  { value: 'Dotted', label: 'property.strokeStyle.dotted', icon: '@zelvan/StrokeDotted' },
]

/**
 * The tolerance grows with the length, 0.004 for a length of 4, but stays at 0.001 or more, so
 * that a preset length of 0 has some room as well.
 */
const isNear = (length: number, preset: number) => Math.abs(length - preset) <= Math.max(0.001, 0.001 * preset)

/** The style that a stroke looks like, whichever way it came to its dashes; nothing for a pattern of its own. */
export function shownStrokeStyle({ block: api }: Pick<TrelvoEngine, 'block'>, block: BlockId): StrokeStyle | undefined {
  const pattern = api.getStrokeDashArray(block)
  // Without dashes there is nothing to compare, so the engine's own answer stands.
  if (pattern.length === 0) return api.getStrokeStyle(block)
  const width = api.getStrokeWidth(block)
  const caps = [api.getStrokeDashStartCap(block), api.getStrokeDashEndCap(block)]
  return strokeStyles.find((style) => {
    const { dashes, cap } = strokePatterns[style]
    // Preset dashes are multiples of the width: at width 3, the lengths 0 and 6 match a preset of
    // 0 and 2.
    const lengths = dashes.map((length) => length * width)
    return isSameList(pattern, lengths, isNear) && caps.every((each) => each === cap)
  })
}
