/*
 * Puts the print setup together for the inspector: the row that opens it, the panel with bleed and
 * mark settings, and a watcher that closes the panel once it has nothing to show. Whether any of
 * it appears depends on there being a scene and on at least one of three page features being
 * enabled. The panel reads and writes through the page manager, and its reset touches only what is
 * offered.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { bleedMarginForUnit } from 'editor-kit/ui/design-rules'
import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, inspectorFamily, Panel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect } from 'react'
import { sameOnAllSides } from '../fields'
import { BleedSettings } from './BleedSettings'
import { PrintMarksSettings } from './PrintMarksSettings'
import { BleedToggle, PrintSetupControl } from './PrintSetupControl'
import { areUsualMarks, isUsualBleed, printFeatures, printSetupPanelId } from './printSetup'

const PrintSetupPanelContent = followsDesign(function PrintSetupPanelContent({ engine }) {
  const t = useTranslate()
  const offered = printFeatures(useEditorSDK())
  const pages = useEngineFacade().getPageManager()
  const { editor, scene } = engine
  const unit = scene.getDesignUnit()
  // A part that isn't offered counts as usual, so that settings the person can't see here don't
  // keep the reset button active.
  const isUsual =
    (!offered.bleed ||
      isUsualBleed({ isEnabled: pages.getBleedMarginEnabled(), sides: pages.getBleedMargins() }, unit)) &&
    (!offered.marks || areUsualMarks(pages.printMarks))
  // Sets the margins to the default of the design's unit on all sides and switches the bleed off,
  // which is the state that isUsualBleed looks for. The undo step comes last, after both parts
  // have changed.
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

/**
 * Without a scene the answer is false before any feature is asked about. One enabled feature out
 * of the three is enough.
 */
const isOffered = ({ scene }: TrelvoEngine, isEnabled: (feature: string) => boolean): boolean =>
  scene.get() !== null &&
  ['bleedMargin', 'printMarks.crop', 'printMarks.registration'].some((name) => isEnabled(`zv.zelvan.page.${name}`))

/**
 * The print setup belongs to no particular block, so the subject is an empty object that only says
 * there is something to show.
 */
const family = inspectorFamily({
  findSubject: ({ engine, isEnabled }) => (isOffered(engine, isEnabled) ? {} : undefined),
  Control: PrintSetupControl,
  PanelContent: PrintSetupPanelContent,
  panel: { id: printSetupPanelId, 'data-cy': 'print-setup-panel' },
})

/** Opened while nothing of it is offered, the panel would come up by itself later. */
const ClosedWhileNotOffered = followsDesign(function ClosedWhileNotOffered({ engine }) {
  const { feature, ui } = useEditorSDK()
  const isStray = ui.isPanelOpen(printSetupPanelId) && !isOffered(engine, (id) => feature.isEnabled(id))
  // Closing the panel changes editor state, so it waits for the effect instead of happening during
  // rendering.
  useEffect(() => {
    if (isStray) ui.closePanel(printSetupPanelId)
  }, [ui, isStray])
  return null
})

/** Bleed and print marks, for all pages at once. */
export const PrintSetup = {
  ...family,
  // Stands after the spread to replace the family's own panel, which it still draws. The watcher
  // is its sibling and so doesn't depend on what the panel renders.
  Panel: () => (
    <>
      <family.Panel />
      <ClosedWhileNotOffered />
    </>
  ),
}
