/*
 * Shows a page as a story on a dark phone screen, between a header with three progress bars and a
 * reply field. These are plain markup without handlers or timers.
 */
import { PreviewGlyph } from '../../placement-icons'
import { previewAccountHandle } from '../sampleAccount'
import { PhoneFrame } from '../stage/PhoneFrame'
import { Avatar } from './Avatar'
import { VideoArea, type VideoProperties } from './VideoArea'

/**
 * Whether the page can be played is decided further down, in PreviewMedia, by the live property
 * passed along here.
 */
export function StoryPreview(video: VideoProperties) {
  return (
    <PhoneFrame dark>
      <VideoArea {...video} />
      <div className="wvq-story-top">
        <div className="wvq-progress">
          <i />
          <i />
          <i />
        </div>
        <div className="wvq-by">
          <Avatar size={32} />
          <b>{previewAccountHandle}</b>
          <span className="wvq-dim">2h</span>
          <PreviewGlyph name="more" />
          <PreviewGlyph name="close" />
        </div>
      </div>
      <div className="wvq-tabbar wvq-reply">
        <span>Send message</span>
        <PreviewGlyph name="heart" />
        <PreviewGlyph name="send" />
      </div>
    </PhoneFrame>
  )
}
