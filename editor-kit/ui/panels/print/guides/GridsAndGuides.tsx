/*
 * Names the guides that are on in a button, and offers their settings in the panel that the button
 * opens. Both take their subject from the selection: `findGuidesPage` gives the single selected
 * page, or undefined for the whole document, and the panel hands that down to the settings.
 * `guidesFeatures` decides which of them are offered at all. The header of the panel can reset
 * grid and margin together.
 */
import { Button, GenericLabel, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { type EditorObject, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, Panel, PropertyToggleGap, SubInspectorPanel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { GridSettings } from './GridSettings'
import {
  findGuidesPage,
  guidesPanelId,
  hasOwnGrid,
  readGrid,
  readSafetyMargin,
  safetyMarginToRestore,
  writeSafetyMargin,
} from './guides'
import { SafetyMarginSettings } from './SafetyMarginSettings'

export const guidesFeatures = ({ feature }: Pick<EditorObject, 'feature'>) => ({
  grid: feature.isEnabled('zv.zelvan.rulers'),
  safetyMargin: feature.isEnabled('zv.zelvan.page.printMarks.safetyMargin'),
})

/** Says what helps to place things on the selected page, or on all, and opens its panel. */
export const GridsAndGuidesControl = followsDesign(function GridsAndGuidesControl({ engine }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const pages = useEngineFacade().getPageManager()
  const offered = guidesFeatures(trelvo)
  const page = findGuidesPage(engine)
  // Each entry is a label or false. The feature is asked first, so a guide that is on but not
  // offered goes unnamed; if nothing is left, the button says that there are none.
  const shown = [
    offered.grid && readGrid(engine, page).gridEnabled && t('input.grid'),
    offered.safetyMargin && readSafetyMargin(pages, page).isEnabled && t('input.safetyMargin'),
  ]
  return (
    <SectionRow>
      <GenericLabel>{t('input.gridsAndGuides')}</GenericLabel>
      <Button
        name="gridsAndGuides"
        data-cy="grids-and-guides-inspector"
        variant="regular"
        trailingIcon="@zelvan/ChevronRight"
        onClick={() => trelvo.ui.openPanel(guidesPanelId)}
      >
        {shown.filter(Boolean).join(', ') || t('input.gridsAndGuides.none')}
      </Button>
      <PropertyToggleGap />
    </SectionRow>
  )
})

export const GridsAndGuidesPanel = () => (
  <SubInspectorPanel id={guidesPanelId} data-cy="grids-and-guides-subinspector-panel">
    <GridsAndGuidesPanelContent />
  </SubInspectorPanel>
)

const GridsAndGuidesPanelContent = followsDesign(function GridsAndGuidesPanelContent({ engine }) {
  const t = useTranslate()
  const offered = guidesFeatures(useEditorSDK())
  const pages = useEngineFacade().getPageManager()
  // Hooks have to stay above this return, as React needs the same ones on each render.
  if ((!offered.grid && !offered.safetyMargin) || engine.scene.get() === null) return null
  // Also part of the keys of the sections below, so another page mounts them anew and a closed
  // lock doesn't carry over to it.
  const page = findGuidesPage(engine)
  // Undefined for the whole document and for a page that still follows it, so the reset never
  // touches the document's own grid.
  const ownGridOf = offered.grid && hasOwnGrid(engine, page) ? page : undefined
  // Undefined too when the margin is already as it would be restored. With no grid to give up
  // either, the button is disabled.
  const margin = offered.safetyMargin ? safetyMarginToRestore(pages, page, engine.scene.getDesignUnit()) : undefined
  const reset = () => {
    // Only the source is switched; the values of the page's own grid aren't written here. Grid and
    // margin share the one undo step added at the end.
    if (ownGridOf !== undefined) engine.block.setEnum(ownGridOf, 'page/guides/source', 'Document')
    if (margin) writeSafetyMargin(pages, page, margin)
    engine.editor.addUndoStep()
  }
  return (
    <>
      <Panel.Header
        action={
          <Tooltip label={t('common.reset')}>
            <Button
              name="reset"
              data-cy="reset-grids-and-guides"
              variant="plain"
              icon="@zelvan/Reset"
              aria-label={t('common.reset')}
              isDisabledFocusable={ownGridOf === undefined && !margin}
              onClick={reset}
            />
          </Tooltip>
        }
      >
        <Panel.Title>{t(`panel.gridsAndGuides.${page === undefined ? 'allPages' : 'page'}`)}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        {offered.grid && <GridSettings key={`grid ${page}`} page={page} />}
        {offered.safetyMargin && <SafetyMarginSettings key={`margin ${page}`} page={page} />}
      </Panel.Content>
    </>
  )
})
