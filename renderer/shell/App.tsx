/*
 * Creates the studio, the one object that holds the window's state, and hands it to everything
 * below through a context. Effects then connect it to the host and tie it to the page. Until the
 * host's first snapshot is there, a loading screen shows, which also tells an error; after that
 * the main window is drawn inside a root that carries theme and panel widths.
 */
import { shellVariables } from 'configurations'
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import {
  chatWidthSetting,
  guardPage,
  holdForPerson,
  panelWidthVars,
  sidebarWidthSetting,
  useJobFinishedSound,
  useResolvedTheme,
  useRootCssVariables,
  useStoredWidth,
} from 'renderer/interface'
import 'renderer/interface/window/window.css'
import { connectToHost } from './studio/connectToHost'
import { createStudio } from './studio/createStudio'
import type { StoredSwitch } from './studio/StoredSwitch'
import { StudioContext, useStudio, useTheme } from './studio/StudioContext'
import { useWatched, useWatchedPart } from './studio/Watched'
import { fetchNextViews } from './window/laterViews'
import { MainWindow } from './window/MainWindow'
import { PanelWidthsContext } from './window/PanelResizer'

/** The studio's main window. */
export function App() {
  // createStudio is passed, not called, so React runs it for the first drawing and keeps that
  // studio for as long as App is mounted.
  const [studio] = useState(createStudio)
  useEffect(() => announceTopBar(studio.editorTopBar), [studio])
  useJobFinishedSound()
  useEffect(studio.ideasHidden.store, [])
  useEffect(() => connectToHost(studio), [studio])
  useEffect(() => holdForPerson({ losses: studio.saving.losses, keep: studio.keptEdits.keepNow }), [studio])
  useEffect(guardPage, [])
  const isLoaded = useWatchedPart(studio.snapshot, (snapshot) => snapshot !== null)
  // The later views are fetched when the browser is idle after the first snapshot, so that they
  // don't hold up the window's first drawing.
  useEffect(() => {
    if (!isLoaded) return
    const idle = requestIdleCallback(fetchNextViews)
    return () => cancelIdleCallback(idle)
  }, [isLoaded])
  return (
    <StudioContext value={studio}>
      {isLoaded ? (
        <WindowRoot>
          <MainWindow />
        </WindowRoot>
      ) : (
        <LoadingScreen />
      )}
    </StudioContext>
  )
}

/** The editors read this choice from the storage, and look again at this event. */
function announceTopBar(topBar: StoredSwitch): () => void {
  const announce = () => window.dispatchEvent(new Event('brisel:diagnostics'))
  // Stores before it announces, because an editor reads the storage as soon as the event reaches
  // it.
  topBar.store()
  announce()
  return topBar.follow(announce)
}

function LoadingScreen() {
  const error = useWatched(useStudio().requests.error)
  const theme = useResolvedTheme()
  useRootCssVariables(shellVariables(theme))
  return <main className={`loading${theme === 'dark' ? ' dark' : ''}`}>{error || 'Opening Brisel…'}</main>
}

/** Carries the theme and the panels' widths for everything in the window. */
function WindowRoot({ children }: { readonly children: ReactNode }) {
  const theme = useTheme()
  const variables = shellVariables(theme)
  useRootCssVariables(variables)
  const sidebar = useStoredWidth(sidebarWidthSetting)
  const chat = useStoredWidth(chatWidthSetting)
  // The memo depends on the two widths alone. A new object at each drawing would redraw everything
  // that reads this context.
  const widths = useMemo(() => ({ sidebar, chat }), [sidebar[0], chat[0]])
  return (
    <PanelWidthsContext value={widths}>
      <div
        className={`app${theme === 'dark' ? ' dark' : ''}`}
        style={{ ...variables, ...panelWidthVars(sidebar[0], chat[0]) }}
      >
        {children}
      </div>
    </PanelWidthsContext>
  )
}
