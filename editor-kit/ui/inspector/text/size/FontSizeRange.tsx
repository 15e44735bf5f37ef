/*
 * Shows two number fields for the smallest and the largest size that automatic sizing may use.
 * Both are the same component, which also reads the opposite bound and keeps to its own side of
 * it. Sizes are shown and compared in the unit of the user but stored in that of the scene, so
 * each read and write converts.
 */
import { LabeledGroup, NumberField, SectionRow } from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  selectionControl,
  useBlockEdit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { selectedWriting, writingProperty } from '../writtenBlocks'
import { smallestFontSize, useFontSizeUnit } from './fontSizeUnit'

/**
 * Pairs each bound with its opposite, so that one component can serve both ends.
 */
const bounds = {
  minAutomaticFontSize: { label: 'input.fontSize.selectMin', other: 'maxAutomaticFontSize' },
  maxAutomaticFontSize: { label: 'input.fontSize.selectMax', other: 'minAutomaticFontSize' },
} as const
type BoundName = keyof typeof bounds

/** Between which sizes a text may be set that fills its frame. */
export const FontSizeRange = selectionControl({
  findSubject: selectedWriting('zv.zelvan.text.fontSize'),
  scope: 'text/character',
  Control: followsDesign<BlockSubject & ControlProps>(function FontSizeRangeRow({
    engine: { block: api },
    block,
    isDisabled,
  }) {
    const t = useTranslate()
    // The bounds matter only to automatic sizing, so the row is left out without it.
    if (!api.getBool(block, writingProperty(api, block, 'automaticFontSizeEnabled'))) return null
    return (
      <SectionRow>
        <LabeledGroup label={t('typography.sizeRange')} isDisabled={isDisabled} equalWidth={false} variant="plain">
          <BoundField block={block} name="minAutomaticFontSize" isDisabled={isDisabled} />
          <BoundField block={block} name="maxAutomaticFontSize" isDisabled={isDisabled} />
        </LabeledGroup>
      </SectionRow>
    )
  }),
})

const BoundField = followsDesign<BlockSubject & ControlProps & { readonly name: BoundName }>(function BoundField({
  engine,
  block,
  name,
  isDisabled,
}) {
  const t = useTranslate()
  const { unitLabel, fromSceneUnit, toSceneUnit } = useFontSizeUnit()
  const { block: api } = engine
  const { label, other } = bounds[name]
  const isSmallest = name === 'minAutomaticFontSize'
  const property = writingProperty(api, block, name)
  const read = () => fromSceneUnit(api.getFloat(block, property))
  const otherBound = fromSceneUnit(api.getFloat(block, writingProperty(api, block, other)))
  // Capturing this bound is enough, as a write does not touch the other one.
  const edit = useBlockEdit(engine, block, 'action.property.update', () => ({
    [property]: api.getFloat(block, property),
  }))
  return (
    <NumberField
      name={name}
      tooltip={t(label)}
      unit={unitLabel}
      spec={{
        min: isSmallest ? smallestFontSize : Math.max(smallestFontSize, otherBound),
        max: isSmallest ? otherBound : undefined,
        precision: 1,
      }}
      value={read()}
      onWrite={(typed) =>
        edit.write(() => {
          // Raised to the smallest size first, so that the comparison below sees the size that
          // would be stored.
          const size = Math.max(smallestFontSize, typed)
          // The other bound is not pushed along. With a range from 12 to 24, typing 30 as the
          // smallest size writes nothing, and the value read back is still 12. The comparison is
          // strict, so 24 is not written either.
          if (isSmallest ? size < otherBound : size > otherBound) api.setFloat(block, property, toSceneUnit(size))
          return read()
        })
      }
      onChangeEnd={edit.end}
      isDisabled={isDisabled}
      inputProps={{ 'aria-label': t(label), 'data-exit-text-edit-mode': 'false' }}
    />
  )
})
