import { lazy, Suspense } from 'react'
import { createRoot } from 'react-dom/client'
import { installFrameFallback, RegionErrorBoundary, reloadLostPictures, WindowDragStrip } from 'renderer/interface'
import { App, PackInstallSheet, SetupChooser } from 'renderer/shell'

const PlaygroundApp = lazy(() =>
  import('renderer/playground').then(({ PlaygroundApp }) => ({ default: PlaygroundApp })),
)

const isPlaygroundWindow = new URLSearchParams(location.search).get('window') === 'playground'

installFrameFallback()
reloadLostPictures()

createRoot(document.getElementById('root')!).render(
  <>
    <WindowDragStrip />
    <RegionErrorBoundary name="the app" root back={{ label: 'Reload the app', go: () => location.reload() }}>
      {isPlaygroundWindow ? (
        <Suspense>
          <PlaygroundApp />
        </Suspense>
      ) : (
        <>
          <App />
          <SetupChooser />
          <PackInstallSheet />
        </>
      )}
    </RegionErrorBoundary>
  </>,
)
