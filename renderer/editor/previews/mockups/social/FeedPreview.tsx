/*
 * Shows the pages as one post in a phone's feed, where a click on the picture goes to the next
 * page and after the last to the first. The slide is this component's own state; the counter and
 * the dots are derived from it.
 */
import { clamp } from 'basics/numbers'
import { useState } from 'react'
import { PreviewGlyph } from '../../placement-icons'
import { previewAccountHandle, sampleCaption } from '../sampleAccount'
import { PagePicture } from '../stage/PagePicture'
import { PhoneFrame } from '../stage/PhoneFrame'
import { AppTabBar } from './AppTabBar'
import { Avatar } from './Avatar'
import { FeedWordmark } from './FeedWordmark'
import { IconCount } from './IconCount'

interface Properties {
  readonly pages: readonly (string | undefined)[]
  /** The page that is seen at first. */
  readonly first: number
}

/** A post in the feed; with several pages one can go through them. */
export function FeedPreview({ pages, first }: Properties) {
  // The first page is read on mount alone: a later change of the prop doesn't move the slide.
  const [slide, setSlide] = useState(first)
  // The state keeps its value when pages go away: slide 4 with three pages left shows index 2. A
  // click counts on from the shown index, so (2 + 1) % 3 leads to 0.
  const shown = clamp(slide, 0, pages.length - 1)
  // A single page gets neither counter nor dots, and a click leaves it in place, since (0 + 1) % 1
  // is 0.
  const isCarousel = pages.length > 1
  return (
    <PhoneFrame>
      <div className="wvq-bar">
        <FeedWordmark />
        <PreviewGlyph name="heart" />
        <PreviewGlyph name="send" />
      </div>
      <div className="wvq-by wvq-feed-by">
        <Avatar size={32} ring />
        <b>{previewAccountHandle}</b>
        <PreviewGlyph name="more" />
      </div>
      <button
        type="button"
        className="wvq-post"
        aria-label="Next slide"
        onClick={() => setSlide((shown + 1) % Math.max(1, pages.length))}
      >
        <PagePicture src={pages[shown]} />
        {isCarousel && (
          <span className="wvq-counter">
            {shown + 1}/{pages.length}
          </span>
        )}
      </button>
      {isCarousel && (
        <div className="wvq-dots">
          {pages.map((_, index) => (
            <i key={index} className={index === shown ? 'is-here' : undefined} />
          ))}
        </div>
      )}
      <div className="wvq-actions">
        <IconCount glyph="heart">1,204</IconCount>
        <IconCount glyph="comment">48</IconCount>
        <IconCount glyph="repost">12</IconCount>
        <IconCount glyph="send">31</IconCount>
        <PreviewGlyph name="bookmark" />
      </div>
      <div className="wvq-text">
        <b>{previewAccountHandle}</b> {sampleCaption}.<div className="wvq-muted">View all 48 comments</div>
      </div>
      <AppTabBar />
    </PhoneFrame>
  )
}
