/*
 * Chooses the mockup for a view and hands it what it can use. The feed and the grid get all pages,
 * the others just the picture of the current one. Live frames reach the story, reels and tiktok
 * mockups alone, and an unknown view draws nothing.
 */
import { clamp } from 'basics/numbers'
import type { PreviewView } from 'configurations/placements'
import type { LiveFrame } from '../live/useLiveVideoFrame'
import { AppStorePreview } from './devices/AppStorePreview'
import { HomeScreenPreview } from './devices/HomeScreenPreview'
import { MacDockPreview } from './devices/MacDockPreview'
import { FeedPreview } from './social/FeedPreview'
import { ProfileGridPreview } from './social/ProfileGridPreview'
import { ReelsPreview } from './social/ReelsPreview'
import { StoryPreview } from './social/StoryPreview'
import { TikTokPreview } from './social/TikTokPreview'

interface Properties {
  readonly view: PreviewView
  /** The pictures of the pages, in their order; nothing for one that is still being made. */
  readonly pages: readonly (string | undefined)[]
  readonly current: number
  /** The design's name. */
  readonly name: string
  readonly live?: LiveFrame
}

/** Pages as people will meet them in one place. */
export function PlacementPreviewView({ view, pages, current, name, live }: Properties) {
  // An index out of range shows the nearest page: 5 among three pages gives the last, index 2. The
  // result may be undefined while that picture is being made.
  const src = pages[clamp(current, 0, pages.length - 1)]
  switch (view) {
    case 'story':
      return <StoryPreview src={src} live={live} />
    case 'reels':
      return <ReelsPreview src={src} live={live} />
    case 'tiktok':
      return <TikTokPreview src={src} live={live} />
    case 'feed':
      // The key mounts the feed afresh when `current` changes, dropping any state it held for the
      // former page.
      return <FeedPreview key={current} pages={pages} first={current} />
    case 'grid':
      return <ProfileGridPreview pages={pages} />
    case 'home':
      return <HomeScreenPreview src={src} name={name} />
    case 'dock':
      return <MacDockPreview src={src} />
    case 'store':
      return <AppStorePreview src={src} name={name} />
    default:
      return null
  }
}
