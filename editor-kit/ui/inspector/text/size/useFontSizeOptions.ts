/*
 * Builds the list of preset sizes for a font size field in the shown unit and finds the entry that
 * matches the current size.
 */
import { fontSizes } from 'editor-kit/ui/design-rules'
import type { NumberPreset } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { type FontSizeUnit, roundFontSize } from './fontSizeUnit'

type ShownFontSize = number | 'auto' | 'mixed'

const presets = { pt: fontSizes.Point, px: fontSizes.Pixel } as const

/** The usual sizes, and what a size can be besides a number. */
export function useFontSizeOptions(value: ShownFontSize | undefined, unitLabel: FontSizeUnit['unitLabel'] = 'pt') {
  const t = useTranslate()
  const mixed: NumberPreset = { label: t('common.mixed'), value: 'mixed', separate: false }
  const options: readonly NumberPreset[] = [
    ...(value === 'mixed' ? [mixed] : []),
    { label: t('typography.autoSize'), value: 'auto', separate: true },
    ...presets[unitLabel].map((size) => ({ label: `${roundFontSize(size)} ${unitLabel}`, value: size })),
  ]
  // Presets are matched against the size rounded to two decimals, so 11.999 would match a preset
  // of 12. A size such as 12.34 that no preset has leaves selectedOption undefined.
  const shown = typeof value === 'number' ? roundFontSize(value) : value
  return { options, selectedOption: options.find((option) => option.value === shown) }
}
