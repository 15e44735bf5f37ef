/*
 * Shows the fill of a block as a row that opens the fill panel. The kind of fill decides between a
 * row with a thumbnail for media and a color control for anything else. Both take their on and off
 * state from fillSwitch and open the same panel.
 */
import { type BlockSubject, type ControlProps, followsDesign, PanelControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl } from '../color'
import { fillSwitch, isMediaFill, readFill } from './fillProperties'
import { FillPreviewThumbnail } from './media/FillPreviewThumbnail'
import { useFillColor } from './useFillColor'

export const fillPanelId = '//zv.zelvan.panel/inspector/fill'

/** Shows what a block is filled with, and opens the panel that changes it. */
export const FillControl = followsDesign<BlockSubject & ControlProps>(function FillControl({ engine, ...props }) {
  // The choice is between components because useFillColor is a hook and can't be called under a
  // condition; this way it runs only for the color row.
  const isMedia = isMediaFill(readFill(engine.block, props.block))
  return isMedia ? <MediaFillControl {...props} /> : <ColorFillControl {...props} />
})

const MediaFillControl = followsDesign<BlockSubject & ControlProps>(function MediaFillControl({
  engine: { block: api },
  block,
  ...control
}) {
  const t = useTranslate()
  // Any media fill other than a video is labeled as an image.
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

const ColorFillControl = followsDesign<BlockSubject & ControlProps>(function ColorFillControl({
  engine,
  block,
  ...control
}) {
  // The row is disabled if either its surroundings or the switch itself say so.
  const { isEnabled, setEnabled, isDisabled } = fillSwitch(engine.block, block)
  // Gives the color part of the state. The on and off fields are set after the spread below, so
  // those from fillSwitch win.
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
