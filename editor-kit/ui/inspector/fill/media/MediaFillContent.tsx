/*
 * Shows the medium that fills a block at a larger size, with a button to replace it and the
 * controls that suit its kind. The two contents differ in how they get their preview and in the
 * controls that follow; both hand the address to ReplaceableMedium. The block they are given is
 * the fill, not the block that it fills.
 */
import type { BlockId } from 'editor-kit/module'
import { PlaybackSpeedControl, TrimInspector, VolumeControl } from 'editor-kit/ui/clip-controls'
import { ContentBox, DisabledOverlay, isSmallViewport, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, replacePanelId } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { CropInspector } from '../../crop'
import styles from './MediaFillContent.module.css'
import { useImageFillPreview, useVideoFillPreview } from './useFillPreview'

interface Props {
  /** The fill itself. */
  readonly block: BlockId
  /**
   * Goes on to ReplaceableMedium alone; the crop, trim, volume and speed controls aren't given it.
   */
  readonly isDisabled: boolean
}

/** The picture that fills a block, to be replaced and cropped. */
export const ImageFillContent = followsDesign<Props>(function ImageFillContent({ engine, block: fill, isDisabled }) {
  // The width chooses among the fill's sources, smallest first: with 200 and 400 on offer, 256
  // takes the 400 one. If none is wide enough, the widest is used.
  const url = useImageFillPreview(engine, fill, isSmallViewport() ? 0.95 * window.innerWidth : 256)
  return (
    <InspectorSection>
      <ReplaceableMedium kind="image" url={url} isDisabled={isDisabled} />
      <CropInspector.Control fillContainer />
    </InspectorSection>
  )
})

/** The video that fills a block, with its sound and its pace. */
export const VideoFillContent = followsDesign<Props>(function VideoFillContent({ engine, block: fill, isDisabled }) {
  const { feature } = useEditorSDK()
  // Here 200 is the height of the frame, whereas the image hook takes a width.
  const url = useVideoFillPreview(engine, fill, 200)
  return (
    <>
      <InspectorSection>
        <ReplaceableMedium kind="video" url={url} isDisabled={isDisabled} />
        <CropInspector.Control fillContainer />
        <TrimInspector.Control />
      </InspectorSection>
      <InspectorSection>
        <VolumeControl />
      </InspectorSection>
      {feature.isEnabled('zv.zelvan.playbackSpeed') && (
        <InspectorSection>
          <PlaybackSpeedControl />
        </InspectorSection>
      )}
    </>
  )
})

interface MediumProps {
  readonly kind: 'image' | 'video'
  /**
   * Empty while the preview is loading or when it can't be had; the checkered ground then stands
   * alone.
   */
  readonly url: string
  readonly isDisabled: boolean
}

/**
 * Two conditions act differently here: isDisabled keeps the button but locks it, while a missing
 * feature removes it and leaves the picture.
 */
const ReplaceableMedium = followsDesign(function ReplaceableMedium({ kind, url, isDisabled }: MediumProps) {
  const t = useTranslate()
  const { feature, ui } = useEditorSDK()
  // Both features must be on; the general one alone doesn't bring the button.
  const isReplaceable = feature.isEnabled('zv.zelvan.replace') && feature.isEnabled('zv.zelvan.replace.fill')
  return (
    <SectionRow>
      <DisabledOverlay isDisabled={isDisabled} label={t('common.replace')}>
        <ContentBox size={kind === 'image' ? 'square' : 'medium'} className={styles.box}>
          {url ? <ContentBox.Background.Image url={url} checkered /> : <ContentBox.Background.Checkered />}
          {isReplaceable && (
            <ContentBox.InteractionElement
              name={`replace-${kind}`}
              icon="@zelvan/Replace"
              aria-label={t(`action.${kind}.replace`)}
              isDisabled={isDisabled}
              onClick={() => ui.openPanel(replacePanelId, { payload: { replaceIntent: 'fill' } })}
            >
              {t('common.replace')}
            </ContentBox.InteractionElement>
          )}
        </ContentBox>
      </DisabledOverlay>
    </SectionRow>
  )
})
