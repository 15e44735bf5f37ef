import { createRoot } from 'react-dom/client'
import {
  installFrameFallback,
  laterCode,
  RegionErrorBoundary,
  reloadLostPictures,
  undoInStretches,
  useLaterCode,
  WindowDragStrip,
} from 'renderer/interface'

const isPlayground = new URLSearchParams(location.search).get('window') === 'playground'

/** There are two windows, and each fetches its own code only. */
const windowCode = laterCode(
  () =>
    isPlayground
      ? import('renderer/playground').then(({ PlaygroundApp }) => PlaygroundApp)
      : import('renderer/shell').then(({ StudioWindow }) => StudioWindow),
  'The window could not be loaded. Reload it to try again.',
)

function WindowContent() {
  const Content = useLaterCode(windowCode)
  return Content ? <Content /> : null
}

installFrameFallback()
reloadLostPictures()
undoInStretches()

windowCode
  .fetch()
  .catch(() => {})
  .finally(() =>
    // biome-ignore lint/style/noNonNullAssertion: the page has it
    createRoot(document.getElementById('root')!).render(
      <>
        <WindowDragStrip />
        <RegionErrorBoundary name="the app" root back={{ label: 'Reload the app', go: () => location.reload() }}>
          <WindowContent />
        </RegionErrorBoundary>
      </>,
    ),
  )
