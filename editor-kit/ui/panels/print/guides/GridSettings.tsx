/*
 * Edits the grid of one page, or that of the whole document when `page` is undefined; `readGrid`
 * and `writeGrid` choose between the two. The switches write and add their undo step at once
 * through `set`. Sizes and colour go through `useRecordedEdit` instead, with its `end` called on
 * release, so that one gesture can pass through many values.
 */
import type { GridGuides } from 'editor-kit/ui/controller'
import { getUnitSuffix } from 'editor-kit/ui/design-rules'
import { Checkbox, Field, SectionRow, StepperNumberField } from 'editor-kit/ui/design-system'
import {
  AspectLock,
  captureIfValid,
  followsDesign,
  PropertyToggleGap,
  toPlainData,
  useRecordedEdit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { ColorSettingRow, SwitchedSection } from '../fields'
import { type GuidesPage, readGrid, writeGrid } from './guides'

interface Props {
  readonly page: GuidesPage
}

/**
 * `spacing` is the key that is read and written. The order matters too, as the first row bears the
 * lock.
 */
const axes = [
  { name: 'gridWidth', label: 'input.grid.width', spacing: 'gridSpacingX' },
  { name: 'gridHeight', label: 'input.grid.height', spacing: 'gridSpacingY' },
] as const

export const GridSettings = followsDesign<Props>(function GridSettings({ engine, page }) {
  const t = useTranslate()
  // Starts open even where both spacings are equal, and closing it changes no spacing until the
  // next size is written.
  const [isLocked, setIsLocked] = useState(false)
  const grid = readGrid(engine, page)
  const edit = useRecordedEdit(engine, {
    capture: () =>
      captureIfValid(engine, page === undefined ? [] : [page], () => {
        // Both spacings are captured whichever field is used, since a locked edit writes both. The
        // two switches are left out because `set` records them itself.
        const { gridSpacingX, gridSpacingY, gridColor } = readGrid(engine, page)
        // Part of each key, so that values of one page can't be taken for those of another page or
        // of the document.
        const owner = page ?? 'document'
        return {
          [`${owner}:gridSpacingX`]: gridSpacingX,
          [`${owner}:gridSpacingY`]: gridSpacingY,
          [`${owner}:gridColor`]: toPlainData(gridColor),
        }
      }),
    record: () => engine.editor.addUndoStep(),
  })
  const set = (changes: Partial<GridGuides>) => {
    writeGrid(engine, page, changes)
    engine.editor.addUndoStep()
  }
  const unit = getUnitSuffix(engine.scene.getDesignUnit())
  return (
    <SwitchedSection
      title={t('input.grid')}
      checkboxName="showGrid"
      checkboxLabel={t('input.grid.show')}
      isEnabled={grid.gridEnabled}
      setEnabled={(gridEnabled) => set({ gridEnabled })}
    >
      <SectionRow>
        <Checkbox
          name="snapToGrid"
          label={t('input.grid.snap')}
          checked={grid.gridSnapEnabled}
          onChange={(gridSnapEnabled) => set({ gridSnapEnabled })}
        />
      </SectionRow>
      {axes.map(({ name, label, spacing }, index) => (
        <SectionRow key={name}>
          <Field name={name} label={t(label)}>
            <StepperNumberField
              name={name}
              propertyLabel={t(label)}
              unit={unit}
              spec={{ min: 1, step: 1, precision: 0 }}
              value={grid[spacing]}
              onWrite={(value) =>
                edit.write(() => {
                  // With the lock closed, a width of 20 sets both spacings to 20; with it open,
                  // only the spacing of this row is written.
                  writeGrid(
                    engine,
                    page,
                    isLocked ? { gridSpacingX: value, gridSpacingY: value } : { [spacing]: value },
                  )
                  // Read back after the write, so that the field shows what is stored and not
                  // merely what was typed.
                  return readGrid(engine, page)[spacing]
                })
              }
              onChangeEnd={edit.end}
            />
          </Field>
          {index === 0 ? (
            <AspectLock
              isLocked={isLocked}
              setIsLocked={setIsLocked}
              name="gridLockSize"
              label={t('input.grid.lock')}
              tooltipLabel={t('input.grid.lock')}
            />
          ) : (
            <PropertyToggleGap />
          )}
        </SectionRow>
      ))}
      <ColorSettingRow
        name="gridColor"
        label={t('input.grid.color')}
        color={grid.gridColor}
        setColor={(gridColor) => void edit.write(() => writeGrid(engine, page, { gridColor }))}
        onRelease={edit.end}
      />
    </SwitchedSection>
  )
})
