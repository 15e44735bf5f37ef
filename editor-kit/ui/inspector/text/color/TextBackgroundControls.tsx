/*
 * Shows number fields for the padding and the corner radius of the box behind a text. Each field
 * reads the block on render and writes inside a block edit, which ends with the change. The values
 * depend on each other: the largest radius follows from the frame and the paddings, so writing a
 * padding also limits the radius, and an effect does so when the limit drops by other means.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Field, type NumberSpec, SectionRow, StepperNumberField } from 'editor-kit/ui/design-system'
import { type BlockSubject, followsDesign, lengthField, PropertyToggleGap, useBlockEdit } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef } from 'react'
import {
  cornerRadius,
  limitCornerRadius,
  maxTextBackgroundCornerRadius,
  paddings,
  readPadding,
  writePadding,
} from './backgroundBox'

interface TextBackgroundControlsProps extends BlockSubject {
  readonly inBar?: boolean
  readonly isDisabled?: boolean
}

interface Props extends TextBackgroundControlsProps {
  readonly engine: TrelvoEngine
}

/** How large and round the box behind a text is. */
export const TextBackgroundControls = followsDesign(function TextBackgroundControls({ engine, ...row }: Props) {
  const { block } = row
  const api = engine.block
  // A frame of 200 by 40 with 5 of padding above and below allows (40 + 5 + 5) / 2 = 25.
  const largest = maxTextBackgroundCornerRadius(api, block)
  useShrinkingRadius(engine, block, largest)
  return (
    <>
      {(['horizontal', 'vertical'] as const).map((axis) => (
        <BoxRow
          key={axis}
          {...row}
          name={`text-background-${axis}-padding-input`}
          label={`property.textBackground.${axis}Padding`}
          paths={[...paddings[axis], cornerRadius]}
          read={() => readPadding(api, block, axis)}
          write={(padding) => writePadding(api, block, axis, padding)}
        />
      ))}
      <BoxRow
        {...row}
        name="text-background-corner-radius"
        label="property.textBackground.cornerRadius"
        max={largest}
        paths={[cornerRadius]}
        read={() => api.getFloat(block, cornerRadius)}
        write={(radius) => api.setFloat(block, cornerRadius, radius)}
      />
    </>
  )
})

/** A frame that gets smaller elsewhere takes the radius along. */
function useShrinkingRadius(engine: TrelvoEngine, block: BlockSubject['block'], largest: number): void {
  // The block is kept with its limit, so that selecting another, smaller text is not taken for
  // shrinking. On the first run both are equal and nothing is written.
  const last = useRef({ block, largest })
  useEffect(() => {
    // A limit that goes from 25 to 20 counts; one that grows leaves the radius as it is.
    const hasShrunk = last.current.block === block && largest < last.current.largest
    last.current = { block, largest }
    // Effects run after the render, when the block may be gone already.
    if (hasShrunk && engine.block.isValid(block)) limitCornerRadius(engine.block, block)
  }, [engine, block, largest])
}

interface BoxRowProps extends Props, Pick<NumberSpec, 'max'> {
  readonly name: string
  readonly label: TranslationKey
  /** All that a change may touch. */
  readonly paths: readonly string[]
  readonly read: () => number
  readonly write: (value: number) => void
}

const BoxRow = followsDesign(function BoxRow(props: BoxRowProps) {
  const { engine, block, name, paths, max, read, write, inBar = false, isDisabled = false } = props
  const label = useTranslate()(props.label)
  // The snapshot must hold every path that the write can change: a smaller padding may lower the
  // radius too, which is why the padding rows list it.
  const edit = useBlockEdit(engine, block, 'action.property.update', () =>
    Object.fromEntries(paths.map((path) => [path, engine.block.getFloat(block, path)])),
  )
  return (
    <SectionRow>
      <Field name={name} label={label} isDisabled={isDisabled}>
        <StepperNumberField
          {...lengthField(engine, { min: 0, max })}
          name={name}
          propertyLabel={label}
          value={read()}
          onWrite={(value) =>
            edit.write(() => {
              // The value is read back after the write, so that the field gets what the block then
              // holds.
              write(value)
              return read()
            })
          }
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
        />
      </Field>
      {!inBar && <PropertyToggleGap />}
    </SectionRow>
  )
})
