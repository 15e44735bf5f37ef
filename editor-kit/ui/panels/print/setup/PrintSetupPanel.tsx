import type { TrelvoEngine } from 'editor-kit/engine'
import { bleedMarginForUnit } from 'editor-kit/ui/design-rules'
import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, inspectorFamily, Panel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { sameOnAllSides } from '../fields'
import { BleedSettings } from './BleedSettings'
import { PrintMarksSettings } from './PrintMarksSettings'
import { BleedToggle, PrintSetupControl } from './PrintSetupControl'
import { areUsualMarks, isUsualBleed, printFeatures, printSetupPanelId } from './printSetup'

const PrintSetupPanelContent = followsDesign(function PrintSetupPanelContent({
  engine,
}: {
  readonly engine: TrelvoEngine
}) {
  const t = useTranslate()
  const offered = printFeatures(useEditorSDK())
  const pages = useEngineFacade().getPageManager()
  const { editor, scene } = engine
  const unit = scene.getDesignUnit()
  const isUsual =
    (!offered.bleed ||
      isUsualBleed({ isEnabled: pages.getBleedMarginEnabled(), sides: pages.getBleedMargins() }, unit)) &&
    (!offered.marks || areUsualMarks(pages.printMarks))
  const reset = () => {
    if (offered.bleed) {
      pages.setBleedMargins(sameOnAllSides(bleedMarginForUnit(unit).defaultBleedMargin))
      pages.setBleedMarginEnabled(false)
    }
    if (offered.marks) pages.resetPrintMarks()
    editor.addUndoStep()
  }
  return (
    <>
      <Panel.Header
        action={
          <>
            <Button
              name="reset"
              data-cy="reset-print-setup"
              variant="plain"
              icon="@zelvan/Reset"
              aria-label={t('panel.printSetup.reset')}
              isDisabledFocusable={isUsual}
              onClick={reset}
            >
              {t('common.reset')}
            </Button>
            {offered.bleed && <BleedToggle place="panel" />}
          </>
        }
      >
        <Panel.Title>{t('panel.printSetup.allPages')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        {offered.bleed && <BleedSettings />}
        {offered.marks && <PrintMarksSettings />}
      </Panel.Content>
    </>
  )
})

/** Bleed and print marks, for all pages at once. */
export const PrintSetup = inspectorFamily({
  findSubject: ({ engine, isEnabled }) =>
    engine.scene.get() !== null &&
    ['bleedMargin', 'printMarks.crop', 'printMarks.registration'].some((name) => isEnabled(`zv.zelvan.page.${name}`))
      ? {}
      : undefined,
  Control: PrintSetupControl,
  PanelContent: PrintSetupPanelContent,
  panel: { id: printSetupPanelId, 'data-cy': 'print-setup-panel' },
})
