/*
 * Edits the safety margin of one page, or of all pages when `page` is undefined. The switch and
 * the widths are written to pages and leave undo steps, whereas the reveal option and the colours
 * are editor settings, written with no step added here. Widths go from `SidesInput` through
 * `useRecordedEdit` to the page manager, and the fields get back what is then read from it.
 */
import type { Color } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import { toSRGBColors } from 'editor-kit/ui/design-rules'
import { Checkbox, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { captureIfValid, followsDesign, useRecordedEdit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorSettingRow, marginSteps, SidesInput, SwitchedSection, sidesSnapshot } from '../fields'
import { type GuidesPage, readSafetyMargin, switchSafetyMargin, writeSafetyMargin } from './guides'
import { isRectangularPage } from './isRectangularPage'

interface Props {
  readonly page: GuidesPage
}

const revealSetting = 'page/safetyRevealDuringTransform'

/** How far from the edges of a page important things should stay. */
export const SafetyMarginSettings = followsDesign<Props>(function SafetyMarginSettings({ engine, page }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const pages = useEngineFacade().getPageManager()
  const { editor, scene } = engine
  const unit = scene.getDesignUnit()
  const { isEnabled, insets } = readSafetyMargin(pages, page)
  // The pages that a write reaches, and so those the undo snapshot has to cover. A single one that
  // isn't rectangular disables the section for them all.
  const meant = page === undefined ? pages.getPages() : [page]
  const edit = useRecordedEdit(engine, {
    capture: () => captureIfValid(engine, meant, () => sidesSnapshot(engine, meant, 'page/safetyInset')),
    record: () => editor.addUndoStep(),
  })
  return (
    <SwitchedSection
      title={t('input.safetyMargin')}
      checkboxName="safetyMarginEnabled"
      checkboxLabel={t('input.safetyMargin.enabled')}
      isEnabled={isEnabled}
      setEnabled={(enabled) => {
        // The unit is needed for the usual width, which is filled in only if all four insets are
        // 0: in millimetres 0, 0, 0, 0 becomes 10 on each side, while 0, 5, 0, 0 is kept.
        switchSafetyMargin(pages, page, enabled, unit)
        editor.addUndoStep()
      }}
      disabledReason={
        meant.every((each) => isRectangularPage(engine, each))
          ? undefined
          : t('input.safetyMargin.notRectangular.tooltip')
      }
    >
      <SectionRow>
        <Tooltip label={t('input.safetyMargin.revealOnDrag.tooltip')}>
          <span>
            <Checkbox
              name="revealSafetyMarginOnDrag"
              label={t('input.safetyMargin.revealOnDrag')}
              checked={editor.getSettingBool(revealSetting)}
              onChange={(reveals) => editor.setSettingBool(revealSetting, reveals)}
            />
          </span>
        </Tooltip>
      </SectionRow>
      <SidesInput
        {...marginSteps(unit)}
        name="safetyMargin"
        sides={insets}
        labels="input.safetyMargin"
        tooltips="input.safetyMargin"
        lockLabel="input.safetyMargin.lock"
        onChange={(next) =>
          edit.write(() => {
            // Without `isEnabled` in the change, the switch of each page stays as it is; only the
            // widths are written.
            writeSafetyMargin(pages, page, { insets: next })
            return readSafetyMargin(pages, page).insets
          })
        }
        onRelease={edit.end}
      />
      {feature.isEnabled('zv.zelvan.page.printMarks.safetyMargin.color') && (
        <ColorSettingRow
          name="safetyMarginColor"
          label={t('input.safetyMargin.color')}
          color={editor.getSettingColor('page/safetyFrameColor')}
          setColor={(color) => setSafetyColor(engine, color)}
        />
      )}
    </SwitchedSection>
  )
})

/** The area inside takes the colour of its frame and stays as sheer as it was. */
function setSafetyColor({ editor }: TrelvoEngine, color: Color): void {
  // Has to be read before the fill is overwritten below, or the old alpha would be lost.
  const { a } = toSRGBColors(editor.getSettingColor('page/safetyFillColor'), editor)
  editor.setSettingColor('page/safetyFrameColor', color)
  // `a` comes after the spread and so replaces the alpha of the chosen colour: with a fill at 0.2,
  // an opaque red gives an opaque frame and a red area at 0.2.
  editor.setSettingColor('page/safetyFillColor', { ...toSRGBColors(color, editor), a })
}
