/*
 * Puts cropping into the inspector, as a button in the bar, as a row with a panel, and as the link
 * between that panel and the canvas. The bar's button starts the edit mode, while the row's button
 * opens or closes the panel. `useCropMode` ties the two, so either way leads to the same state.
 * The subject comes from `findCropped` throughout, so control and panel agree on which block is
 * meant.
 */
import { Button, Field, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  PropertyToggleGap,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { CropPanelContent } from './CropPanelContent'
import { cropPanelId, findCropped, frameSizeLabel, isCropDisabled } from './cropSubject'
import { InBarCropControls } from './InBarCropControls'
import { useCropMode } from './useCropMode'

interface CropRowProps {
  /** The row stands among those of a fill, which have no toggles. */
  readonly fillContainer?: boolean
}

const family = inspectorFamily<BlockSubject, CropRowProps>({
  findSubject: findCropped,
  scope: 'layer/crop',
  Control: followsDesign<BlockSubject & ControlProps & CropRowProps>(function CropControl({
    engine,
    block,
    ...control
  }) {
    const t = useTranslate()
    const { ui } = useEditorSDK()
    const label = t('property.crop')
    // The caller can disable the control, and so can the block itself, through its fill or its
    // scope.
    const isDisabled = control.isDisabled || isCropDisabled(engine, block)
    if (control.inBar) {
      return (
        <Tooltip label={t('property.crop.tooltip')}>
          <Button
            name="inspectorbar-crop"
            data-cy="crop"
            aria-label={label}
            variant="plain"
            icon="@zelvan/Crop"
            isDisabled={isDisabled}
            onClick={() => {
              // The caller's handler runs first, while the editor is still in its former mode.
              control.onClick?.()
              engine.editor.setEditMode('Crop')
            }}
          />
        </Tooltip>
      )
    }
    // The row shows the frame's size as its value, and a second click on it closes the panel
    // again.
    return (
      <SectionRow>
        <Field name={label} label={label} isDisabled={isDisabled}>
          <Tooltip label={t('property.crop.tooltip')}>
            <Field.Control>
              <Button
                data-cy="crop"
                icon="@zelvan/Crop"
                trailingIcon="@zelvan/ChevronRight"
                isActive={ui.isPanelOpen(cropPanelId)}
                activeStateStyle="outline"
                isDisabled={isDisabled}
                onClick={() => (ui.isPanelOpen(cropPanelId) ? ui.closePanel(cropPanelId) : ui.openPanel(cropPanelId))}
              >
                {frameSizeLabel(engine, block)}
              </Button>
            </Field.Control>
          </Tooltip>
        </Field>
        {!control.fillContainer && <PropertyToggleGap />}
      </SectionRow>
    )
  }),
  PanelContent: CropPanelContent,
  panel: { id: cropPanelId, group: null, 'data-cy': 'crop-subinspector-panel' },
})

/**
 * Draws nothing. It gives the hook a component that follows the stores and that exists only while
 * there is a block to crop.
 */
const CropMode = followsDesign<BlockSubject>(function CropMode({ engine, block }) {
  useCropMode(engine, block)
  return null
})

/** Which part of a picture shows in its frame. */
export const CropInspector = {
  ...family,
  InBarInspector: InBarCropControls,
  // `CropMode` stands beside the family's panel and not in its content, because it must run while
  // the panel is closed: that is how entering the mode on the canvas can open it.
  Panel: () => (
    <>
      <family.SupportGuard>{({ block }) => <CropMode block={block} />}</family.SupportGuard>
      <family.Panel />
    </>
  ),
}
