/*
 * Builds the fill panel: a header with the type menu and the switch, and below it the content for
 * the current kind of fill. The switch state from fillSwitch goes to the header and to
 * SwitchedContent alike, so both agree. FillContentByType then reads the fill again and picks the
 * image, video or color content.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockRowProps,
  type BlockSubject,
  followsDesign,
  Panel,
  PropertyToggle,
  SwitchedContent,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorPanel } from '../color'
import { kindOfFill } from './changeFillType'
import { FillTypeMenu } from './FillTypeMenu'
import { fillColorScope, fillEditsLineStroke, fillSwitch, isFillEditable, readFill } from './fillProperties'
import { ImageFillContent, VideoFillContent } from './media/MediaFillContent'
import { useFillColor } from './useFillColor'

/** Header and content of the panel that changes what a block is filled with. */
export const FillPanelContent = followsDesign<BlockSubject>(function FillPanelContent({
  engine: { block: api },
  block,
}) {
  const t = useTranslate()
  const { isEnabled, setEnabled, isDisabled } = fillSwitch(api, block)
  // Both scopes are needed; with only one of them the type menu stays disabled.
  const mayChangeType = ['fill/change', 'fill/changeType'].every((scope) => api.isAllowedByScope(block, scope))
  // Serves only the label. Where no kind is found the label is that of a color, while
  // FillContentByType shows nothing.
  const kind = kindOfFill(readFill(api, block)?.type ?? '') ?? 'color'
  return (
    <>
      <Panel.Header
        action={
          <>
            <FillTypeMenu block={block} isDisabled={!isEnabled || !mayChangeType || !isFillEditable(api, block)} />
            <PropertyToggle
              label={t('property.fill')}
              isEnabled={isEnabled}
              toggleProperty={(invert) => setEnabled(invert(isEnabled))}
              isDisabled={isDisabled}
              data-cy="propertyToggle-fill"
            />
          </>
        }
      >
        <Panel.Title>{t('component.contentFill')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <SwitchedContent
          label={t(`component.contentFill.${kind}`)}
          isEnabled={isEnabled}
          onEnable={isDisabled ? undefined : () => setEnabled(true)}
        >
          <FillContentByType block={block} />
        </SwitchedContent>
      </Panel.Content>
    </>
  )
})

const FillContentByType = followsDesign<BlockSubject>(function FillContentByType({ engine: { block: api }, block }) {
  const { feature } = useEditorSDK()
  const fill = readFill(api, block)
  const kind = fill && kindOfFill(fill.type)
  // Each kind has its own feature switch, such as zv.zelvan.fill.video. With it off the header
  // stays and the content is empty.
  if (!kind || !feature.isEnabled(`zv.zelvan.fill.${kind}`)) return null
  // Where the fill controls edit a line's stroke, the state of the block's own fill doesn't
  // matter.
  const isOff = !fillEditsLineStroke(api, block) && !api.isFillEnabled(block)
  const isDisabled = isOff || !api.isAllowedByScope(block, fillColorScope(api, block))
  // Media contents get the id of the fill as their block, the color content that of the block
  // itself. The key makes them start afresh when the fill is replaced by another, so no state of
  // the old one is carried over.
  switch (kind) {
    case 'image':
      return <ImageFillContent key={fill.id} block={fill.id} isDisabled={isDisabled} />
    case 'video':
      return <VideoFillContent key={fill.id} block={fill.id} isDisabled={isDisabled} />
    case 'color':
      return <ColorFillContent block={block} isDisabled={isDisabled} />
  }
})

/**
 * A component of its own, so that the useFillColor hook runs only while a color is shown.
 */
const ColorFillContent = followsDesign<BlockRowProps>(function ColorFillContent({ engine, block, isDisabled }) {
  return <ColorPanel state={useFillColor(engine, block)} isDisabled={isDisabled} />
})
