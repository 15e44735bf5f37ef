/*
 * Shows the selection's typeface as a button label and switches the typeface library panel open or
 * shut. Label and description come from the selected typeface, while the look depends on where the
 * button stands and whether the panel is in front.
 */
import { Button, type ButtonProps, joinLabels, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type ControlProps, followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useSelectedTypeface } from './selectedTypeface'

export const typefaceLibraryPanelId = '//zv.zelvan.panel/inspector/typefaceLibrary'

export interface TypefaceButtonProps {
  /**
   * Used only without the icon. With it, the variant tells whether the library is open: regular if
   * so, plain if not.
   */
  readonly buttonVariant?: ButtonProps['variant']
  /** For bars: an icon before the name, and no arrow behind it. */
  readonly showIcon?: boolean
}

/** Names the typeface of the selection and opens the library of typefaces. */
export const TypefaceButton = followsDesign(function TypefaceButton({
  buttonVariant,
  inBar = false,
  showIcon = inBar,
  isDisabled,
  onClick,
}: TypefaceButtonProps & ControlProps) {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  const selected = useSelectedTypeface()
  const isMixed = selected?.hasMixedTypefaces ?? false
  // Mixed typefaces come first, since a name would then be true of only a part of the selection.
  // With nothing selected the fallback text stands in.
  const label = isMixed ? t('common.mixed') : (selected?.typeface.name ?? t('input.fontSelect.fallback'))
  const description = t(isMixed ? 'typography.typeface.mixed.description' : 'input.typefaceSelect.description')
  const isOpen = ui.isPanelInFront(typefaceLibraryPanelId)
  return (
    <Tooltip label={label}>
      <Button
        name="TypefaceSelect"
        aria-label={joinLabels(label, description)}
        icon={showIcon ? '@zelvan/Typeface' : undefined}
        trailingIcon={showIcon ? undefined : '@zelvan/ChevronRight'}
        variant={showIcon ? (isOpen ? 'regular' : 'plain') : buttonVariant}
        isDisabled={isDisabled}
        onClick={() => {
          // The caller's handler runs before the panel is opened or closed; both happen on each
          // click.
          onClick?.()
          if (isOpen) ui.closePanel(typefaceLibraryPanelId)
          else ui.openPanel(typefaceLibraryPanelId)
        }}
      >
        {label}
      </Button>
    </Tooltip>
  )
})
