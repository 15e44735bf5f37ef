/*
 * Turns what useColorModeMismatch reports into a translated notice with a button for converting,
 * or into nothing where the colour fits.
 */
import { ColorModeMismatchNotice } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import type { useColorModeMismatch } from './useColorModeMismatch'

interface ColorMismatchNoticeProps {
  readonly mismatch: ReturnType<typeof useColorModeMismatch>
  readonly onConvert: (space: 'sRGB' | 'CMYK') => void
}

/** Says of which mode a colour is while the editor is set to another, and offers to convert it. */
export function ColorMismatchNotice({ mismatch, onConvert }: ColorMismatchNoticeProps) {
  const t = useTranslate()
  const { isMismatch, restrictedColorSpace, currentModeLabel, expectedModeLabel } = mismatch
  // The second check also narrows the type: from here on there is a definite space to hand to
  // onConvert, and without one the button would have nothing to convert to.
  if (!isMismatch || !restrictedColorSpace) return null
  return (
    <ColorModeMismatchNotice
      description={t('component.colorPicker.differentColorMode', {
        currentMode: currentModeLabel,
        expectedMode: expectedModeLabel,
      })}
      convertButtonLabel={t('component.colorPicker.convertColorMode', { colorMode: expectedModeLabel })}
      onConvert={() => onConvert(restrictedColorSpace)}
    />
  )
}
