/*
 * Shows the print setup as one row: a button whose text sums up what is in effect and which opens
 * the print setup panel, and beside it the bleed switch. The features the editor offers decide
 * what the row may mention, while the page manager holds the actual state. BleedToggle is shared
 * with the panel, and its place only tells the two apart in data-cy.
 */
import { Button, GenericLabel, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, PropertyToggle } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { printFeatures, printSetupPanelId } from './printSetup'

/** Switches the bleed of all pages. */
export const BleedToggle = followsDesign<{ readonly place: 'document' | 'panel' }>(function BleedToggle({ place }) {
  const t = useTranslate()
  const pages = useEngineFacade().getPageManager()
  const isEnabled = pages.getBleedMarginEnabled()
  return (
    <PropertyToggle
      label={t('input.bleed')}
      data-cy={`togglePropertyBleed-${place}`}
      isEnabled={isEnabled}
      toggleProperty={(invert) => pages.setBleedMarginEnabled(invert(isEnabled))}
    />
  )
})

/** Says how the design is prepared for print, and opens its panel. */
export const PrintSetupControl = followsDesign(function PrintSetupControl(_) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const pages = useEngineFacade().getPageManager()
  const offered = printFeatures(trelvo)
  const { enabled, cropMarks, registrationMarks } = pages.printMarks
  // Marks count only while they are enabled and at least one kind is both chosen and offered. With
  // crop marks chosen but not offered and registration marks off, this is false, so the summary
  // doesn't mention them.
  const hasMarks = enabled && ((cropMarks && offered.crop) || (registrationMarks && offered.registration))
  const hasBleed = offered.bleed && pages.getBleedMarginEnabled()
  const label = t('panel.printSetup')
  // Parts that are off are filtered out before joining. With neither bleed nor marks the joined
  // text is empty, and the fallback text takes its place.
  const summary =
    [hasBleed && t('input.bleed'), hasMarks && t('input.printMarks')].filter(Boolean).join(', ') ||
    t('input.printSetup.none')
  return (
    <SectionRow>
      <GenericLabel aria-hidden>{label}</GenericLabel>
      <Tooltip label={t('panel.printSetup.open')}>
        <Button
          name="printSetup"
          data-cy="open-print-setup-document"
          variant="regular"
          trailingIcon="@zelvan/ChevronRight"
          aria-label={`${label}: ${summary}`}
          onClick={() => trelvo.ui.openPanel(printSetupPanelId)}
        >
          {summary}
        </Button>
      </Tooltip>
      {offered.bleed && <BleedToggle place="document" />}
    </SectionRow>
  )
})
