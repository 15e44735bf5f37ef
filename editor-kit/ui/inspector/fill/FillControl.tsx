import type { TrelvoEngine } from 'editor-kit/engine'
import { type BlockSubject, type ControlProps, followsDesign, PanelControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl } from '../color'
import { fillSwitch, isMediaFill, readFill } from './fillProperties'
import { FillPreviewThumbnail } from './media/FillPreviewThumbnail'
import { useFillColor } from './useFillColor'

interface Props extends BlockSubject, ControlProps {
  readonly engine: TrelvoEngine
}

export const fillPanelId = '//zv.zelvan.panel/inspector/fill'

/** Shows what a block is filled with, and opens the panel that changes it. */
export const FillControl = followsDesign(function FillControl({ engine, ...props }: Props) {
  const isMedia = isMediaFill(readFill(engine.block, props.block))
  return isMedia ? <MediaFillControl {...props} /> : <ColorFillControl {...props} />
})

const MediaFillControl = followsDesign(function MediaFillControl({ engine: { block: api }, block, ...control }: Props) {
  const t = useTranslate()
  const isVideo = readFill(api, block)?.type === 'video'
  return (
    <PanelControl
      {...control}
      panelId={fillPanelId}
      name="fill"
      icon={<FillPreviewThumbnail block={block} />}
      label={t('component.contentFill')}
      valueLabel={t(isVideo ? 'component.contentFill.video' : 'component.contentFill.image')}
      description={t('component.contentFill.description')}
      describesRow
      isActive={false}
      toggle={{ ...fillSwitch(api, block), label: t('property.fill') }}
    />
  )
})

const ColorFillControl = followsDesign(function ColorFillControl({ engine, block, ...control }: Props) {
  const { isEnabled, setEnabled, isDisabled } = fillSwitch(engine.block, block)
  const state = useFillColor(engine, block)
  return (
    <ColorControl
      {...control}
      panelId={fillPanelId}
      name="fill"
      data-cy="fill"
      label="component.contentFill"
      toggleLabel="property.fill"
      description="component.contentFill.description"
      isDisabled={control.isDisabled || isDisabled}
      state={{ ...state, isPropertyEnabled: isEnabled, setIsPropertyEnabled: setEnabled }}
    />
  )
})
