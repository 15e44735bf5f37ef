/*
 * Shows a page as a clip in a phone app, with feed tabs on top, a rail of counts, a caption and a
 * bottom bar of its own instead of the shared AppTabBar. Only the video comes from outside; the
 * account, caption and counts are samples.
 */
import { PreviewGlyph, type PreviewGlyphName } from '../../placement-icons'
import { previewAccountHandle, sampleCaption } from '../sampleAccount'
import { PhoneFrame } from '../stage/PhoneFrame'
import { Avatar } from './Avatar'
import { IconCount } from './IconCount'
import { VideoArea, type VideoProperties } from './VideoArea'

/**
 * Called as a plain function, not used as a component. Its results stand at fixed places in the
 * bar and not in an array, so they need no keys.
 */
const tab = (glyph: PreviewGlyphName, label: string) => (
  <span>
    <PreviewGlyph name={glyph} />
    {label}
  </span>
)

/**
 * Like the other video mock-ups it takes the properties of VideoArea as its own and spreads them
 * unchanged.
 */
export function TikTokPreview(video: VideoProperties) {
  return (
    <PhoneFrame dark>
      <VideoArea {...video} />
      <div className="wvq-clips-top">
        <span>Explore</span>
        <span>Following</span>
        <b>For You</b>
        <PreviewGlyph name="search" />
      </div>
      <div className="wvq-rail wvq-clips-rail">
        <span className="wvq-followed">
          <Avatar size={46} />
          <i>+</i>
        </span>
        <IconCount glyph="heartFilled">48.1K</IconCount>
        <IconCount glyph="commentFilled">612</IconCount>
        <IconCount glyph="bookmarkFilled">2,304</IconCount>
        <IconCount glyph="share">1,120</IconCount>
        <span className="wvq-record" />
      </div>
      <div className="wvq-caption wvq-clips-caption">
        <b>{previewAccountHandle}</b>
        <div>
          {sampleCaption} <strong>#design #studio</strong>
        </div>
        <div className="wvq-sound">
          <PreviewGlyph name="note" />
          original sound - {previewAccountHandle}
        </div>
      </div>
      <div className="wvq-tabbar wvq-clips-tabs">
        {tab('home', 'Home')}
        {tab('people', 'Friends')}
        <span className="wvq-create">
          <i>+</i>
        </span>
        {tab('inbox', 'Inbox')}
        {tab('person', 'Profile')}
      </div>
    </PhoneFrame>
  )
}
