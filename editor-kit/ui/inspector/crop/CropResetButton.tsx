/*
 * A button that resets the crop of its block and reports this as a crop action; it is disabled
 * while isCropChanged finds nothing to take back, and its name and labels for tests and screen
 * readers come from the place that shows it.
 */
import { Button, type ButtonProps } from 'editor-kit/ui/design-system'
import { type BlockSubject, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { isCropChanged, resetCrop } from './cropEdits'

/** Takes back all that was cropped. */
export const CropResetButton = followsDesign<BlockSubject & Pick<ButtonProps, 'name' | 'data-cy' | 'aria-label'>>(
  function CropResetButton({ engine, block, ...button }) {
    const t = useTranslate()
    const emit = useUIEventEmit()
    return (
      <Button
        {...button}
        variant="plain"
        icon="@zelvan/Reset"
        isDisabled={!isCropChanged(engine, block)}
        onClick={() => {
          resetCrop(engine, block)
          emit('action.image.crop')
        }}
      >
        {t('common.reset')}
      </Button>
    )
  },
)
