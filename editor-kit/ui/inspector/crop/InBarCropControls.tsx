/*
 * Builds the bar for the block that findCropped returns, from the fill mode through straightening,
 * turning and mirroring to reset and done. Features decide which editing controls appear, and
 * isCropDisabled is asked once for all of them. The done button just switches the edit mode to
 * Transform, as the controls have written their changes to the engine already.
 */
import { Button, joinLabels, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockSubject, followsDesign, selectionControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { CropFillModeControl } from './CropFillMode'
import { CropResetButton } from './CropResetButton'
import { CropEditButton, StraightenSlider } from './CropRotationControls'
import { findCropped, isCropDisabled } from './cropSubject'

/** The bar while a picture is cropped. */
export const InBarCropControls = selectionControl({
  findSubject: findCropped,
  Control: followsDesign<BlockSubject>(function InBarCropControls({ engine, block }) {
    const t = useTranslate()
    const { feature } = useEditorSDK()
    // Told apart by position: the answers for fillMode and fillAlignment are gathered in canFill.
    const [canRotate, canFlip, ...canFill] = ['rotation', 'flip', 'fillMode', 'fillAlignment'].map((name) =>
      feature.isEnabled(`zv.zelvan.crop.${name}`, { engine }),
    )
    // With all four features off the bar disappears, reset and done included. One fill feature is
    // enough to keep it, though CropFillModeControl makes its own checks and may still show
    // nothing.
    if (!canRotate && !canFlip && !canFill.some(Boolean)) return null
    const shared = { block, inBar: true, isDisabled: isCropDisabled(engine, block) }
    const done = t('common.done')
    return (
      <>
        <CropFillModeControl {...shared} />
        {canRotate && <StraightenSlider {...shared} />}
        {canRotate && <CropEditButton {...shared} edit="turn" />}
        {canFlip && <CropEditButton {...shared} edit="mirrorX" />}
        {canFlip && <CropEditButton {...shared} edit="mirrorY" />}
        <Separator orientation="vertical" />
        <CropResetButton block={block} name="crop-reset" aria-label={t('action.crop.reset')} />
        <Separator orientation="vertical" />
        <Button
          name="crop-done"
          color="accent"
          aria-label={joinLabels(done, t('action.crop.exit'))}
          onClick={() => engine.editor.setEditMode('Transform')}
        >
          {done}
        </Button>
      </>
    )
  }),
})
