import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { LatestFailure } from './LatestFailure'
import './window-notices.css'

/** What the window tells by itself: what failed last, and where an export went. */
export function WindowNotices() {
  const { exported, navigation, workspace } = useStudio()
  const exportNotice = useWatched(exported)
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  useWatched(workspace.sessionsVersion)
  // A tab bar has room for it.
  const isToldAbove = inWorkspace && (workspace.active?.tabs?.length ?? 0) > 1
  return (
    <div className="window-notices" data-at-canvas={inWorkspace && !!workspace.session?.ready} ref={makeRoom}>
      {exportNotice && !isToldAbove && <p className="notice">{exportNotice}</p>}
      <LatestFailure />
    </div>
  )
}

/** The editor's own notices stand above these. */
function makeRoom(notices: HTMLElement | null) {
  if (!notices) return undefined
  const { style } = document.documentElement
  const sizes = new ResizeObserver(() => style.setProperty('--window-notices', `${notices.offsetHeight}px`))
  sizes.observe(notices)
  return () => {
    sizes.disconnect()
    style.removeProperty('--window-notices')
  }
}
