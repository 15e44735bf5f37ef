import { lendFocus } from 'basics/react'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { LatestFailure } from './LatestFailure'
import './window-notices.css'

/** What the window tells by itself: what failed last, and where an export went. */
export function WindowNotices() {
  const exported = useWatched(useStudio().exported)
  return (
    <div className="window-notices" ref={lendFocus}>
      {exported && <p className="notice">{exported}</p>}
      <LatestFailure />
    </div>
  )
}
