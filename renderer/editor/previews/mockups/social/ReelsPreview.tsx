/*
 * Shows a page as a video in a phone app, with a top bar, a rail of counts, a caption and the
 * shared tab bar around it. The texts and figures are fixed samples; what varies is the video,
 * which goes through VideoArea to PreviewMedia.
 */
import { PreviewGlyph } from '../../placement-icons'
import { previewAccountHandle, sampleCaption } from '../sampleAccount'
import { PhoneFrame } from '../stage/PhoneFrame'
import { AppTabBar } from './AppTabBar'
import { Avatar } from './Avatar'
import { IconCount } from './IconCount'
import { VideoArea, type VideoProperties } from './VideoArea'

/**
 * The properties are handed on whole, so a field added to VideoProperties reaches VideoArea
 * without a change here. The last count in the rail has no text, which leaves a bare glyph.
 */
export function ReelsPreview(video: VideoProperties) {
  return (
    <PhoneFrame dark>
      <VideoArea {...video} />
      <div className="wvq-reels-top">
        <b>Reels</b>
        <PreviewGlyph name="chevronDown" />
        <PreviewGlyph name="camera" />
      </div>
      <div className="wvq-rail wvq-reels-rail">
        <IconCount glyph="heart">12.4K</IconCount>
        <IconCount glyph="comment">318</IconCount>
        <IconCount glyph="repost">86</IconCount>
        <IconCount glyph="send">941</IconCount>
        <IconCount glyph="more" />
        <span className="wvq-audio" />
      </div>
      <div className="wvq-caption wvq-reels-caption">
        <div className="wvq-by">
          <Avatar size={32} />
          <b>{previewAccountHandle}</b>
          <span className="wvq-follow">Follow</span>
        </div>
        <div className="wvq-one-line">
          {sampleCaption} <span className="wvq-dim">… more</span>
        </div>
        <div className="wvq-sound">
          <PreviewGlyph name="note" />
          {previewAccountHandle} · Original audio
        </div>
      </div>
      <AppTabBar />
    </PhoneFrame>
  )
}
