/*
 * Draws the bottom bar that the feed, profile and reels mock-ups share, with no handlers of its
 * own.
 */
import { PreviewGlyph } from '../../placement-icons'
import { Avatar } from './Avatar'

export function AppTabBar() {
  return (
    <div className="wvq-tabbar">
      <PreviewGlyph name="home" />
      <PreviewGlyph name="reels" />
      <PreviewGlyph name="send" />
      <PreviewGlyph name="search" />
      <Avatar size={26} />
    </div>
  )
}
