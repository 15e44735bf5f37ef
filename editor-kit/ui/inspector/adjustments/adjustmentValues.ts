/*
 * Defines which adjustments exist, and reads from an effect which of them differ from 0. The
 * inspector, its panel and the labels share these answers, so a property added to a section also
 * takes part in the reset, the summary and the test for use.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { Translate } from 'editor-kit/ui/translations'

type Blocks = TrelvoEngine['block']

const paths = (names: readonly string[]) => names.map((name) => `effect/adjustments/${name}`)

/** The tones of a picture that can be adjusted, by the sections of their panel. 0 changes nothing. */
export const adjustmentProperties = {
  basic: paths(['brightness', 'saturation', 'contrast', 'gamma']),
  refinements: paths(['clarity', 'exposure', 'shadows', 'highlights', 'blacks', 'whites', 'temperature', 'sharpness']),
}

export const allAdjustments = Object.values(adjustmentProperties).flat()

/**
 * 'effect/adjustments/gamma' is looked up as 'property.adjustments.gamma'.
 */
export const adjustmentLabel = (t: Translate, path: string): string =>
  t(`property.adjustments.${path.slice(path.lastIndexOf('/') + 1)}` as string)

/**
 * A missing or destroyed effect counts as unchanged, so callers needn't check the id first.
 */
const changed = (api: Blocks, effect: BlockId | undefined): readonly string[] =>
  effect !== undefined && api.isValid(effect) ? allAdjustments.filter((path) => api.getFloat(effect, path) !== 0) : []

export const isInUse = (api: Blocks, effect: BlockId | undefined): boolean => changed(api, effect).length > 0

/**
 * With brightness at 0.2 and the rest at 0 it names brightness; once contrast is changed too, it
 * says mixed.
 */
export function adjustmentsSummaryLabel(api: Blocks, effect: BlockId | undefined, t: Translate): string {
  const [path, ...others] = changed(api, effect)
  if (path === undefined) return t('common.select')
  return others.length > 0 ? t('common.mixed') : adjustmentLabel(t, path)
}
