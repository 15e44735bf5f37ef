/*
 * Edits the size of a text, either as a number or by handing it to automatic sizing.
 * useFontSizeEdit reads the sizes in the unit of the user and offers both ways to write, and the
 * field turns its result into a number, 'mixed' or 'auto'. The two modes need different frames:
 * leaving automatic sizing lets the height follow the text, while entering it fixes the frame.
 * Both write through the same block edit, which has to be ended after the change.
 */
import { itemAt } from 'basics/lists'
import { classNames } from 'basics/react'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { Field, type NumberPreset, NumberPresetStepperField } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  selectionControl,
  useBlockEdit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { selectedWriting, writingProperty } from '../writtenBlocks'
import styles from './FontSize.module.css'
import { roundFontSize, smallestFontSize, useFontSizeUnit } from './fontSizeUnit'
import { useFontSizeOptions } from './useFontSizeOptions'

interface FontSizeProps {
  readonly className?: string
}

const FontSizeField = followsDesign<BlockSubject & ControlProps & FontSizeProps>(function FontSizeField({
  engine,
  block,
  inBar = false,
  isDisabled,
  className,
}) {
  const t = useTranslate()
  const { unitLabel } = useFontSizeUnit()
  const { size, isMixed, isAutomatic, setSize, setAutomatic, end } = useFontSizeEdit(engine, block)
  // Automatic goes before mixed, so such a text shows 'auto' even if its sizes differ. Neither
  // word is a number, so the field gets null as its value and a placeholder instead.
  const shown = isAutomatic ? 'auto' : isMixed ? 'mixed' : size
  const { options, selectedOption } = useFontSizeOptions(shown, unitLabel)
  const label = t('typography.size')
  const field = (
    <NumberPresetStepperField
      name="fontSize"
      className={classNames(inBar && styles.inBar, className)}
      unit={unitLabel}
      propertyLabel={label}
      spec={{ min: smallestFontSize, precision: 1 }}
      value={typeof shown === 'number' ? shown : null}
      placeholder={t(isAutomatic ? 'typography.autoSize.abbreviation' : 'common.mixed')}
      options={options}
      selected={selectedOption}
      optionsLabel={t('input.presets', { which: label })}
      onWrite={setSize}
      onChangeEnd={end}
      onPick={({ value }: NumberPreset) => {
        // Only 'auto' is handled here, since it cannot be written as a number. The pick is
        // complete at once, so the edit ends right after it.
        if (value !== 'auto') return
        setAutomatic()
        end()
      }}
      isDisabled={isDisabled}
      inputProps={{
        'aria-label': t('input.fontSize.select'),
        'data-cy': 'fontSizeSelect',
        'data-exit-text-edit-mode': 'false',
      }}
    />
  )
  if (inBar) return field
  return (
    <Field name="fontSize" label={label} isDisabled={isDisabled}>
      {field}
    </Field>
  )
})

/** The size of the selected text; of one that is being written, that of the marked characters. */
export const FontSize = selectionControl<BlockSubject, FontSizeProps>({
  findSubject: selectedWriting('zv.zelvan.text.fontSize'),
  scope: 'text/character',
  Control: FontSizeField,
})

function useFontSizeEdit(engine: TrelvoEngine, block: BlockId) {
  const { ui } = useEditorSDK()
  const facade = useEngineFacade()
  const { unit, toSceneUnit } = useFontSizeUnit()
  const { block: api } = engine
  // The property names are looked up for this block, and the snapshot below uses the same names as
  // keys.
  const automatic = writingProperty(api, block, 'automaticFontSizeEnabled')
  const smallest = writingProperty(api, block, 'minAutomaticFontSize')
  const largest = writingProperty(api, block, 'maxAutomaticFontSize')
  const readSizes = () => api.getTextFontSizes(block, { unit })
  // The frame belongs to the snapshot along with the sizes, because switching automatic sizing on
  // or off changes how the frame is sized.
  const edit = useBlockEdit(engine, block, 'action.property.update', () => ({
    fontSizes: readSizes(),
    [automatic]: api.getBool(block, automatic),
    [smallest]: api.getFloat(block, smallest),
    [largest]: api.getFloat(block, largest),
    width: api.getWidth(block),
    height: api.getHeight(block),
    widthMode: api.getWidthMode(block),
    heightMode: api.getHeightMode(block),
  }))
  // Sizes of 12 and 18 give 12 as the size and count as mixed; an empty list gives 0 and is not
  // mixed.
  const [size = 0, ...others] = readSizes()

  return {
    size: roundFontSize(size),
    isMixed: others.length > 0,
    isAutomatic: api.getBool(block, automatic),
    end: edit.end,
    setSize: (next: number) =>
      edit.write(() => {
        // The frame changes and the notice shows only on leaving automatic sizing. The next write
        // of the same edit finds it off and just sets the size.
        if (api.getBool(block, automatic)) {
          facade.setTextFrameHeightAuto(block)
          ui.showNotification('action.text.autoHeight.automatic')
          api.setBool(block, automatic, false)
        }
        api.setTextFontSize(block, Math.max(smallestFontSize, next), { unit })
        return roundFontSize(itemAt(readSizes(), 0))
      }),
    /** The text fills its frame, at half of its present size at least. */
    setAutomatic: () =>
      edit.write(() => {
        facade.setTextFrameSizingFixed(block)
        api.setBool(block, automatic, true)
        // The bounds are stored in the unit of the scene, hence the conversion. A present size of
        // 24 gives a range from 12 to 24; for mixed sizes the first one counts.
        api.setFloat(block, smallest, toSceneUnit(roundFontSize(size / 2)))
        api.setFloat(block, largest, toSceneUnit(size))
        ui.showNotification('action.text.fixedFrame.automatic')
      }),
  }
}
