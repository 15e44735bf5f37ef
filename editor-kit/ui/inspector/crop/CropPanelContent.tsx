/*
 * Lays out the crop panel with its header, the size of the frame, the transform controls and the
 * presets. The advanced view adds the reset button and the transform section; features decide on
 * the size section and on the controls inside the transform section. That section asks
 * isCropDisabled once per render and hands the answer to its controls, which then write to the
 * engine themselves.
 */
import { Field, GenericLabel, NumberField, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockRowProps, type BlockSubject, followsDesign, InspectorSection, Panel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { CropFillModeControl } from './CropFillMode'
import { CropOffsetRow, CropSizeSection } from './CropLengths'
import { CropPresets } from './CropPresets'
import { CropResetButton } from './CropResetButton'
import { CropEditButton, StraightenSlider, useCropEdit } from './CropRotationControls'
import { scaleCrop } from './cropEdits'
import { isCropDisabled } from './cropSubject'

/** Size and ready-made ratios for everybody; where the editor is set to show all, also what the bar offers while one crops. */
export const CropPanelContent = followsDesign<BlockSubject>(function CropPanelContent({ engine, block }) {
  const t = useTranslate()
  const { ui, feature } = useEditorSDK()
  const isAdvanced = ui.getView() === 'advanced'
  // Created in either view, but mounted only in the advanced one, as the action of the header.
  const reset = <CropResetButton block={block} name="reset" data-cy="reset-crop-subInspector" />
  return (
    <>
      <Panel.Header action={isAdvanced && reset}>
        <Panel.Title>{t('property.crop')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        {feature.isEnabled('zv.zelvan.crop.size', { engine }) && <CropSizeSection block={block} />}
        {isAdvanced && <TransformSection block={block} />}
        <CropPresets block={block} />
      </Panel.Content>
    </>
  )
})

const TransformSection = followsDesign<BlockSubject>(function TransformSection({ engine, block }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // The answers are told apart by position alone, so names and variables have to stay in the same
  // order.
  const [canRotate, canFlip, canScale, canMove] = ['rotation', 'flip', 'scale', 'position'].map((name) =>
    feature.isEnabled(`zv.zelvan.crop.${name}`, { engine }),
  )
  const isDisabled = isCropDisabled(engine, block)
  const shared = { block, isDisabled }
  // In Contain mode neither scale nor position is offered; in the other modes one of the two
  // features is enough. The separator hangs on the same value, so it doesn't appear without a row
  // beneath it.
  const hasOffsets = engine.block.getContentFillMode(block) !== 'Contain' && (canScale || canMove)
  return (
    <InspectorSection title={t('property.crop.transform')} headingLevel={3}>
      <CropFillModeControl {...shared} />
      {canRotate && (
        <SectionRow>
          <StraightenSlider {...shared} />
        </SectionRow>
      )}
      {(canRotate || canFlip) && (
        <SectionRow>
          <GenericLabel isDisabled={isDisabled}>{t('action.crop.turnAndMirror')}</GenericLabel>
          {canRotate && <CropEditButton {...shared} edit="turn" />}
          {canFlip && <CropEditButton {...shared} edit="mirrorX" />}
          {canFlip && <CropEditButton {...shared} edit="mirrorY" />}
        </SectionRow>
      )}
      {hasOffsets && (
        <SectionRow>
          <Separator />
        </SectionRow>
      )}
      {hasOffsets && canScale && <ScaleRow {...shared} />}
      {hasOffsets && canMove && (
        <>
          <CropOffsetRow {...shared} axis="x" />
          <CropOffsetRow {...shared} axis="y" />
        </>
      )}
    </InspectorSection>
  )
})

const ScaleRow = followsDesign<BlockRowProps>(function ScaleRow({ engine, block, isDisabled }) {
  const t = useTranslate()
  // Shares its capture and its event with the straighten slider and the offset rows, so a change
  // of scale is recorded in the same way as theirs.
  const edit = useCropEdit(engine, block)
  // The field works in percent and the engine in ratios: 1.5 reads as 150, and a typed 150 is
  // handed to scaleCrop as 1.5.
  const read = () => 100 * engine.block.getCropScaleRatio(block)
  return (
    <SectionRow>
      <Field name="crop/scale" label={t('property.crop.scale')} isDisabled={isDisabled}>
        <NumberField
          name="crop/scale"
          unit="%"
          spec={{ min: 1, step: 1, precision: 2 }}
          value={read()}
          onWrite={(percent) =>
            edit.write(() => {
              scaleCrop(engine, block, percent / 100)
              // Read back at once, without waiting for an engine update as the offset rows do, so
              // the field gets the ratio that the engine holds rather than the typed one.
              return read()
            })
          }
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
        />
      </Field>
    </SectionRow>
  )
})
