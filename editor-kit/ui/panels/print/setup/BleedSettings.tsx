/*
 * Edits the bleed of the whole design, whichever page is selected. `readBleed` gives the present
 * state, which also picks the form: four sides with a lock, or one size for shaped pages. Widths
 * from either form go through `setSides` and are recorded as a gesture, while the switch adds its
 * undo step at once. The colour is an editor setting and gets no step here.
 */
import { bleedMarginForUnit } from 'editor-kit/ui/design-rules'
import { SectionRow } from 'editor-kit/ui/design-system'
import { type PageSides, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { captureIfValid, followsDesign, PropertyToggleGap, useRecordedEdit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import {
  ColorSettingRow,
  marginSteps,
  PresetNumberInput,
  SidesInput,
  SwitchedSection,
  sameOnAllSides,
  sidesSnapshot,
} from '../fields'
import { readBleed } from './printSetup'

/** How far the artwork goes on beyond the edges of all pages, where the printer cuts. */
export const BleedSettings = followsDesign(function BleedSettings({ engine }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const pages = useEngineFacade().getPageManager()
  const { editor, scene } = engine
  const unit = scene.getDesignUnit()
  // With `isShaped`, one size stands for four: sides of 3, 5, 5, 5 show as 5, the largest, and the
  // next edit makes them equal.
  const { isEnabled, sides, color, isShaped, isScaled } = readBleed(engine, pages)
  const edit = useRecordedEdit(engine, {
    // Asks for the pages at the time of capture, so the snapshot covers those there are then and
    // not those of the last render.
    capture: () =>
      captureIfValid(engine, pages.getPages(), () => sidesSnapshot(engine, pages.getPages(), 'page/margin')),
    record: () => editor.addUndoStep(),
  })
  // Answers the margins as read back after the write. The single size takes `top` of them, having
  // written the same value to all sides.
  const setSides = (next: PageSides) =>
    edit.write(() => {
      pages.setBleedMargins(next)
      return pages.getBleedMargins()
    })
  // Shared by both forms. The reason goes to the fields and not to the section, so on a scaled
  // design the bleed can still be switched while its widths are locked.
  const field = {
    ...marginSteps(unit),
    options: bleedMarginForUnit(unit).dropdownOptions,
    disabledReason: isScaled ? t('input.bleed.scaled.tooltip') : undefined,
    onRelease: edit.end,
  }
  return (
    <SwitchedSection
      title={t('input.bleed')}
      checkboxName="showBleed"
      checkboxLabel={t('input.bleed.show')}
      isEnabled={isEnabled}
      setEnabled={(enabled) => {
        pages.setBleedMarginEnabled(enabled)
        editor.addUndoStep()
      }}
    >
      {isShaped ? (
        <SectionRow>
          <PresetNumberInput
            {...field}
            name="bleed-size"
            label={t('input.bleed.size')}
            tooltip={t('input.bleed.size.tooltip')}
            value={Math.max(...Object.values(sides))}
            onChange={(value) => setSides(sameOnAllSides(value))?.top}
          />
          <PropertyToggleGap />
        </SectionRow>
      ) : (
        <SidesInput
          {...field}
          name="bleed"
          sides={sides}
          labels="input.sides"
          tooltips="input.bleed"
          lockLabel="input.bleed.lock"
          onChange={setSides}
        />
      )}
      {feature.isEnabled('zv.zelvan.page.bleedColor') && (
        <ColorSettingRow
          name="bleedColor"
          label={t('input.bleed.color')}
          color={color}
          setColor={(next) => editor.setSettingColor('page/marginFillColor', next)}
        />
      )}
    </SwitchedSection>
  )
})
