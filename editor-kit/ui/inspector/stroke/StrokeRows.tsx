/*
 * Lets a person set how wide the selected block's stroke is and which preset style it has. The
 * width controls for outlines and for lines share one row component and differ in their texts and
 * in the blocks they accept. selectionControl joins a way to find the block and a scope with the
 * component that draws the row, and that component reads the current value from the engine and
 * writes the new one back to it.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Field, SectionRow, StepperNumberField } from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  lengthField,
  PropertyToggleGap,
  selectedBlock,
  selectionControl,
  useBlockEdit,
} from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { StrokeChoice } from './StrokeChoice'
import { strokeSubject } from './selectedWithStroke'
import { shownStrokeStyle, strokeStylePresets } from './strokeStyles'

interface RowProps {
  /** Lines up with rows that end in a toggle. */
  readonly hasGap?: boolean
}

interface Props extends BlockSubject, ControlProps, RowProps {
  readonly engine: TrelvoEngine
}

interface WidthRowProps extends Props {
  readonly name: string
  readonly label: TranslationKey
  readonly description: TranslationKey
}

const WidthRow = followsDesign(function WidthRow({ engine, block, isDisabled, hasGap, ...texts }: WidthRowProps) {
  const t = useTranslate()
  const { block: api } = engine
  const { name, label, description } = texts
  // Writes pass through edit.write until edit.end closes them. In the browser test a width that is
  // filled in and confirmed with Enter leaves a single step, named after this action.
  const edit = useBlockEdit(engine, block, 'action.property.update', () => ({
    'stroke/width': api.getStrokeWidth(block),
  }))
  return (
    <SectionRow>
      <Field name={name} label={t(label)} isDisabled={isDisabled}>
        <StepperNumberField
          {...lengthField(engine, { min: 0 })}
          name={name}
          propertyLabel={t(label)}
          inputProps={{ 'aria-label': t(description) }}
          value={api.getStrokeWidth(block)}
          onWrite={(width) =>
            edit.write(() => {
              // Set first, then read back, so that the edit is handed the width the engine now
              // holds, which need not be the number that was typed.
              api.setStrokeWidth(block, width)
              return api.getStrokeWidth(block)
            })
          }
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
        />
      </Field>
      {hasGap && <PropertyToggleGap />}
    </SectionRow>
  )
})

/**
 * The engine is left out because followsDesign supplies it to WidthRow, so these controls have
 * none to pass on.
 */
type RowControlProps = Omit<Props, 'engine'>

export const StrokeWidthInput = selectionControl<BlockSubject, RowProps>({
  ...strokeSubject,
  Control: (row: RowControlProps) => (
    <WidthRow
      {...row}
      name="strokeWidthInput"
      label="property.strokeWidth"
      description="property.strokeWidth.description"
    />
  ),
})

/** What is an outline's width for other shapes is a line's own. */
export const LineWidthInput = selectionControl<BlockSubject, RowProps>({
  findSubject: selectedBlock('zv.zelvan.stroke', (api, block) => api.isLineOrigin(block) && api.supportsStroke(block)),
  scope: strokeSubject.scope,
  // The description is the label's own key, so the field's aria-label says the same as its visible
  // label.
  Control: (row: RowControlProps) => (
    <WidthRow {...row} name="lineWidth" label="property.lineWidth" description="property.lineWidth" />
  ),
})

/**
 * Goes to StrokeChoice beside the presets, for a stroke where shownStrokeStyle finds no style. It
 * carries no value, so there is nothing in it that setStrokeStyle could be given.
 */
const custom = { label: 'property.strokeStyle.custom', icon: '@zelvan/StrokeDash' } as const

export const StrokeStyleSelect = selectionControl<BlockSubject, RowProps>({
  ...strokeSubject,
  Control: followsDesign(function StrokeStyleRow({ engine, block, isDisabled, hasGap }: Props) {
    return (
      <StrokeChoice
        name="select-stroke-style"
        label="property.strokeStyle"
        description="property.strokeStyle.description"
        value={shownStrokeStyle(engine, block)}
        choices={strokeStylePresets}
        otherwise={custom}
        isDisabled={isDisabled}
        onChange={(style) => engine.block.setStrokeStyle(block, style)}
        event="action.strokeStyle.change"
      >
        {hasGap && <PropertyToggleGap />}
      </StrokeChoice>
    )
  }),
})
