import { type Color, isSpotColor } from 'editor-kit/api'
import { colorModeToColorSpace, getColorSpace } from 'editor-kit/ui/design-rules'
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'

const names = { sRGB: 'common.srgb', CMYK: 'common.cmyk' } as const

/** Whether a colour is of another kind than the editor is set to. To be read by an observer. */
export function useColorModeMismatch(color: Color) {
  const t = useTranslate()
  const { colorPickerColorMode: mode } = useConfigurationStore()
  const restrictedColorSpace = mode === 'Any' ? undefined : colorModeToColorSpace[mode]
  const space = getColorSpace(color)
  return {
    restrictedColorSpace,
    isMismatch: restrictedColorSpace !== undefined && !isSpotColor(color) && space !== restrictedColorSpace,
    currentModeLabel: space === 'SpotColor' ? '' : t(names[space]),
    expectedModeLabel: restrictedColorSpace ? t(names[restrictedColorSpace]) : '',
  }
}
